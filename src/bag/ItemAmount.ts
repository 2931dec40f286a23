/** So many of an item: a reward, a cost, a price. */
export interface ItemAmount {
  id: number;
  num: number;
}

/** Joins the entries of equal items, where the first of them stands. */
export function joinEqual<T extends ItemAmount>(list: readonly T[]): T[] {
  const byId = new Map<number, T>();
  for (const entry of list) {
    const known = byId.get(entry.id);
    byId.set(entry.id, known ? { ...known, num: Number(known.num) + Number(entry.num) } : entry);
  }
  return [...byId.values()];
}

type Price = readonly ItemAmount[] | null | undefined | '';

/** Several prices as one; tables leave empty those that there aren't. */
export const sumCosts = (prices: readonly Price[]): ItemAmount[] => joinEqual(prices.flatMap((price) => price || []));

/** For lists of icons that tell more when they are tapped. */
export const explained = <T extends ItemAmount>(items: readonly T[]): (T & { isClickShowInfo: true })[] =>
  items.map((item) => ({ ...item, isClickShowInfo: true }));
