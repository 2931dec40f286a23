import { Invoke } from '@/core/services';
import { getItems } from './getItems';
import type { ItemAmount } from './ItemAmount';

/**
 * Sends a request that gives the player something, and shows what; `then` runs after a success.
 *
 *     requestRewards('game.bagHandler.ceil', { ceilList }, () => this.reload());
 */
export function requestRewards(route: string, data: object, then?: () => void): void {
  Invoke.Net.request<{ rewards?: ItemAmount[] }>(route, data, ({ code, result }) => {
    if (code !== 200 || !result) return;
    getItems.show({ getItemList: result.rewards });
    then?.();
  });
}
