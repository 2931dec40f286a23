/*
 * Tests the daily pop-up: that it comes once a day, which offers count as open, and that offers
 * disappear when used up or over. Entering the city is played by emitting the event that
 * funPopUpHelper listens to. Time is moved by mocking the server time, which is put back at the
 * end of each test that does so.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { tap } from '@/engine';
import { login, showNotices } from '@/testing/login';
import { opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import { funPopUp } from './funPopUp';
import { funPopUpHelper, type Tip } from './funPopUpHelper';

const POPUP = 'mainScene/prefabs/funPopUp/funPopUp';

await useDemo();
showNotices();
beforeAll(() => login());
// `void` drops the result, because vitest would take a function returned from beforeEach for a
// cleanup.
beforeEach(async () => void (await stage(POPUP)));

/**
 * Built on the first offer that is open now, so each case changes just the field it is about.
 */
const tip = (more: Partial<Tip>): Tip => ({ ...funPopUpHelper.getList()[0], ...more });

test('tells once a day what is on offer, as soon as the player is in the city', async () => {
  const popups = PopupManager.getInstance();
  const add = vi.spyOn(popups, 'addPopupList');
  const enter = () => Invoke.Event.emit(EventKeyEnum.basePrefab_playAnim);
  enter();
  // Both calls come before the pop-up was shown, so both pass the check for the day and it may be
  // queued twice.
  enter();
  const { node, $ui } = (await opened(POPUP)).getComponent(funPopUp)!;
  run(0.3);
  const shown = () => [1, 2, 3, 4, 5].filter((layout) => $ui[`_node${layout}`].active);
  // The first offer uses layout 5 and the second layout 2; exactly one layout may be visible at a
  // time.
  expect(shown()).toEqual([5]);
  tap($ui._tabs.$ScrollViewE.getNodeItemByIndex(1)!);
  expect(shown()).toEqual([2]);

  node.destroy();
  popups.checkPopup();
  // A second entry in the queue must not open, since showing the first one has marked the day as
  // done.
  expect(popups.isOpenPopup()).toBe(false);
  const tips = () => add.mock.calls.filter(([type]) => type === PopupType.funPopUp);
  // Forgets the calls from the start of the test, so that only later ones are counted.
  add.mockClear();
  enter();
  expect(tips()).toHaveLength(0);
  // At the next daily refresh the mark no longer holds, and one entry queues the pop-up again.
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(TimeTool.getNextDayServerRefreshTime());
  enter();
  expect(tips()).toHaveLength(1);
  vi.restoreAllMocks();
});

// The last three fail at different steps of checkOpen: 9 is no key of OFFERS, activity 1 can't be
// found, and feature 999,999 is not unlocked.
test.each([
  ['the gold exchange', { type: 1, id: 2 }, true],
  ['an own offer that nobody knows', { type: 1, id: 9 }, false],
  ['an activity that is not there', { activityTime_id: 1 }, false],
  ['a feature that is locked', { system_open_id: 999_999 }, false],
])('offers %s: %o %s', (_what, more, isOpen) => {
  expect(funPopUpHelper.checkOpen(tip(more))).toBe(isOpen);
});

test('offers that the player has had in full are gone', () => {
  // getList goes through the table anew on each call, so the second call sees the changed player
  // data.
  const mine = (): number[] => funPopUpHelper.getList().map(({ id }) => id);
  expect(mine()).toEqual(expect.arrayContaining([1, 12, 13]));
  const had = Array.from({ length: 7 }, (_, i) => i + 1);
  const sums = Invoke.Config.getRowInfos('daysum').map(({ goal_id }) => goal_id);
  // Pairs of offer id and purchase limit, which as a rewardMap mean that each offer was bought as
  // often as allowed.
  const all = Invoke.Config.getRowInfos('rechargeOpen').map(({ id, limit_buy }) => [id, limit_buy]);
  Invoke.userData.setUserInfo({
    activityData: {
      [`${ActivityType.sevenActivity}-${ActivityType.sevenActivity * 10}`]: { exchangeArr: had },
      [`${ActivityType.ActivitySeven}-${ActivityType.ActivitySeven * 10}`]: { exchangeArr: sums },
    },
    createRoleGiftData: { rewardMap: Object.fromEntries(all) },
  });
  // Offers 1, 12 and 13 are gone; the others keep their order.
  expect(mine()).toEqual([11, 14, 2]);
});

test('an offer is gone once its activity has ended', () => {
  // Made before the clock moves, as tip reads the list of open offers, which this one would no
  // longer be in.
  const offer = tip({});
  expect(funPopUpHelper.checkOpen(offer)).toBe(true);
  const { endTime } = ActivityHelper.getActivityInfoById(offer.activityTime_id)!;
  // The exact end already counts as over, because checkOpen asks for a time strictly before it.
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(Invoke.userData.getActivityTime(endTime));
  expect(funPopUpHelper.checkOpen(offer)).toBe(false);
  vi.restoreAllMocks();
});
