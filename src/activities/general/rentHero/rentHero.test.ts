/*
 * Takes a unit on trial through the dialog, then checks that it joins the lent units, that the
 * reminder goes out, and that the state label disappears once the trial ends. The end is reached
 * by replacing the server time, not by waiting.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { rentHeroData } from '@/units/data/rentHeroData';
import { rentHeroPrefab } from './rentHeroPrefab';

const PATH = 'mainScene/prefabs/ActivityPrefab/rentHero/rentHeroPrefab';

await useDemo();
beforeAll(() => login());

test('a unit that the player takes on trial joins the others, and its offer no longer calls', async () => {
  await stage(PATH);
  const { activityId, dataList } = ActivityHelper.getActivityInfoByType(ActivityType.rentHero)!;
  const calls = () => ReminderProxy.getReminderCount(Red.RentHero, activityId);
  const dialog = await open(PATH, 'Canvas', (node) => node.getComponent(rentHeroPrefab)!.setData(activityId));
  const { _btnTry, _labState } = dialog.getComponent(rentHeroPrefab)!.$ui;
  expect([_btnTry.active, calls()]).toEqual([true, 1]);
  tap(_btnTry);
  // The button hides once the state has a `timeOut`, so its going shows that the claim has come
  // through.
  await vi.waitUntil(() => !_btnTry.active);
  run(0.1);
  expect([rentHeroData.getRentHeros().map(({ id }) => id), calls()]).toEqual([[dataList.sum], 0]);

  // It leaves them again while the dialog is open.
  const { timeOut } = ActivityHelper.getActivityData(ActivityType.rentHero, activityId)!;
  // Read before the clock moves, to prove that the label was there and has not been hidden all
  // along.
  const isThere = _labState.active;
  // The very moment of `timeOut` already counts as over, since the label needs an end later than
  // the server time.
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(timeOut!);
  run(1.1);
  expect([isThere, _labState.active]).toEqual([true, false]);
});
