/*
 * Sends task pushes through the demo server and checks what the client makes of them: popups, the
 * event for the screens, and red dots. Small tables made here replace the real ones, so that each
 * id equals its `sys_type`.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { useTables } from '@/testing/tables';
import { taskPopup } from './taskPopup';

const demo = await useDemo({ log: () => {} });
const player = demo.player('tester', 1);

beforeAll(() => login());
afterEach(() => {
  // `demo` is the owner under which the test's listener is registered, so this removes just that
  // one.
  EventManager.Event.removeAll(demo);
  vi.restoreAllMocks();
});

test('a task that is open is announced when it gets done, and the first feature concerned counts its red dot', async () => {
  const task = [1, 7, 10].map((sys_type) => ({ id: sys_type, sys_type }));
  // Task 3 waits for task 4, so it is full later on but never announced.
  useTables({ task: [...task, { id: 3, sys_type: 3, quest_unlock_num: [4] }] });
  // Keeps the popup from loading its prefab; only the calls matter.
  const popup = vi.spyOn(taskPopup, 'show').mockReturnValue();
  const changed = vi.spyOn(ReminderProxy, 'changeValue');
  const updated: (readonly number[])[] = [];
  EventManager.Event.on(EventKeyEnum.notify_updateTaskProgress, (ids) => updated.push(ids), demo);
  const goal = { totalProgress: 3, isReceive: false };
  await push(player, 'task_progress', { taskProList: [{ taskId: 1, progress: 2, ...goal }] });
  expect(popup).not.toHaveBeenCalled();
  await push(player, 'task_progress', {
    taskProList: [
      { taskId: 1, progress: 3, ...goal },
      { taskId: 3, progress: 3, ...goal },
      { taskId: 7, progress: 1, ...goal },
      { taskId: 10, progress: 1, ...goal },
    ],
  });
  // Task 1 was claimable before this push, so it isn't announced a second time.
  await push(player, 'task_progress', { taskProList: [{ taskId: 1, progress: 4 }] });
  await push(player, 'task_progress', { taskProList: [{ taskId: 1, isReceive: true }] });
  expect(popup.mock.calls).toEqual([[1]]);
  // The last push marks task 1 as claimed, which leaves no open task to tell.
  expect(updated).toEqual([[1], [1, 3, 7, 10], [1], []]);
  const dots = [Red.WarOrderSummonPass, Red.AbountyTask, Red.colstarPass];
  // Task 7 stands before 10 in the push, but the order of the features decides, and there 10 comes
  // first.
  expect(changed.mock.calls.flat().filter((type) => dots.includes(type as Red))).toEqual([Red.WarOrderSummonPass]);
});
