import { Invoke } from '@/core/services';
import type { RouteResponse } from './protocol/SocketClient';

type Hear<T> = (reply: RouteResponse<T>) => void;

/**
 * A request with one callback for a success and one for anything else, also for no answer, of which the player has read
 * by then. One of them always runs.
 */
export function askOr<T = unknown>(route: string, data: object, done?: Hear<T>, failed?: Hear<T>): void {
  Invoke.Net.request<T>(route, data, (reply) => (reply.code === 200 ? done : failed)?.(reply));
}

/**
 * A request that matters only when it succeeds; the player has read by then why another did not.
 *
 *     ask('game.heroHandler.heroSteps', { heroId }, () => this.redraw());
 */
export function ask<T = unknown>(route: string, data: object, done?: (result: T) => void): void {
  askOr<T>(route, data, ({ result }) => done?.(result as T));
}
