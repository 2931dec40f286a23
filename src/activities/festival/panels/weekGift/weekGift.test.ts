/*
 * Tests cards and other offers for money through their panels, against the demo. The first test
 * buys a card and follows its days from nothing to due to claimed, with the red dot beside them.
 * The second runs panels of several activities through the same two taps, one while the event is
 * on and one after its end.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { tap } from '@/engine';
import { netPayHelper } from '@/pay/netPayHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { soOpenWeekGiftPrefab } from './soOpenWeekGiftPrefab';
import { weekGiftHelper } from './weekGiftHelper';

const PANEL = 'mainScene/prefabs/ActivityPrefab/springOuting/soOpenWeekGiftPrefab';
const REWARDS = 'public/prefabs/getItems';
const VIP = 'mainScene/prefabs/rechargePrefab/vipUpgradePrefab/vipUpgradePrefab';
const ACTIVITY = ActivityType.weekGift * 100 + ActivityTag.springOuting;

await useDemo();
beforeAll(() => login());
// Without this the ended activity that a case below puts in place would still be there for the
// next case.
afterEach(() => vi.restoreAllMocks());

test('a card brings nothing before it is bought, and then at once all days that have gone by', async () => {
  await stage(PANEL, REWARDS, VIP);
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(soOpenWeekGiftPrefab)!.setActivityId(ACTIVITY));
  run(0.1);
  const due = () => weekGiftHelper.getDays(ACTIVITY).filter(({ isAchieve }) => isAchieve).length;
  // The count behind the red dot, asked for the same activity as the days.
  const dot = () => ReminderProxy.getReminderCount(Red.WeekGift, ACTIVITY);
  expect([due(), dot()]).toEqual([0, 0]);
  tap(panel.findDescendant('_btn_buy')!);
  // Polled, since the purchase is not delivered within the tap. Three days have gone by in the
  // demo.
  await expect.poll(due).toBe(3);
  // The dot says that something is due, not how much: 1 for three days.
  expect(dot()).toBe(1);
  // The purchase also raises the VIP level.
  (await opened(VIP)).destroy();
  // One touch on the second row claims all three days, as the counts below show.
  tap(panel.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(1)!.findDescendant('_btnGet')!);
  (await opened(REWARDS)).destroy();
  expect([due(), dot(), weekGiftHelper.getDays(ACTIVITY).filter(({ isReceived }) => isReceived).length]).toEqual([
    0, 0, 3,
  ]);
});

test.each([
  ['openWeekGift/openWeekGift1', ActivityType.weekGift * 100 + ActivityTag.dragonBoatFestival, '_btn_buy'],
  ['openWeekGift/openWeekGift2', ActivityType.weekGift2 * 10, '_btn_buy'],
  ['halfMonthGift/halfMonthGiftPrefab', ActivityType.halfMoonGiftBag * 10, '_btnBuy2'],
  ['limitWarOrder/limitWarOrder1Prefab', 5421, '_btnBuy1'],
  ['openServerRecharge/openServerRechargePrefab', ActivityType.openServerRecharge * 10, '_btnBuy'],
  ['upStarGift/upFixStarGiftPrefab', ActivityType.activityUpStarGift * 10, '_btnBuy'],
])('what an event sells for money is sold until its end: %s', async (name, id, button) => {
  const path = `mainScene/prefabs/ActivityPrefab/${name}`;
  await stage(path);
  // Replaced so that nothing is really paid; the calls are counted.
  const pay = vi.spyOn(netPayHelper, 'pay').mockReturnValue();
  // Asking for the base class finds the panel's component whatever its own class, so one test
  // serves all the prefabs.
  const panel = await open(path, 'Canvas', (node) => node.getComponent(ActivityPanel)!.setActivityId(id));
  run(0.1);
  tap(panel.findDescendant(button)!);
  expect(pay).toHaveBeenCalledOnce();
  // A copy with an end long past; the rest of the activity stays as it was.
  const ended = { ...ActivityHelper.getActivityInfoById(id)!, endTime: [2020, 1, 1, 12, 0] };
  vi.spyOn(ActivityHelper, 'getActivityInfoById').mockReturnValue(ended);
  tap(panel.findDescendant(button)!);
  // The count covers both taps, so still one call means that the second one did not reach the
  // payment.
  expect(pay).toHaveBeenCalledOnce();
});
