import { EmojTool } from '@/core/EmojTool';
import { eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { followingUp } from '@/core/redrawing';
import { attempt } from './attempt';
import { announceMissed, noteUnanswered } from './missed';
import { overlays } from './overlays';
import type { Handler } from './protocol/EventEmitter';
import { NO_REPLY, type RouteResponse, socketClient } from './protocol/SocketClient';
import { RouteLocks } from './RouteLocks';
import { type Tap, tapNow } from './tapNow';
import { toastError } from './toastError';
import { asksFor, showBody, showEvent } from './traffic';

export const LOGIN_ROUTE = 'connector.entryHandler.login';
/** How long a caller waits for its answer. */
export const PATIENCE = 12_000;

/** Seconds that the screen is kept at most for what doesn't need it, and for anything on a lost line. */
const BRIEF = 4;

/** After so many milliseconds players tap again, and would hit what the answer has just brought: they get time to see it. */
const IMPATIENT = 500;
const GLANCE = 0.3;

/** What a request is for: to do something, to open something with its answer, or only to ask. */
type Purpose = 'do' | 'open' | 'ask';

/** A request whose caller has no answer yet. */
interface OpenRequest {
  readonly route: string;
  readonly data: object;
  readonly callback?: (reply: RouteResponse<never>) => void;
  readonly bNotShowWait: boolean;
  /** The player has nothing to look after when its answer gets lost. */
  readonly isSilent: boolean;
  /** The connection it was made for: a later one brings no reply. */
  readonly line: number;
  /** What it comes from, also by way of other requests; none for what goes on in the background. */
  readonly tap?: Tap;
  readonly purpose: Purpose;
  readonly start: number;
  patience?: ReturnType<typeof setTimeout>;
  probe?: ReturnType<typeof setTimeout>;
  wait?: number;
  recall?: ReturnType<Note>[];
}

type Note = (route: string) => (() => void) | void;

/**
 * Carries the game's requests and the server's pushes:
 *
 *     connectorHelper.request<{ rewards: ItemAmount[] }>('game.bagHandler.use', { useList }, ({ result }) => { … });
 *     connectorHelper.on('on_battle', (report: BattleInfo) => { … });
 */
export abstract class Messenger {
  private readonly locks = new RouteLocks<OpenRequest>();
  private readonly open = new Set<OpenRequest>();
  private line = 0;
  /** The tap of the request whose answer is being delivered. */
  private followedTap?: Tap;
  private readonly beforeSending: Note[] = [];
  /** What is asked now is asked again by itself. */
  private isQuiet = false;
  /** Of what is sent now. */
  private purpose: Purpose = 'do';
  /** Somebody got no answer while the connection was lost, when the player could not look what was done. */
  private owesNote = false;

  /** The connection was lost and is wanted back. */
  abstract tryReconnect: boolean;

  /** Called when a reply is late. */
  abstract checkNet(route: string): void;

  /**
   * The callback is called once: with the reply, also a refusal, or with `NO_REPLY` after 12 s, or after the next login
   * when the connection was lost. What went wrong the player has read by then. Of each route one request is in flight;
   * further ones follow when its reply has come.
   *
   * A button is locked until what its tap asked for is answered: a further tap sends nothing and gets `NO_REPLY`.
   */
  request<T = unknown>(
    route: string,
    data: object,
    callback?: (reply: RouteResponse<T>) => void,
    bNotShowWait = false,
  ): void {
    const request: OpenRequest = {
      route: route.trim(),
      data,
      callback: followingUp(callback),
      bNotShowWait,
      isSilent: bNotShowWait || this.isQuiet,
      line: this.line,
      tap: bNotShowWait ? undefined : (tapNow() ?? this.followedTap),
      purpose: this.purpose,
      start: Date.now(),
    };
    if (this.isRepeated(request)) {
      toastError(NO_REPLY);
      // Later, as every other answer.
      queueMicrotask(() => callback?.({ code: NO_REPLY }));
      return;
    }
    this.open.add(request);
    // The login has a time limit of its own.
    if (request.route !== LOGIN_ROUTE) request.patience = setTimeout(() => this.loseReply(request), PATIENCE);
    this.submit(request);
  }

  /** Whoever sends requests in `ask` repeats them by himself: the player isn't told when they get no answer. */
  silently(ask: () => void): void {
    this.isQuiet = true;
    try {
      ask();
    } finally {
      this.isQuiet = false;
    }
  }

  /**
   * What is only asked, not done, keeps the screen no longer than 4 s. It also goes out while an earlier tap waits for the
   * same, unless it `opens` something: that would open twice.
   */
  freely(ask: () => void, opens = false): void {
    const before = this.purpose;
    this.purpose = opens ? 'open' : 'ask';
    try {
      ask();
    } finally {
      this.purpose = before;
    }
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

  /**
   * Runs `note` before each request; for stores that tell apart what has come since. What it returns runs before the
   * answer is heard, unless nobody has waited for that.
   */
  onRequest(note: Note): void {
    this.beforeSending.push(note);
  }

  /** Sends what waits behind requests whose replies are lost. */
  protected requestUnlockInterval(): void {
    for (const request of this.locks.expire()) this.submit(request);
  }

  /** Nothing that was asked is answered any more: the player may go on. */
  protected loseLine(): void {
    for (const { wait } of this.open) overlays.hideWait(wait, BRIEF);
  }

  /** A new connection can be used; what was asked on the last one gets no reply any more. */
  protected beginLine(): void {
    this.line++;
    this.locks.clear();
  }

  /** Answers those whose requests went down with an earlier connection. */
  protected answerLost(): void {
    const lost = [...this.open].filter(({ line }) => line !== this.line);
    const isAwaited = ({ route, isSilent }: OpenRequest) => route !== LOGIN_ROUTE && !isSilent;
    // Before the answers, which may bring words of their own: one note shows at a time.
    if (this.owesNote || lost.some(isAwaited)) toastError(NO_REPLY);
    this.owesNote = false;
    for (const request of lost) {
      if (request.route === LOGIN_ROUTE) this.open.delete(request);
      else this.giveUp(request, true);
    }
  }

  /** Answers everybody at once; for a player who leaves. */
  protected forgetRequests(): void {
    this.locks.clear();
    this.owesNote = false;
    for (const request of [...this.open]) this.giveUp(request, true);
  }

  /** Whether an earlier tap waits for the same, or one on the same button for anything. */
  private isRepeated({ route, data, tap, purpose }: OpenRequest): boolean {
    // What follows an answer belongs to a tap that was let through.
    if (!tap || tap === this.followedTap || purpose === 'ask') return false;
    const isSame = (other: OpenRequest) => other.route === route && JSON.stringify(other.data) === JSON.stringify(data);
    return [...this.open].some(
      (other) => other.tap && other.tap.touch !== tap.touch && (other.tap.button === tap.button || isSame(other)),
    );
  }

  private submit(request: OpenRequest): void {
    if (this.locks.enter(request)) this.send(request);
  }

  private send(request: OpenRequest): void {
    const { route, data, bNotShowWait } = request;
    const body = EmojTool.encodeJson(data);
    const shown = withoutSecret(route, body);
    if (!bNotShowWait) {
      const tag = `request route:${route} data:${JSON.stringify(shown)}`;
      const seconds = isDeed(request) && !this.tryReconnect ? PATIENCE / 1000 : BRIEF;
      request.wait = overlays.showWait(tag, route === LOGIN_ROUTE ? 6 : seconds);
    }
    request.probe = setTimeout(() => this.checkNet(route), 5000);
    request.recall = this.beforeSending.map((note) => note(route));
    logger.request(this, `route:${route}:`, shown);
    socketClient.request<never>(route, body, (reply) => {
      if (this.open.has(request)) {
        this.answer(request, reply);
        return;
      }
      logger.warn(this, `a reply came too late, route:${route}`);
      // Whoever waited has given up, but what the player wanted was done.
      if (reply.code !== 200 || !request.tap) return;
      if (isDeed(request)) noteUnanswered(request.start);
      announceMissed();
    });
  }

  /** What was done has been pushed by now, unless the line is lost: then the next login tells it. */
  private loseReply(request: OpenRequest): void {
    this.giveUp(request);
    if (request.tap && !this.tryReconnect) announceMissed();
  }

  private giveUp(request: OpenRequest, isSilent = request.isSilent): void {
    const isLater = this.tryReconnect && !isSilent;
    this.owesNote ||= isLater;
    if (isDeed(request)) noteUnanswered(request.start);
    this.answer(request, { code: NO_REPLY }, isSilent || isLater);
  }

  private answer(request: OpenRequest, reply: RouteResponse<never>, isSilent = false): void {
    const { route } = request;
    this.open.delete(request);
    clearTimeout(request.patience);
    clearTimeout(request.probe);
    const next = this.locks.leave(request);
    if (next) this.submit(next);
    const answer = reply.code === 200 ? this.accept(route, reply) : this.refuse(request, reply, isSilent);
    const waited = Date.now() - request.start;
    if (waited >= 3000) logger.warn(this, `------route----------请求超过3秒，route：${route}`);
    const hasNews = request.tap !== undefined && request.purpose !== 'ask' && waited >= IMPATIENT;
    overlays.hideWait(request.wait, hasNews ? GLANCE : 0);
    const deliver = () => {
      this.followedTap = request.tap;
      if (!request.bNotShowWait) for (const recall of request.recall ?? []) recall?.();
      attempt(`reply of ${route}`, () => request.callback?.(answer));
      this.followedTap = undefined;
      const name = eventOf.netResponse(route);
      EventManager.Event.emit(name);
      showEvent('服务端响应请求', name);
    };
    if (asksFor('delay')) setTimeout(deliver, 3000);
    else deliver();
  }

  private accept<T>(route: string, reply: RouteResponse<T>): RouteResponse<T> {
    const decoded = EmojTool.decodeJson(reply);
    logger.response(this, `route:${route}:`, decoded);
    showBody(`request route:${route}, response:`, decoded);
    return decoded;
  }

  /** Tells the player what the code means, when there is a text for it. */
  private refuse<T>({ route, data }: OpenRequest, reply: RouteResponse<T>, isSilent: boolean): RouteResponse<T> {
    const body = withoutSecret(route, EmojTool.encodeJson(data));
    logger.error(this, `response error! route:${route}, data:${JSON.stringify(body)} :`, reply);
    if (!isSilent) toastError(reply.code);
    return reply;
  }
}

/**
 * What a tap does keeps the screen until it is answered: what is chosen meanwhile would be taken for what was chosen then.
 */
const isDeed = ({ tap, purpose }: OpenRequest): boolean => tap !== undefined && purpose === 'do';

/** The fields of requests that logs and overlays never hold, by route. */
const secrets = new Map([[LOGIN_ROUTE, 'token']]);
export const keepFromLogs = (route: string, field: string): void => void secrets.set(route, field);

function withoutSecret(route: string, body: object): object {
  const field = secrets.get(route);
  return field ? { ...body, [field]: undefined } : body;
}
