/*
 * Covers the bridges whose publisher is a script on the web page. Each test chooses the page with
 * `useBuild` and then puts a fake in place of the script's global, or of `fetch` where a server
 * has to sign. Login data take three ways here: from the script's answer, from the page address,
 * or set directly on the helper. Some tests also watch the log and the address, where the login's
 * signature or token must not stay readable.
 */
import { afterEach, expect, it, vi } from 'vitest';
import '@/features';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { fake, useBuild } from '@/testing/publisher';
import { overlays } from '../overlays';
import { getBridge, getChannelArgs, getLoginUid, payOrder, reportRole } from './bridge';
import { RZSDKHelper } from './RZSDKHelper';
import { TavriSDKHelper } from './TavriSDKHelper';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

type Calls = Parameters<typeof fake>[0];

it('logs in through the RZ page without telling the log its signature', async () => {
  useBuild('web-mobile-rz', 'page');
  const calls: Calls = [];
  const login = { new_sign: 'secret', user_id: 'u', time: 9, guid: 'g', cp_ext: '' };
  const sdk = fake<NonNullable<typeof gameSDK>>(calls, {
    init: async () => 'ready',
    changeAccount: async () => '',
    login: async () => ({ statusCode: 0, loginParams: login }),
  });
  vi.stubGlobal('gameSDK', sdk);
  const log = vi.spyOn(console, 'log').mockReturnValue();
  vi.useFakeTimers();
  // The promise resolves with what `done` gets. Null is no failure, so the login has succeeded.
  expect(await new Promise((done) => getBridge()!.sdk.init(done))).toBeNull();
  expect(getChannelArgs()).toEqual({ name: 'roZan', args: login });
  // Shows that the answer was logged at all; otherwise the next check would pass on an empty log.
  expect(JSON.stringify(log.mock.calls)).toContain('登录返回');
  expect(JSON.stringify(log.mock.calls)).not.toContain('secret');
  expect(calls.map(([name]) => name)).toEqual(['init', 'changeAccount', 'login']);
  vi.advanceTimersByTime(1000);
  // The first three calls are the login itself. The rest follow within a second and are compared
  // by their first argument, the event's name.
  expect(calls.slice(3).map(([, event]) => event)).toEqual(['flymeChangeAccount', 'checkRealNameAuth']);
});

it('tells RZ of a role once it has a name', () => {
  useBuild('web-mobile-rz', 'page');
  const calls: Calls = [];
  vi.stubGlobal('gameSDK', fake(calls));
  reportRole('levelUp');
  // The first report was dropped because the role was not yet created. Zero marks it as created,
  // so just the second one arrives.
  Invoke.userData.getUserInfo().bCreateRole = 0;
  reportRole('levelUp');
  RZSDKHelper.slectServe();
  // The publisher counts in whole seconds, the game in milliseconds. Only a level-up carries the
  // time; `slectServe` sends 0.
  const time = Math.floor(Invoke.userData.getServerTime() / 1000);
  expect(calls).toEqual([
    ['upgradeRole', expect.objectContaining({ roleId: '77', gender: '女', userMoney: 250, roleLevelUpTime: time })],
    ['slectServe', expect.objectContaining({ roleLevelUpTime: 0 })],
  ]);
});

it('hands the signed address of an H5 page on to the token service, and takes the signature out of it', () => {
  useBuild('web-mobile-vorlaH5', 'page');
  vi.stubGlobal('H5SDK', fake([]));
  const location = { pathname: '/game', search: '?uid=u&sign=s&username=Ann&time=9', hash: '' };
  vi.stubGlobal('location', location);
  const history = {
    state: null as unknown,
    replaceState(state: unknown, _title: string, address: string) {
      history.state = state;
      // Cuts "/game" off the new address, so that `location` shows the change as a real page
      // would.
      location.search = address.slice(location.pathname.length);
    },
  };
  vi.stubGlobal('history', history);
  const done = vi.fn();
  // Twice, as after a restart.
  for (let i = 0; i < 2; i++) getBridge()!.sdk.init(done);
  // The first `init` takes the signature out of the address, so the second must find it in
  // `history.state`.
  expect(done.mock.calls).toEqual([[false], [false]]);
  expect(location.search).toBe('?uid=u&username=Ann&time=9');
  expect(getChannelArgs()).toEqual({
    name: 'vorLa2-H5-1',
    args: { uid: 'u', username: 'Ann', time: '9', sign: 's' },
  });
  // With the state gone too, the signature is nowhere: the account is null and `done` is not
  // called a third time.
  history.state = null;
  vi.spyOn(console, 'warn').mockReturnValue();
  getBridge()!.sdk.init(done);
  expect([getLoginUid(), done.mock.calls.length]).toEqual([null, 2]);
});

