import { signOf } from '@demo/signedLogin';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import '@/core/ConfigManager';
import '@/features';
import { AppConst } from '@/core/AppConst';
import { deployment } from '@/core/deployment';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { engine, tap } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { open, stage } from '@/testing/stage';

const KEY = 'shared with the publisher';
await useDemo({ loginKey: KEY, log: () => {} });
const LOGIN = 'mainScene/prefabs/loginPrefab';

const signed = (change: object = {}): string => {
  const login = { uid: 'ann', username: 'Ann', time: String(Math.floor(Date.now() / 1000)) };
  return String(new URLSearchParams({ ...login, sign: signOf(login, KEY), ...change }));
};
const old = { uid: 'ann', username: 'Ann', time: '1600000000' };

beforeAll(() => Invoke.Config.preloadAllCfg());

beforeEach(async () => {
  StorageEx.set('notice_time', { notice_1: 9e9, notice_2: 9e9, notice_3: 9e9 });
  StorageEx.set('login_agree', true);
  vi.stubGlobal('platform', 'web-dxxev-1');
  deployment.plainServers = 'true';
  await stage(LOGIN);
});

afterEach(() => {
  connectorHelper.reset();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  deployment.plainServers = '';
});

/** Opens a live page by its address and presses the login button, if there is one; gives who is in. */
async function enter(query: string): Promise<string | null> {
  vi.stubGlobal('location', { search: query, hostname: 'localhost', protocol: 'https:' });
  AppConst.PLATFORM_NAME = 'web-dxxev-1';
  const screen = await open(LOGIN, engine.scene.getChildByName('Canvas/_nodeLoginLoad') as never);
  const button = screen.findDescendant('_btnLogin')!;
  if (!button.activeInHierarchy) {
    expect(screen.findDescendant('_labNobody')!.activeInHierarchy).toBe(true);
    return null;
  }
  const login = vi.spyOn(Invoke.Net, 'login');
  await vi.waitUntil(() => {
    tap(button);
    return login.mock.results.length > 0;
  });
  await login.mock.results[0]!.value;
  return Invoke.Net.isLogin() ? Invoke.userData.getUid() : null;
}

test.each([
  ['without a signature', '?uid=ann'],
  ['of a test page', '?uid=ann&PLATFORM_NAME=web-mobile-test-lan&host=127.0.0.1&localClientCfg=1'],
  ['with an empty signature', `?${signed({ sign: '' })}`],
  ['with a made-up signature', `?${signed({ sign: '0'.repeat(32) })}`],
  ["with somebody else's signature", `?${signed({ uid: 'bob' })}`],
  ['from long ago', `?${signed({ ...old, sign: signOf(old, KEY) })}`],
])('a live page lets nobody in by an address %s', async (_what, query) => {
  vi.spyOn(console, 'error').mockReturnValue();
  expect(await enter(query)).toBeNull();
});

test('a live page lets in whom the publisher has signed, unless others could read along', async () => {
  expect(await enter(`?${signed()}`)).toBe('ann');
  connectorHelper.reset();
  deployment.plainServers = '';
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  expect(await enter(`?${signed()}`)).toBeNull();
});
