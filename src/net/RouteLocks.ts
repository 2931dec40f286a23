import { logger } from '@/core/Logger';
import type { RouteResponse } from './protocol/SocketClient';

/** A request as its caller gave it. */
export interface QueuedRequest {
  route: string;
  data: object;
  callback?: (reply: RouteResponse<never>) => void;
  bNotShowWait: boolean;
}

/** These may be in flight more than once. */
const UNLOCKED = new Set(['game.currencyHandler.getBattleData', 'game.userHandler.setClientData']);
const BURST = 1000;
const REPLY_LOST = 2000;

/** Keeps at most one request per route in flight; later ones wait for its reply, in the order of their calls. */
export class RouteLocks {
  /** When the request in flight was sent. */
  private readonly requestLock = new Map<string, number>();
  private readonly requestQueue = new Map<string, QueuedRequest[]>();

  /** Whether the request may go out now; if not, it waits here. */
  enter(request: QueuedRequest): boolean {
    const { route } = request;
    if (!this.isAddRequestLock(route)) return true;
    const now = Date.now();
    const since = this.requestLock.get(route);
    if (since === undefined) {
      this.requestLock.set(route, now);
      return true;
    }
    if (now - since < BURST) logger.warn(this, `------route-----------1秒内多次请求，route：${route}`);
    this.queueOf(route).push(request);
    return false;
  }

  /** Frees the route and hands out the request that has waited longest. */
  leave(route: string): QueuedRequest | undefined {
    this.requestLock.delete(route);
    return this.queueOf(route).shift();
  }

  /** Frees the routes whose replies are taken for lost and hands out what waited behind them. */
  expire(): QueuedRequest[] {
    const now = Date.now();
    const lost = [...this.requestQueue.keys()].filter(
      (route) => now - (this.requestLock.get(route) ?? 0) >= REPLY_LOST,
    );
    return lost.map((route) => this.leave(route)).filter((next) => next !== undefined);
  }

  clear(): void {
    this.requestLock.clear();
    this.requestQueue.clear();
  }

  private isAddRequestLock(route: string): boolean {
    return !UNLOCKED.has(route);
  }

  private queueOf(route: string): QueuedRequest[] {
    let queue = this.requestQueue.get(route);
    if (!queue) {
      queue = [];
      this.requestQueue.set(route, queue);
    }
    return queue;
  }
}
