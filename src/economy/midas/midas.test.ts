import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { login, push } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { midasPrefabHelper } from './midasPrefabHelper';

const demo = await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

/** The sample's exchanges begin anew at 5, 12 and 18 o'clock. */
test.each([
  ['before the first', 19, 4, 5, false],
  ['one has passed since', 5, 13, 18, true],
  ['the last one was applied', 12, 15, 18, false],
  ['it was applied a little late', 18.01, 20, 29, false],
  ['yesterday’s last one was not applied', 17, 1, 5, true],
])('resets: %s', (_, last, now, next, isDue) => {
  const day = Invoke.userData.getServerMoment().startOf('day').valueOf();
  const at = (hour: number) => day + hour * 3_600_000;
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(at(now));
  Invoke.userData.setUserInfo({ midasData: { flushTime: at(last > now ? last - 24 : last) } });
  expect([midasPrefabHelper.getFlushTime(), midasPrefabHelper.isFlush()]).toEqual([at(next), isDue]);
});

test('young roles and VIP players get more', () => {
  const age = vi.spyOn(Invoke.userData, 'getCreateUserDays').mockReturnValue(7);
  Invoke.userData.setUserInfo({ midasData: { buyNumOne: 1 } });
  expect(midasPrefabHelper.getBuyNum(2)).toBe(6);
  age.mockReturnValue(8);
  expect(midasPrefabHelper.getBuyNum(2)).toBe(4);

  const income = () => midasPrefabHelper.getConfig()[0].gold_income[0].num;
  const right = vi.spyOn(Invoke.userData, 'getVipRightValue').mockReturnValue(0);
  const plain = income();
  right.mockReturnValue(1_500);
  expect([income(), income()]).toEqual([plain * 1.15, plain * 1.15]);
});

test('the grand privilege adds free exchanges to the open screen as soon as it is delivered', async () => {
  const path = 'mainScene/prefabs/midasPrefab/midasPrefab';
  const privilege = (effectiveTime: number) =>
    push(demo.player('tester', 1), 'on_user_change', { privilegeData: { 9: { effectiveTime } } });
  await privilege(0);
  await stage(path);
  const screen = await open(path);
  run(0.1);
  const left = () => Number(/\d+/.exec(screen.findDescendant('_labLeft')!.$Label.string)![0]);
  const before = left();
  await privilege(Invoke.userData.getServerTime() + 60_000);
  run(0.1);
  expect(left()).toBe(before + 3);
});

test('who has the exchange open at a reset sees it begin anew', async () => {
  const path = 'mainScene/prefabs/midasPrefab/midasPrefab';
  const player = demo.player('tester', 1);
  player.changeUser({ midasData: { flushTime: Date.now(), freeNum: 9 } });
  await push(player, 'test', {});
  await stage(path);
  const screen = await open(path);
  run(0.1);
  // A login on a busy machine leaves the client's clock seconds behind.
  vi.spyOn(Date, 'now').mockReturnValue(midasPrefabHelper.getFlushTime() + 60_000);
  // The red dot is counted at that moment.
  midasPrefabHelper.changeRed();
  const left = () => Number(/\d+/.exec(screen.findDescendant('_labLeft')!.$Label.string)![0]);
  expect(left()).toBe(0);
  await vi.waitUntil(() => {
    run(0.1);
    return left() > 0;
  });
});
