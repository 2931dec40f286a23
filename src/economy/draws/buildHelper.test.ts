/*
 * Checks the rules of the standard pools against small made-up tables: blessings, daily free
 * draws, favoured pilots, prices, red dots and the special units of a draw. Most cases write
 * player state straight into the shared helpers and then ask for the result, without any request
 * to the server. That state is static, so each test sets what it depends on.
 */
import { expect, test, vi } from 'vitest';
import '@/features';
import { Invoke } from '@/core/services';
import { openServerTimes } from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { useTables } from '@/testing/tables';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { buildHelper, Pool } from './buildHelper';
import { costOf, priceOf } from './drawPrice';
import { buildLimitHelper } from './limited/buildLimitHelper';
import { specialUnits } from './reveal/drawing';

const [DIAMOND, TICKET, GIFT] = [3, 1102, 44];
const amount = (id: number, num: number) => [{ id, num }];
const HOUR = 3_600_000;

// The one pack costs 0 diamonds and may be bought once, which makes it a free gift. Hero ids carry
// their stars in the hundreds: 501 has 5, 402 has 4.
useTables({
  public: [{ name: 'refreshTimeDelay', value: [5] }],
  summon: [
    {
      id: 1,
      summon_type: 1,
      freedelay: 1,
      one_costitem: amount(TICKET, 1),
      ten_costitem: amount(TICKET, 10),
      one_costdiamond: amount(DIAMOND, 280),
      ten_costdiamond: amount(DIAMOND, 2800),
      costdiamond_limit: 5,
      summon_drop: 1,
    },
  ],
  summonPlus: [
    {
      id: 1,
      summonplus_extratri: [100, 200],
      summonplus_basictime: 3,
      summonplus_extratime: 2,
      summonplus_extralimit: 50,
    },
  ],
  summonPilotUp: [
    { id: 3, day: 7, item: [] },
    { id: 1, day: 7, item: [] },
    { id: 2, day: 7, item: [] },
  ],
  summonReward: [
    { id: 1, needed_times: 10, reward: [] },
    { id: 1, needed_times: 30, reward: [] },
  ],
  k_smoke: [
    { id: 1, reward: [] },
    { id: 2, reward: [] },
  ],
  event_summon_pack: [{ id: 1, pay_type: 1, payid: 0, dia_cost: amount(DIAMOND, 0), order: 4, limit_buy: 1 }],
  item: [DIAMOND, TICKET, GIFT]
    .map((id) => ({ id, img: `${id}`, itemType: 1 }))
    .concat([501, 502, 401, 402, 301].map((id) => ({ id, img: '', itemType: 3 }))),
  hero: [501, 502, 401, 402, 301].map((id) => ({ id, star: Math.floor(id / 100) })),
});

const own = (tickets: number) =>
  Invoke.bagData.mergeBagData({ propMap: { [TICKET]: { id: TICKET, idAlias: `${TICKET}`, num: tickets } } } as never);

// A blessing's price is looked up by how many were used, and the last price stays for all later
// ones. With 4 used at level 50, index 4 is past the list, so 200 applies, and 3 + 2 - 4 leaves 1.
// With 9 used the rest would be -4 and is held at 0.
test.each([
  [{}, 0, { blessingValue: 0, blessingMax: 100, leftTime: 3 }],
  [{ blessingValue: 40, blessingCount: 1 }, 49, { blessingValue: 40, blessingMax: 200, leftTime: 2 }],
  [{ blessingValue: 40, blessingCount: 4 }, 50, { blessingValue: 40, blessingMax: 200, leftTime: 1 }],
  [{ blessingCount: 9 }, 50, { blessingValue: 0, blessingMax: 200, leftTime: 0 }],
])('the blessing of %o at sync level %i', (record, level, expected) => {
  // Even an empty record counts as present; with none at all, the maximum would be 0 instead of
  // 100.
  buildHelper.setBuildDataById(Pool.senior, record);
  Invoke.syncData.setSyncMinLevel(level);
  expect(buildHelper.buildBlessingInfo()).toEqual(expected);
});

test('the daily free draw comes back with the daily reset, and is none before the pools are known', () => {
  // Has to come before `isKnown` is mocked: until the pools are fetched, the daily draw counts as
  // used.
  expect(buildHelper.getBuildHighFreeUse()).toBe(1);
  vi.spyOn(buildHelper, 'isKnown').mockReturnValue(true);
  const used = (freeTime: number) => {
    buildHelper.setBuildDataById(Pool.senior, { freeTime });
    return buildHelper.getBuildHighFreeUse();
  };
  const now = Invoke.userData.getServerTime();
  // A `freeTime` of 0 means never used, and one from 24 hours ago lies before the last reset, so
  // both leave the draw free.
  expect([buildHelper.getBuildHighFreeTotal(), used(0), used(now), used(now - 24 * HOUR)]).toEqual([1, 0, 1, 0]);
});

