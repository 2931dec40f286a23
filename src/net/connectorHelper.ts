import { AppConst } from '@/core/AppConst';
import { deployment } from '@/core/deployment';
import { EmojTool } from '@/core/EmojTool';
import { eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { pageQuery } from '@/core/pageQuery';
import { restartClient } from '@/core/restart';
import { SystemTool } from '@/core/SystemTool';
import { Invoke } from '@/core/services';
import './HttpHelper';
import type { Outcome } from './LoginRun';
import type { LoginRequest } from './netHelper';
import { overlays } from './overlays';
import type { Handler } from './protocol/EventEmitter';
import { type ConnectorInfo, type RouteResponse, socketClient } from './protocol/SocketClient';
import { type QueuedRequest, RouteLocks } from './RouteLocks';
import { showBody, showEvent, showHttp } from './traffic';
import { within } from './within';

declare module '@/core/tables' {
  interface Tables {
    /** Text keys of the server's error codes. */
    code: { value: number; lanid: string };
  }
}

interface EntryReply {
  code?: number;
  result?: { host: string; port: number; bWSS?: boolean; hostEx?: string; portEx?: string | number };
}

export const LOGIN_ROUTE = 'connector.entryHandler.login';
const HEARTBEAT_ROUTE = 'game.currencyHandler.heartbeat';
/** Late replies of these say nothing about the connection. */
const NOT_PROBED = new Set([HEARTBEAT_ROUTE, LOGIN_ROUTE, 'game.guildHandler.getMyGuildMsg']);
const CONNECTION_EVENTS = [
  'io-error',
  'error',
  'close',
  'hearbeat timeout',
  'onKick',
  'on_kick_user',
  'on_admin_kick_user',
];
const CONNECT_TIMEOUT = 15_000;
const RECONNECT_ATTEMPTS = 2;

/**
 * The game's connection: finds the connector, carries requests and pushes, comes back after a loss.
 *
 *     connectorHelper.request<{ rewards: Item[] }>('game.bagHandler.use', { useList }, ({ code, result }) => { … });
 *     connectorHelper.on('on_battle', (report: BattleReport) => { … });
 */
class ConnectorHelper {
  /** The present login is one after a loss. */
  isReconnected = false;
  connected = false;
  /** The login's first steps are running, up to the reply of the login request. */
  logging = false;
  bLogin = false;
  /** A login has succeeded since the client started. */
  bLoginRecord = false;
  /** The connection was lost and is wanted back. */
  tryReconnect = false;
  /** Repeated after a loss. */
  loginRequestData?: LoginRequest;

  private curSocketId = 0;
  private isKick = false;
  private reconnectTimes = 0;
  private cbConnect?: (failed: boolean) => void;
  private closeLostDialog?: () => void;
  private lastsendHeartbeat = 0;
  private lastCheckNetTime = 0;
  private checkNetTimeOutId?: ReturnType<typeof setTimeout>;
  private checkReconnectIntervalId?: ReturnType<typeof setInterval>;
  private requestUnlockIntervalId?: ReturnType<typeof setInterval>;
  private readonly locks = new RouteLocks();
  private readonly beforeSending: ((route: string) => void)[] = [];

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
      fn.call(target, decoded);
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

  private submit(request: QueuedRequest): void {
    if (this.locks.enter(request)) this.send(request);
  }

  private send({ route, data, callback, bNotShowWait }: QueuedRequest): void {
    const start = Date.now();
    const body = EmojTool.encodeJson(data);
    const shown = withoutToken(route, body);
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
        callback?.(answer);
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
    const text = Invoke.Config.getRowAttr('code', 'value', reply.code, 'lanid', true);
    if (text) overlays.toast(text);
    return reply;
  }

  /** Finds the connector of the game server and opens the connection; calls back with whether that failed. */
  connect(request: { uid: string; gameId: LoginRequest['gameId'] }, callback: (failed: unknown) => void): void {
    this.getConnectorInfo(request, (error, info) => {
      if (error || !info) {
        callback(error ?? true);
        return;
      }
      this.connected = true;
      const toLan = AppConst.isWebTest() && pageQuery('tolan');
      this.connectToConnector(toLan ? { ...info, ...deployment.lanConnector } : info, callback);
    });
  }

  getConnectorInfo(
    { uid, gameId }: { uid: string; gameId: LoginRequest['gameId'] },
    callback: Outcome<ConnectorInfo>,
  ): void {
    const url = `${AppConst.HTTP_URL_HEAD}/api/query_entry`;
    // The mini game reaches the connector through a proxy that reads its address from the query.
    const throughProxy = AppConst.PLATFORM_NAME === 'wechatgame-vorla2';
    const body = { uid, gameId, channelType: throughProxy ? 'vorLa2Wx' : '' };
    const done = within(CONNECT_TIMEOUT, callback, 'query_entry time out');
    Invoke.Http.postRequest<EntryReply>(url, body, (status, reply) => {
      console.log('requestData:', body);
      showHttp(url, status, reply);
      const entry = reply?.code === 200 ? reply.result : undefined;
      if (!entry) {
        done(reply ?? `query_entry answered ${status}`);
        return;
      }
      const { host, port, hostEx, portEx, bWSS: wss = false } = entry;
      if (throughProxy) done(null, { host: hostEx!, port: `${portEx}/?hostEx=${host}&portEx=${port}`, wss });
      else done(null, { host, port, wss });
    });
  }

  connectToConnector(info: ConnectorInfo, callback: (failed: boolean) => void): void {
    console.log('connector to connector');
    this.cbConnect?.(true);
    const wait = overlays.showWait(`connectorHelper.connectToConnector connectionCfg:${JSON.stringify(info)}`);
    const settle = (failed: boolean) => {
      this.cbConnect = undefined;
      overlays.hideWait(wait);
      callback(failed);
    };
    this.cbConnect = within(CONNECT_TIMEOUT, settle, true);
    this.addEvents();
    clearTimeout(this.checkNetTimeOutId);
    socketClient.init(info, () => {
      console.log('connector to connector succ');
      this.watch();
      clearInterval(this.requestUnlockIntervalId);
      this.requestUnlockIntervalId = setInterval(() => this.requestUnlockInterval(), 1100);
      Invoke.userData.setCurConnectorInfo(info);
      this.cbConnect?.(false);
    });
  }

  /** Asks for a sign of life when a reply is late; without one the connection counts as lost. */
  checkNet(route?: string): void {
    const now = Date.now();
    if (now - this.lastCheckNetTime < 4000 || !this.bLogin || (route && NOT_PROBED.has(route))) return;
    this.lastCheckNetTime = now;
    const lose = (reason: string) => {
      if (route) logger.error(this, `disconnect (checkNet ${reason}) route:${route}`);
      socketClient.disconnect();
      this.markLost();
    };
    clearTimeout(this.checkNetTimeOutId);
    this.checkNetTimeOutId = setTimeout(lose, 10_000, 'timeout');
    socketClient.request(HEARTBEAT_ROUTE, {}, ({ code }) => {
      clearTimeout(this.checkNetTimeOutId);
      if (code !== 200) lose('err');
    });
  }

  sendHeartbeat(): void {
    const now = Date.now();
    if (now - this.lastsendHeartbeat < 4000) return;
    this.lastsendHeartbeat = now;
    socketClient.sendHeartbeat();
  }

  disconnect(): void {
    this.connected = false;
    this.bLogin = false;
    socketClient.disconnect();
  }

  /** Forgets the connection with everything that waits on it, without taking that for a loss. */
  reset(): void {
    this.offEvents();
    socketClient.disconnect();
    this.cbConnect?.(true);
    clearTimeout(this.checkNetTimeOutId);
    this.isReconnected = this.connected = this.bLogin = this.isKick = false;
    this.loginRequestData = undefined;
    this.locks.clear();
  }

  reconnect(): void {
    if (!this.loginRequestData) return;
    overlays.toast('3_common4', 3);
    Invoke.Net.login(this.loginRequestData, true, () => {});
  }

  /** The login chain has reached its end. */
  loggedIn(): void {
    this.reconnectTimes = 0;
    this.bLogin = this.bLoginRecord = true;
    // The last attempt may succeed while the player is already told that it failed.
    this.closeLostDialog?.();
    this.closeLostDialog = undefined;
    this.watch();
  }

  private markLost(): void {
    this.tryReconnect = true;
    this.connected = this.bLogin = false;
  }

  private watch(): void {
    clearInterval(this.checkReconnectIntervalId);
    this.checkReconnectIntervalId = setInterval(() => this.checkReconnect(), 1000);
  }

  private checkReconnect(): void {
    if (this.reconnectTimes >= RECONNECT_ATTEMPTS) {
      clearInterval(this.checkReconnectIntervalId);
      this.closeLostDialog ??= overlays.alert('3_common5', restartClient);
    } else if (!this.logging && this.tryReconnect && this.loginRequestData) {
      if (this.isKick) clearInterval(this.checkReconnectIntervalId);
      else {
        this.reconnect();
        this.reconnectTimes++;
      }
    }
  }

  private requestUnlockInterval(): void {
    for (const request of this.locks.expire()) this.submit(request);
  }

  private addEvents(): void {
    this.offEvents();
    const socketId = ++this.curSocketId;
    const onEvent = (event: string, title: string, act?: () => void) =>
      this.on(event, () => {
        logger.log(this, `connect event: ${title} socketId:${socketId}, curSocketId:${this.curSocketId}`);
        if (socketId === this.curSocketId) act?.();
      });
    const lost = () => {
      this.cbConnect?.(true);
      this.markLost();
    };
    onEvent('io-error', 'io-error', lost);
    onEvent('error', 'error', lost);
    onEvent('close', 'disconnect', lost);
    onEvent('hearbeat timeout', 'hearbeat timeout');
    onEvent('onKick', 'onKick');
    onEvent('on_kick_user', 'onKick', () => {
      this.isKick = true;
      overlays.alert('3_common8', restartClient);
    });
    onEvent('on_admin_kick_user', 'on_admin_kick_user');
  }

  private offEvents(): void {
    for (const event of CONNECTION_EVENTS) this.off(event);
  }
}

/** Logs and overlays never hold the login token. */
function withoutToken(route: string, body: object): object {
  return route === LOGIN_ROUTE ? { ...body, token: undefined } : body;
}

export const connectorHelper = new ConnectorHelper();
