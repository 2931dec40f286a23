/*
 * Runs the day change on a faked Date while engine.step moves the helper's timer, so clock and
 * timer advance separately.
 */
import { expect, test, vi } from 'vitest';
import { engine } from '@/engine';
import { endLogin } from '@/net/loginSteps';
import './newDayHelper';
import { ReminderProfessionType as Red } from './ReminderProfessionType';
import { ReminderProxy } from './ReminderProxy';

test('red dots are counted anew after a login and once the day has turned, and only then', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-09T12:00:00Z') });
  const refresh = vi.fn();
  ReminderProxy.registerReminder({}, Red.MailUnread, refresh);
  endLogin();
  // Login has already counted once; noon of the next day adds the second count, and a minute later
  // the day is still the same.
  const counts = ['2026-12-09T12:30:00Z', '2026-12-10T12:00:00Z', '2026-12-10T12:01:00Z'].map((now) => {
    vi.setSystemTime(Date.parse(now));
    engine.step(60);
    return refresh.mock.calls.length;
  });
  expect(counts).toEqual([1, 2, 2]);
});
