import { expect, it, vi } from 'vitest';
import { timers } from './component';
import { Emitter } from './emitter';
import { engine } from './engine';

it('calls a timer as often as it was asked to, also when a frame takes longer than all its turns', () => {
  const [once, thrice, cancelled] = [vi.fn(), vi.fn(), vi.fn()];
  timers.schedule(null, once, 0.5, 1);
  timers.schedule(null, thrice, 0.5, 3);
  timers.schedule(null, () => timers.cancel(null, cancelled), 0.5, 1);
  timers.schedule(null, cancelled, 0.5);
  engine.step(10);
  engine.step(10);
  expect([once, thrice, cancelled].map(({ mock }) => mock.calls.length)).toEqual([1, 3, 0]);
});

it('no longer calls who was removed, or has died, earlier in the same event', () => {
  const events = new Emitter();
  const [removed, mortal] = [vi.fn(), { isValid: true, hear: vi.fn() }];
  events.on('closed', () => {
    events.off('closed', removed);
    mortal.isValid = false;
    events.on('closed', removed);
  });
  events.on('closed', removed);
  events.on('closed', mortal.hear, mortal);
  events.emit('closed');
  expect([removed, mortal.hear].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
});
