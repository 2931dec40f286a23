import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import '@/core/ConfigManager';
import '@/features';
import { deployment } from '@/core/deployment';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { restartBy } from '@/core/restart';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { engine, type Node, tap } from '@/engine';
import { MXSDKHelper } from '@/net/bridges/MXSDKHelper';
import { ServerStatus, serverListHelper } from '@/net/login/serverListHelper';
import { LoginRefused } from '@/net/netHelper';
import { overlays } from '@/net/overlays';
import { useBuild } from '@/testing/publisher';
import { open, run, stage } from '@/testing/stage';
import '@/ui/overlays/connectionOverlays';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupManager } from '@/ui/screens/PopupManager';

await useDemo({ log: () => {} });
const LOGIN = 'mainScene/prefabs/loginPrefab';
const NOTICES = 'mainScene/prefabs/login/noticePrefab';
/** The stand-in's servers under maintenance, and in three days. */
const [DOWN, UPCOMING] = [4, 7];
const ALL_SEEN = { notice_1: 9e9, notice_2: 9e9, notice_3: 9e9 };

let screen: Node;
let toast: ReturnType<typeof vi.spyOn>;
let login: ReturnType<typeof vi.spyOn>;

beforeAll(() => Invoke.Config.preloadAllCfg());

beforeEach(async () => {
  StorageEx.removeAll();
  StorageEx.set('notice_time', ALL_SEEN);
  await stage(LOGIN, NOTICES);
  toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  login = vi.spyOn(Invoke.Net, 'login').mockResolvedValue(null);
});

