import { EmojTool } from '@/core/EmojTool';
import { eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { SystemTool } from '@/core/SystemTool';
import { attempt } from './attempt';
import { overlays } from './overlays';
import type { Handler } from './protocol/EventEmitter';
import { type RouteResponse, socketClient } from './protocol/SocketClient';
import { type QueuedRequest, RouteLocks } from './RouteLocks';
import { toastError } from './toastError';
import { showBody, showEvent } from './traffic';

export const LOGIN_ROUTE = 'connector.entryHandler.login';

/**
 * Carries the game's requests and the server's pushes:
 *
 *     connectorHelper.request<{ rewards: Item[] }>('game.bagHandler.use', { useList }, ({ code, result }) => { … });
 *     connectorHelper.on('on_battle', (report: BattleReport) => { … });
 */
export abstract class Messenger {
  private readonly locks = new RouteLocks();
  private readonly beforeSending: ((route: string) => void)[] = [];

  /** Called when a reply is late. */
  abstract checkNet(route: string): void;

  /**
   * The callback gets every reply, also a refusal, whose text the player has seen then. Of each route one request is
   * in flight; further ones follow when its reply has come.
   */
  request<T = unknown>(
    route: string,
    data: object,
    callback?: (reply: RouteResponse<T>) => void,
    bNotShowWait = false,
  ): void {
    this.submit({ route: route.trim(), data, callback, bNotShowWait });
  }

  notify(route: string, data: object): void {
    const body = EmojTool.encodeJson(data);
    socketClient.notify(route, body);
    showBody(`notify route:${route}:`, body);
  }

  /** Hears a push of the server, or an event of the connection itself. */
  on<T = unknown>(event: string, fn: (body: T) => void, target: unknown = this): void {
    const hear = (body: T) => {
      const name = eventOf.netMsg(event);
      EventManager.Event.emit(name);
      showEvent('服务端主动推送', name);
      const decoded = EmojTool.decodeJson(body);
      showBody(`on eventName:${event}:`, decoded);
      logger.notify(this, `on eventName:${event}:`, decoded);
      // Other features hear the same push.
      attempt(`push ${event}`, () => fn.call(target, decoded));
    };
    socketClient.on(event, Object.assign(hear, { fn }), target);
  }

  once<T = unknown>(event: string, fn: (body: T) => void, target: unknown = this): void {
    const hear = (body: T) => {
      socketClient.off(event, hear, target);
      const decoded = EmojTool.decodeJson(body);
      logger.notify(this, `once eventName:${event}:`, decoded);
      fn.call(target, decoded);
    };
    socketClient.on(event, Object.assign(hear, { fn }), target);
  }

  off(event?: string, fn?: Handler, target: unknown = this): void {
    socketClient.off(event, fn, target);
  }

  /** Runs `note` before each request; for stores that tell apart what has come since. */
  onRequest(note: (route: string) => void): void {
    this.beforeSending.push(note);
  }

  /** Sends what waits behind requests whose replies are lost. */
  protected requestUnlockInterval(): void {
    for (const request of this.locks.expire()) this.submit(request);
  }

  protected forgetRequests(): void {
    this.locks.clear();
  }

  private submit(request: QueuedRequest): void {
    if (this.locks.enter(request)) this.send(request);
  }

  private send({ route, data, callback, bNotShowWait }: QueuedRequest): void {
    const start = Date.now();
    const body = EmojTool.encodeJson(data);
    const shown = withoutSecret(route, body);
    const wait = bNotShowWait
      ? undefined
      : overlays.showWait(`request route:${route} data:${JSON.stringify(shown)}`, route === LOGIN_ROUTE ? 6 : 4);
    const late = setTimeout(() => this.checkNet(route), 5000);
    for (const note of this.beforeSending) note(route);
    logger.request(this, `route:${route}:`, shown);
    socketClient.request<never>(route, body, (reply) => {
      clearTimeout(late);
      const next = this.locks.leave(route);
      if (next) this.submit(next);
      const answer = reply.code === 200 ? this.accept(route, reply) : this.refuse(route, shown, reply);
      if (Date.now() - start >= 3000) logger.warn(this, `------route----------请求超过3秒，route：${route}`);
      overlays.hideWait(wait);
      const deliver = () => {
        attempt(`reply of ${route}`, () => callback?.(answer));
        const name = eventOf.netResponse(route);
        EventManager.Event.emit(name);
        showEvent('服务端响应请求', name);
      };
      if (SystemTool.getUrlParamValue('delay') === '1') setTimeout(deliver, 3000);
      else deliver();
    });
  }

  private accept<T>(route: string, reply: RouteResponse<T>): RouteResponse<T> {
    const decoded = EmojTool.decodeJson(reply);
    logger.response(this, `route:${route}:`, decoded);
    showBody(`request route:${route}, response:`, decoded);
    return decoded;
  }

  /** Tells the player what the code means, when there is a text for it. */
  private refuse<T>(route: string, body: object, reply: RouteResponse<T>): RouteResponse<T> {
    logger.error(this, `response error! route:${route}, data:${JSON.stringify(body)} :`, reply);
    toastError(reply.code);
    return reply;
  }
}

/** The fields of requests that logs and overlays never hold, by route. */
const secrets = new Map([[LOGIN_ROUTE, 'token']]);
export const keepFromLogs = (route: string, field: string): void => void secrets.set(route, field);

function withoutSecret(route: string, body: object): object {
  const field = secrets.get(route);
  return field ? { ...body, [field]: undefined } : body;
}
