import { beforeEach, expect, it, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { clearPlayer } from '@/net/loginData';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { useTables } from '@/testing/tables';
import { ownUnits } from '@/testing/units';
import { planMissions } from './autoDispatch';
import { dispatchHelper } from './dispatchHelper';
import { listMissions } from './dispatchPrefab';
import { meetsAll, pickUnits, unitsOf } from './missions';

const NOW = 1_800_000_000_000;
const [A, B] = [1, 2];
const STAR = 3;
const [EASY, PAIR, TRIO, LONER, DEAR] = [10, 20, 21, 30, 40];

const mission = (id: number, quality: number, races: number[], need_hero_num: number, cost = 10) => ({
  id,
  quality,
  name: '',
  reward: [],
  condition_base: [STAR],
  condition_secondary: races.map((race) => 100 + race),
  need_hero_num,
  cost,
});

beforeEach(() => {
  useTables({
    hero: [
      { id: 11, race: A },
      { id: 12, race: B },
    ],
    dispatch_event: [
      mission(EASY, 1, [A], 1),
      mission(PAIR, 2, [A, B], 2),
      mission(TRIO, 2, [A, B], 3),
      mission(LONER, 3, [], 1),
      mission(DEAR, 4, [A], 1, 1_000),
    ],
    dispatch_event_condition: [
      { condition: STAR, type: 1, pram: [3] },
      { condition: 100 + A, type: 2, pram: [1, A] },
      { condition: 100 + B, type: 2, pram: [1, B] },
    ],
    dispatch_config: [{ name: 'red_item_num', value: [{ id: 1, num: 50 }] }],
  });
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(NOW);
  clearPlayer();
});

/** The player then owns units of such races and stars, each named after both: "A3". */
function own(...names: string[]): void {
  ownUnits(Object.fromEntries(names.map((name) => [name, { id: name[0] === 'A' ? 11 : 12, star: Number(name[1]) }])));
}

it.each([
  ['one of each race, though only one needs the star', PAIR, ['A3', 'B3'], ['A3', 'B3']],
  ['the weakest that will do', LONER, ['A5', 'A2', 'B4', 'B3'], ['B3']],
  ['a weak one for the race, another for the star', PAIR, ['A4', 'B1'], ['A4', 'B1']],
  ['nobody of a race', PAIR, ['A5', 'A4'], []],
  ['no more than there is room for', PAIR, ['A2', 'A5', 'B1', 'B4'], ['A5', 'B4']],
])('units are picked: %s', (_case, eventId, owned, picked) => {
  own(...owned);
  expect(pickUnits(eventId, () => false)).toEqual(picked);
  expect(meetsAll(unitsOf(picked), eventId)).toBe(picked.length > 0);
});

test('missions start together as long as points and units last', () => {
  own('A3', 'A4', 'B3');
  dispatchHelper.mergePveFortData({
    eventList: [EASY, PAIR, LONER, DEAR],
    point: 25,
    processingList: [{ eventId: TRIO, aliasList: ['B3'], endTime: NOW + 1 }],
  });
  expect(planMissions(1)).toEqual([
    { eventId: LONER, aliasList: ['A3'] },
    { eventId: EASY, aliasList: ['A4'] },
  ]);
  expect(planMissions(2)).toHaveLength(1);
});

test('done missions come first, then those on offer, the best of each first', () => {
  const started = (eventId: number, endTime: number) => ({ eventId, endTime, aliasList: [] });
  dispatchHelper.mergePveFortData({
    eventList: [TRIO, EASY, PAIR, LONER],
    processingList: [started(EASY, NOW + 1), started(EASY, NOW), started(DEAR, 0)],
  });
  expect(listMissions().map(({ eventID, index }) => [eventID, index])).toEqual([
    [DEAR, 2],
    [EASY, 1],
    [LONER, undefined],
    [PAIR, undefined],
    [TRIO, undefined],
    [EASY, undefined],
    [EASY, 0],
  ]);
});

test('the dots tell of points and of missions that are done, once errands are open', () => {
  const isOpen = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(true);
  dispatchHelper.registerReminder();
  const dots = () =>
    [Red.DispatchIsCanRed, Red.DispatchIsReceiveRed].map((type) => ReminderProxy.getReminderCount(type));
  dispatchHelper.mergePveFortData({ point: 50, processingList: [{ eventId: EASY, aliasList: [], endTime: 0 }] });
  expect(dots()).toEqual([1, 0]);
  dispatchHelper.dispatchClick = true;
  dispatchHelper.mergePveFortData({ processingList: [{ eventId: EASY, aliasList: [], endTime: NOW }] });
  expect(dots()).toEqual([0, 1]);
  // The next day brings points and missions that nobody has seen.
  Invoke.Event.emit(PlayerEvent.dayTurned);
  expect(dots()).toEqual([1, 1]);
  isOpen.mockReturnValue(false);
  expect(dots()).toEqual([0, 0]);
  isOpen.mockRestore();
});
