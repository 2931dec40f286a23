/*
 * Checks how events are laid out on a hunt map, how long a stored layout lives, and in which order
 * the fog opens. The clock is faked for `Date` alone and put back to the same Tuesday before each
 * test, so periods can be crossed at will while promises and other timers run on. The tests write
 * to the same storage key that the helper reads.
 */
import { changeHunt } from '@demo/hunt';
import { useDemo } from '@demo/testing';
import { countBy, range } from 'es-toolkit';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { StorageName } from '@/core/Constants';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { huntData } from './huntData';
import type { HuntEventRecord } from './huntRecords';
import { type HuntLayout, huntUnlockHelper } from './huntUnlockHelper';

const TUESDAY = Date.parse('2026-12-08T04:00:00Z');
const WEEK = 7 * 86_400_000;

const demo = await useDemo();
beforeAll(async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: TUESDAY });
  await login();
});
beforeEach(() => vi.setSystemTime(TUESDAY));

const key = () => `${StorageName.HUNTMAPPOSITIONS}${Invoke.userData.getUserInfo().userId}_1`;
const layout = () => StorageEx.getObject<HuntLayout>(key())!;

test('events lie apart from each other as long as there is room, and the leader near the middle', () => {
  for (const _ of range(50)) {
    const { eventPosList, finalEventPos } = huntUnlockHelper.randomPositonList();
    expect(new Set([...eventPosList, finalEventPos])).toEqual(new Set(range(17, 64).filter((cell) => cell % 16 > 0)));
    expect(finalEventPos % 16).toBeGreaterThanOrEqual(4);
    expect(finalEventPos % 16).toBeLessThanOrEqual(12);
    // No map has fewer cells that keep clear of each other.
    const apart = eventPosList.slice(0, 12);
    expect(apart.some((cell) => apart.includes(cell + 1))).toBe(false);
    // The remainder by 16 is the column, which holds two events at most while there is room.
    expect(Math.max(...Object.values(countBy(apart, (cell) => cell % 16)))).toBeLessThanOrEqual(2);
  }
});

test('a layout is kept for its period, and made anew when it is of no use', () => {
  huntUnlockHelper.getLocalPosition(1);
  const [first, places] = [layout(), huntData.huntEventPosition[1]];
  huntUnlockHelper.getLocalPosition(1);
  expect([layout(), huntData.huntEventPosition[1]]).toEqual([first, places]);
  // In turn: another version, a missing time that counts as 0 and so lies before the period, the
  // empty record that clearing leaves behind, and something that is no layout.
  for (const spoilt of [{ ...first, logicVersion: 0 }, { ...first, createTime: undefined }, {}, 'no record']) {
    StorageEx.set(key(), spoilt);
    huntUnlockHelper.getLocalPosition(1);
    expect(layout()).toMatchObject({ logicVersion: 1, createTime: TUESDAY });
  }
  vi.setSystemTime(TUESDAY + WEEK);
  huntUnlockHelper.getLocalPosition(1);
  expect(layout().createTime).toBeGreaterThanOrEqual(TUESDAY + WEEK);
});

test('each event that is done uncovers those around it, the earliest first', async () => {
  // In one line, with the leader above it.
  const eventPosList = [17, 18, 19, 20, 21, 23, 24, 26, 27, 28, 29, 30, 31, 33, 34];
  StorageEx.set(key(), { createTime: TUESDAY, eventPosList, finalEventPos: 55, logicVersion: 1 });
  huntUnlockHelper.getLocalPosition(1);
  expect(huntUnlockHelper.getEventPosition(1, 2, false)).toEqual({ x: 256, y: 180 });
  expect(huntUnlockHelper.getEventPosition(1, 99, false)).toEqual({ x: 0, y: 0 });
  // The fourteenth and the fifteenth lie above the first two.
  expect(huntUnlockHelper.getUnlockEvent(1)).toEqual([1, 2, 14, 15]);
  const done = (finishTime: number): HuntEventRecord => ({ eventId: 101, bFinished: true, finishTime });
  changeHunt(demo.player('tester'), { mapData: { 1: { eventMap: { 5: done(1), 2: done(2) } } } });
  // Event 5 was done first and opens 4, then 3, which ties with 6 at 256 but comes earlier. Event
  // 2 then opens the nearest still locked, 5 and 6. An event never opens itself, as its distance
  // is 0.
  await vi.waitFor(() => expect(huntUnlockHelper.getUnlockEvent(1)).toEqual([1, 2, 14, 15, 4, 3, 5, 6]));
  const holes = huntUnlockHelper.getOpenAreaPoints(1, [1], true);
  expect(holes).toEqual([
    { x: 128, y: 180, radius: 152, feather: 40 },
    { x: 896, y: 540, radius: 152, feather: 40 },
  ]);
});
