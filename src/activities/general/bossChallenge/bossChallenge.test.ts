import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { openServerTimes } from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sendMsg } from '@/timed/activityRequests';
import { bossChallengeData } from './bossChallengeData';
import { bossChallengePrefab } from './bossChallengePrefab';
import { bossChallengeTaskPrefab } from './bossChallengeTaskPrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/boosChallenge/';
const REWARDS = 'public/prefabs/getItems';
const HOUR = 3_600_000;

const demo = await useDemo();
beforeAll(() => login());

let activityId: number;
beforeEach(() => {
  ({ activityId } = ActivityHelper.getActivityInfoByType(ActivityType.boosChallenge)!);
});

/** The server then has the player at so much damage, of which so much was claimed. */
async function reach(damage: number, receiveDamage: number): Promise<void> {
  demo.player('tester').changeUser({
    activityData: { [`${ActivityType.boosChallenge}-${activityId}`]: { damage, receiveDamage } },
  });
  await push(demo.player('tester'), 'test', {});
}

test.each([
  [9_999, 0],
  [10_000, 1],
  [80_000, 3],
  [90_000_000, 6],
])('%i damage reaches %i chests', async (damage, reached) => {
  await reach(damage, damage);
  expect(bossChallengeData.getReached(activityId)).toBe(reached);
});

test.each([
  [1, 30_067],
  [7, 30_067],
  [8, 30_077],
  [500, 30_077],
])('on day %i of the server the boss is %i', (day, monster) => {
  openServerTimes.set(Invoke.userData.getGameId(), Invoke.userData.getServerTime() - (day - 1) * 24 * HOUR);
  expect(bossChallengeData.getCurrentIDMonster(activityId)).toBe(monster);
});

test('it calls for a battle once a day, for rewards always, and for nobody in its last hours', async () => {
  const dot = (): number => ReminderProxy.getReminderCount(Red.bossChallenge, activityId);
  const end = Invoke.userData.getActivityTime(ActivityHelper.getActivityInfoById(activityId)!.endTime!);
  await reach(0, 0);
  expect(dot()).toBe(1);
  bossChallengeData.saveLastBattleTime(activityId);
  expect(dot()).toBe(0);
  const clock = vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(end - HOUR);
  expect(dot()).toBe(0);
  await reach(60_000, 0);
  expect(dot()).toBe(1);
  clock.mockReturnValue(end);
  expect(dot()).toBe(0);
  clock.mockRestore();
});

test('more damage may bring another place', async () => {
  const path = `${FOLDER}bossChallengePrefab`;
  await stage(path);
  const asked = vi.spyOn(bossChallengeData, 'requestRank');
  await open(path, 'Canvas', (node) => node.getComponent(bossChallengePrefab)!.setActivityId(activityId));
  await reach(90_000, 60_000);
  await reach(90_000, 90_000);
  expect(asked).toHaveBeenCalledTimes(2);
  await reach(90_000_000, 90_000);
  await vi.waitFor(() => expect(bossChallengeData.getBossChallengeRankData(activityId).myRank.rank).toBe(1));
});

test('the damage of each battle counts beside that of those before', async () => {
  const fight = (mode: number) =>
    new Promise<{ totalDamage?: number }>((done) =>
      sendMsg<{ totalDamage?: number }>(ActivityType.boosChallenge, { activityId, mode }, ({ result }) => done(result)),
    );
  await reach(50_000, 0);
  await fight(2);
  const { totalDamage = 0 } = await fight(3);
  expect(totalDamage).toBeGreaterThan(0);
  expect(ActivityHelper.getActivityData(ActivityType.boosChallenge, activityId)?.damage).toBe(50_000 + totalDamage);
});

test('one touch claims all rewards that are due', async () => {
  const path = `${FOLDER}bossChallengeTaskPrefab`;
  await stage(path, REWARDS);
  await reach(70_000, 0);
  const dialog = await open(path, 'Canvas', (node) => node.getComponent(bossChallengeTaskPrefab)!.setData(activityId));
  run(0.1);
  const row = (index: number) =>
    dialog.getComponent(bossChallengeTaskPrefab)!.$ui._scrollview.$ScrollViewE.getNodeItemByIndex(index)!;
  const claimable = () => [0, 1, 2].map((index) => row(index).getChildByName('_btnReceive')!.active);
  expect(claimable()).toEqual([true, true, false]);
  tap(row(0).getChildByName('_btnReceive')!);
  (await opened(REWARDS)).destroy();
  run(0.1);
  expect(claimable()).toEqual([false, false, false]);
});

test('the reward that is due is in sight, however many were claimed', async () => {
  const path = `${FOLDER}bossChallengeTaskPrefab`;
  await stage(path);
  const [claimed, due] = bossChallengeData.getTaskConfig(activityId).slice(-2);
  await reach(due.damage, claimed.damage);
  const dialog = await open(path, 'Canvas', (node) => node.getComponent(bossChallengeTaskPrefab)!.setData(activityId));
  run(0.2);
  const { _scrollview } = dialog.getComponent(bossChallengeTaskPrefab)!.$ui;
  const buttons = [..._scrollview.$ScrollViewE.cellMap.values()].map((cell) => cell.findDescendant('_btnReceive')!);
  const button = buttons.find(({ active }) => active);
  expect(_scrollview.transform!.contains(button!.worldPosition)).toBe(true);
});
