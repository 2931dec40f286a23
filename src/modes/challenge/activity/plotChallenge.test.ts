/*
 * Plays story orders against the demo and checks who gets credit for them. `fight` runs one order
 * from the mode's start to its settlement, using the reported battle as the link between the two.
 * The second test skips the battles: it writes the won orders into the user data and reads the red
 * dot from them.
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
import { plotChallengeHelper } from './plotChallengeHelper';

const mode = battleModes[BATTLE_SCENE.STORY]!;

await useDemo();
beforeAll(() => login());

async function fight(activityId: number, order: number): Promise<Settlement> {
  // Set up before the battle starts, so that its report can't be missed. Each call replaces the
  // implementation, and the second fight resolves its own promise.
  const report = new Promise<BattleInfo>((done) =>
    vi.spyOn(BattleStorageMgr, 'saveBattleInfo').mockImplementation(done),
  );
  // A line-up of five units in formation 1, which the battle is started with.
  const battleData = [{ heroIdAliasList: ['20401', '20402', '21401', '22406', '20405'], formationId: 1 }];
  mode.start!({ activityStory: { activityId, id: 1, order }, battleData } as never as CurEmbattleParam, () => {});
  const battleInfo = await report;
  const { mapId } = battleInfo;
  const played = { uuid: battleInfo.result[0].uuid!, mapId, place: parseMapId(mapId)!, battleInfo };
  return new Promise((done) => mode.end!(played, done, () => {}));
}

test('a won order counts in its own activity alone, and its reward comes once', async () => {
  // Two activities of the same type are needed here, to show that a win in one leaves the other
  // alone.
  const [first, other] = ActivityHelper.getActivitysInfoByType(ActivityType.plotChallenge);
  const won = (id: number) => [...plotChallengeHelper.getClearList(id)];
  // The first win of order 2 brings one reward; the repeat is settled too, but brings none.
  expect((await fight(other.activityId, 2)).rewards).toHaveLength(1);
  expect((await fight(other.activityId, 2)).rewards).toHaveLength(0);
  // The first activity keeps its `[1]`, while the other one goes from order 1 to `[1, 2]` and
  // lists the repeated win once.
  expect([won(first.activityId), won(other.activityId)]).toEqual([[1], [1, 2]]);
  // What waits for the story asks the first activity that tells it.
  expect([1, 2].map((order) => plotChallengeHelper.isWinByTypeAndOrder(1, order))).toEqual([true, false]);
});

test('the red dot waits for every order whose day has come, until the activity ends', () => {
  const { activityId, endTime } = ActivityHelper.getActivityInfoByType(ActivityType.plotChallenge)!;
  const withWon = (clearList: number[]): number => {
    // The key joins type and activity id. Replacing the entry sets the state outright, so each
    // call starts from exactly the orders given.
    Invoke.userData.getUserInfo().activityData![`${ActivityType.plotChallenge}-${activityId}`] = { clearList };
    return plotChallengeHelper.plotChallengeRed(activityId);
  };
  // It is the third day: the orders after the fourth are still to come.
  expect([withWon([1, 2, 3]), withWon([1, 2, 3, 4])]).toEqual([1, 0]);
  // The time is set to the very end, which already counts as ended: even with nothing won the dot
  // is 0.
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(Invoke.userData.getActivityTime(endTime!));
  expect(withWon([])).toBe(0);
});
