import { lineTo } from '@demo/line';
import { useDemo } from '@demo/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppConst } from '@/core/AppConst';
import { EventManager } from '@/core/EventManager';
import { restartBy } from '@/core/restart';
import { Invoke } from '@/core/services';
import { makeTouchEvent, Node, TouchPoint, TouchType } from '@/engine';
import { login } from '@/testing/login';
import { useTables } from '@/testing/tables';
import { connectorHelper } from './connectorHelper';
import { LOGIN_ROUTE } from './Messenger';
import { overlays } from './overlays';
import { PlayerEvent } from './PlayerEvent';
import { NO_REPLY, socketClient } from './protocol/SocketClient';

const demo = await useDemo({ log: () => {} });
const RENAME = 'game.userHandler.modifyUserData';
const SET_DATA = 'game.userHandler.setClientData';

let clock = Date.now();

/** What the player sees. */
let shown: string[] = [];
let waits = new Map<number, string>();
/** Presses the button of the last dialog. */
let press = () => {};

/** Everything that was said since the test began. */
let seen: unknown[] = [];

beforeEach(() => {
  // No test begins before the time at which the last one ended.
  clock += 3_600_000;
  vi.useFakeTimers({
    now: clock,
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'performance'],
  });
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  shown = [];
  seen = [];
  waits = new Map();
  let lastWait = 0;
  Object.assign(overlays, {
    showWait(tag) {
      waits.set(++lastWait, tag);
      return lastWait;
    },
    hideWait: (id) => void waits.delete(id!),
    toast(key) {
      shown.push(key);
      return () => {};
    },
    alert(key, onPress) {
      shown.push(key);
      press = onPress;
      return () => void shown.push(`${key} closed`);
    },
  } satisfies Partial<typeof overlays>);
});

