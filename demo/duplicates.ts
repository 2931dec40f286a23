import type { ItemAmount } from './player';

/** What was drawn, with the parts of whatever the player has already or got twice; `partsOf` knows those of what has any. */
export function inParts(
  drawn: readonly ItemAmount[],
  owned: Iterable<number>,
  partsOf: (id: number) => ItemAmount | undefined,
): readonly ItemAmount[] {
  const known = new Set(owned);
  return drawn.map((entry) => {
    const parts = partsOf(entry.id);
    if (parts && known.has(entry.id)) return parts;
    known.add(entry.id);
    return entry;
  });
}
