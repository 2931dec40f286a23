/*
 * Follows the recounting of red dots frame by frame: news queues the counters and each frame runs
 * one, while a login runs them at once.
 */
import { afterEach, expect, test } from 'vitest';
import { EventManager } from '@/core/EventManager';
import { engine } from '@/engine';
import { endLogin } from '@/net/loginSteps';
import { PlayerEvent } from '@/net/PlayerEvent';
import './recountHelper';
import { ReminderProfessionType as Red } from './ReminderProfessionType';
import { ReminderProxy } from './ReminderProxy';

const TYPES = [Red.MailUnread, Red.UpLevel, Red.Guild];
let counted: Red[] = [];
// Each counter stands under its own type and under a shared one, yet must run once per round.
for (const type of TYPES) ReminderProxy.registerReminder({}, [type, Red.TaskDay], () => counted.push(type));
afterEach(() => {
  counted = [];
});

const frames = (count: number): void => {
  for (let frame = 0; frame < count; frame++) engine.step(0.02);
};

test('after any news of the player all badges are counted anew, one in each frame, and then no more', () => {
  EventManager.Event.emit(PlayerEvent.changed, { level: 2 });
  frames(2);
  // Two frames have counted two of the three; the third still waits when the next news arrives.
  expect(counted).toEqual(TYPES.slice(0, 2));
  // Those who still wait are not pushed back by further news.
  EventManager.Event.emit(PlayerEvent.changed, { level: 3 });
  frames(10);
  // The waiting third goes first, then the two already counted queue again: five runs in all,
  // though ten frames passed.
  expect(counted).toEqual([...TYPES, ...TYPES.slice(0, 2)]);
});

test('so they are after a login, all at once, and every minute', () => {
  endLogin();
  expect(new Set(counted)).toEqual(new Set(TYPES));
  counted = [];
  engine.step(50);
  frames(5);
  expect(counted).toEqual([]);
  // 50 s, five frames of 0.02 s and 10 s make 60.1 s, just past the minute.
  engine.step(10);
  frames(5);
  expect(counted).toEqual(TYPES);
});
