import { logger } from '@/core/Logger';

/** These may be in flight more than once. */
const UNLOCKED = new Set(['game.currencyHandler.getBattleData', 'game.userHandler.setClientData']);
const BURST = 1000;
const REPLY_LOST = 2000;

/** Keeps at most one request per route in flight; later ones wait for its reply, in the order of their calls. */
export class RouteLocks<R extends { route: string }> {
  /** The request in flight, and when it was sent. */
  private readonly requestLock = new Map<string, { request: R; since: number }>();
  private readonly requestQueue = new Map<string, R[]>();

  /** Whether the request may go out now; if not, it waits here. */
  enter(request: R): boolean {
    const { route } = request;
    if (!this.isAddRequestLock(route)) return true;
    const now = Date.now();
    const lock = this.requestLock.get(route);
    if (!lock) {
      this.requestLock.set(route, { request, since: now });
      return true;
    }
    if (now - lock.since < BURST) logger.warn(this, `------route-----------1秒内多次请求，route：${route}`);
    this.queueOf(route).push(request);
    return false;
  }

  /** Ends a request, also one that still waits here. If the route was its own, the next one is handed out. */
  leave(request: R): R | undefined {
    const { route } = request;
    if (this.requestLock.get(route)?.request === request) return this.free(route);
    const queue = this.queueOf(route);
    if (queue.includes(request)) queue.splice(queue.indexOf(request), 1);
    return undefined;
  }

  /** Frees the routes whose replies are taken for lost and hands out what waited behind them. */
  expire(): R[] {
    const now = Date.now();
    const lost = [...this.requestQueue.keys()].filter(
      (route) => now - (this.requestLock.get(route)?.since ?? 0) >= REPLY_LOST,
    );
    return lost.map((route) => this.free(route)).filter((next) => next !== undefined);
  }

  clear(): void {
    this.requestLock.clear();
    this.requestQueue.clear();
  }

  private free(route: string): R | undefined {
    this.requestLock.delete(route);
    return this.queueOf(route).shift();
  }

  private isAddRequestLock(route: string): boolean {
    return !UNLOCKED.has(route);
  }

  private queueOf(route: string): R[] {
    let queue = this.requestQueue.get(route);
    if (!queue) {
      queue = [];
      this.requestQueue.set(route, queue);
    }
    return queue;
  }
}
