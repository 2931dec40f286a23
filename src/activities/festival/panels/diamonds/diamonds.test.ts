/*
 * Runs the investment panel against the demo and taps its button twice. The first tap has to bring
 * up the rewards window, and the second is made while that window is still open.
 */
import { useDemo } from '@demo/testing';
import { expect, test, vi } from 'vitest';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage, tapOn } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { BlackFiveDiaInvestPrefab } from './BlackFiveDiaInvestPrefab';

const INVESTMENT = 'mainScene/prefabs/ActivityPrefab/BlackFive/BlackFiveDiaInvestPrefab';
const REWARDS = 'public/prefabs/getItems';

await useDemo();

test('who taps on at what diamonds have brought doesn’t invest the next, higher sum unseen', async () => {
  await login();
  await stage(INVESTMENT, REWARDS);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.diaInvest)!;
  const panel = await open(INVESTMENT, 'Canvas', (node) =>
    node.getComponent(BlackFiveDiaInvestPrefab)!.setActivityId(activityId),
  );
  const button = panel.findDescendant('_btnInvest')!;
  run(0.1);
  tap(button);
  await opened(REWARDS);
  // The price question is replaced and answers true, so the result doesn't depend on what the
  // player owns. The spy is set after the first tap, so that tap isn't counted.
  const asksForPrice = vi.spyOn(itemInfoPrefab, 'checkCountShow').mockReturnValue(true);
  expect(tapOn(button, asksForPrice)).toEqual([0, 0, 1]);
});
