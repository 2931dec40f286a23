import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { ReminderProfessionType as Red } from './ReminderProfessionType';
import { ReminderProxy } from './ReminderProxy';

const owners: object[] = [];
beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.runAllTimers();
  for (const owner of owners.splice(0)) ReminderProxy.removeReminder(owner);
  vi.useRealTimers();
});

function badge(types: Red | Red[], refresh = vi.fn()) {
  const owner = {};
  owners.push(owner);
  ReminderProxy.registerReminder(owner, types, refresh);
  return { owner, refresh };
}

test('a burst of changes refreshes each badge once, with the last params', () => {
  const { refresh } = badge(Red.MailUnread);
  const flushed = vi.fn();
  EventManager.Event.on(EventKeyEnum.QUICKENTRYPREFAB, flushed);
  ReminderProxy.changeValue(Red.MailUnread, 1);
  vi.advanceTimersByTime(400);
  ReminderProxy.changeValue(Red.MailUnread, 2);
  vi.advanceTimersByTime(100);
  expect(refresh.mock.calls).toEqual([[2, Red.MailUnread]]);
  vi.runAllTimers();
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(flushed).toHaveBeenCalledTimes(1);
});

test('a change reaches the badges of the direct parent, whose count is that of its children', () => {
  ReminderProxy.registerCommand(Red.TaskById, (id: number) => id * 10);
  ReminderProxy.registerCommand(Red.TaskDay, [
    { type: Red.TaskById, params: 1 },
    { type: Red.TaskById, params: 2 },
  ]);
  ReminderProxy.registerCommand(Red.TaskWeek, [{ type: Red.TaskDay }]);
  const parent = badge(Red.TaskDay);
  const grandparent = badge(Red.TaskWeek);
  ReminderProxy.changeValue(Red.TaskById, 2);
  vi.runAllTimers();
  expect(parent.refresh.mock.calls).toEqual([[undefined, Red.TaskDay]]);
  expect(grandparent.refresh).not.toHaveBeenCalled();
  expect(ReminderProxy.getReminderCount(Red.TaskWeek)).toBe(30);
});

test('during a refresh a count without params is made once for all badges', () => {
  const count = vi.fn(() => 1);
  ReminderProxy.registerCommand(Red.UpLevel, count);
  for (const params of [undefined, undefined, 'h_1', 'h_1']) {
    badge(
      Red.UpLevel,
      vi.fn(() => ReminderProxy.getReminderCount(Red.UpLevel, params)),
    );
  }
  ReminderProxy.changeValue(Red.UpLevel);
  vi.runAllTimers();
  expect(count).toHaveBeenCalledTimes(3);
  ReminderProxy.getReminderCount(Red.UpLevel);
  expect(count).toHaveBeenCalledTimes(4);
});

test('what changes during a refresh is refreshed after it', () => {
  const later = badge(Red.MailUnread);
  badge(
    Red.UpLevel,
    vi.fn(() => ReminderProxy.changeValue(Red.MailUnread)),
  );
  ReminderProxy.changeValue(Red.UpLevel);
  vi.advanceTimersByTime(500);
  expect(later.refresh).not.toHaveBeenCalled();
  vi.advanceTimersByTime(500);
  expect(later.refresh).toHaveBeenCalledTimes(1);
});

test('a badge that closes the next one, or fails, keeps no other from its refresh', () => {
  const log = vi.spyOn(logger, 'error').mockReturnValue();
  const closed = { refresh: vi.fn(), owner: {} };
  badge(
    Red.UpLevel,
    vi.fn(() => {
      ReminderProxy.removeReminder(closed.owner);
      throw new Error('broken badge');
    }),
  );
  ReminderProxy.registerReminder(closed.owner, Red.UpLevel, closed.refresh);
  const last = badge(Red.UpLevel);
  ReminderProxy.changeValue(Red.UpLevel);
  vi.runAllTimers();
  expect(closed.refresh).not.toHaveBeenCalled();
  expect(last.refresh).toHaveBeenCalledTimes(1);
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

test('counts lists up to the first that has something to do, and remembers what it counted', () => {
  const log = vi.spyOn(logger, 'error').mockReturnValue();
  ReminderProxy.registerCommand(Red.GuildWar, () => {
    throw new Error('broken counter');
  });
  ReminderProxy.registerCommand(Red.GuildGifts, () => 'many');
  ReminderProxy.registerCommand(Red.GuildServer, () => true);
  ReminderProxy.registerCommand(Red.Guild, () => 5);
  const types = [Red.GuildWar, Red.GuildGifts, Red.GuildServer, Red.Guild];
  expect(ReminderProxy.getReminderCount(types, undefined, true)).toBe(1);
  expect(ReminderProxy.getRegisteredCmdsCount(Red.Guild)).toBe(0);
  expect(ReminderProxy.getReminderCount(types)).toBe(6);
  expect(ReminderProxy.getRegisteredCmdsCount(Red.Guild)).toBe(5);
  log.mockRestore();
});
