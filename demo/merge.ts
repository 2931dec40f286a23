/** In a delta, deletes the key that carries it. */
export const DELETED = Number.MIN_SAFE_INTEGER;

type Tree = Record<string, unknown>;

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null && !Array.isArray(value);

/** Applies a change as the client will: maps merge, lists and empty maps replace, `DELETED` deletes. */
export function merge(target: object, delta: object): void {
  const into = target as Tree;
  for (const [key, value] of Object.entries(delta)) {
    if (value === DELETED) delete into[key];
    else if (!isTree(value)) into[key] = value;
    else {
      // A map of its own: several players may begin with the same delta.
      if (!isTree(into[key]) || Object.keys(value).length === 0) into[key] = {};
      merge(into[key] as Tree, value);
    }
  }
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
