import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { midasPrefabHelper } from './midasPrefabHelper';

await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

/** The sample's exchanges begin anew at 5, 12 and 18 o'clock. */
test.each([
  ['before the first', 5, 4, 5, false],
  ['one has passed since', 5, 13, 18, true],
  ['the last one was applied', 12, 15, 18, false],
  ['it was applied a little late', 18.01, 20, 29, false],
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

  const income = () => midasPrefabHelper.getConfig()[0]!.gold_income[0]!.num;
  const right = vi.spyOn(Invoke.userData, 'getVipRightValue').mockReturnValue(0);
  const plain = income();
  right.mockReturnValue(1_500);
  expect([income(), income()]).toEqual([plain * 1.15, plain * 1.15]);
});
