import { Invoke } from '@/core/services';
import './BagManager';
import { received } from './getItems';

/** Something that the use of an item may give. */
export interface DropListEntry {
  /** 1: for information only, 2: one that the player can choose. */
  itemUse_type: number;
  /** The drop group that it belongs to; none for what the server adds. */
  itemUse_drop_element: number | null;
  id: number;
  count: number;
  isSelect: boolean;
}

/** All that drop groups give; of things to choose from, the wanted one or else the first is chosen. */
export function dropsOf(groups: readonly number[], itemUse_type: number, wanted?: number): DropListEntry[] {
  const drops = groups.flatMap((group) => {
    const rewards = Invoke.Bag.getRewardsByDropGroupId(group);
    // A choice is made by its own name, whatever comes of it.
    const given = itemUse_type === 2 ? rewards : rewards.flatMap((reward) => received(reward, true));
    return given.map(({ id, num }) => ({
      itemUse_type,
      itemUse_drop_element: group,
      id,
      count: Number.parseInt(`${num}`, 10),
      isSelect: false,
    }));
  });
  const listed = drops.filter(({ count }) => count > 0);
  const chosen = listed.find(({ id }) => id === wanted) ?? listed[0];
  if (itemUse_type === 2 && chosen) chosen.isSelect = true;
  return listed;
}
