/*
 * Plays native code on both sides of the bridges for iOS and Android packages. `useBuild` lists
 * what the game asks of native code and can preset the answers to its getters, while `callBack`
 * delivers the later answers through `nativeTargets`. A login therefore runs from `init` over an
 * answer to `getChannelArgs`, which has nothing to give before that answer. Restarts go to one
 * mock shared by the tests and cleared after each.
 */
import { afterEach, expect, it, vi } from 'vitest';
import '@/features';
import { restartBy } from '@/core/restart';
import { useBuild } from '@/testing/publisher';
import { getBridge, getChannelArgs, getLoginUid, logOut, payOrder, reportRole } from './bridge';
import { NativeCallManager } from './NativeCallManager';
import { PomRaSDKHelper } from './PomRaSDKHelper';

const restart = vi.fn();
restartBy(restart);
afterEach(() => restart.mockClear());

/** Native code calls a bridge back by its name. */
const callBack = (bridge: string, method: string, ...args: unknown[]) => {
  // The method is called on its target, so `this` is the helper, as it is when native code calls.
  const target = globalThis.nativeTargets![bridge] as Record<string, (...args: unknown[]) => void>;
  target[method](...args);
};
/**
 * Drops the name and keeps all arguments as an array, so each call found is itself a list.
 */
const named = (calls: unknown[][], name: string) => calls.filter((call) => call[0] === name).map(([, ...args]) => args);

it('logs in, pays and reports through an iOS package', () => {
  const calls = useBuild('ios-xev-wan-2', 'iOS');
  const done = vi.fn();
  getBridge()!.sdk.init(done);
  // Requests and answers share their names: the same two appear first in the list of calls below.
  callBack('FJIOSSDKHelper', 'onNative', 'triggerXenonPulse', '');
  // An answer that can't be parsed is passed over: `done` hears nothing and the account stays
  // null.
  callBack('FJIOSSDKHelper', 'onNative', 'cascadeVoltageSurge', 'no JSON');
  expect([done.mock.calls, getLoginUid()]).toEqual([[], null]);
  callBack('FJIOSSDKHelper', 'onNative', 'cascadeVoltageSurge', '{"user_id":"u","loginTime":"9","sign":"s"}');
  expect(done.mock.calls).toEqual([[false]]);
  // `user_id` and `loginTime` take the names that the token service expects, and the channel tells
  // it which of the packages has logged in.
  expect(getChannelArgs()).toEqual({ name: 'moRix-ios2', args: { uid: 'u', timestamp: '9', sign: 's' } });

  payOrder(8, 'o1', 600);
  reportRole('vipUpShown');
  // This package takes the price in cents as text, "600", whereas `ios-dxxev-1` below gets "6.00".
  expect(calls).toEqual([
    ['triggerXenonPulse', {}],
    ['cascadeVoltageSurge', {}],
    [
      'decryptSingularity',
      {
        customorderId: 'o1',
        productId: 'b.chest',
        payId: '8',
        productName: 'Chest',
        amount: '600',
        serverID: '5',
        payUrl: '',
        SDKName: 'moRix-ios2',
        serverName: '五区',
        playName: 'Ann',
        playLv: '12',
        roleId: '77',
      },
    ],
    [
      'mutatePayloadFrame',
      {
        roleId: '77',
        roleName: 'Ann',
        serverName: '五区',
        serverID: '5',
        vipLv: '3',
        lv: '12',
        power: 0,
        event: '5',
      },
    ],
  ]);
  // An answer under this name restarts the game at once, even though nobody has called `logOut`.
  callBack('FJIOSSDKHelper', 'onNative', 'refractTemporalStream', '');
  expect(restart).toHaveBeenCalledOnce();
});

it('sends no order without a product', () => {
  // `payOrder` logs the `Unpayable` that it catches; the mock keeps this out of the test output.
  vi.spyOn(console, 'error').mockReturnValue();
  const calls = useBuild('ios-xev-wan', 'iOS');
  // The bridge throws before it calls native code, so the order ends as false with no trace on the
  // device.
  expect([payOrder(9, 'o1', 600), calls]).toEqual([false, []]);
});

it('takes up the login that an iOS device remembers, or opens another when the player signs in again', () => {
  const done = vi.fn();
  // The presets hold both account and token, so `init` can finish the login without waiting for a
  // callback.
  useBuild('ios-vorla2', 'iOS', { initSDK: '1', getUserUid: 'u', getLoginToken: 't' });
  getBridge()!.sdk.init(done);
  expect([done.mock.calls, getChannelArgs()?.args]).toEqual([[[false]], { uid: 'u', token: 't' }]);

  const calls = useBuild('ios-dxxev-1', 'iOS', { initSDK: '1', getUserUid: 'u' });
  getBridge()!.sdk.init(done);
  // `done` still counts the call from the previous build, so 1 means that this one has not
  // answered. Without a remembered token, the account alone makes no login.
  expect([done.mock.calls.length, named(calls, 'loginSDK')]).toEqual([1, []]);
  // A second `init` means that the player signs in again, and only now is `loginSDK` called.
  getBridge()!.sdk.init(done);
  expect(named(calls, 'loginSDK')).toHaveLength(1);
  callBack('VLDXIOSHelper', 'onNative', 'onSDKCenterResult_Login', '{"user_id":"v","loginToken":"w"}');
  // The new answer replaces the remembered account "u" as a whole.
  expect([done.mock.calls.length, getChannelArgs()?.args]).toEqual([2, { uid: 'v', token: 'w' }]);

  payOrder(8, 'o1', 600);
  reportRole('rename');
  // The order and the report describe the role in the same fields, so one object checks both.
  const role = {
    roleName: 'Ann',
    vipLevel: '3',
    lv: '12',
    partyName: '无',
    creatTime: '1700000001',
    userRoleBalance: '250',
    fightPower: 900,
  };
  expect(named(calls, 'goodWithParam')).toEqual([
    [expect.objectContaining({ ...role, amount: '6.00', productId: 'a.chest', productName: 'chest', sdkName: '' })],
  ]);
  expect(named(calls, 'setGameRoleInfo')).toEqual([
    [expect.objectContaining({ ...role, uid: 'account', isCreate: '0' })],
  ]);
});

