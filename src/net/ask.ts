import { Invoke } from '@/core/services';

/**
 * A request that matters only when it succeeds; the player has read by then why another did not.
 *
 *     ask('game.heroHandler.heroSteps', { heroId }, () => this.redraw());
 */
export function ask<T = unknown>(route: string, data: object, done?: (result: T) => void): void {
  Invoke.Net.request<T>(route, data, ({ code, result }) => {
    if (code === 200) done?.(result as T);
  });
}
