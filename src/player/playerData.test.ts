/*
 * Checks the player's data from login to push against a demo server: the record, the bag, the
 * combat report, the unlocks and a change of account. One login serves the first tests, and what a
 * test changes stays for those after it, so their order matters. A change is made on the demo
 * player, and the test then waits for the client's event before it reads the result.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import type { Emitter } from '@/engine';
import { login } from '@/testing/login';
import { sendTotalCombat } from './combatReportHelper';
import { ReminderProfessionType as Red } from './ReminderProfessionType';
import { ReminderProxy } from './ReminderProxy';
import { UnlockManager } from './UnlockManager';

const demo = await useDemo();
const player = demo.player('tester', 1);

beforeAll(() => login());
// Listeners are registered with demo as their target, so one call drops them all, including a once
// that never fired.
afterEach(() => {
  EventManager.Event.removeAll(demo);
  vi.restoreAllMocks();
});

/**
 * Call it before the change is made: it hears only what is raised after it has subscribed.
 */
const next = (event: EventKeyEnum): Promise<unknown> =>
  new Promise((heard) => (EventManager.Event as Emitter).once(event, heard, demo));

test('a login brings the record, the bag and the clock', () => {
  const { userData, bagData } = Invoke;
  expect(userData.getUserInfo()).toMatchObject({ userId: player.userId, level: 62 });
  expect(bagData.getBagData().propMap).toEqual(player.data.bagData.propMap);
  expect(Math.abs(userData.getServerTime() - Date.now())).toBeLessThan(60_000);
  expect(userData.getServerUtcOffset()).toBe(480);
});

test('the record follows the server, and screens hear of it before and after', async () => {
  const levels: number[] = [];
  // The level is read from userData and not from the event, which shows that the first event comes
  // before the merge (62) and the second after it (63).
  const note = () => levels.push(Invoke.userData.getLevel());
  EventManager.Event.on(EventKeyEnum.change_userDataBefore, note, demo);
  EventManager.Event.on(EventKeyEnum.change_userData, note, demo);
  const changed = next(EventKeyEnum.change_userData);
  player.changeUser({ level: 63 });
  expect(await changed).toEqual({ level: 63 });
  expect(levels).toEqual([62, 63]);
});

test('a login after a loss keeps nothing that the server has dropped', async () => {
  const counts = () => Invoke.userData.getUserInfo().commonCountData;
  player.changeUser({ commonCountData: { dayA: 4 } as never });
  await vi.waitFor(() => expect(counts()).toHaveProperty('dayA'));
  // Deleted straight from the demo's record instead of through changeUser, so it is the new login
  // that has to bring the removal.
  delete (player.data.userData.commonCountData as { dayA?: number }).dayA;
  await login();
  expect(counts()).not.toHaveProperty('dayA');
});

test('the bag follows the server and names the changed items', async () => {
  const refresh = vi.fn();
  ReminderProxy.registerReminder(refresh, Red.BagPieceEnableUse, refresh);
  const changed = next(EventKeyEnum.change_bag_propertyList);
  const owned = player.count(2);
  player.gain([{ id: 2, num: 5 }]);
  expect(await changed).toEqual(['2']);
  expect(Invoke.bagData.getBagData().propMap![2].num).toBe(owned + 5);
  await vi.waitFor(() => expect(refresh).toHaveBeenCalled());

  // Spending the whole count must remove the entry itself; a leftover with num 0 would fail here.
  player.spend([{ id: 2, num: player.count(2) }]);
  await next(EventKeyEnum.change_bag);
  expect(Invoke.bagData.getBagData().propMap).not.toHaveProperty('2');
});

test('the server is told of the combat when it has changed', async () => {
  // The promise resolves with whatever the callback gets: a reply if something was sent, undefined
  // if the combat was unchanged.
  const send = (force?: boolean) => new Promise((done) => sendTotalCombat(force, done));
  expect(await send()).toBeUndefined();
  vi.spyOn(Invoke.userData, 'getPlayerTotalCombat').mockReturnValue(7);
  expect(await send()).toMatchObject({ code: 200 });
  // The 7 was reported just before, so nothing is sent until force is given.
  expect(await send()).toBeUndefined();
  expect(await send(true)).toMatchObject({ code: 200 });
});

test('features open with the main line and the level', async () => {
  await login('new1');
  const unlocks = UnlockManager.getInstance();
  expect([2, 81, 1089].map((id) => unlocks.isUnlockByCfgId(id))).toEqual([true, false, false]);
  const opened = next(EventKeyEnum.unlock_cfgids);
  demo.player('new1', 1).changeUser({ level: 6 });
  expect(await opened).toContain(1089);
});

test('another account finds nothing of the one before', async () => {
  // Marks the old account's record with a value that only the client holds; a record that was
  // reused would still show 7 instead of 1.
  Invoke.userData.getUserInfo().originalLevel = 7;
  demo.player('new2', 1).data.bagData.propMap = {};
  await login('new2');
  expect(Invoke.userData.getUserInfo()).toMatchObject({ uid: 'new2', originalLevel: 1 });
  expect(Invoke.bagData.getBagData().propMap).toEqual({});
});
