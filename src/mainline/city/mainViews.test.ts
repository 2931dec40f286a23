import { beforeEach, expect, test, vi } from 'vitest';
import '@/features';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine, type Node, tap } from '@/engine';
import { asToastPrefab } from '@/player/asToastPrefab';
import { loseOnce, open, opened, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';

const CITY = 'mainScene/prefabs/basePrefab';
const SCREEN = 'public/prefabs/setLanguage';
const NOTICE = 'mainScene/prefabs/assemblingPrefab/asToastPrefab';
const NEW_FEATURE = 'mainScene/prefabs/unlockPrefab/unlockPrefab';
const switchTo = (view: string) => Invoke.Event.emit(EventKeyEnum.switch_main, view);
let base: Node;

beforeEach(async () => {
  useTables({ system_open: [], item: [] });
  base = (await stage(CITY, SCREEN)).getChildByName('_baseRoot')!;
  base.active = true;
  engine.step(0);
  await vi.waitUntil(() => base.getChildByName('basePrefab'));
});

test('going home closes what lies over the city, which rests while it is covered', async () => {
  const screen = await open(SCREEN, 'TopFullScreen');
  expect(base.active).toBe(false);
  switchTo('home');
  expect([screen.isValid, base.active, base.getChildByName('basePrefab')!.active]).toEqual([false, true, true]);
});

test('a notice waits in front of the city until it is read, though a page had covered it', async () => {
  const read = vi.fn();
  asToastPrefab.show('', [], { outlivesPages: true }, read);
  const notice = await opened(NOTICE);
  const screen = await open(SCREEN, 'TopFullScreen');
  switchTo('home');
  tap(notice.findDescendant('_btnR')!);
  expect([screen.isValid, notice.opacity, read.mock.calls.length]).toEqual([false, 255, 1]);
});

test('a new feature is announced in front of the city, though its tutorial leads there at once', async () => {
  const announcement = await open(NEW_FEATURE, 'Canvas', () => switchTo('home'));
  expect(announcement.isValid).toBe(true);
});

test('the way to the main line leads through the adventure', async () => {
  const screen = await open(SCREEN);
  switchTo('base_to_main');
  const view = await vi.waitUntil(() => base.getChildByName('adventurePrefab'));
  expect([screen.isValid, view.active, base.getChildByName('basePrefab')!.active]).toEqual([false, true, false]);
  switchTo('main_to_base');
  expect([view.active, base.getChildByName('basePrefab')!.active]).toEqual([false, true]);
});

test('a quick menu that did not come is asked for again', async () => {
  const menu = 'mainScene/prefabs/quickEntryPrefab';
  loseOnce(menu);
  Invoke.Event.emit(EventKeyEnum.login_succ);
  await vi.waitUntil(() => {
    engine.step(1);
    return Invoke.Loader.isShowPrefabNode(menu);
  });
});

test('the city stays while the adventure is out of reach, and the next tap leads there', async () => {
  const failed = vi.fn();
  Invoke.Event.once(EventKeyEnum.prefabFailed, failed);
  loseOnce('mainScene/prefabs/adventurePrefab');
  switchTo('base_to_main');
  await vi.waitUntil(() => failed.mock.calls.length > 0);
  expect(base.children.map(({ name, active }) => [name, active])).toEqual([['basePrefab', true]]);
  switchTo('base_to_main');
  const view = await vi.waitUntil(() => base.getChildByName('adventurePrefab'));
  expect([view.active, base.getChildByName('basePrefab')!.active]).toEqual([true, false]);
});
