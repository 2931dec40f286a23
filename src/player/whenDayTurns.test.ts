import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { timers } from '@/engine';
import { endLogin } from '@/net/loginSteps';
import '@/net/netHelper';
import { whenDayTurns } from './whenDayTurns';

const seen = vi.fn();
let today = 1;
/** Ends the questions for the new day. */
let answer = (): void => {};

const pass = (seconds: number): void => {
  for (let second = 0; second < seconds; second++) timers.step(1);
};

beforeEach(() => {
  vi.spyOn(TimeTool, 'getLastDayServerRefreshTime').mockImplementation(() => today);
  vi.spyOn(Invoke.Net, 'isLogin').mockReturnValue(true);
  vi.spyOn(Invoke.Net, 'askAnew').mockReturnValue(
    new Promise((done) => {
      answer = done;
    }),
  );
  endLogin();
  pass(20);
  seen.mockClear();
  today++;
  pass(3);
});
afterEach(() => vi.restoreAllMocks());
whenDayTurns({}, seen);

test('screens hear once of a new day, when all has come', async () => {
  expect(seen).not.toHaveBeenCalled();
  answer();
  await Promise.resolve();
  pass(100);
  endLogin();
  pass(3);
  expect(seen).toHaveBeenCalledOnce();
});

test.each([
  ['before all has come', 0, 0],
  ['before screens have what they ask for', 1, 0],
  ['for longer', 1, 100],
])('who loses the connection %s gets the new day with the next one', async (_, heard, away) => {
  if (heard) answer();
  await Promise.resolve();
  expect(seen).toHaveBeenCalledTimes(heard);
  vi.mocked(Invoke.Net.isLogin).mockReturnValue(false);
  pass(away);
  vi.mocked(Invoke.Net.isLogin).mockReturnValue(true);
  endLogin();
  pass(3);
  expect(seen).toHaveBeenCalledTimes(heard + 1);
});
