/*
 * Checks how a build's platform name picks its publisher bridge, and what the shared calls for
 * login, payment, reports, copying and links then do with it. `useBuild` comes first in each test,
 * because the bridge is looked up anew from `AppConst.PLATFORM_NAME` at every call. The list it
 * returns records what reaches the publisher, so an empty list proves that nothing was sent.
 */
import { expect, it, vi } from 'vitest';
import '@/features';
import { AppConst } from '@/core/AppConst';
import { SystemTool } from '@/core/SystemTool';
import { useBuild } from '@/testing/publisher';
import { overlays } from '../overlays';
import { getBridge, getChannelArgs, getLoginUid, payOrder, reportRole } from './bridge';
import { openBrowser } from './openBrowser';

// The undefined in the last row stands for no bridge at all: no registered platform matches that
// name.
it.each([
  ['web-mobile-rz', 'roZan'],
  ['web-mobile-vorla', 'vorLa'],
  ['web-mobile-vorla2', 'vorLa2'],
  ['ios-test-wan', 'vorLa2Ios'],
  ['ios-vorla2', 'vorLa2Ios'],
  ['wechatgame-vorla2', 'vorLa2Wx'],
  ['pomra', 'pomRa'],
  ['gp-vorla2', 'vorLa2Hw'],
  ['gp-vorla2-lan', 'vorLa2Hw'],
  ['web-mobile-tavri', 'tavRi'],
  ['web-mobile-vorlaH5', 'vorLa2-H5-1'],
  ['ios-xev-wan', 'moRix-ios1'],
  ['ios-xev-wan-1', 'moRix-ios1'],
  ['ios-xev-wan-2', 'moRix-ios2'],
  ['android-xev-wan', 'moRix-android1'],
  ['android-dravix-test', 'draVix'],
  ['android-dxxev-1', 'draVix'],
  ['ios-dxxev-test-1', 'draVix'],
  ['web-dxxev-1', undefined],
])('%s logs in through %s', (platform, channel) => {
  useBuild(platform, platform.startsWith('ios') ? 'iOS' : platform.startsWith('web') ? 'page' : 'Android');
  expect(getBridge()?.channel).toBe(channel);
});

it('takes the account from the page where no publisher is', () => {
  useBuild('web-mobile-test-lan', 'page');
  vi.stubGlobal('location', { search: '?uid=me' });
  expect([getLoginUid(), getChannelArgs()]).toEqual(['me', undefined]);
  // Without a `uid` the result is an empty string, not null, which would mean a publisher whose
  // login is still to come.
  vi.stubGlobal('location', { search: '' });
  expect(getLoginUid()).toBe('');
});

it('lets test builds without the publisher login pay only where that works, and tells players elsewhere', () => {
  const toast = vi.spyOn(overlays, 'toast');
  const calls = useBuild('pomra', 'Android');
  // With the flag off, `reportRole` finds no login bridge and stays silent, while `payOrder` still
  // finds pomra's and refuses because of `paysAfterLogin`. Hence one toast and no call.
  AppConst.APP_PLATFORM_SDK = false;
  payOrder(8, 'order', 600);
  reportRole('levelUp');
  expect([calls, toast.mock.calls]).toEqual([[], [['pay_unsold']]]);
  // The flag stays off. This bridge pays without the publisher's login, so the same order now goes
  // through.
  AppConst.PLATFORM_NAME = 'gp-vorla2';
  payOrder(8, 'order', 600);
  expect(calls.map(([name]) => name)).toEqual(['pay']);
});

it.each<[string, 'Android' | 'iOS', unknown[][]]>([
  [
    'gp-vorla2-lan',
    'Android',
    [
      ['copyText', 'hello'],
      ['openBrowser', 'https://game.example'],
    ],
  ],
  [
    'ios-xev-wan-2',
    'iOS',
    [
      ['modulateEntropyKey', { str: 'hello' }],
      ['openDeviceBrowse', { str: 'https://game.example' }],
    ],
  ],
  ['android-test-wan', 'Android', []],
])('copies and opens links on %s', (platform, os, expected) => {
  const calls = useBuild(platform, os);
  SystemTool.copyToClipBoard('hello');
  openBrowser('https://game.example');
  // Refused before a way out is looked for, so it appears in none of the expected lists.
  openBrowser('javascript:alert(1)');
  expect(calls).toEqual(expected);
});

it.each(['pomra', 'android-xev-wan'])('only policies lead out of the game on %s', (platform) => {
  const calls = useBuild(platform, 'Android');
  expect(openBrowser('https://game.example')).toBe(false);
  expect(calls).toEqual([]);
  expect(openBrowser('https://game.example', true)).toBe(true);
  // Compared as text because the two publishers take the address in calls of different shape.
  expect(JSON.stringify(calls)).toContain('https://game.example');
});
