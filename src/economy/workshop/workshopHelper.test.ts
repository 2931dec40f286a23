/*
 * Checks the workshop's speeds, gathered items, popups, proposed units and red dots against small
 * tables. The setup clears the player, then sets tables, stars and a fixed server time, and loads
 * a record last, because loading reckons at once from all of these. The tests change the record
 * through `init` or `onWorkShopChange` and read the outcome from the helper, the events or the
 * dots.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { clearPlayer, routeUserData } from '@/net/loginData';
import '@/core/ownAssets';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { useTables } from '@/testing/tables';
import { workshopHelper } from './workshopHelper';

const NOW = 1_800_000_000_000;
const HOUR = 3_600_000;
/**
 * GOLD has an id that the privilege raises, the other two do not.
 */
const [EXP, GOLD, RARE] = [1, 2, 9];
/**
 * BEST and STAR are featured by facility 1. STAR and GOOD have equal stars, so just the featured
 * bonus puts STAR first.
 */
const [BEST, GOOD, WEAK, STAR] = [101, 102, 103, 104];

beforeEach(() => {
  clearPlayer();
  // A period lasts 60 seconds, production stops after ten hours, and units add at most 2,000 basis
  // points. One amount is text, so the conversion to a number is covered too.
  useTables({
    item: [
      { id: EXP, color: 1 },
      { id: GOLD, color: 1 },
      { id: RARE, color: 5 },
    ],
    space_station_config: [
      { name: 'hook_reward_time', value: [60] },
      { name: 'hook_max_time', value: [10 * 3600] },
      { name: 'build_hero_max_ratio', value: [2_000] },
      { name: 'sys_max_addition', value: [100, 100] },
    ],
    hangup_lev: [
      {
        lev: 1,
        hook_items: [
          { id: EXP, num: '1.5' },
          { id: GOLD, num: 101 },
          { id: RARE, num: 0.5 },
        ],
        lev_cost: [],
      },
      { lev: 2, hook_items: [{ id: GOLD, num: 200 }], lev_cost: [] },
    ],
    hangup_sys: [
      { id: 1, unlock: 1, slot_unlock: [1, 1, 1, 5], master: [BEST, 500, STAR, 400], hook_item: GOLD },
      { id: 2, unlock: 2, slot_unlock: [2, 2, 2, 2], master: [], hook_item: GOLD },
    ],
    star_addition: [
      { star: 5, addition: 1_000 },
      { star: 6, addition: 1_200 },
    ],
    sys_quest: [
      { id: 12, type: 1, quest_bid: 1, lev: 2, hook_ratio: 300 },
      { id: 11, type: 1, quest_bid: 1, lev: 1, hook_ratio: 100 },
    ],
    chargePrivilege: [{ id: 1, extra_drop: 1_000 }],
  });
  Object.assign(Invoke.userData.getUserInfo(), {
    heroStarMap: { [BEST]: 6, [GOOD]: 5, [WEAK]: 4, [STAR]: 5 },
    privilegeTime: 0,
  });
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(NOW);
  workshopHelper.registerReminder();
  // Two hours is exactly the wait from which production is worth telling.
  workshopHelper.init({ receiveTime: NOW - 2 * HOUR });
});

const speeds = () => Object.fromEntries(workshopHelper.getResourcesSpeedList().map(({ id, num }) => [id, num]));
/**
 * Positions count from 1, in the order of the arguments.
 */
const place = (...heroes: number[]) => ({ id: 1, heroIds: heroes.map((id, i) => ({ id, pos: i + 1 })), taskIds: [] });

// Production stops at ten hours, so 99 hours give 36,000 s / 60 s = 600 periods. A receive time in
// the future would be negative and is raised to 0.
it.each([
  ['nothing was ever collected', 0, 0],
  ['two hours', NOW - 2 * HOUR, 120],
  ['longer than production lasts', NOW - 99 * HOUR, 600],
  ['a clock that runs ahead', NOW + HOUR, 0],
])('periods gather: %s', (_case, receiveTime, periods) => {
  workshopHelper.onWorkShopChange({ receiveTime });
  expect(workshopHelper.getCumulativeResourcesCount()).toBe(periods);
});

// Three minutes of gold make 303, and a tenth more is 333.3, rounded down to 333. The list by
// periods leaves the other amounts fractional, the list by time rounds them down as well.
test('the best items come first, and only gold grows with the privilege', () => {
  Invoke.userData.getUserInfo().privilegeTime = NOW + 1;
  expect(workshopHelper.getResourcesListByCumulative(3)).toEqual([
    { id: RARE, num: 1.5 },
    { id: GOLD, num: 333 },
    { id: EXP, num: 4.5 },
  ]);
  expect(workshopHelper.getResourcesListByCumulativeTime(180_000)).toEqual([
    { id: RARE, num: 1 },
    { id: GOLD, num: 333 },
    { id: EXP, num: 4 },
  ]);
});

