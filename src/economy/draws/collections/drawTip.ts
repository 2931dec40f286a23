import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { collectHelper } from '@/units/collections/collectHelper';

/** What a drawn piece means for the player now: what it became, and the text key that says why. */
export function drawTip(id: number): [key: string, items: readonly ItemAmount[]] {
  if (collectHelper.isMaxStar(id)) return ['5_collectBuild_11', collectHelper.getMaxStarResolveItems(id)];
  const isOwned = collectHelper.isCollectById(id);
  return [isOwned ? '5_collectBuild_10' : '5_collectBuild_9', collectHelper.getActiveNeed(id)];
}

/** "Shards x10" */
export const namesOf = (items: readonly ItemAmount[]): string =>
  items.map(({ id, num }) => `<LAN>${Invoke.Bag.GetNameById(id)}</LAN> x${num}`).join(' ');
