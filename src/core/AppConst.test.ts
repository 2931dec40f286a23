/*
 * Checks how AppConst settles its settings from the platform name and the page address, and how it
 * reads query parameters and picks frame rates. The tests change shared objects, so each one is
 * followed by a restore.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { device } from '@/engine/platform/device';
import { AppConst } from './AppConst';

/**
 * Copied before any test runs; resetByPlatform writes into AppConst itself, so without the restore
 * one case would leak into the next.
 */
const defaults = { ...AppConst };
const realDevice = { ...device };

afterEach(() => {
  vi.unstubAllGlobals();
  Object.assign(device, realDevice);
  Object.assign(AppConst, defaults);
});

/**
 * Stubs the globals first, since resetByPlatform reads them, and returns a copy of the settings.
 */
function start(platform: string, search = ''): Record<string, unknown> {
  vi.stubGlobal('platform', platform);
  vi.stubGlobal('location', { search });
  AppConst.resetByPlatform();
  return { ...AppConst };
}

const lan = 'web-mobile-test-lan';

// Ports 80 and 443 are left out of the address, and 443 also switches to https. With tolan and
// host together, the LAN address is set first and then replaced, in the video address too.
test.each([
  [lan, '?host=h&port=443', { HTTP_URL_HEAD: 'https://h' }],
  [lan, '?port=80', { HTTP_URL_HEAD: 'http://localhost' }],
  [lan, '?port=9000', { HTTP_URL_HEAD: 'http://localhost:9000' }],
  [lan, '?tolan=1&host=h', { HTTP_URL_HEAD: 'http://h:11001', BATTLE_VIDEO_URL_BASE: 'http://h:11001/battle/' }],
  [lan, '?clientCfg=mine', { CLIENT_CFG_URL: 'http://localhost:11001/cliCfg/upload_mine/clientCfg.bin' }],
  [lan, '?clientCfg=mine&localClientCfg=1', { CLIENT_CFG_URL: '/clientCfg.bin' }],
  [lan, '?PLATFORM_NAME=web-dxxev-1', { PLATFORM_NAME: 'web-dxxev-1', CLIENT_CFG_FROM_GET: true, STAT_IS_USE: true }],
  ['web-dxxev-1', '?PLATFORM_NAME=pomra&host=h&tolan=1', { PLATFORM_NAME: 'web-dxxev-1', HTTP_URL_HEAD: '' }],
  ['pomra', '', { ...defaults, PLATFORM_NAME: 'pomra' }],
  ['gp-vorla2', '', { ...defaults, PLATFORM_NAME: 'gp-vorla2', PAY_USE_USD: true }],
])('%s with "%s"', (platform, search, expected) => {
  expect(start(platform, search)).toMatchObject(expected);
});

test('a native build uses its publisher SDK and ignores the page address', () => {
  // The name contains "test", yet the page address is ignored because the device is no browser.
  Object.assign(device, { isNative: true, isBrowser: false });
  expect(start('ios-dxxev-test-1', '?host=h')).toMatchObject({ APP_PLATFORM_SDK: true });
  expect(AppConst.HTTP_URL_HEAD).not.toContain('//h');
  expect([AppConst.isDravoxIOS(), AppConst.isDravoxAndroid(), AppConst.isWebTest()]).toEqual([true, false, false]);
});

test('query parameters are found in any case and decoded', () => {
  vi.stubGlobal('location', { search: '?myuid=0&uid=12%2034%26&bad=%E4&x' });
  const found = ['UID', 'bad', 'x'].map((name) => AppConst.getUrlParamValue(name));
  // "UID" finds uid but not myuid; %20 is decoded while %26 stays, a malformed %E4 comes back raw,
  // and x without a value gives null.
  expect(found).toEqual(['12 34%26', '%E4', null]);
});

// "iPhone12,8" matches the prefix "iPhone12,"; the iPad is in no line and gets the fallback of 45.
test.each([
  ['iPhone12,8', 50],
  ['iPhone6,2', 25],
  ['iPhone10,3', 40],
  ['iPad13,1', 45],
])('the mini game runs on %s at %i frames', (model, rate) => {
  device.model = model;
  expect(AppConst.getWxFrameRate()).toBe(rate);
});