// The units come to 1,200 + 500 + 1,000 = 2,700 and are cut to 2,000; the task's 300 is added
// after the cut. Facility 2 opens at level 2, so its unit does not count. 124.23 is rounded down.
test('units add up to their limit, tasks beyond it, and closed facilities nothing', () => {
  const closed = { id: 2, heroIds: [{ id: GOOD, pos: 1 }], taskIds: [] };
  workshopHelper.init({ work_queue: [{ ...place(BEST, GOOD, WEAK), taskIds: [12] }, closed] });
  expect(workshopHelper.getFacilitiesAddSpeed(1)!.heroAddSpeedList).toMatchObject([
    { heroId: BEST, addSpeedRatio: 1_200, isUP: true, addSpeedRatioUP: 500 },
    { heroId: GOOD, addSpeedRatio: 1_000, isUP: false },
    { heroId: WEAK, addSpeedRatio: 0 },
  ]);
  // 101 × (1 + 20% + 3%)
  expect(speeds()).toEqual({ [RARE]: 0.5, [GOLD]: 124, [EXP]: 1.5 });
});

// The table lists level 2 before level 1, so the order has to come from `lev`. The highest
// finished task alone sets the ratio: task 12 gives 300, not 400.
it.each([
  [[], { lastTaskId: 0, addSpeedRatio: 0, nextTaskId: 11 }],
  [[11], { lastTaskId: 11, addSpeedRatio: 100, nextTaskId: 12 }],
  [[12], { lastTaskId: 12, addSpeedRatio: 300, nextTaskId: 0 }],
])('tasks %j lead to the next one', (taskIds, expected) => {
  workshopHelper.init({ work_queue: [{ id: 1, heroIds: [], taskIds }] });
  expect(workshopHelper.getTaskAddSpeedList(1)).toMatchObject([expected]);
});

test('a change tells of better units and, when the player is free, of tasks, a whole record of neither', async () => {
  // The spy records which prefabs are asked for and loads none.
  const opened = vi.spyOn(LoaderManager.getInstance(), 'loadPrefab').mockReturnValue(undefined as never);
  workshopHelper.init({ work_queue: [place(GOOD)] });
  expect(opened).not.toHaveBeenCalled();
  workshopHelper.onWorkShopChange({ work_queue: [{ ...place(BEST), taskIds: [11] }] });
  const names = () => opened.mock.calls.map(([path]) => path.split('/').at(-1));
  expect(names()).toEqual(['workshopHeroAddStar']);
  // The popup for tasks goes through the popup queue and comes later than the one for stars, hence
  // the wait.
  await vi.waitFor(() => expect(names()).toEqual(['workshopHeroAddStar', 'workshopHeroAddTask']));
  opened.mockRestore();
});

test('a new level is told before the speeds follow', () => {
  const told: string[] = [];
  const events = [
    Event.progress_workshop_level,
    Event.workshop_upgrade,
    'guide_workshop_level_2',
    Event.workshop_updateResourcesSpeed,
  ];
  // The array is also the listeners' owner, so `removeAll(told)` takes off these listeners
  // together.
  for (const event of events) EventManager.Event.on(event, () => told.push(event), told);
  workshopHelper.onWorkShopChange({ level: 2 });
  EventManager.Event.removeAll(told);
  expect(told).toEqual(events);
  expect(speeds()).toEqual({ [GOLD]: 200 });
});

test('a unit works as fast as its stars say, also when they rise later', () => {
  workshopHelper.init({ work_queue: [place(GOOD)] });
  const heroStarMap = { [GOOD]: 6 };
  // Reckoning ignores the stars that the push hands over and looks up the current ones, so these
  // are set first.
  Object.assign(Invoke.userData.getUserInfo().heroStarMap!, heroStarMap);
  routeUserData({ heroStarMap }, true);
  // 101 × (1 + 12%)
  expect(speeds()[GOLD]).toBe(113);
});

// Three units are proposed at level 1, as the fourth slot opens at level 5. STAR is left out while
// BEST is featured, and moves up once BEST works in facility 2.
test('the best units are proposed for the open slots: one featured, none from elsewhere', () => {
  expect(workshopHelper.selectHeroes(1).map(({ id }) => id)).toEqual([BEST, GOOD, WEAK]);
  workshopHelper.init({ work_queue: [{ id: 2, heroIds: [{ id: BEST, pos: 1 }], taskIds: [] }] });
  expect(workshopHelper.selectHeroes(1).map(({ id }) => id)).toEqual([STAR, GOOD, WEAK]);
});

it.each([
  ['an empty facility', [], 1, 1],
  ['a slot that a better unit could take', [WEAK], 1, 1],
  ['the limit is reached', [WEAK, BEST, GOOD], 0, 0],
])('the dots for units: %s', (_case, heroes, facility, slot) => {
  // A free unit with five stars that is not featured. The last case thus gives 0 because of the
  // limit, 1,700 + 1,000 being over 2,000 already, and not for want of a unit.
  const OTHER = 105;
  Invoke.userData.getUserInfo().heroStarMap![OTHER] = 5;
  workshopHelper.init({ work_queue: [place(...heroes)] });
  expect([
    ReminderProxy.getReminderCount(Red.WorkshopFacilitiesIdAddHero, 1),
    ReminderProxy.getReminderCount(Red.WorkshopFacilitiesIdPosAddHero, { facilitiesId: 1, pos: 1 }),
  ]).toEqual([facility, slot]);
});

// One millisecond short of two hours the dot is off, although 119 periods have gathered.
test('the dot for production counts periods from two hours on', () => {
  expect(ReminderProxy.getReminderCount(Red.WorkshopResources)).toBe(120);
  workshopHelper.onWorkShopChange({ receiveTime: NOW - 2 * HOUR + 1 });
  expect(ReminderProxy.getReminderCount(Red.WorkshopResources)).toBe(0);
});
