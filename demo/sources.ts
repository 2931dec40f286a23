import type { Row } from './feature';
import type { ItemAmount } from './player';

/*
 * Where items can be got. Whoever gives or sells some says so, and the explanations of the items lead there:
 *
 *     givenAt(WORKSHOP, [GOLD, ALLOY]);
 */

/** Rows of table `jump` that lead to where several features give something. */
export const Way = {
  campaign: 2,
  guild: 4,
  arena: 11,
  units: 12,
  station: 9112,
  tasks: 19,
  friends: 25,
  carrier: 55,
} as const;

const waysTo = new Map<number, Set<number>>();

/** `way` is a row of table `jump` that has an icon and a name. */
export function givenAt(way: number, items: readonly (number | ItemAmount)[]): void {
  for (const item of items) {
    const id = typeof item === 'number' ? item : item.id;
    waysTo.set(id, (waysTo.get(id) ?? new Set()).add(way));
  }
}

/** Adds the ways to an item that others know of to those that its row names, the shops last. */
export function withSources(item: Row): Row {
  const own = (item.obtain || []) as readonly number[];
  const places = [...(waysTo.get(Number(item.id)) ?? [])].sort((a, b) => a - b);
  return { ...item, obtain: [...new Set([...own, ...places])] };
}

/** A way to a screen, with the sign that the city has for such places. */
export const wayTo = (id: number, path: string, icon: string, name: string, unlock_id = 0) => ({
  id,
  unlock_id,
  prefabPath: `mainScene/prefabs/${path}`,
  parentType: 'TopFullScreen',
  icon,
  name,
});