afterEach(() => {
  demo.refuse(false);
  connectorHelper.reset();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const saw = (what: unknown) => () => void seen.push(what);
/** Lets replies arrive while the clock hardly moves. */
const until = (check: () => void) => vi.waitFor(check, { interval: 1 });
async function enter(): Promise<void> {
  await login();
  shown = [];
}
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const untilLogin = (is: boolean) => until(() => expect(Invoke.Net.isLogin()).toBe(is));
const logged = () => JSON.stringify([console.log, console.warn, console.error].map((log) => vi.mocked(log).mock.calls));

test.each([
  [RENAME, { updateData: {} }, ['change', 'reply 1', 'change', 'reply 2']],
  [SET_DATA, { key: ['x'], val: 1 }, ['change', 'change', 'reply 1', 'reply 2']],
])('requests to %s go out as its lock allows', async (route, data, order) => {
  await enter();
  demo.disturb(route, { delay: 20, times: 2 });
  const change = saw('change');
  connectorHelper.on('on_user_change', change);
  for (const i of [1, 2]) connectorHelper.request(` ${route} `, data, saw(`reply ${i}`));
  await until(() => expect(seen).toEqual(order));
  connectorHelper.off('on_user_change', change);
});

test('a request behind a lost one goes out after two seconds', async () => {
  await enter();
  demo.disturb(RENAME, { lost: true, times: 1 });
  connectorHelper.request(RENAME, { updateData: {} }, saw('lost'));
  connectorHelper.request(RENAME, { updateData: {} }, saw('reply'));
  await pass(1900);
  expect(waits.size).toBe(1);
  await pass(1500);
  await until(() => expect(seen).toEqual(['reply']));
});

test('who gets no reply in time is told so, once, and frees the route only for itself', async () => {
  await enter();
  demo.disturb(RENAME, { delay: 14_000, times: 1 });
  const ask = (name: string) =>
    connectorHelper.request(RENAME, { updateData: {} }, ({ code }) => void seen.push(`${name} ${code}`));
  ask('late');
  await pass(11_900);
  expect(seen).toEqual([]);
  demo.disturb(RENAME, { delay: 1000, times: 1 });
  ask('second');
  ask('third');
  await pass(200);
  expect(seen).toEqual([`late ${NO_REPLY}`]);
  expect(shown).toEqual(['3_noReply']);
  await pass(2500);
  await until(() => expect(seen).toEqual([`late ${NO_REPLY}`, 'second 200', 'third 200']));
});

test('what went down with the connection, or could not be sent, is answered right after the next login', async () => {
  await enter();
  const ask = (name: string) =>
    connectorHelper.request(RENAME, { updateData: {} }, ({ code }) => {
      seen.push(`${name} ${code} ${Invoke.Net.isLogin()}`);
    });
  ask('lost');
  ask('queued');
  demo.drop();
  await untilLogin(false);
  ask('unsent');
  await pass(1000);
  await untilLogin(true);
  expect(seen).toEqual(['lost', 'queued', 'unsent'].map((name) => `${name} ${NO_REPLY} true`));
  ask('next');
  await until(() => expect(seen.at(-1)).toBe('next 200 true'));
});

const touch = (node: Node) => node.dispatch(makeTouchEvent(TouchType.End, [new TouchPoint(0, { x: 0, y: 0 })]));

test('a button asks for nothing more until its tap is answered, whatever the screen covers', async () => {
  await enter();
  const button = (name: string, ...requests: [route: string, data: object][]) => {
    const node = new Node(name);
    node.on(TouchType.End, () => {
      for (const [i, [route, data]] of requests.entries())
        connectorHelper.request(route, data, ({ code }) => void seen.push(`${name}${i} ${code}`));
    });
    return node;
  };
  const wear = (title: number) => ({ updateData: { title } });
  const both = button('both', [RENAME, wear(1)], [RENAME, wear(2)]);
  demo.disturb(RENAME, { delay: 6000, times: 1 });
  touch(both);
  await pass(3000);
  await until(() => expect(seen.splice(0)).toEqual(['both1 200']));
  touch(both);
  touch(button('same', [RENAME, wear(1)]));
  touch(button('other', [RENAME, wear(3)]));
  connectorHelper.freely(() => touch(button('question', [RENAME, wear(1)])));
  await until(() => expect(seen).toContain('question0 200'));
  const refused = ['both0', 'both1', 'same0'].map((name) => `${name} ${NO_REPLY}`);
  expect(seen.splice(0)).toEqual([...refused, 'other0 200', 'question0 200']);
  expect(shown).toContain('3_noReply');
  await pass(3000);
  await until(() => expect(seen).toEqual(['both0 200']));
  touch(both);
  await until(() => expect(seen).toEqual(['both0 200', 'both0 200', 'both1 200']));
});

test('what a tap does keeps the screen until it is answered, and what slow answers bring is seen before the next tap', async () => {
  await enter();
  const [showWait, hideWait] = [vi.spyOn(overlays, 'showWait'), vi.spyOn(overlays, 'hideWait')];
  const button = new Node();
  button.on(TouchType.End, () => connectorHelper.request(RENAME, { updateData: { title: 1 } }, saw('reply')));
  const tap = () => touch(button);
  for (const ask of [tap, () => connectorHelper.freely(tap, true), () => connectorHelper.freely(tap)]) {
    demo.disturb(RENAME, { delay: 700, times: 1 });
    ask();
    await pass(700);
    await until(() => expect(seen.splice(0)).toEqual(['reply']));
  }
  expect(showWait.mock.calls.map(([, seconds]) => seconds)).toEqual([12, 4, 4]);
  expect(hideWait.mock.calls.map(([, seconds]) => seconds)).toEqual([0.3, 0.3, 0]);
});

test('what was done without an answer is told, but nothing counts as done by a mere question', async () => {
  await enter();
  const missed = vi.fn();
  EventManager.Event.on(PlayerEvent.missed, missed, seen);
  const button = new Node();
  button.on(TouchType.End, () => connectorHelper.request(RENAME, { updateData: { title: 1 } }));
  for (const [times, tap] of [() => touch(button), () => connectorHelper.freely(() => touch(button))].entries()) {
    demo.disturb(RENAME, { delay: 1e9, times: 1 });
    tap();
    await pass(13_000);
    await until(() => expect(missed).toHaveBeenCalledTimes(times + 1));
  }
  EventManager.Event.removeAll(seen);
  expect(missed.mock.calls).toEqual([[[expect.any(Number)]], [[]]]);
});

test('the callback and the app event follow each reply; a refusal is put into words', async () => {
  await enter();
  useTables({ code: [{ value: 1001, lanid: 'code_1001' }] });
  EventManager.Event.on(`netResponse://${RENAME}`, saw('event'), seen);
  demo.disturb(RENAME, { code: 1001, times: 1 });
  connectorHelper.request(RENAME, { updateData: {} }, ({ code }) => seen.push(code));
  connectorHelper.request(RENAME, { updateData: { nickname: '🚀' } }, ({ code }) => seen.push(code));
  await until(() => expect(seen).toEqual([1001, 'event', 200, 'event']));
  EventManager.Event.removeAll(seen);
  expect(shown).toEqual(['code_1001']);
  expect(waits.size).toBe(0);
  expect(demo.player('tester').data.userData.nickname).toBe('&#128640;');
});

test('on a lost line a tap keeps the screen no longer than anything else', async () => {
  await enter();
  const [showWait, hideWait] = [vi.spyOn(overlays, 'showWait'), vi.spyOn(overlays, 'hideWait')];
  const tapFor = (route: string, data: object): void => {
    const button = new Node();
    button.on(TouchType.End, () => connectorHelper.request(route, data));
    touch(button);
  };
  demo.disturb(RENAME, { lost: true, times: 1 });
  tapFor(RENAME, { updateData: {} });
  demo.refuse(true);
  demo.drop();
  await until(() => expect(hideWait).toHaveBeenCalledWith(showWait.mock.results[0].value, 4));
  tapFor(SET_DATA, { key: ['x'], val: 1 });
  expect(showWait.mock.lastCall).toEqual([expect.stringContaining(SET_DATA), 4]);
});

test('a feature that fails takes neither the push nor the app event from others', async () => {
  await enter();
  const fail = () => {
    throw new Error('a broken feature');
  };
  const change = saw('change');
  connectorHelper.on('on_user_change', fail);
  connectorHelper.on('on_user_change', change);
  EventManager.Event.on(`netResponse://${RENAME}`, saw('event'), seen);
  connectorHelper.request(RENAME, { updateData: { nickname: 'Ann' } }, fail);
  await until(() => expect(seen).toEqual(['change', 'event']));
  EventManager.Event.removeAll(seen);
  for (const hear of [fail, change]) connectorHelper.off('on_user_change', hear);
});

test('a refused login leaves its token in no log and on no screen', async () => {
  const tags: string[] = [];
  Object.assign(overlays, { showWait: (tag: string) => void tags.push(tag) });
  demo.disturb(LOGIN_ROUTE, { code: 401, times: 1 });
  const setToken = vi.spyOn(Invoke.userData, 'setToken');
  await Invoke.Net.login({ uid: 'tester', gameId: 1 }, false, () => {});
  expect(logged()).toContain('login err');
  const [token] = setToken.mock.lastCall!;
  expect(token).toMatch(/.{20}/);
  expect(logged() + tags).toContain(LOGIN_ROUTE);
  expect(logged() + tags).not.toContain(token);
});

test('a late reply asks for a sign of life; without one the client connects anew, whatever the player does', async () => {
  await enter();
  demo.disturb(RENAME, { lost: true });
  connectorHelper.request(RENAME, { updateData: {} });
  await pass(16_000);
  expect(shown).toEqual(['3_noReply']);

  demo.disturb('game.currencyHandler.heartbeat', { lost: true });
  for (let second = 0; second < 15; second++) {
    expect(Invoke.Net.isLogin()).toBe(true);
    connectorHelper.request(RENAME, { updateData: {} });
    await pass(1000);
  }
  expect(Invoke.Net.isLogin()).toBe(false);
  await pass(1000);
  await untilLogin(true);
  expect(shown).toContain('3_common4');
});

/** Lets seconds go by, each with the attempt to connect that it brings. */
async function wait(seconds: number): Promise<void> {
  for (let second = 0; second < seconds; second++) {
    await pass(1000);
    await until(() => expect(connectorHelper.logging).toBe(false));
  }
}

test('a cut connection comes back; a slow second attempt is no failure yet', async () => {
  await enter();
  demo.refuse(true);
  demo.drop();
  await untilLogin(false);
  await wait(1);
  demo.refuse(false);
  let goOn = () => {};
  const { getToken } = Invoke.Net;
  vi.spyOn(Invoke.Net, 'getToken').mockImplementationOnce((...args) => {
    goOn = () => getToken.apply(Invoke.Net, args);
  });
  await pass(5000);
  goOn();
  await untilLogin(true);
  expect(shown).toEqual(['3_common4', '3_common4']);
});

test('a long outage ends by itself, ever less often tried, or at once when the player or the device wants it', async () => {
  await enter();
  demo.refuse(true);
  demo.drop();
  await untilLogin(false);
  const attempts = vi.spyOn(Invoke.Net, 'getToken');
  await wait(60);
  const words = shown.splice(0);
  expect(new Set(words.slice(0, -1))).toEqual(new Set(['3_common4']));
  expect(words.at(-1)).toBe('3_stillAway');
  expect(waits.size).toBe(0);
  expect(attempts.mock.calls.length).toBeGreaterThan(7);
  expect(attempts.mock.calls.length).toBeLessThan(14);
  press();
  await until(() => expect(connectorHelper.logging).toBe(false));
  expect(shown.splice(0)).toEqual(['3_stillAway closed', '3_common4']);
  await wait(30);
  expect(shown.splice(0).at(-1)).toBe('3_stillAway');

  demo.refuse(false);
  connectorHelper.wake();
  await wait(1);
  await untilLogin(true);
  expect(shown).toEqual(['3_stillAway closed']);
});

test('a restart is offered where the server answers, but lets nobody in', async () => {
  await enter();
  const reload = vi.fn();
  restartBy(reload);
  demo.disturb(LOGIN_ROUTE, { code: 1009 });
  demo.drop();
  await untilLogin(false);
  await wait(20);
  expect(shown.at(-1)).toBe('3_common5');
  press();
  expect(reload).toHaveBeenCalled();
  demo.disturb(LOGIN_ROUTE, {});
});

test('what got no answer while the connection was lost is told once it is back', async () => {
  await enter();
  demo.disturb(RENAME, { lost: true, times: 1 });
  connectorHelper.request(SET_DATA, { key: ['x'], val: 1 }, ({ code }) => void seen.push(code));
  demo.refuse(true);
  demo.drop();
  await untilLogin(false);
  await wait(13);
  expect(seen).toEqual([NO_REPLY]);
  expect(shown).not.toContain('3_noReply');
  demo.refuse(false);
  await wait(8);
  await untilLogin(true);
  expect(shown.at(-1)).toBe('3_noReply');
});

test('a login that loses the line asks its own questions again: the player has nothing to look after', async () => {
  demo.disturb('game.activityHandler.getList', { cut: true, times: 1 });
  void login();
  await until(() => expect(connectorHelper.tryReconnect).toBe(true));
  await pass(1000);
  await untilLogin(true);
  expect(shown).not.toContain('3_noReply');
});

test('a login that was begun again leaves the line of the second one alone', async () => {
  const { postRequest } = Invoke.Http;
  let answerLate: (() => void) | undefined;
  vi.spyOn(Invoke.Http, 'postRequest').mockImplementation((url, body, reply) =>
    postRequest.call(Invoke.Http, url, body, (...answer) => {
      if (answerLate || !url.endsWith('query_entry')) reply(...answer);
      else answerLate = () => reply(...answer);
    }),
  );
  void login();
  await until(() => expect(answerLate).toBeDefined());
  await enter();
  answerLate!();
  await pass(100);
  connectorHelper.request(SET_DATA, { key: ['x'], val: 1 }, ({ code }) => void seen.push(code));
  await until(() => expect(seen).toEqual([200]));
});

test('an attempt that hangs on the old line gives way to one on the next', async () => {
  await enter();
  vi.spyOn(Invoke.Net, 'getToken').mockImplementationOnce(() => {});
  demo.drop();
  await untilLogin(false);
  await pass(1000);
  connectorHelper.wake();
  await untilLogin(true);
});

test.each([6, 9])('answers that take %i seconds let a player in who presses what can be pressed', async (seconds) => {
  await enter();
  const { postRequest } = Invoke.Http;
  vi.spyOn(Invoke.Http, 'postRequest').mockImplementation((url, body, reply) =>
    postRequest.call(Invoke.Http, url, body, (status, answer) => setTimeout(reply, 1000 * seconds, status, answer)),
  );
  vi.spyOn(socketClient, 'open').mockImplementation(() => lineTo(demo, 500 * seconds));
  demo.drop();
  await untilLogin(false);
  for (let second = 0; second < 120 && !Invoke.Net.isLogin(); second++) {
    await pass(1000);
    await new Promise((done) => setImmediate(done));
    if (shown.at(-1) === '3_stillAway') press();
  }
  expect(Invoke.Net.isLogin()).toBe(true);
});

test('a clock that is set while the game runs shifts no countdown', async () => {
  await enter();
  const isRight = () => expect(Math.abs(Invoke.userData.getServerTime() - clock)).toBeLessThan(10_000);
  isRight();
  // The stand-in reads the same clock, so its answer is given here.
  const { now } = Date;
  const request = vi.spyOn(socketClient, 'request').mockImplementation((_route, _body, reply) => {
    reply({ code: 200, result: { serverTime: now() - 3_600_000 } } as never);
  });
  vi.setSystemTime(now() + 3_600_000);
  await pass(1000);
  expect(request).toHaveBeenCalled();
  isRight();
});

test('who is refused at the door is not brought in by a reconnect', async () => {
  await enter();
  connectorHelper.reset();
  demo.refuse(true);
  const attempts = vi.spyOn(Invoke.Net, 'getToken');
  const fail = () => Invoke.Net.login({ uid: 'tester', gameId: 1 }, false, () => {});
  await fail();
  demo.refuse(false);
  demo.disturb(LOGIN_ROUTE, { code: 1009, times: 1 });
  await fail();
  demo.drop();
  await pass(3000);
  expect(attempts).toHaveBeenCalledTimes(2);
  expect(Invoke.Net.isLogin()).toBe(false);
});

test('a kicked player is told so, and stays out', async () => {
  await enter();
  demo.kick('tester');
  await untilLogin(false);
  await pass(5000);
  expect(shown).toEqual(['3_common8']);
});

test('a hidden page leaves the account to the device that it is played on, and comes back when it is shown', async () => {
  await enter();
  connectorHelper.sleep();
  demo.drop();
  await untilLogin(false);
  const attempts = vi.spyOn(Invoke.Net, 'getToken');
  await pass(60_000);
  connectorHelper.lookAgain();
  await pass(5000);
  expect(attempts).not.toHaveBeenCalled();
  connectorHelper.wake();
  await pass(1000);
  await untilLogin(true);
});

test('the mini game reaches its connector through a proxy', () => {
  vi.spyOn(AppConst, 'PLATFORM_NAME', 'get').mockReturnValue('wechatgame-vorla2');
  const result = { host: 'inner', port: 1, hostEx: 'outer', portEx: 2, bWSS: true };
  vi.spyOn(Invoke.Http, 'postRequest').mockImplementation((_url, _body, reply) =>
    reply(200, { code: 200, result } as never),
  );
  const found = vi.fn();
  connectorHelper.getConnectorInfo({ uid: 'x', gameId: 1 }, found);
  expect(found).toHaveBeenCalledWith(null, { host: 'outer', port: '2/?hostEx=inner&portEx=1', wss: true });
});
