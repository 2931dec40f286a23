import { expect, it, vi } from 'vitest';
import { timers } from './component';
import { Emitter } from './emitter';
import { engine } from './engine';
import { onFault } from './fault';

const faults: string[] = [];
onFault((where) => void faults.push(where));

it('goes on after a timer that fails: the frame, the other timers and its own next turns', () => {
  const [everyFrame, everySecond] = [1, 2].map(() =>
    vi.fn(() => {
      throw new Error();
    }),
  );
  const other = vi.fn();
  timers.schedule(null, everyFrame);
  timers.schedule(null, everySecond, 1);
  timers.schedule(null, other);
  for (let i = 0; i < 4; i++) engine.step(0.5);
  expect([everyFrame, everySecond, other].map(({ mock }) => mock.calls.length)).toEqual([1, 2, 4]);
  timers.clear();
});

it('tells all listeners, and reports the one that fails', () => {
  const events = new Emitter();
  const heard = vi.fn();
  const broken = { name: 'bagPrefab' };
  events.on('change_bag', () => JSON.parse('{'), broken);
  events.on('change_bag', heard);
  events.emit('change_bag', 5);
  expect(heard).toHaveBeenCalledWith(5);
  expect(faults.at(-1)).toBe('a listener of "change_bag" in "bagPrefab"');
});
