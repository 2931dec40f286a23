/*
 * Runs the mini game's bridge against fakes of the app (`wx`), the publisher's `vorlaMiniSDK` and
 * the analytics. The fakes built with `calls` write into that one list, which is renewed before
 * each test and read by method name through `named`. Bridge code looks at the globals when it is
 * called, so a test can swap `wx` halfway to play another device or an app that lacks a feature.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import '@/features';
import { AppConst } from '@/core/AppConst';
import { Invoke } from '@/core/services';
import { Node } from '@/engine';
import { fake, useBuild } from '@/testing/publisher';
import { getBridge, getChannelArgs, payOrder, reportRole } from './bridge';
import { VLWChatSDKHelper } from './VLWChatSDKHelper';

type Calls = Parameters<typeof fake>[0];
let calls: Calls;
/**
 * Keeps just the first argument of each call, so a tracked event shows up as its bare name.
 */
const named = (name: string) => calls.filter((call) => call[0] === name).map((call) => call[1]);

beforeEach(() => {
  useBuild('wechatgame-vorla2', 'miniGame');
  calls = [];
  // 20:00 UTC on 31 January plus the 480 minutes set below is 04:00 on 1 February, so a date taken
  // in the wrong zone would show the wrong day and month. The clock must be faked before
  // `Date.now()` is read for the server time.
  vi.useFakeTimers({ now: Date.UTC(2026, 0, 31, 20) });
  Invoke.userData.setServerTime(Date.now(), 480);
  const login = { uid: 'u', token: 't', openId: 'open', username: 'Ann' };
  // The fake login answers at once, so `init` has its result before it returns.
  vi.stubGlobal('vorlaMiniSDK', fake(calls, { login: (done: (answer: object) => void) => done(login) }));
  vi.stubGlobal('wx', host('Android 14'));
});
afterEach(() => void vi.useRealTimers());

/**
 * Tests vary only the system string, by which the payment takes its way.
 */
const host = (system: string) =>
  fake<MiniGameHost>(calls, {
    getDeviceInfo: () => ({ brand: 'Brand', model: 'Model', system }),
    getSystemInfoSync: () => ({ screenWidth: 800, screenHeight: 400, language: 'en' }),
    getUpdateManager: () => fake(calls),
  });

it('logs in and registers an account once with the analytics', () => {
  const register = (_: object, done: (reply: object) => void) => done({ code: 0 });
  vi.stubGlobal(
    'EventAnalytics',
    class {
      /**
       * `new` yields the object that a constructor returns, so the code under test gets the
       * recording fake instead of an instance.
       */
      constructor() {
        // biome-ignore lint/correctness/noConstructorReturn: the fake notes what is called
        return fake(calls, { register });
      }
    },
  );
  const done = vi.fn();
  getBridge()!.sdk.init(done);
  // False means that no failure occurred: the player is logged in.
  expect(done.mock.calls).toEqual([[false]]);
  expect(getChannelArgs()).toEqual({ name: 'vorLa2Wx', args: { uid: 'u', token: 't', openid: 'open' } });
  vi.advanceTimersByTime(1000);
  // The same account logs in again, yet `register` and `userSetOnce` must still show one call each
  // below.
  getBridge()!.sdk.init(done);
  vi.advanceTimersByTime(1000);
  expect(named('register')).toEqual([{ name: 'u', version: 1, wx_openid: 'open' }]);
  // The visit time ends in :01 because the clock has been moved on by one second before the
  // analytics are told.
  expect(named('userSetOnce')).toEqual([
    expect.objectContaining({ $gender: '女', $os: 'Android 14', $first_visit_time: '2026-02-01 04:00:01' }),
  ]);
  reportRole('enterGame');
  vi.advanceTimersByTime(1000);
  expect(named('role')).toEqual([expect.objectContaining({ userRoleId: '77', serverName: '五区' })]);
  payOrder(8, 'o1', 600);
  expect(named('track')).toEqual(['createOrder']);
});

it('pays inside the app except on iOS, and asks for a newer app where that is missing', () => {
  payOrder(8, 'o1', 600);
  // 600 cents go out as the text "6.00", with two decimals.
  expect(named('pay')).toEqual([expect.objectContaining({ amount: '6.00', goodsId: 8, userLevel: '12' })]);
  vi.stubGlobal('wx', host('iOS 17'));
  payOrder(8, 'o1', 600);
  expect(named('openService')).toHaveLength(1);
  const showModal = vi.fn();
  // This app offers nothing but `showModal`, so neither way to pay exists and the player gets a
  // message instead.
  vi.stubGlobal('wx', { showModal });
  payOrder(8, 'o1', 600);
  expect(showModal.mock.calls[0][0].content).toContain('微信版本过低');
  // Still one call each from the two earlier orders: the third reached neither.
  expect([named('pay'), named('openService')]).toEqual([[expect.anything()], [expect.anything()]]);
});

it('tells the server of the device, as far as the app knows it', () => {
  expect(VLWChatSDKHelper.getWxParam()).toMatchObject({ network_type: '4g', model: 'Model', screen_width: 800 });
  // An app without any of the device methods must not make this throw; text, size and language
  // have fallbacks of their own.
  vi.stubGlobal('wx', {});
  expect(VLWChatSDKHelper.getWxParam()).toMatchObject({ model: '', screen_width: 0, system_language: 'zh_CN' });
});

it('shares one of the listed pictures', async () => {
  vi.useRealTimers();
  AppConst.APPWX_IMGSHAREURL = 'https://game.example/pictures';
  // Keeps the handler that the helper registers, so that the test can ask for a share as the app
  // would.
  let share = () => ({});
  const onShareAppMessage = (make: typeof share) => {
    share = make;
  };
  vi.stubGlobal('wx', { onShareAppMessage });
  vi.stubGlobal('fetch', async () => Response.json({ a: 'a.png', b: 'b.png' }));
  VLWChatSDKHelper.setWxShareAppMessage();
  // The list is fetched in the background; `setWxShareAppMessage` returns before it is there.
  await vi.waitUntil(() => Object.keys(VLWChatSDKHelper.imgParams).length);
  expect(share()).toEqual({ imageUrlId: 'a', imageUrl: 'a.png' });
  // The handler reads the list at the moment of sharing, so a new list counts without registering
  // again.
  VLWChatSDKHelper.imgParams = { only: 'only.png' };
  expect(share()).toEqual({ imageUrlId: 'only', imageUrl: 'only.png' });
});

it("keeps buttons clear of the app's menu in the mini game only", () => {
  const node = new Node();
  VLWChatSDKHelper.specialNodeRightSapce(node);
  VLWChatSDKHelper.specialNodeRightSapce(node, 20);
  // On an ordinary web build the third call must leave the node where the first two have put it.
  vi.stubGlobal('platform', 'web-mobile-test-lan');
  VLWChatSDKHelper.specialNodeRightSapce(node);
  expect(node.x).toBe(-170);
});
