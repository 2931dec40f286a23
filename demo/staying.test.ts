import { afterAll, expect, test, vi } from 'vitest';
import type { BattleResultData } from '@/battle/BattleInfo';
import * as fights from './battle/fight';
import * as videos from './battle/videos';
import { HOUR, MINUTE } from './durations';
import type { Player } from './player';
import { enter, settle, turnDay, World } from './world';

/*
 * Others go on while a player is there, but keep a measure: whoever stays for a week without doing anything.
 */

afterAll(() => void vi.useRealTimers());

/** Shortly after a day has begun, early in a month. */
const START = Date.parse('2026-06-02T21:05Z');
const WEEK = 7;
/** What is no longer than this may grow. */
const SHORT = 50;
/** What the player was paid waits for him. */
const OWED = /^\.mails/;

function live(player: Player, days: number): void {
  for (let hour = 0; hour < 24 * days; hour++) {
    vi.advanceTimersByTime(HOUR);
    turnDay(player);
    settle(player);
  }
}

/** All lists and maps in what a login brings, by where they stand. */
function* lengthsIn(what: object, path = ''): Generator<[path: string, length: number]> {
  const inner = Object.entries(what);
  yield [path, inner.length];
  for (const [key, value] of inner) if (typeof value === 'object' && value) yield* lengthsIn(value, `${path}.${key}`);
}

function lengthsAtLogin(player: Player): Map<string, number> {
  const told: Record<string, object> = {};
  const { session } = player;
  player.session = { push: (route, body) => void Object.assign(told, { [route]: body }), kick: () => {} };
  enter(player);
  player.session = session;
  return new Map(lengthsIn({ ...player.data, ...told }));
}

test('after a week nothing has piled up, and others have attacked as often as while the player is away', () => {
  vi.useFakeTimers({ now: START, toFake: ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  // Real ones would take minutes. Whoever defends wins.
  vi.spyOn(fights, 'fight').mockImplementation((_one, _other, uuid) => ({ uuid, winTeamId: 2 }) as BattleResultData);
  const kept = vi.spyOn(videos, 'keepVideo');
  const attacks = (): number[] => {
    const scenes = kept.mock.calls.splice(0).map(([{ mapId }]) => Number.parseInt(mapId, 10));
    return [4, 28].map((scene) => scenes.filter((one) => one === scene).length);
  };
  const [staying, away] = [new World().player('demo'), new World().player('demo')];
  // As much as those have who are near.
  for (const player of [staying, away]) player.changeUser({ combat: 30_000 });
  const { whileOnline } = staying;
  staying.whileOnline = (ms, act) => whileOnline.call(staying, Math.max(ms, MINUTE), act);
  staying.session = { push: () => {}, kick: () => {} };
  enter(staying);
  live(staying, 1);
  const before = lengthsAtLogin(staying);
  live(staying, WEEK - 1);
  const longer = [...lengthsAtLogin(staying)].filter(([path, length]) => {
    return length > Math.max(SHORT, 2 * (before.get(path) ?? 0)) && !OWED.test(path);
  });
  expect(longer).toEqual([]);
  const whileThere = attacks();
  expect(Math.min(...whileThere)).toBeGreaterThanOrEqual(WEEK);
  turnDay(away);
  expect(attacks()).toEqual(whileThere);
});