// Three rows of 7 days make a round of 21. Day 8 leaves 1 after the first row, day 21 has
// remainder 0 and is read as 21, and day 22 starts over. The table lists the ids as 3, 1, 2, so
// day 1 also proves the sorting.
test.each([
  [1, { id: 1, day: 1 }],
  [8, { id: 2, day: 1 }],
  [21, { id: 3, day: 7 }],
  [22, { id: 1, day: 1 }],
])('the favoured pilots on day %i of the server', (day, expected) => {
  const gameId = Invoke.userData.getGameId();
  // The opening day is day 1, hence one day less is subtracted.
  openServerTimes.set(gameId, Invoke.userData.getServerTime() - (day - 1) * 24 * HOUR);
  expect(buildHelper.getPilotByStepData()).toEqual(expected);
});

test('the favoured pilots keep their dates until the daily reset', () => {
  openServerTimes.set(Invoke.userData.getGameId(), Invoke.userData.getServerTime() - 24 * HOUR);
  const midnight = Invoke.userData.getServerMoment().startOf('day').add(1, 'day').valueOf();
  const datesAt = (hour: number) => {
    vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(midnight + hour * HOUR);
    return buildHelper.getPilotByStepDataStr();
  };
  // 23:00 and 01:00 lie on two calendar dates but before the same reset, so the dates must not
  // move.
  expect(datesAt(1)).toEqual(datesAt(-1));
});

// Tickets are used only if they cover the whole draw: 9 of 10 are not mixed with diamonds, and all
// 2800 are asked. Under the limit, ten draws exceed the 5 left, so tickets are asked even from a
// player who has none.
test.each([
  [1, 1, false, TICKET, 1],
  [0, 1, false, DIAMOND, 280],
  [9, 10, false, DIAMOND, 2800],
  [10, 10, false, TICKET, 10],
  // Only 5 diamond draws a day.
  [0, 10, true, TICKET, 10],
  [0, 1, true, DIAMOND, 280],
])('with %i tickets, %i draws cost', (tickets, num, isLimited, id, cost) => {
  own(tickets);
  // The 5 left count only while the limit is on; without it, ten diamond draws pass.
  const limits = { cbIsLimitDiamond: () => isLimited, cbLeaveLimitDiamondTimes: () => 5 };
  expect(priceOf(costOf(Pool.senior, limits), num)).toMatchObject({ id, num: cost });
});

// In the last case both days that `k_smoke` has are claimed, so further logins bring nothing.
test.each([
  [1, 2, 1],
  [1, 1, 0],
  [2, 9, 0],
])(
  'with day %i of the sign-in claimed and %i days logged in the red dot counts %i',
  (kDrawDay, loginDayCount, count) => {
    Invoke.userData.setUserInfo({ kDrawDay, loginDayCount } as never);
    expect(ReminderProxy.getReminderCount(Red.buildBuild)).toBe(count);
  },
);

test('players who have neither are asked for diamonds, or for tickets where the pool says so', () => {
  own(0);
  const asked = (asksForTickets: boolean) => priceOf({ ...costOf(Pool.senior), asksForTickets }, 1)!.id;
  expect([false, true].map(asked)).toEqual([DIAMOND, TICKET]);
});

// 301 has too few stars, 401 is already owned and the gift is no unit, so three ids remain; 502
// came twice and is counted as 2.
test('special are legendary units and elite ones that are new, each once, with how many have come', () => {
  Invoke.userData.getUserInfo().heroStarMap = { 401: 4 };
  const drawn = [502, 301, 402, 501, 401, 502, GIFT].map((id) => ({ id, num: 1 }));
  expect(specialUnits(drawn).map(({ id, num }) => [id, num])).toEqual([
    [402, 1],
    [501, 1],
    [502, 2],
  ]);
});

test('an activity rewards numbers of draws, and may give a pack away', () => {
  const activityId = 5070;
  const activity = { activityId, type: ActivityType.limitBuild, dataList: { sum: 1 } };
  vi.spyOn(ActivityHelper, 'activityList', 'get').mockReturnValue([activity] as never);
  const reds = (state: object) => {
    // The key joins activity type and id, which is where the helpers look up the state.
    Invoke.userData.getUserInfo().activityData = { [`507-${activityId}`]: state };
    return [buildHelper.getLimitBuildGiftRed(activityId), buildLimitHelper.giftFreeRed(activityId)];
  };
  // 9 draws miss the step at 10, while the pack is still unbought. Next, 10 draws reach it and the
  // pack, keyed by its order 4, is used up. At 29, step 10 is claimed and 30 not yet reached.
  expect(reds({ totalCount: 9 })).toEqual([0, 1]);
  expect(reds({ totalCount: 10, buyLimitMap: { 4: 1 } })).toEqual([1, 0]);
  expect(reds({ totalCount: 29, exchangeMap: { 10: true } })).toEqual([0, 1]);
});
