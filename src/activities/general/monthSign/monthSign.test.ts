import { dateInMonth } from '@demo/refreshDay';
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { Invoke } from '@/core/services';
import { press, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityType } from '@/timed/ActivityHelper';
import { monthSignHelper, SignState } from './monthSignHelper';
import { monthSignPrefab } from './monthSignPrefab';

const { ahead, open: isOpen, offered, signed } = SignState;

await useDemo();
beforeAll(() => login());

test.each([
  ['a new month', [], false, false, 0, [isOpen, ahead, ahead], 1],
  ['signed today', [1, 2], true, false, 0, [signed, offered, ahead], 0],
  ['paid after that', [1, 2], true, false, 600, [signed, isOpen, ahead], 1],
  ['claimed twice', [1, 2], true, true, 600, [signed, signed, ahead], 0],
  ['the next day', [1, 2], false, false, 0, [signed, signed, isOpen], 1],
])('%s', (_, signList, signStatus, status, payEveryDayAmount, states, dot) => {
  Object.assign(Invoke.userData.getUserInfo(), { signData: { signList, signStatus, status }, payEveryDayAmount });
  expect([1, 2, 3].map(monthSignHelper.getState)).toEqual(states);
  expect(monthSignHelper.MonthSignRed()).toBe(dot);
});

test('a tap signs the day, a second one offers more, and a long touch only explains the reward', async () => {
  const PANEL = 'mainScene/prefabs/ActivityPrefab/monthSign/monthSignPrefab';
  const REWARDS = 'public/prefabs/getItems';
  await login('signer');
  await stage(PANEL, REWARDS);
  const panel = await open(PANEL, 'Canvas', (node) =>
    node.getComponent(monthSignPrefab)!.setActivityId(ActivityType.monthSign),
  );
  run(0.1);
  // Whom the stand-in greets has signed all days before it.
  const day = Math.min(9, dateInMonth());
  const cell = () => panel.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(day - 1)!;
  const explain = vi.spyOn(itemInfoPrefab, 'show').mockReturnValue();
  press(cell(), 0.6);
  expect([explain.mock.calls.length, monthSignHelper.getState(day)]).toEqual([1, isOpen]);

  tap(cell());
  (await opened(REWARDS)).destroy();
  run(0.1);
  const offer = vi.spyOn(tipsPrefab, 'show').mockReturnValue();
  tap(cell());
  expect([offer.mock.calls.length, monthSignHelper.getState(day)]).toEqual([1, offered]);
});
