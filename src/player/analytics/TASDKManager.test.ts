/*
 * Runs TASDKManager against a fake tracker that writes down each call, and compares that record
 * with what should have been sent. One login serves all tests, since events are dropped while
 * nobody is logged in. The clock, the fake tracker and the record are set up anew before each
 * test, and some tests put a tracker in place directly to skip the calls that `init` makes.
 */
import { useDemo } from '@demo/testing';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import '@/app/possessions';
import { AppConst } from '@/core/AppConst';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { useTables } from '@/testing/tables';
import { TASDKManager } from './TASDKManager';

await useDemo();
const DAY = 86_400_000;

/** What the service was told. */
let told: [string, Record<string, unknown>?][] = [];
class Tracker {
  identify = (uid: string) => told.push([`identify ${uid}`]);
  login = (account: string) => told.push([`login ${account}`]);
  start = () => told.push(['start']);
  track = (event: string, facts: Record<string, unknown>) => told.push([event, facts]);
}
/**
 * Empties the record as it reads, so each call gives just what came since the one before.
 */
const names = () => told.splice(0).map(([name]) => name);

beforeAll(() => login());
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  vi.spyOn(console, 'log').mockReturnValue();
  AppConst.TA_SDK_IS_USE = true;
  AppConst.TA_SDK_USERID_PREFIX = 'x_';
  vi.stubGlobal('EventTracker', Tracker);
  told = [];
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  // The tracker is static: left in place, it would make the next `init` skip `start`.
  TASDKManager.ta = null;
});
afterAll(() => {
  AppConst.TA_SDK_IS_USE = false;
  AppConst.TA_SDK_USERID_PREFIX = '';
});

it('tells who plays at each login, and what the player owns once a day', () => {
  const account = ['identify tester', `login x_${Invoke.userData.getUserInfo().userId}`];
  const owned = ['daily_user_race45_hero', 'daily_user_pilot', 'daily_user_hero_skin', 'daily_user_item'];
  // The 2000 ms match the delay after which `init` reports what the player owns.
  const init = (later = 0) => {
    vi.setSystemTime(Date.now() + later);
    TASDKManager.init();
    vi.advanceTimersByTime(2000);
  };
  // With these three empty, three of the seven daily snapshots have nothing to tell and send no
  // event.
  Invoke.bagData.mergeBagData({ equipMap: {}, chipMap: {}, reinforceMap: {} });
  init();
  expect(names()).toEqual([...account, 'start', ...owned]);
  init();
  expect(names()).toEqual(account);
  // The stored date differs now, so the possessions go out again, but the tracker was started
  // already.
  init(DAY);
  expect(names()).toEqual([...account, ...owned]);
});

it('says nothing while it is off', () => {
  AppConst.TA_SDK_IS_USE = false;
  TASDKManager.init();
  vi.advanceTimersByTime(2000);
  TASDKManager.Ta_track_guide_completed({ guide_step: 4 });
  expect([TASDKManager.ta, told]).toEqual([null, []]);
});

it('sends the properties of an event and those that all events have, and no others', () => {
  TASDKManager.ta = new Tracker();
  const facts = { time: 900, give_up: true, friend: 'Ann' };
  TASDKManager.Ta_track_puzzle_time(facts);
  const { level, vip } = Invoke.userData.getUserInfo();
  const common = { level, vip_level: vip, serverid: 1, channel: '', uid: 'tester', server_evn: 'web-mobile' };
  expect(told).toEqual([['puzzle_time', { time: 900, give_up: true, ...common }]]);
});

it('sums up equipment and units', () => {
  TASDKManager.ta = new Tracker();
  useTables({
    itemEquip: [
      { id: 5, star: 12 },
      { id: 6, star: 12 },
      { id: 7, star: 11 },
    ],
  });
  // Stars come from the table, so the pieces with ids 5, 5 and 6 count and the 11-star one does
  // not, though its `strong` is 12. The sum is 12 + 10 + 0 = 22, as a missing `strong` adds
  // nothing, and the average 22 / 3 = 7.33.
  const equipment = [[5, 12], [5, 10], [6], [7, 12]].map(([id, strong], i) => [`e_${i}`, { id, strong }]);
  // Only races 4 and 5 count, so the race 3 unit with 16 stars is left out. Of the two units with
  // id 41, the higher star, 16, is kept.
  const units = [
    [41, 4, 14],
    [41, 4, 16],
    [51, 5, 9],
    [31, 3, 16],
  ].map(([id, race, star], i) => [`h_${i}`, { id, race, star }]);
  Invoke.bagData.mergeBagData({ equipMap: Object.fromEntries(equipment), heroMap: Object.fromEntries(units) });
  TASDKManager.Ta_track_daily_user_equip();
  TASDKManager.Ta_track_daily_user_race45_hero();
  expect(told).toMatchObject([
    [
      'daily_user_equip',
      {
        star12Count: 3,
        star12IdCountArr: [
          { id: 5, count: 2 },
          { id: 6, count: 1 },
        ],
        star12StrongSum: 22,
        star12AverageStrong: 7.33,
        star12Strong12Count: 1,
      },
    ],
    [
      'daily_user_race45_hero',
      {
        race45Star14Count: 1,
        race45Star15Count: 0,
        race45Star16Count: 1,
        heroMaxStarArr: [
          { id: 41, star: 16 },
          { id: 51, star: 9 },
        ],
      },
    ],
  ]);
});

// With nothing stored even level 0 is sent, while 5 after 5 is not higher and sends nothing. A
// stored text that isn't a number is treated as if nothing had been reported.
it.each([
  ['nothing', 0, 0],
  ['5', 5, undefined],
  ['5', 6, 6],
  ['damaged', 3, 3],
])('after %s was reported, the shared level %i counts as %s', (stored, level, sent) => {
  TASDKManager.ta = new Tracker();
  const key = `user_${Invoke.userData.getUserInfo().userId}_ta_history_max_sync_lv`;
  if (stored === 'nothing') StorageEx.remove(key);
  else StorageEx.set(key, stored);
  Invoke.syncData.setSyncMinLevel(level);
  TASDKManager.Ta_track_history_max_sync_level();
  expect(told[0]?.[1]?.history_max_lv).toBe(sent);
});