// Whole amounts lose their decimals: 600 cents are "6", not "6.00".
it.each([
  [600, '6'],
  [99, '0.99'],
])('lets the server sign a tavri payment of %i cents', async (cents, total_fee) => {
  useBuild('web-mobile-tavri', 'page');
  const calls: Calls = [];
  vi.stubGlobal('tavriSDK', fake(calls));
  const toast = vi.spyOn(overlays, 'toast');
  // Used up in order: the first order gets its signature, the second a refusal.
  const replies = [{ code: 200, result: { sign: 'signed' } }, { code: 500 }];
  vi.stubGlobal('fetch', async () => Response.json(replies.shift()));
  // Stands in for a login, which this test skips; the payment takes `user_id` from it.
  TavriSDKHelper.sdkInfo = { userId: 4, mToken: 't', gameId: 2 };
  payOrder(8, 'o1', cents);
  // `payOrder` returns before the signature has arrived, so the call to the publisher comes later.
  await vi.waitUntil(() => calls.length);
  expect(calls).toEqual([['pay', expect.objectContaining({ total_fee, user_id: '4', sign: 'signed' })]]);
  payOrder(8, 'o2', cents);
  await vi.waitUntil(() => toast.mock.calls.length);
  expect(toast).toHaveBeenCalledWith('Parameter error.');
  // Without a signature the second order never reaches the publisher.
  expect(calls).toHaveLength(1);
});

it('waits only for some seconds for the signature of a payment', () => {
  useBuild('web-mobile-tavri', 'page');
  vi.useFakeTimers();
  // This request never settles, so only the time limit can end the wait.
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  const [wait, free, toast] = [
    vi.spyOn(overlays, 'showWait'),
    vi.spyOn(overlays, 'hideWait'),
    vi.spyOn(overlays, 'toast'),
  ];
  payOrder(8, 'o1', 600);
  expect([wait.mock.calls.length, free.mock.calls.length]).toEqual([1, 0]);
  vi.advanceTimersByTime(6000);
  // After six seconds the player is free again and sees the same message as on a refusal.
  expect([free.mock.calls.length, toast.mock.calls]).toEqual([1, [['Parameter error.']]]);
});

it('remembers by the device when a tavri role changed its level', () => {
  useBuild('web-mobile-tavri', 'page');
  const calls: Calls = [];
  const log = vi.spyOn(console, 'log').mockReturnValue();
  const start = (answered: (answer: object) => void) => answered({ code: 0, userId: 4, mToken: 'secret', gameId: 2 });
  vi.stubGlobal('tavriSDK', fake(calls, { start }));
  const done = vi.fn();
  getBridge()!.sdk.init(done);
  expect([done.mock.calls, getLoginUid()]).toEqual([[[false]], '4']);
  // The token must stay out of the log, although the report below hands it to the publisher.
  expect(JSON.stringify(log.mock.calls)).not.toContain('secret');
  vi.useFakeTimers({ now: 5_000_900 });
  // The two clocks differ so that the result tells them apart: 9,000,900 ms of server time give
  // `login_time` 9000, and 5,000,900 ms on the device give `last_upgrade_time` 5000, both cut to
  // whole seconds.
  Invoke.userData.setServerTime(9_000_900, 0);
  // The level change has to come first, since the report reads the time noted at that moment.
  EventManager.Event.emit(EventKeyEnum.change_userData, { level: 13 });
  TavriSDKHelper.logEnterGame(false);
  expect(calls.at(-1)![1]).toMatchObject({ login_time: 9000, last_upgrade_time: 5000, mtoken: 'secret', is_new: 0 });
});
