import { pickBy } from 'es-toolkit';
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

/** What is no player's, though it changes. */
const KEPT = [
  // Where the server is, and what it calls its tables.
  /^core\/AppConst\.|\.(connectorInfo\.port|cfg_version|token)$/,
  // The server's clock, which is as far ahead as its last word was under way.
  /^Invoke\.userData\.ahead$/,
  // The login screen fetches the servers before a player comes.
  /\/(openServer|serverListHelper)\.|\.open_server_day\.0$/,
  // The server numbers the tasks and the messages of all players.
  /\.taskIncId$|^Invoke\.chatData\.talks\..*\.id$/,
  // The connection, which goes on counting, as some others do.
  /^net\/protocol\/|^net\/connectorHelper\.connectorHelper\.|\/waits\.curId$|\.ReminderProxy\.round$|\.lastKey$/,
  // The code of screens, the panels that they can show, and formulas that were read.
  /\/bindComponent\.|\/PanelTable\.instances\.|\.cache\./,
  // What a developer set in the camera editor.
  /^devtools\/camera\/|\.BattleData\.import\w*Camera/,
  // Screens that are open.
  /^Invoke\.Loader\./,
];
/** From here on a number is a time; what is held of the same moment may have come a little later. */
const EARLIEST_TIME = 1e12;
const A_MOMENT = 2000;

/** What isn't the same in both. */
export function differing(
  one: Record<string, unknown>,
  other: Record<string, unknown>,
  kept: readonly RegExp[] = [],
): Record<string, unknown> {
  const isSame = (place: string): boolean => {
    const [a, b] = [one[place], other[place]];
    return a === b || (Number(a) > EARLIEST_TIME && Math.abs(Number(a) - Number(b)) < A_MOMENT);
  };
  return pickBy({ ...other, ...one }, (_, place) => !isSame(place) && ![...KEPT, ...kept].some((no) => no.test(place)));
}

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
