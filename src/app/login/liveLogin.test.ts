import { signOf } from '@demo/signedLogin';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import '@/core/ConfigManager';
import '@/features';
import { AppConst } from '@/core/AppConst';
import { deployment } from '@/core/deployment';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { engine, type Node, tap } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { serverListHelper } from '@/net/login/serverListHelper';
import { open, stage } from '@/testing/stage';
import { PopupManager } from '@/ui/screens/PopupManager';

const KEY = 'shared with the publisher';
await useDemo({ loginKey: KEY, log: () => {} });
const LOGIN = 'mainScene/prefabs/loginPrefab';

let screen: Node;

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
  clearInterval(Invoke.Net.fetchIntervalId);
  // What greets a player would lie over the next login.
  PopupManager.getInstance().clear();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  deployment.plainServers = '';
});

/** Opens a live page by its address and presses the login button, if there is one; gives who is in. */
async function enter(query: string): Promise<string | null> {
  vi.stubGlobal('location', { search: query, hostname: 'localhost', protocol: 'https:' });
  AppConst.PLATFORM_NAME = 'web-dxxev-1';
  screen = await open(LOGIN, engine.scene.getChildByName('Canvas/_nodeLoginLoad') as never);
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
  await login.mock.results[0].value;
  return Invoke.Net.isLogin() ? Invoke.userData.getUid() : null;
}

test.each([
  ['without a signature', '?uid=ann'],
  ['of a test page', '?uid=ann&PLATFORM_NAME=web-mobile-test-lan&host=127.0.0.1&localClientCfg=1'],
  ['with an empty signature', `?${signed({ sign: '' })}`],
  ['with a made-up signature', `?${signed({ sign: '0'.repeat(32) })}`],
  ["with somebody else's signature", `?${signed({ uid: 'bob' })}`],
  ['from long ago', `?${signed({ ...old, sign: signOf(old, KEY) })}`],
])('a live page lets nobody in by an address %s, and sends players to the official page', async (_what, query) => {
  vi.spyOn(console, 'error').mockReturnValue();
  expect(await enter(query)).toBeNull();
  const texts = ['_labNobody', '_labStep'].map((name) => screen.findDescendant(name)!);
  expect(texts.find((text) => text.activeInHierarchy)?.$Label.string).toBe('请从游戏的官方页面进入');
});

test.each([
  ['ann', 'Ann'],
  ['ann@mail.com', 'Ann Lee'],
  ['a+b/c', 'Ann & Bob = 100%'],
  ['张三', '张 三'],
])('a live page lets in %s (%s), whom the publisher has signed', async (uid, username) => {
  const login = { uid, username, time: String(Math.floor(Date.now() / 1000)) };
  expect(await enter(`?${new URLSearchParams({ ...login, sign: signOf(login, KEY) })}`)).toBe(uid);
});

test('a live page lets nobody in while others could read along', async () => {
  vi.spyOn(serverListHelper, 'getCurSelectGameId').mockReturnValue(1);
  deployment.plainServers = '';
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  expect(await enter(`?${signed()}`)).toBeNull();
});
