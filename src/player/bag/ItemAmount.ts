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

/** For lists of icons that tell more when they are tapped. */
export const explained = <T extends ItemAmount>(items: readonly T[]): (T & { isClickShowInfo: true })[] =>
  items.map((item) => ({ ...item, isClickShowInfo: true }));
