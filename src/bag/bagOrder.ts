import { Invoke } from '@/core/services';
import type { BagItem } from './BagManager';
import { BagType } from './itemKinds';

/** A record of any of the bag's stores, with what ranks it there. */
type Ranked = BagItem & { star?: number; equipStar?: number; combat?: number };
/** The greater number comes first; of equal ones the next decides. */
type Rank = (record: Ranked) => number[];

const quality = ({ id }: BagItem): number => Invoke.Bag.GetColorById(id) ?? 0;
const isSuit = ({ id }: BagItem): boolean =>
  Boolean(Invoke.Config.getRowAttr('itemEquip', 'id', id, 'suit', true, true));
const usable: Rank = (record) => [Number(Invoke.Bag.isEnableUseById(record.id)), quality(record)];

const RANKS: Record<number, Rank> = {
  [BagType.equip](record) {
    const inSuit = isSuit(record);
    return [Number(inSuit), quality(record), (inSuit ? record.star : record.equipStar) ?? 0];
  },
  [BagType.use]: usable,
  [BagType.piece]: usable,
  [BagType.chip]: (record) => [quality(record), record.combat ?? 0],
};

/** Puts first what the player of that tab looks for; a tab without such a rule keeps its order. */
export function sortListByBagType<T extends BagItem>(list: readonly T[], bagType: number): T[] {
  const rank = RANKS[bagType];
  if (!rank) return [...list];
  const ranked = list.map((record) => ({ record, ranks: [...rank(record), -record.id] }));
  const compare = (a: number[], b: number[]): number => {
    const place = a.findIndex((value, i) => value !== b[i]);
    return place < 0 ? 0 : b[place] - a[place];
  };
  return ranked.sort((a, b) => compare(a.ranks, b.ranks)).map(({ record }) => record);
}
