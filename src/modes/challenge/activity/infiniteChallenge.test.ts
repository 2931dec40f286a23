/*
 * Plays the infinite challenge against the demo, without a battle scene. `fight` starts the battle
 * mode, catches the battle it reports and hands that back to the mode's end, so the tests can read
 * the helper's state as it stands after a real settlement. The second test moves the server time
 * instead of fighting.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { login } from '@/testing/login';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { infiniteChallengeHelper as helper } from './infiniteChallengeHelper';

const ACTIVITY = ActivityType.infiniteChallenge * 10;
const mode = battleModes[BATTLE_SCENE.ACTIVITY_INFINITE]!;

await useDemo();
beforeAll(() => login());

async function fight(order: number): Promise<Settlement & { point?: number }> {
  // The spy has to be in place before `start`, because the promise resolves with the battle that
  // is passed to `saveBattleInfo`.
  const report = new Promise<BattleInfo>((done) =>
    vi.spyOn(BattleStorageMgr, 'saveBattleInfo').mockImplementation(done),
  );
  const activityInfinite = { activityId: ACTIVITY, id: 1, order };
  mode.start!({ activityInfinite, battleData: [] } as never as CurEmbattleParam, () => {});
  const battleInfo = await report;
  const { mapId } = battleInfo;
  const played = { uuid: battleInfo.result[0].uuid!, mapId, place: parseMapId(mapId)!, battleInfo };
  return new Promise((done) => mode.end!(played, done, () => {}));
}

test('a score opens the next order, if the story has come as far', async () => {
  const isOpen = (order: number) => [helper.isUnlock(1, order), helper.isUnlockLast(ACTIVITY, 1, order)];
  // Each pair is story first, previous order second. Order 2 has its story but no score on order
  // 1; order 3 lacks both.
  expect([isOpen(1), isOpen(2), isOpen(3)]).toEqual([
    [true, true],
    [true, false],
    [false, false],
  ]);
  const { point, rewards } = await fight(1);
  expect(rewards).toHaveLength(2);
  // Order 1 is the only one with a score, so the total equals its points.
  expect(helper.getScoreTotal(ACTIVITY)).toBe(point);
  expect(isOpen(2)).toEqual([true, true]);
  expect(helper.getRedCount(ACTIVITY)).toBe(2);
});

test('nobody is called to battles in the last two hours', () => {
  const end = Invoke.userData.getActivityTime(ActivityHelper.getActivityInfoById(ACTIVITY)!.endTime!);
  // 3,600,000 ms is one hour before the end, well inside the two hours of `LAST_HOURS`.
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(end - 3_600_000);
  expect(helper.getRedCount(ACTIVITY)).toBe(0);
});
