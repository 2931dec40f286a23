import { Invoke } from '@/core/services';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { KINDS } from './pilotEntries';

/** Rewards as the player has got them: of a pilot or artifact that was there already, what it takes to get one. */
export function withoutDuplicates(rewards: readonly ItemAmount[]): ItemAmount[] {
  const { Config } = Invoke;
  return rewards.flatMap((reward) => {
    const { id, num } = reward;
    const type = Config.getRowAttr('item', 'id', id, 'itemType', true);
    const kind = Object.values(KINDS).find(({ itemType }) => itemType === type);
    if (!kind || !Invoke[kind.store].getLastMap()[kind.key + id]) return reward;
    const cost = Config.getRowAttr(kind.table, 'id', id, 'unlock_cost', true, true) || [];
    return Array.from({ length: num }, () => cost).flat();
  });
}
