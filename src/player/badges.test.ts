import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { engine, Node } from '@/engine';
import { stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { Reminder } from './Reminder';
import { ReminderProfessionType as Red, ReminderShowType } from './ReminderProfessionType';
import { ReminderProxy } from './ReminderProxy';
import { Unlock } from './Unlock';

let button: Node;
beforeEach(async () => {
  button = new Node('_btn');
  (await stage('public/prefabs/ReminderBadge', 'public/prefabs/LockBadge')).addChild(button);
});
afterEach(() => button.destroy());

/** The parts of the node's badge that show, with the number. */
const shown = () => {
  const badge = button.children[0];
  if (!badge?.active) return [];
  return badge.children.filter((node) => node.active).map((node) => node.$Label?.string ?? node.name);
};
const badgeLoaded = () => vi.waitFor(() => expect(button.children).toHaveLength(1));

test.each([
  [1, ReminderShowType.Default, ['dot']],
  [2, ReminderShowType.Default, ['bubble', '2']],
  [150, ReminderShowType.Default, ['bubble', '99']],
  [5, ReminderShowType.RedPoint, ['dot']],
  [1, ReminderShowType.RedPointWithNumber, ['bubble', '1']],
])('a count of %d in the look %d shows %j', async (count, showType, parts) => {
  const reminder = button.addComponent(Reminder);
  reminder.showType = showType;
  reminder.setRedCount(count);
  await badgeLoaded();
  expect(shown()).toEqual(parts);
  reminder.setRedCount(0);
  expect(shown()).toEqual([]);
});

test('a badge follows its types, counting once however many have changed', async () => {
  const todo = { mail: 0, tasks: [0, 3] };
  const count = vi.fn(() => todo.mail);
  ReminderProxy.registerCommand(Red.MailUnread, count);
  ReminderProxy.registerCommand(Red.TaskById, (id: number) => todo.tasks[id]);
  const reminder = button.addComponent(Reminder);
  reminder.refreshReminder([Red.MailUnread, Red.TaskById], [undefined, 0], true);
  expect(shown()).toEqual([]);

  vi.useFakeTimers();
  todo.mail = 4;
  todo.tasks[0] = 1;
  count.mockClear();
  ReminderProxy.changeValue(Red.MailUnread);
  ReminderProxy.changeValue(Red.TaskById);
  vi.advanceTimersByTime(500);
  vi.useRealTimers();
  expect(count).toHaveBeenCalledTimes(1);
  await badgeLoaded();
  expect(shown()).toEqual(['bubble', '5']);

  reminder.refreshReminder([]);
  expect(shown()).toEqual([]);
});

test('a lock lies over a node until its feature opens', async () => {
  useTables({ system_open: [{ id: 7, condition: 'level=9', icon: '', text: 'tip' }] });
  Invoke.userData.setUserInfo({ userId: 77, level: 1 }, false);
  const unlock = button.addComponent(Unlock);
  unlock.resetCfgId(7);
  engine.step(0);
  await badgeLoaded();
  expect(button.children[0].active).toBe(true);
  Invoke.userData.setUserInfo({ clientData: { guideUnlockData: [7] } });
  EventManager.Event.emit(EventKeyEnum.unlock_cfgids, [7]);
  expect(button.children[0].active).toBe(false);
});