afterEach(() => {
  deployment.plainServers = '';
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const node = (name: string): Node => screen.findDescendant(name)!;
const shows = (name: string): boolean => node(name).activeInHierarchy;

/** Opens the screen as a page of that address does. */
async function openPage(query: string): Promise<void> {
  vi.stubGlobal('location', { search: query, hostname: 'localhost' });
  screen = await open(LOGIN, engine.scene.getChildByName('Canvas/_nodeLoginLoad') as never);
}

const serverIsChosen = () => vi.waitUntil(() => shows('_imgServerTagFluent') || shows('_imgServerTagFull'));

function agree(): void {
  tap(node('_toggleAgree'));
}

test('a page without an account offers the test panel alone', async () => {
  await openPage('');
  expect(['_nodeTestAccount', '_recommendServer', '_btnLogin', '_btnLoginSdk'].map(shows)).toEqual([
    true,
    false,
    false,
    false,
  ]);
  node('_editbox').$EditBox.string = 'tester';
  login.mockImplementation((_request: unknown, _again: unknown, done: () => void) => Promise.resolve(done()));
  tap(node('_btnGetServerList'));
  await vi.waitUntil(() => !screen.active);
  expect(login).toHaveBeenCalledWith({ uid: 'tester', gameId: '1' }, false, expect.anything());
  expect(StorageEx.getString('save_last_login_uid')).toBe('tester');
});

test('a press needs the agreement and a server, and counts once a second', async () => {
  // In the past, so that these presses hold up no later test's.
  let now = performance.now() - 10_000;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  await openPage('?uid=player');
  tap(node('_btnLogin'));
  expect(toast).toHaveBeenLastCalledWith('3_login3');
  agree();
  await serverIsChosen();
  expect(node('_labServerName').$Label.string).toBe('1服 启程');
  for (const wait of [0, 999, 1]) {
    now += wait;
    tap(node('_btnLogin'));
  }
  expect(login.mock.calls.map(([request]: unknown[]) => request)).toEqual([
    { uid: 'player', gameId: 1 },
    { uid: 'player', gameId: 1 },
  ]);
  vi.spyOn(serverListHelper, 'getCurSelectGameId').mockReturnValue(null);
  now += 1000;
  tap(node('_btnLogin'));
  expect(toast).toHaveBeenLastCalledWith('3_login5');
  expect(login).toHaveBeenCalledTimes(2);
});

test('a login shows its steps, stays after a failure and goes away with success', async () => {
  login.mockRestore();
  await openPage('?uid=player');
  agree();
  await serverIsChosen();
  const press = () => {
    tap(node('_btnLogin'));
    return new Promise((done) => setTimeout(done, 1000));
  };
  const steps: string[] = [];
  EventManager.Event.on(EventKeyEnum.loginStep, () => steps.push(node('_labStep').$Label.string), steps);
  const refusal = vi.spyOn(overlays, 'toast');
  serverListHelper.setCurSelectGameId(UPCOMING);
  await press();
  await vi.waitFor(() => expect(node('_labStep').$Label.string).toBe('服务器尚未开放，请稍后再来'));
  steps.length = 0;
  serverListHelper.setCurSelectGameId(DOWN);
  await press();
  await vi.waitFor(() => expect(node('_labStep').$Label.string).toBe('服务器维护中，请稍后再来'));
  expect([...new Set(steps)]).toEqual(['正在验证账号……', '正在连接服务器……', '正在读取数据……']);
  expect(Invoke.i18n._getLabel(refusal.mock.lastCall![0])).toMatch('维护');
  serverListHelper.setCurSelectGameId(1);
  void press();
  await vi.waitUntil(() => !screen.isValid);
  expect(Invoke.Net.isLogin()).toBe(true);
  EventManager.Event.removeAll(steps);
  // What greets a player would lie over the next login.
  PopupManager.getInstance().clear();
});

test('whoever chooses another server while he logs in isn’t brought to the first one', async () => {
  login.mockRestore();
  const getToken = vi.spyOn(Invoke.Net, 'getToken').mockReturnValue();
  await openPage('?uid=player');
  agree();
  await serverIsChosen();
  await new Promise((done) => setTimeout(done, 1000));
  tap(node('_btnLogin'));
  const [, answer] = getToken.mock.lastCall!;
  expect(shows('_nodeSteps')).toBe(true);
  tap(node('_recommendServer'));
  answer(null, { token: '' });
  await run(0.1);
  expect([shows('_nodeSteps'), screen.isValid]).toEqual([false, true]);
});

test('what a failed login says follows the server, which may have closed or opened since the page was opened', async () => {
  await openPage('?uid=player');
  agree();
  await serverIsChosen();
  login.mockResolvedValue(new Error());
  serverListHelper.getServerInfoByGameId(1)!.status = ServerStatus.MAINTAIN;
  await new Promise((done) => setTimeout(done, 1000));
  tap(node('_btnLogin'));
  await vi.waitFor(() => expect(node('_labStep').$Label.string).toBe('登录失败，请重试'));
  expect(shows('_imgServerTagFluent')).toBe(true);
});

test("a publisher's player logs in with what the publisher gave, and anew as somebody else", async () => {
  useBuild('android-xev-wan', 'Android');
  deployment.plainServers = 'true';
  const init = vi.spyOn(MXSDKHelper, 'init').mockReturnValue();
  await openPage('');
  expect(['_btnLoginSdk', '_recommendServer', '_btnLogin'].map(shows)).toEqual([true, false, false]);
  const answer = init.mock.calls[0][0] as (failure: boolean) => void;
  answer(true);
  expect(shows('_btnLogin')).toBe(false);
  MXSDKHelper.sdkInfo = { uid: 'm1', loginTime: '9', loginSign: 's' };
  answer(false);
  expect(['_btnLoginSdk', '_recommendServer', '_btnLogin'].map(shows)).toEqual([false, true, true]);
  await serverIsChosen();
  agree();
  await new Promise((done) => setTimeout(done, 1000));
  tap(node('_btnLogin'));
  const channelArgs = { name: 'moRix-android1', args: { uid: 'm1', timestamp: '9', sign: 's' } };
  expect(login).toHaveBeenCalledWith({ uid: 'm1', gameId: 1, channelArgs }, false, expect.anything());
  login.mockResolvedValue(new LoginRefused());
  await new Promise((done) => setTimeout(done, 1000));
  tap(node('_btnLogin'));
  await vi.waitFor(() => expect(['_btnLoginSdk', '_btnLogin'].map(shows)).toEqual([true, false]));

  const restart = vi.fn();
  restartBy(restart);
  answer(false);
  await serverIsChosen();
  login.mockReturnValue(new Promise(() => {}));
  await new Promise((done) => setTimeout(done, 1000));
  tap(node('_btnLogin'));
  answer(false);
  expect(restart).not.toHaveBeenCalled();
  MXSDKHelper.sdkInfo = { uid: 'm3', loginTime: '9', loginSign: 's' };
  answer(false);
  expect(restart).toHaveBeenCalledOnce();
  MXSDKHelper.sdkInfo = { uid: 'm1', loginTime: '9', loginSign: 's' };

  screen.destroy();
  restart.mockClear();
  toast.mockClear();
  answer(true);
  answer(false);
  expect([toast.mock.calls.length, restart.mock.calls.length]).toEqual([0, 0]);
  MXSDKHelper.sdkInfo = { uid: 'm2', loginTime: '9', loginSign: 's' };
  answer(false);
  expect(restart).toHaveBeenCalledOnce();
});

test('the notice board opens by itself only for what this device has not seen', async () => {
  const board = () => screen.getChildByName('noticePrefab');
  StorageEx.remove('notice_time');
  await openPage('');
  await vi.waitUntil(board);
  screen.destroy();
  const asked = vi.spyOn(Invoke.Http, 'getRequest');
  await openPage('');
  await vi.waitUntil(() => asked.mock.settledResults.length > 0);
  await new Promise((done) => setTimeout(done, 100));
  run(0.2);
  expect(board()).toBeNull();
});
