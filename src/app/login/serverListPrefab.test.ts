/*
 * Tests the server list on screen and the choice of server behind it. The first two tests open the
 * prefab and read its rows, while the rest call `serverListHelper` directly and look at the
 * selected game id. That selection lives in the shared helper and outlasts a test, so the later
 * ones set it themselves before they check it.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import '@/core/ConfigManager';
import '@/features';
import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { type ServerGroup, ServerStatus, serverListHelper } from '@/net/login/serverListHelper';
import { overlays } from '@/net/overlays';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';

await useDemo({ log: () => {} });
const LIST = 'mainScene/prefabs/login/serverListPrefab';

beforeAll(async () => {
  await Invoke.Config.preloadAllCfg();
  await stage(LIST);
  Invoke.userData.setUid('player');
});

/**
 * Cells are keyed by index and sorted as numbers, since the default sort compares text and would
 * put 10 before 2. The row is the first child of its cell.
 */
const rows = (screen: Node, list: string) => {
  const cells = screen.findDescendant(list)!.$ScrollViewE.cellMap;
  return [...cells.keys()].sort((a, b) => a - b).map((index) => cells.get(index)!.children[0]);
};
const names = (screen: Node) =>
  rows(screen, '_scrollViewR').map((row) => row.findDescendant('_labName')!.$Label.string);
const shown = (row: Node) =>
  row.children.filter(({ name, active }) => active && name.startsWith('_img')).map(({ name }) => name);

/**
 * The rows come only after the list request has replied, so frames are run until the left side has
 * some.
 */
async function openList(): Promise<Node> {
  const screen = await open(LIST);
  await vi.waitUntil(() => {
    run(0.1);
    return rows(screen, '_scrollViewL').length > 0;
  });
  return screen;
}

const select = (uid = 'player') => new Promise<void>((done) => serverListHelper.requestAutoSelectServer(uid, done));

test('tabs show the servers of their group, and a choice closes the list', async () => {
  const screen = await openList();
  const tabs = rows(screen, '_scrollViewL');
  const selected = () => tabs.filter((tab) => tab.findDescendant('_imgSelect')!.active);
  expect(selected()).toEqual([tabs[0]]);
  expect(names(screen)).toEqual(['1服 启程']);
  tap(tabs[3]);
  run(0.1);
  expect(selected()).toEqual([tabs[3]]);
  expect(names(screen)).toEqual(['4服 深空', '3服 星门', '2服 远航', '1服 启程']);

  const heard = vi.fn();
  EventManager.Event.once(EventKeyEnum.ServerSelect, heard);
  // Row 1 is server 3, as this group runs from 4 down to 1.
  tap(rows(screen, '_scrollViewR')[1]);
  expect(heard).toHaveBeenCalledWith(3);
  expect(screen.isValid).toBe(false);
  expect(serverListHelper.getCurSelectGameId()).toBe(3);
});

test('a server shows its state, its own name and whether it is new', async () => {
  const { MAINTAIN, NOT_OPEN, FULL } = ServerStatus;
  const groups: ServerGroup[] = [
    {
      area: '1',
      bSelect: false,
      serverList: [
        { gameId: 1, status: MAINTAIN, aliasName: 'Home' },
        { gameId: 2, status: NOT_OPEN, newServerTag: 1 },
        { gameId: 3, status: FULL },
      ],
    },
  ];
  // Replaces the groups for a single call, the one that `updateUI` makes when the list reply
  // arrives.
  vi.spyOn(serverListHelper, 'getServerListGroup').mockReturnValueOnce(groups);
  const screen = await openList();
  // Server 2 has the new tag but no status tag, and only server 1 carries the mark of an existing
  // role.
  expect(rows(screen, '_scrollViewR').map(shown)).toEqual([
    ['_imgServerBg_0', '_img_register', '_imgTagMaintain'],
    ['_imgServerBg_1', '_imgTagNew'],
    ['_imgServerBg_1', '_imgTagFull'],
  ]);
  const colors = rows(screen, '_scrollViewR').map((row) => row.findDescendant('_labName')!.$Label.color.r);
  // 123 is the red part of the grey used under maintenance; the other two names are black.
  expect(colors).toEqual([123, 0, 0]);
  screen.destroy();
});

test('an account stays with its role: where it was last, or on a server that is under maintenance', async () => {
  // The status doubles as the game id, so the expected server can be written as a status.
  const groups = [
    // What is empty may be left out.
    { area: 'role' },
    {
      area: '1',
      serverList: [ServerStatus.FLUENT, ServerStatus.MAINTAIN].map((status) => ({ gameId: status, status })),
    },
  ];
  const result = { groups, roles: [ServerStatus.MAINTAIN] };
  const list = vi
    .spyOn(Invoke.Http, 'getRequest')
    .mockImplementation((_url, _query, done) => done(200, { code: 200, result } as never));
  await select('moved');
  expect(serverListHelper.getCurSelectGameId()).toBe(ServerStatus.MAINTAIN);
  // Restored before the login, so the second `select` goes through the real request and finds the
  // server of that login.
  list.mockRestore();
  await login('moved', 3);
  connectorHelper.reset();
  await select('moved');
  expect(serverListHelper.getCurSelectGameId()).toBe(3);
});

test('an account comes back to the server that it chose last, and a new one gets the recommended one', async () => {
  Invoke.userData.setUid('player');
  await select();
  // The choice of 2 belongs to 'player'. Selecting for 'new1' then moves the current id to 6, so
  // the 2 expected at the end can't just be left over.
  serverListHelper.setCurSelectGameId(2);
  await select('new1');
  expect(serverListHelper.getCurSelectGameId()).toBe(6);
  await select();
  expect(serverListHelper.getCurSelectGameId()).toBe(2);
  Invoke.userData.setGameId(5);
  expect(serverListHelper.getUserServerName()).toBe('server_5');
  expect(serverListHelper.getOpenServerDay(5)).toBe(10);
});

test('a list that does not come is told to the player and leaves the choice open', async () => {
  const toast = vi.spyOn(overlays, 'toast');
  serverListHelper.setCurSelectGameId(2);
  const { HTTP_URL_HEAD } = AppConst;
  AppConst.HTTP_URL_HEAD = 'http://127.0.0.1:1';
  // The promise settles only through the failure callback; a request that succeeded would leave
  // the test waiting.
  await new Promise<void>((failed) => serverListHelper.requestServerList('player', undefined, failed));
  // Put back before the checks, so that a failing one can't leave the changed address in place.
  AppConst.HTTP_URL_HEAD = HTTP_URL_HEAD;
  expect(toast).toHaveBeenCalledWith('3_login9');
  expect(serverListHelper.getCurSelectGameId()).toBe(2);
});
