import { JsonTable } from '@/core/JsonTable';
import { Invoke } from '@/core/services';
import * as engine from '@/engine';
import { Tween } from '@/engine/tween';

declare global {
  /** The variables of the client's modules, by file. */
  var held: Map<string, () => Record<string, unknown>> | undefined;
}

/** Nodes, assets and tables look the same to every player. */
const SHARED = [JsonTable, Tween, ...Object.values(engine)].filter(isClass);

/** What the client holds at the moment, value by value and named by its place: `{ 'player/userData.userData.uid': '7' }`. */
export function heldValues(): Record<string, unknown> {
  const values: Record<string, unknown> = {};
  const seen = new Set<unknown>(SHARED);
  const visit = (place: string, value: unknown): void => {
    if (seen.has(value) || SHARED.some((kind) => value instanceof kind) || isTimer(value)) return;
    if (isSimple(value)) {
      values[place] = value;
      return;
    }
    seen.add(value);
    if (value instanceof Set && [...value].every(isSimple)) values[place] = [...value].map(String).sort().join();
    else for (const [name, inner] of partsOf(value as object)) visit(`${place}.${name}`, inner);
  };
  // A copy of them all: those that nobody has asked for yet come to be.
  visit('Invoke', { ...Invoke });
  for (const [file, variables] of globalThis.held!) visit(file, variables());
  return values;
}

function isClass(part: unknown): part is abstract new () => unknown {
  return typeof part === 'function' && part.prototype !== undefined;
}

const isSimple = (value: unknown): boolean => value === null || !['object', 'function'].includes(typeof value);

const isTimer = (value: unknown): boolean => typeof (value as { unref?: unknown } | null)?.unref === 'function';

function partsOf(value: object): Iterable<[unknown, unknown]> {
  if (value instanceof Map) return value;
  return value instanceof Set ? [...value].entries() : Object.entries(value);
}
