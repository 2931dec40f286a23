import { lineTo } from '@demo/line';
import { useDemo } from '@demo/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { onPlayerSwitch } from './loginData';
import { afterLogin } from './loginSteps';
import { LOGIN_ROUTE } from './Messenger';
import { overlays } from './overlays';
import { socketClient } from './protocol/SocketClient';

const demo = await useDemo({ log: () => {} });

let steps: string[] = [];

beforeEach(() => {
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  steps = [];
  EventManager.Event.on(EventKeyEnum.loginStep, (step) => steps.push(step), steps);
});

afterEach(() => {
  EventManager.Event.removeAll(steps);
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const failed = () => expect(console.error).toHaveBeenCalledWith(expect.stringContaining('login err'));

test('a login announces its steps and ends with the player in the game', async () => {
  demo.player('member').data.userData.guildId = 7;
  const asked = vi.spyOn(Invoke.Net, 'request');
  EventManager.Event.once(EventKeyEnum.login_succ, () => steps.push(`login_succ ${Invoke.Net.isLogin()}`));
  await login('member');
  expect(steps.join(' ')).toBe(
    'GET_TOKEN TOKEN_SUCC CONNECT CONNECT_SUCC LOGIN LOGIN_1 LOGIN_1_2 LOGIN_1_2_3 BATTLING BATTLING_SUCC ' +
      'GUILD GUILD_SUCC MAINLINE MAINLINE_SUCC ACTLIST ACTLIST_SUCC login_succ true SUCC',
  );
  expect(asked).toHaveBeenCalledWith('game.guildHandler.getMyGuildMsg', {}, expect.anything());
  expect(Invoke.userData.getUserInfo().uid).toBe('member');
  expect(Invoke.mainLineData.getMainLineInfo().threadId).toBeGreaterThan(0);
});

test('a server that asks for it once gets the login request again', async () => {
  demo.disturb(LOGIN_ROUTE, { code: 1008, times: 1 });
  await login();
  demo.disturb(LOGIN_ROUTE, { code: 1008, times: 2 });
  await Invoke.Net.login({ uid: 'tester', gameId: 1 }, false, () => {});
  failed();
});

test('a step without an answer holds the player up for five seconds, and its data follow', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  // Replies arrive while the clock hardly moves.
  const until = (check: () => void) => vi.waitFor(check, { interval: 1 });
  demo.disturb('game.activityHandler.getList', { lost: true, times: 1 });
  const unlocked = vi.fn();
  EventManager.Event.on(EventKeyEnum.unlock_cfgids, unlocked, steps);
  const entered = vi.fn();
  void login().then(entered);
  await until(() => expect(steps.at(-1)).toBe('ACTLIST'));
  await vi.advanceTimersByTimeAsync(5000);
  await until(() => expect(entered).toHaveBeenCalled());
  unlocked.mockClear();
  await vi.advanceTimersByTimeAsync(10_000);
  await until(() => expect(unlocked).toHaveBeenCalled());
});

test.each([
  ['slowly is asked for once more', { delay: 6000 }, 2],
  ['never is asked for again and again', { lost: true }, 3],
])('what is answered %s', async (_, how, times) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  vi.spyOn(socketClient, 'open').mockImplementation(() => lineTo(demo));
  const list = 'game.currencyHandler.getBattlingList';
  demo.disturb(list, how);
  const asked = vi.spyOn(Invoke.Net, 'request');
  void login();
  await vi.waitFor(() => expect(steps.at(-1)).toBe('BATTLING'), { interval: 1 });
  for (let second = 0; second < 40; second++) {
    await vi.advanceTimersByTimeAsync(1000);
    await new Promise((done) => setImmediate(done));
  }
  expect(asked.mock.calls.filter(([route]) => route === list)).toHaveLength(times);
  demo.disturb(list, {});
});

test("a further login takes the place of a running one, and no player sees another's data", async () => {
  const clear = vi.fn();
  onPlayerSwitch(clear);
  const first = vi.fn();
  void login('first').then(first);
  await login('second');
  expect(first).not.toHaveBeenCalled();
  expect(clear).toHaveBeenCalledTimes(2);
  await login('second');
  expect(clear).toHaveBeenCalledTimes(2);
  await login('second', 2);
  expect(clear).toHaveBeenCalledTimes(3);
});

test('what can wait follows every 300 ms, unseen', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] });
  const showWait = vi.spyOn(overlays, 'showWait');
  const start = Date.now();
  const ran: number[] = [];
  for (const slot of [20, 22]) {
    afterLogin(slot, () => {
      ran.push((Date.now() - start) / 300);
      Invoke.Net.request('game.currencyHandler.heartbeat', {});
    });
  }
  await Invoke.Config.preloadAllCfg();
  await new Promise<void>((done) => void Invoke.Net.login({ uid: 'tester', gameId: 1 }, false, () => done()));
  showWait.mockClear();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(ran.map(Math.floor)).toEqual([20, 22]);
  expect(showWait).not.toHaveBeenCalled();
});

test('who comes back after a lost connection can be spared what greets a player', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const greet = vi.fn();
  afterLogin(1, greet);
  await Invoke.Config.preloadAllCfg();
  for (const isReconnect of [false, true]) {
    await new Promise<void>((done) => void Invoke.Net.login({ uid: 'tester', gameId: 1 }, isReconnect, () => done()));
    await vi.advanceTimersByTimeAsync(300);
  }
  expect(greet.mock.calls).toEqual([[false], [true]]);
});
