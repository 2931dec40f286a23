import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { debounce, isComponentValid, throttle } from './GameDecorator';

class Screen {
  isValid = true;
  node = { isValid: true };
  shown: unknown[] = [];

  @isComponentValid()
  updateUI(value: number) {
    this.shown.push(value);
    return value;
  }

  @debounce(200)
  search(text: string) {
    this.shown.push(text);
  }

  @throttle(500)
  draw() {
    return 'drawn';
  }
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a guarded method runs only while component and node live', () => {
  const [open, closed, orphan] = [new Screen(), new Screen(), new Screen()];
  closed.isValid = false;
  orphan.node.isValid = false;
  expect([open, closed, orphan].map((screen) => screen.updateUI(1))).toEqual([1, undefined, undefined]);
  expect([open, closed, orphan].map((screen) => screen.shown.length)).toEqual([1, 0, 0]);
});

test('a burst over two instances runs once, on the last one called', () => {
  const [first, second] = [new Screen(), new Screen()];
  first.search('a');
  vi.advanceTimersByTime(199);
  second.search('ab');
  vi.advanceTimersByTime(200);
  expect([first.shown, second.shown]).toEqual([[], ['ab']]);
});

test('a throttled method refuses calls of every instance until its time is up', () => {
  const [first, second] = [new Screen(), new Screen()];
  expect(first.draw()).toBe('drawn');
  vi.advanceTimersByTime(499);
  expect(second.draw()).toBeNull();
  vi.advanceTimersByTime(1);
  expect(second.draw()).toBe('drawn');
});
