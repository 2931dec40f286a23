import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Logger, LogObj, LogType } from './Logger';

const printed: string[] = [];

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 0, 2, 3, 4, 5, 6) });
  for (const method of ['log', 'warn', 'error'] as const) {
    vi.spyOn(console, method).mockImplementation((text) => printed.push(`${method}: ${text}`));
  }
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  printed.length = 0;
});

test.each([
  [LogType.Error, '', '', '', 'Error\n'],
  [LogType.Log, 'Bag', 'a\nb', '', 'Log - Bag\nmessage:\n\ta\n\tb\n'],
  [LogType.Warn, '', '', 'at x', 'Warn\nstack:\nat x\n'],
])('an entry shows only the sections it has', (type, source, message, stack, text) => {
  expect(new LogObj(type, source, message, stack).format()).toBe(`2024/01/02 03:04:05.006 - ${text}`);
});

test('errors come with the stack of their caller, and nothing else is printed by default', () => {
  const logger = new Logger();
  const uploaded = vi.spyOn(logger, 'upLoad');
  const loop: { self?: unknown } = {};
  loop.self = loop;

  logger.log('quiet');
  logger.warn('quiet');
  logger.error(new Map(), new RangeError('too far'), { id: 1 }, loop);

  expect(printed).toHaveLength(1);
  expect(printed[0]).toContain('Error - Map\nmessage:\n\ttoo far\n\t{"id":1}\n\t[object Object]\nstack:\n');
  expect(printed[0]).toContain('RangeError: too far');
  expect(printed[0].split('RangeError')[0]).not.toContain('Logger.error');
  expect(uploaded).toHaveBeenCalledOnce();
});

test('ending a timing also reports those that were forgotten', () => {
  const logger = new Logger();
  logger.performance('forgotten', false);
  vi.advanceTimersByTime(359_900);
  logger.performance('map', false);
  vi.advanceTimersByTime(50);
  logger.performance('map');
  vi.advanceTimersByTime(50);
  logger.performance('unknown');
  expect(printed).toEqual(['log: -->>性能1:map 50 ms', 'log: -->>性能超时0:forgotten 360000 ms']);
});

test('uncaught errors go to the upload hook after the handler that was there before', () => {
  const page: Partial<Window> = { onerror: vi.fn(() => true) };
  const before = page.onerror;
  vi.stubGlobal('window', page);
  const logger = new Logger();
  const uploaded = vi.spyOn(logger, 'upLoad');

  expect(page.onerror!.call(window, 'Script error.', 'a.js', 3, 7)).toBe(true);

  expect(before).toHaveBeenCalledOnce();
  expect(uploaded.mock.calls[0][0]).toMatchObject({
    className: 'global',
    message: 'Script error.',
    stack: 'a.js line-3 column-7',
  });
});
