/*
 * Edits the demo's data without a push, so that only the next login brings the news, and checks
 * that the difference reaches listeners through the same events as a pushed change.
 */
import { useDemo } from '@demo/testing';
import { expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';

const demo = await useDemo();
vi.spyOn(console, 'log').mockReturnValue();

test('after a lost connection open screens hear of what has changed meanwhile, and of nothing else', async () => {
  await login();
  const player = demo.player('tester', 1);
  const { userData, bagData } = player.data;
  const [spent, gained] = Object.keys(bagData.propMap);
  const [user, items] = [vi.fn(), vi.fn()];
  EventManager.Event.on(EventKeyEnum.change_userData, user);
  EventManager.Event.on(EventKeyEnum.change_bag_propertyList, items);
  const comeBack = () =>
    new Promise<void>((done) => void Invoke.Net.login({ uid: 'tester', gameId: 1 }, true, () => done()));

  await comeBack();
  expect([user, items].map((heard) => heard.mock.calls)).toEqual([[], []]);

  userData.nickname = 'Nova';
  userData.clientData = { guideUnlockData: {} };
  // A key that is gone stands as `DELETED` in the delta, so its id has to be announced just like
  // that of the item that grew.
  delete bagData.propMap[spent];
  bagData.propMap[gained].num++;
  await comeBack();
  expect(user.mock.calls).toEqual([[{ nickname: 'Nova', clientData: expect.anything() }]]);
  expect(items.mock.calls.map(([ids]) => ids.toSorted())).toEqual([[spent, gained].toSorted()]);
});
