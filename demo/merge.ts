/** In a delta, deletes the key that carries it. */
export const DELETED = Number.MIN_SAFE_INTEGER;

/** In a delta, empties the map in whose place it stands. Any other empty map changes nothing. */
export const EMPTIED: Record<string, never> = Object.freeze({});

type Tree = Record<string, unknown>;

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Applies a change: maps merge, lists replace. Hands back what of it the client has to be told, which would take any
 * empty map for an emptied one.
 */
export function merge<T extends object>(target: object, delta: T): T {
  const held = target as Tree;
  const told: Tree = {};
  for (const [key, value] of Object.entries(delta)) {
    if (isTree(value)) {
      const isNew = value === EMPTIED || !isTree(held[key]);
      // A map of its own: several players may begin with the same delta.
      if (isNew) held[key] = {};
      const inner = merge(held[key] as Tree, value);
      if (isNew || Object.keys(inner).length > 0) told[key] = inner;
    } else {
      if (value === DELETED) delete held[key];
      else held[key] = value;
      told[key] = value;
    }
  }
  return told as T;
}

/** The change that makes a record into another, such as that of the next season. */
export function into(now: object, next: object): object {
  const delta: Tree = {};
  for (const key of Object.keys({ ...now, ...next })) {
    const [before, after] = [(now as Tree)[key], (next as Tree)[key]];
    if (!(key in next)) delta[key] = DELETED;
    else if (!isTree(after) || !isTree(before)) delta[key] = after;
    else delta[key] = Object.keys(after).length > 0 ? into(before, after) : EMPTIED;
  }
  return delta;
}

/** What names an entry of a map, and no field: `101`, `h_1`, `902_1`. */
const ID = /^\w{0,2}\d/;

/** The same record with nothing done: its fields are zero, its texts, lists and maps empty. */
export const nothingOf = (record: object): object =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([name]) => !ID.test(name))
      .map(([name, value]) => [name, name.endsWith('Map') ? {} : emptied(value)]),
  );

function emptied(value: unknown): unknown {
  if (Array.isArray(value)) return [];
  return isTree(value) ? nothingOf(value) : { number: 0, string: '', boolean: false }[typeof value as string];
}
