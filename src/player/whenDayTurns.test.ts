/*
 * Plays nights around the daily reset and counts how often a listener of `whenDayTurns` hears of
 * the new day. The date and the engine's timers are moved by hand, second by second, and the
 * server's answer is held back until `answer` is called. The watched module keeps its days from
 * one test to the next, so `reset` only ever moves forward.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { timers } from '@/engine';
import { endLogin, startLogin } from '@/net/loginSteps';
import '@/net/netHelper';
import { useTables } from '@/testing/tables';
import './userData';
import { whenDayTurns } from './whenDayTurns';

const seen = vi.fn();
whenDayTurns({}, seen);
useTables({ public: [{ name: 'refreshTimeDelay', value: [0] }] });

/** When the next day begins. */
let reset = DAY;
/** Ends the questions for the new day. */
let answer = (): void => {};

function pass(seconds: number): void {
  for (let second = 0; second < seconds; second++) {
    // The date moves first, so that a timer which fires in this step already reads the new second.
    vi.setSystemTime(Date.now() + 1000);
    timers.step(1);
  }
}

/** Comes into the game, or back after so many seconds without a connection. */
function logIn(seconds = 1, away = 0): void {
  vi.mocked(Invoke.Net.isLogin).mockReturnValue(false);
  pass(away);
  startLogin();
  pass(seconds);
  vi.mocked(Invoke.Net.isLogin).mockReturnValue(true);
  endLogin();
}

beforeEach(() => {
  reset += DAY;
  // Only `Date` is faked, as the engine's timers are stepped in `pass`.
  vi.useFakeTimers({ now: reset - 30_000, toFake: ['Date'] });
  Invoke.userData.setServerTime(Date.now(), 0);
  vi.spyOn(Invoke.Net, 'isLogin');
  vi.spyOn(Invoke.Net, 'askAnew').mockImplementation(
    () =>
      new Promise((done) => {
        answer = done;
      }),
  );
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  seen.mockClear();
});

test('who logs in across the reset gets the new day, the first time as later', async () => {
  for (const times of [1, 2]) {
    vi.setSystemTime(reset - 10_000);
    logIn(15);
    pass(3);
    expect(Invoke.Net.askAnew).toHaveBeenCalledTimes(times);
    answer();
    await Promise.resolve();
    expect(seen).toHaveBeenCalledTimes(times);
    // Longer than the 12 seconds after which the new day counts as shown.
    pass(20);
    reset += DAY;
  }
});

/** Is in the game when the day turns. */
function stayOverNight(): void {
  logIn();
  pass(20);
  // An earlier test leaves an older day behind, so this login may itself announce a day. Within
  // the 20 seconds that has settled, and its call is forgotten here.
  seen.mockClear();
  pass(12);
}

test('screens hear once of a new day, when all has come', async () => {
  stayOverNight();
  expect(seen).not.toHaveBeenCalled();
  answer();
  await Promise.resolve();
  pass(100);
  logIn();
  pass(3);
  expect(seen).toHaveBeenCalledOnce();
});

test.each([
  ['before all has come', 0, 0],
  ['before screens have what they ask for', 1, 0],
  ['for longer', 1, 100],
])('who loses the connection %s gets the new day with the next one', async (_, heard, away) => {
  stayOverNight();
  if (heard) answer();
  await Promise.resolve();
  expect(seen).toHaveBeenCalledTimes(heard);
  // In each case the old day is still the one shown: nothing was answered, the login cancels the
  // 12 seconds, or they run out while there is no connection. So the login announces the day
  // again.
  logIn(1, away);
  pass(3);
  expect(seen).toHaveBeenCalledTimes(heard + 1);
});
