/*
 * Leaves a player with a weak defence for a day and looks at who attacked him meanwhile. The raids
 * show in the reports that go to keepVideo, which is spied on, and in what they cost: points, rank
 * or the yield of a mine.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { BattleInfo } from '@/battle/BattleInfo';
import type { MineActionRecord } from '@/modes/pve/mine/pveMineHelper';
import type { PvpBattleRecord } from '@/modes/records/PvpBattleRecord';
import { answer } from '../args';
import type { Player } from '../player';
import { routes, turnDay, World } from '../world';
import * as videos from './videos';

const DAY = 86_400_000;

let player: Player;
const kept = vi.spyOn(videos, 'keepVideo');
beforeEach(() => {
  // The clock is set before the world is made, so that the player begins at this noon.
  vi.useFakeTimers({ now: Date.parse('2026-06-02T12:00Z'), toFake: ['Date'] });
  player = new World().player('demo');
  player.changeUser({ combat: 250_000, pvpQualifyingData: { rank: 2 } });
  // The spy outlives the single tests, and calls of an earlier one would count as raids.
  kept.mockClear();
});
afterEach(() => void vi.useRealTimers());

/** Has one unit defend, which can't hold out; others come overnight. */
function sleepBehind(scene: number): BattleInfo[] {
  const alone = { formationId: 1, heroIdAliasList: ['h_9', null, null, null, null] };
  player.changeUser({ commonCountData: { atkAndDefMap: { [`${scene}-2`]: [alone] } } });
  vi.setSystemTime(Date.now() + DAY);
  turnDay(player);
  // Calls add up until the spy is cleared, so a second night in the same test needs mockClear
  // before it. The prefix keeps raids of other scenes out.
  return kept.mock.calls.map(([report]) => report).filter(({ mapId }) => mapId.startsWith(`${scene}_`));
}

/**
 * The second side of each fight is the defending one.
 */
const defenders = (reports: BattleInfo[]) =>
  reports.flatMap(({ result }) => result.flatMap((fight) => fight.heroDataArr2?.map((unit) => unit?.idAlias)));

const ask = <T>(route: string): T => answer(routes.get(`game.${route}`)!, player, {}) as T;

test.each([
  ['the points race', 3, 'pvpIngHandler', () => ask<{ myIntegral: number }>('pvpIngHandler.getMyData').myIntegral, -36],
  ['qualifying', 4, 'pvpQualifyingHandler', () => player.data.userData.pvpQualifyingData.rank, 2],
])('others come for what the player has reached in %s, and meet his defence', (_mode, scene, handler, reached, by) => {
  // Read before the night, since only the change counts: two lost defences take 36 points
  // together, or move the rank from 2 to 4.
  const before = reached();
  expect(defenders(sleepBehind(scene))).toEqual(['h_9', 'h_9']);
  expect(reached() - before).toBe(by);
  const [{ atkUserInfo, defUserInfo, winTeamId }] = ask<{ list: [PvpBattleRecord] }>(`${handler}.getBattleList`).list;
  expect([atkUserInfo.userId === player.userId, defUserInfo.userId, winTeamId]).toEqual([false, player.userId, 1]);
});

test('nobody comes before the player has left, nor with less than half of his power', () => {
  // One raid is left of the two that come in a whole night: the other would fall before 20:40.
  player.lastThere = Date.parse('2026-06-02T20:40Z');
  expect(sleepBehind(4)).toHaveLength(1);
  // Raises the power from 250,000 and puts the rank back to 2, so that only power can keep the
  // others away.
  player.changeUser({ combat: 600_000, pvpQualifyingData: { rank: 2 } });
  kept.mockClear();
  expect(sleepBehind(4)).toEqual([]);
});

test('others come for the player’s point in the mine: what it has brought is plundered or kept, also with the point gone', () => {
  const records = () =>
    Object.values((player.data.userData.pvpMineData as { actionRecordMap: MineActionRecord[] }).actionRecordMap);
  const before = records().length;
  // A set, because one or two raids may come.
  expect(new Set(defenders(sleepBehind(28)))).toEqual(new Set(['h_9']));
  // The second record is missing if the point was held.
  const [robbed, taken] = records().slice(before);
  expect(robbed).toMatchObject({ type: 3, battleUuid: expect.any(String) });
  const { mineLayer } = player.data.userData.pvpMineData as { mineLayer: number };
  // Holds both ways: the layer is 0 exactly if a record of type 4 followed.
  expect(mineLayer === 0).toBe(taken?.type === 4);
  // A fifth is gone.
  const { rewardArr } = ask<{ rewardArr: [{ num: number }] }>('pvpMineHandler.getHookReward');
  // If 100 points were robbed, that was a fifth of 500, and at least 400 must be left.
  expect(rewardArr[0].num).toBeGreaterThanOrEqual(4 * robbed.points!);
});
