import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { EnumLanguage } from '@/core/EnumLanguage';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { engine, type Node, tap } from '@/engine';
import * as publisher from '@/net/bridges/bridge';
import { login } from '@/testing/login';
import { opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';

const demo = await useDemo({ log: () => {} });
const NAMING = 'mainScene/prefabs/login/createRolePrefab';
let screen: Node;

beforeAll(async () => {
  const canvas = await stage(NAMING);
  // Beginners come here with the second chapter.
  demo.player('new player').data.userData.threadData.threadId = 10_201;
  await login('new player', 1, true);
  // Nobody has to ask for it.
  screen = await vi.waitUntil(() => canvas.findDescendant('createRolePrefab'));
  run(0.3);
});

function confirm(name: string): void {
  screen.findDescendant('_editBox')!.$EditBox.string = name;
  tap(screen.findDescendant('_btnConfirm')!);
}

test.each([
  ['', '1_createName_2'],
  ['赌博', '6_creatorole_10001'],
  ['赌 博_', '6_creatorole_10001'],
  ['two words', '6_creatorole_10002'],
  ['snake_case', '6_creatorole_10002'],
  ['Ann😀', '6_creatorole_10002'],
  ['Ａnn', '6_creatorole_10002'],
  ['龦', '6_creatorole_10002'],
])('refuses "%s"', (name, reason) => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const request = vi.spyOn(Invoke.Net, 'request');
  confirm(name);
  expect(toast).toHaveBeenCalledExactlyOnceWith(reason);
  expect(request).not.toHaveBeenCalled();
  vi.restoreAllMocks();
});

test('a random name joins one part of each table in the language of the player', () => {
  const parts = (table: 'name1' | 'name2', column: 'CN' | 'EN') =>
    Invoke.Config.get(table)!
      .getData()
      .map((row) => row[column === 'CN' ? 0 : 1]);
  for (const [language, column] of [
    [EnumLanguage.EN, 'EN'],
    [EnumLanguage.CN, 'CN'],
  ] as const) {
    i18nMgr.setLanguage(language);
    tap(screen.findDescendant('_btnRandNick')!);
    const name = screen.findDescendant('_editBox')!.$EditBox.string;
    const first = parts('name1', column).find((part) => name.startsWith(String(part)));
    expect(parts('name2', column)).toContain(name.slice(String(first).length));
  }
});

test('a login that follows a loss leaves the one screen there is', async () => {
  demo.drop();
  await new Promise<void>((done) => EventManager.Event.once(EventKeyEnum.login_succ, done));
  await new Promise((done) => setTimeout(done, 300));
  expect(screen.parent!.children.filter((node) => node.name === screen.name)).toEqual([screen]);
});

test('an accepted name closes the screen and is told to the publisher; other pop-ups wait for its gift', async () => {
  const other = vi.fn();
  PopupManager.getInstance().addPopupList(PopupType.nextChapter, other);
  const isGone = vi.fn();
  vi.spyOn(publisher, 'reportRole').mockImplementation((what) => isGone(what, screen.isValid));
  expect(Invoke.PrincipalLineMgr.isShowCreateName()).toBe(true);
  confirm('李·Ann1');
  await vi.waitUntil(() => !screen.isValid);
  expect(isGone).toHaveBeenCalledExactlyOnceWith('createRole', false);
  expect(Invoke.userData.getUserInfo()).toMatchObject({ nickname: '李·Ann1', bCreateRole: 1 });
  expect(Invoke.PrincipalLineMgr.isShowCreateName()).toBe(false);

  const gift = await vi.waitUntil(() => engine.scene.findDescendant('getCreateRoleGift'));
  await new Promise((done) => setTimeout(done, 300));
  expect(other).not.toHaveBeenCalled();
  gift.destroy();
  await vi.waitUntil(() => other.mock.lastCall);
  other.mock.lastCall![0](null);
});

test('whoever reaches the stage in play is asked there', async () => {
  const player = demo.player('newcomer');
  await login('newcomer');
  expect(Invoke.Loader.isOpenPrefab(NAMING)).toBe(false);
  player.changeUser({ threadData: { threadId: 10_201 } });
  expect((await opened(NAMING)).isValid).toBe(true);
});
