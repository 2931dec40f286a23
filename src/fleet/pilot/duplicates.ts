import type { ItemAmount } from '@/bag/ItemAmount';
import { ItemType } from '@/bag/itemKinds';
import { Invoke } from '@/core/services';
import { KINDS } from '@/units/bonuses/relics';

/** Rewards as the player has got them: of a pilot or artifact that was there already, what it takes to get one. */
export function withoutDuplicates(rewards: readonly ItemAmount[]): ItemAmount[] {
  const { Config } = Invoke;
  return rewards.flatMap((reward) => {
    const { id, num } = reward;
    const type = Config.getRowAttr('item', 'id', id, 'itemType', true);
    const kind = type === ItemType.relic ? KINDS.pilot : type === ItemType.artifact ? KINDS.artifact : null;
    if (!kind || !Invoke[kind.store].getLastMap()[kind.key + id]) return reward;
    const cost = Config.getRowAttr(kind.main, 'id', id, 'unlock_cost', true, true) || [];
    return Array.from({ length: num }, () => cost).flat();
  });
}
