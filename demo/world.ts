import { createHash, randomUUID } from 'node:crypto';
import { strToU8, zipSync } from 'fflate';
import type { Handler } from './args';
import { settleOpenBattles, tellLate } from './battle/openBattles';
import { Deed, tell } from './deeds';
import type { Cell, Feature, HttpHandler, Row } from './feature';
import { isBeginner } from './features/app/account';
import { merge, nothingOf } from './merge';
import { Player } from './player';
import { payPrizes } from './prizes';
import { refreshDay } from './refreshDay';
import { withSources } from './sources';
import { claimEnded, mailClaimed } from './unclaimed';

const files = import.meta.glob<Feature>(['./features/**/*.ts', '!./features/**/*.test.ts'], {
  eager: true,
  import: 'default',
});

const features = Object.entries(files);

/** Names that two features define; a test keeps this empty. */
export const clashes: string[] = [];

/** One member of all features joined into a map; of a name in two files the first one counts. */
function join<T>(part: (feature: Feature) => Record<string, T> | undefined): Map<string, T> {
  const all = new Map<string, T>();
  for (const [file, feature] of features) {
    for (const [name, value] of Object.entries(part(feature) ?? {})) {
      if (all.has(name)) clashes.push(`${file}: ${name}`);
      else all.set(name, value);
    }
  }
  return all;
}

export const routes = tellLate(join<Handler>((feature) => feature.routes));
export const httpPaths = join<HttpHandler>((feature) => feature.http);

interface JsonTable {
  head: readonly Cell[];
  data: readonly (readonly Cell[])[];
}

const columnsOf = (rows: readonly Row[]): string[] => [...new Set(rows.flatMap((row) => Object.keys(row)))];

function toTable(rows: readonly Row[], head = columnsOf(rows)): JsonTable {
  return { head, data: rows.map((row) => head.map((column) => row[column] ?? '')) };
}

/** Adds the rows whose ids no feature has used. */
function fillUp(tables: Record<string, Row[]>, defaults: Record<string, readonly Row[]>): void {
  for (const [name, rows] of Object.entries(defaults)) {
    const used = new Set(tables[name]?.map(({ id }) => Number(id)));
    tables[name] = [...(tables[name] ?? []), ...rows.filter(({ id }) => !used.has(Number(id)))];
  }
}

function buildTables(): Record<string, JsonTable> {
  const tables: Record<string, Row[]> = { code: [] };
  for (const [, feature] of features) {
    for (const [name, rows] of Object.entries(feature.tables ?? {})) tables[name] = (tables[name] ?? []).concat(rows);
  }
  for (const [, { defaults }] of features) fillUp(tables, defaults ?? {});
  const texts = join((feature) => feature.texts);
  for (const [value, text] of join((feature) => feature.codes)) {
    tables.code.push({ value: Number(value), lanid: `code_${value}` });
    texts.set(`code_${value}`, text);
  }
  const [item, resources] = [tables.item, tables.resources].map((rows) => rows.map(withSources)) as [Row[], Row[]];
  const itemColumns = columnsOf([...item, ...resources]);
  const language = (name: string, i: 0 | 1): JsonTable => ({
    head: ['key', name],
    data: [...texts].map(([key, text]) => [key, text[i]]),
  });
  return {
    ...Object.fromEntries(Object.entries(tables).map(([name, rows]) => [name, toTable(rows)])),
    // The client appends the one to the other.
    item: toTable(item, itemColumns),
    resources: toTable(resources, itemColumns),
    language_cn: language('CN', 0),
    language_en: language('EN', 1),
  };
}

let built: { day: number; version: string; archive: Uint8Array } | undefined;

/**
 * The configuration archive, built when it is first asked for on a day: some rows name dates. Its version changes with
 * its content.
 */
export function config(): { version: string; archive: Uint8Array } {
  const day = refreshDay();
  if (built?.day !== day) {
    const tables = buildTables();
    const version = createHash('md5').update(JSON.stringify(tables)).digest('hex').slice(0, 8);
    const json = JSON.stringify({ cfg_version: toTable([{ version }]), ...tables });
    built = { day, version, archive: zipSync({ 'clientCfg.json': strToU8(json) }, { level: 1 }) };
  }
  return built;
}

/** Asks all features that have such a rule; the first that knows the item answers. */
function firstOf<Asked extends unknown[], Answer>(
  rule: (feature: Feature) => ((...asked: Asked) => Answer | undefined) | undefined,
) {
  const rules = features.flatMap(([, feature]) => rule(feature) ?? []);
  return (...asked: Asked): Answer | undefined => {
    for (const answerOf of rules) {
      const answer = answerOf(...asked);
      if (answer) return answer;
    }
    return undefined;
  };
}

/** The way of an item into the bag. */
const store = firstOf((feature) => feature.store);
const single = firstOf((feature) => feature.single);

const followers = features.flatMap(([, { settled }]) => (settled ? [settled] : []));

/** Brings the player's data to the present day. */
export function turnDay(player: Player): void {
  const today = refreshDay();
  if (player.day === today) return;
  settleOpenBattles(player, routes);
  claimEnded(player, routes);
  payPrizes(player);
  player.present = today;
  for (const [, feature] of features) feature.newDay?.(player);
  player.day = today;
  tell(player, Deed.login);
}

/** Brings figures up to date that follow from several features. */
export function settle(player: Player): void {
  for (const follow of followers) follow(player);
  mailClaimed(player);
}

/** Tells a player who has come into the game what the login data leave out. */
export function enter(player: Player): void {
  for (const [, feature] of features) feature.entered?.(player);
}

/** Gives a new player what all begin with, and the sample player the sample on top; for beginners its records are empty. */
function begin(player: Player): void {
  const add = (part: 'sample' | 'begin', change = (delta: object) => delta) => {
    for (const [, feature] of features) merge(player.data, change(feature[part]?.(player) ?? {}));
  };
  if (isBeginner(player)) add('sample', nothingOf);
  add('begin');
  if (!isBeginner(player)) add('sample');
}

/** The players of one running server. */
export class World {
  private readonly players = new Map<string, Player>();
  private readonly tokens = new Map<string, Player>();

  /** The account's role on that game server; a new account starts as the sample player, or as a beginner. */
  player(uid: string, gameId: string | number = '1'): Player {
    const key = `${gameId}/${uid}`;
    let player = this.players.get(key);
    if (!player) {
      player = new Player(uid, String(gameId), store, single);
      begin(player);
      this.players.set(key, player);
      tell(player, Deed.login);
    }
    return player;
  }

  all(): Iterable<Player> {
    return this.players.values();
  }

  issueToken(player: Player): string {
    const token = randomUUID();
    this.tokens.set(token, player);
    return token;
  }

  byToken(token: unknown): Player | undefined {
    return this.tokens.get(String(token));
  }
}
