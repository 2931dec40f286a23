import { DELETED } from '../mergeData';

type Tree = Record<string, unknown>;

/**
 * Some servers send `null` for what is empty: it counts as missing. On the first levels of what is merged the delete
 * marker takes its place, or what was told before would stay. Lists keep theirs: their places count.
 */
export function dropNulls(tree: object, merged: number): void {
  const held = tree as Tree;
  for (const key in held) {
    const value = held[key];
    if (value === null) {
      if (Array.isArray(tree)) continue;
      if (merged > 0) held[key] = DELETED;
      else delete held[key];
    } else if (typeof value === 'object') dropNulls(value, Array.isArray(value) ? 0 : merged - 1);
  }
}
