/*
 * Checks the reminders of the recommended groups against the demo player, then claims a group's
 * reward through the catalogue screen. Both tests share one login, and the second changes the
 * player's record, so the first has to run before it: it still expects the reward of `COMPLETE` to
 * be waiting.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { UnlockManager } from '@/player/UnlockManager';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { recommendedHelper } from './recommendedHelper';

const CATALOGUE = 'mainScene/prefabs/recommendedLineup/recommendedLineup';
/** The player lacks a unit of the first group, and has claimed the reward of another one. */
const [INCOMPLETE, COMPLETE] = [1, 2];
const [CLAIMED, COLLECTED, MISSING] = [20405, 20401, 20402];

const ui = (node: Node): Record<string, Node> => node.getComponent(Diza)!.$ui;

await useDemo();
beforeAll(async () => {
  await login();
});

test('a group is rewarded once it is complete, a unit once it is collected', () => {
  expect([INCOMPLETE, COMPLETE].map(recommendedHelper.groupHeroRed)).toEqual([0, 1]);
  const units = [CLAIMED, COLLECTED, MISSING].map((heroId) => ({ id: INCOMPLETE, heroId }));
  // Two different reasons lead to 0: the first reward is already claimed, the last unit isn't
  // collected.
  expect(units.map(recommendedHelper.singleHeroRed)).toEqual([0, 1, 0]);
  expect(recommendedHelper.allRed()).toBe(1);
  // With the feature locked, even the complete group must stop reminding.
  const locked = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(false);
  expect([recommendedHelper.allRed(), recommendedHelper.groupHeroRed(COMPLETE)]).toEqual([0, 0]);
  locked.mockRestore();
});

test('the catalogue hands out rewards, and keeps unfolded what the player has unfolded', async () => {
  await stage('public/prefabs/getItems');
  const { $ScrollViewE } = ui(await open(CATALOGUE))._scrollview;
  // Looks the row up anew at each call, so the checks after the claim read what the list shows
  // then. Index 1 is the second group, `COMPLETE`.
  const row = (): Record<string, Node> => ui($ScrollViewE.getNodeItemByIndex(1)!);
  tap(row()._btnDetails);
  run(0.1);
  tap(row()._btnReward);
  await vi.waitUntil(() => recommendedHelper.getGroupRewardState(COMPLETE) === 1);
  run(0.1);
  expect([row()._nodeDetails.active, row()._imgClaimed.active]).toEqual([true, true]);
  // Compares the whole entry: claiming for the group must not mark rewards of single units.
  expect(Invoke.userData.getUserInfo().strategyData![COMPLETE]).toEqual({ isReceive: true });
});