it('logs in and reports on Android through one routed method', () => {
  // The callback brings just a status; account, time and signature are then fetched through these
  // getters.
  const calls = useBuild('android-xev-wan', 'Android', { getUId: 'u', getLoginTime: '9', getLoginSign: 's' });
  const done = vi.fn();
  getBridge()!.sdk.init(done);
  callBack('MXSDKHelper', 'onScript', 'SDKCenter_onLoginResult', '1');
  callBack('MXSDKHelper', 'onScript', 'SDKCenter_onLoginResult', '0');
  // Status "1" is a failure and gives true, "0" a success and gives false. `done` may hear several
  // results of one login.
  expect(done.mock.calls).toEqual([[true], [false]]);
  expect(getChannelArgs()?.args).toEqual({ uid: 'u', timestamp: '9', sign: 's' });
  reportRole('enterGame');
  expect(named(calls, 'onNative')).toEqual([
    [{ route: 'loginMXSDK', param: '' }],
    [{ route: 'submitMXSDK', param: expect.objectContaining({ isCreateRole: '2', power: '900', roleLv: '12' }) }],
  ]);
});

it('ends the login of the publisher with that of the game, whether or not it answers', () => {
  // Must come before `logOut`, which sets the timer for the restart.
  vi.useFakeTimers();
  const calls = useBuild('android-xev-wan', 'Android');
  logOut();
  // No restart yet: the publisher first gets 3000 ms to answer.
  expect([named(calls, 'onNative'), restart.mock.calls.length]).toEqual([[[{ route: 'logoutMXSDK', param: '' }]], 0]);
  // Nobody answers here, so the timer alone has to restart the game.
  vi.runAllTimers();
  expect(restart).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

it('hears from pomra of a success, and from its bridge of a failure', () => {
  const calls = useBuild('pomra', 'Android');
  const failed = vi.fn();
  getBridge()!.sdk.init(failed);
  callBack('PomRaSDKHelper', 'loginCallBack', 3, 'refused', '');
  // Code 0 with unreadable data counts as a failure too, and is reported, unlike on the iOS
  // package above.
  callBack('PomRaSDKHelper', 'loginCallBack', 0, '', 'no JSON');
  callBack('PomRaSDKHelper', 'loginCallBack', 0, '', '{"userId":4,"timestamp":9,"sign":"s"}');
  expect(failed.mock.calls).toEqual([[true], [true], [false]]);
  // The account comes back as the text "4", but the token service gets the number 4 just as the
  // publisher sent it.
  expect([getLoginUid(), getChannelArgs()?.args]).toEqual(['4', { uid: 4, timestamp: '9', sign: 's' }]);
  payOrder(8, 'o1', 600);
  expect(named(calls, 'tscall_pay')).toEqual([
    [expect.objectContaining({ userId: '4', money: 600, goodName: 'Chest', serverName: 'server_5' })],
  ]);
  // A logout that fails, with a code other than 0, leaves the game running.
  callBack('PomRaSDKHelper', 'logoutCallBack', 1, '', '');
  expect(restart).not.toHaveBeenCalled();
  callBack('PomRaSDKHelper', 'logoutCallBack', 0, '', '');
  expect(restart).toHaveBeenCalledOnce();
});

it('sells in dollars on gp-vorla2, whose LAN build reports nothing', () => {
  const calls = useBuild('gp-vorla2-lan', 'Android');
  reportRole('enterGame');
  payOrder(8, 'o1', 99);
  // The list holds the payment alone, so the role report has left no call. 99 cents become the
  // number 0.99, not a text.
  expect(calls).toEqual([
    [
      'pay',
      expect.objectContaining({ goodsId: 'g', amount: 0.99, suggestCurrency: 'USD' }),
      expect.objectContaining({ roleId: '77', serverName: 'server_5' }),
    ],
  ]);
});

it('asks nothing of Android elsewhere', () => {
  // The preset would answer "id", so the empty result shows that the getter never asked.
  const calls = useBuild('pomra', 'iOS', { getDeviceId: 'id' });
  expect([NativeCallManager.getDeviceId(), PomRaSDKHelper.getNetType()]).toEqual(['', 0]);
  expect(calls).toEqual([]);
});
