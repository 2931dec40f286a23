import { feature } from '../../feature';
import type { ItemAmount } from '../../player';

/*
 * What packs and gifts hold, for the features that name it by a drop group:
 *
 *     { id: 1, pay: payId, drop: dropGroup([{ id: DIAMOND, num: 60 }]) }
 */

const FIRST = 800_001;
const groups: (readonly ItemAmount[])[] = [];

export const dropGroup = (items: readonly ItemAmount[]): number => FIRST + groups.push(items) - 1;

export const itemsOf = (group: number): readonly ItemAmount[] => groups[group - FIRST] ?? [];

export default feature({
  // A getter: features add their groups while they load.
  get tables() {
    return {
      dropGroup: groups.map((_, i) => ({ id: FIRST + i, drop: [10_000, FIRST + i] })),
      drop: groups.map((items, i) => ({ id: FIRST + i, drop: items.flatMap(({ id, num }) => [10_000, id, num]) })),
    };
  },
});
