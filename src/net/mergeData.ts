/** In a delta, deletes the key that carries it. */
export const DELETED = Number.MIN_SAFE_INTEGER;

type Tree = Record<string, unknown>;

/**
 * Stores that hold no `DELETED`: merges keep them so, and need not search through thousands of records each time. For
 * that, nobody else may write it into a store.
 */
const clean = new WeakSet<object>();

/**
 * Merges a server's delta into a store: records merge key by key, lists and empty records replace what is there, and
 * `DELETED` takes away its key.
 */
export function mergeData(target: object, delta: object): void {
  merge(target as Tree, delta as Tree);
  if (clean.has(target)) return;
  sweep(target as Tree);
  clean.add(target);
}

/**
 * Takes a change, or what a login tells whole: merging that would keep what the server has dropped since the last.
 * `least` is what the record holds even if the server leaves it out.
 */
export function takeData(target: object, told: object, isChange = true, least?: object): void {
  if (!isChange) for (const key in { ...least, ...told }) delete (target as Tree)[key];
  mergeData(target, told);
  if (least) Object.assign(target, { ...least, ...target });
}

function merge(target: Tree, delta: Tree): void {
  for (const key in delta) {
    // Would reach into every object of the program.
    if (key === '__proto__') continue;
    const value = delta[key];
    if (value === DELETED) delete target[key];
    else if (!isTree(value)) target[key] = value;
    else if (Array.isArray(value) || isEmpty(value)) {
      sweep(value);
      target[key] = value;
    } else {
      const held = target[key];
      const into = isTree(held) ? held : {};
      merge(into, value);
      target[key] = into;
    }
  }
}

/** A list keeps its length; the place is empty then. */
function sweep(tree: Tree): void {
  for (const key in tree) {
    const value = tree[key];
    if (value === DELETED) delete tree[key];
    else if (isTree(value)) sweep(value);
  }
}

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null;

function isEmpty(tree: Tree): boolean {
  for (const _ in tree) return false;
  return true;
}
