import { expect, test, vi } from 'vitest';
import { Constants } from './Constants';

test('every marquee gets the same broadcast for 6 s, then the next one', () => {
  vi.useFakeTimers();
  Constants.NoticeNewsArr.push({ trigger: 1, args: {} }, { trigger: 2, args: {} });
  const first = Constants.getNextNews()!;
  first.trigger = 99;
  vi.advanceTimersByTime(5999);
  expect(Constants.getNextNews()?.trigger).toBe(1);
  vi.advanceTimersByTime(1);
  expect(Constants.getNextNews()?.trigger).toBe(2);
  Constants.removeNextNews();
  expect(Constants.getNextNews()).toBeNull();
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});
