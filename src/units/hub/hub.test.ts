import { DELETED } from '@demo/merge';
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap, touchInput } from '@/engine';
import { PlayerEvent } from '@/net/PlayerEvent';
import { JumpManager } from '@/player/JumpManager';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { heroInfoPrefab } from '../info/heroInfoPrefab';
import type { varkonSmallUpStarPrefab } from '../star/varkonSmallUpStarPrefab';
import { tellUnits, UNCHANGED, unitChanged } from '../unitNews';
import { collectionOf } from './collection';
import { resetLevel, resetStar } from './resets';
import type { ListedUnit } from './varkonItem';
import type { varkonPrefab } from './varkonPrefab';

const FOLDER = 'mainScene/prefabs/varkonPrefab/';
const PARTS = ['varkonHeroSelectPrefab', 'varkonSelectRacePrefab', 'varkonHeroEquipPrefab', 'varkonHeroDataPrefab'];
const INFO = 'mainScene/prefabs/heroPrefab/heroInfoPrefab';
const STAR = ['varkonSmallUpStarPrefab', 'varkonUpStarPrefab'];

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
let hub: Node;
const screen = (): varkonPrefab => hub.getComponent<varkonPrefab>('varkonPrefab')!;
const selected = () => screen().selectHeroInfo?.idAlias;
const text = (name: string): string => hub.findDescendant(name)!.$Label.string;
const panelIn = (area: string) => nodeOf(hub, area).children[0]?.name;

/** Panels load while the game runs. */
const shown = (check: () => void): Promise<void> =>
  vi.waitFor(() => {
    run(0.05);
    check();
  });

beforeAll(() => login());
beforeEach(async () => {
  toast.mockClear();
  await stage(...['varkonPrefab', ...PARTS, ...STAR].map((name) => FOLDER + name));
  hub = await open(`${FOLDER}varkonPrefab`, 'TopFullScreen');
  await shown(() => expect(selected()).toBeTruthy());
  run(1);
});

const filter = (what: 'setSelectRace' | 'setSelectJob', kind: number): void =>
  Invoke.Event.emit(EventKeyEnum.VARKONUPDATELISTSEL, what, kind);

test('the list keeps a unit selected, whatever it lists', () => {
  expect([selected(), text('_txt_bagNum')]).toEqual(['h_1', '16/120']);
  const step = (by: number) =>
    Invoke.Event.emit(EventKeyEnum.VARKONUPDATEACROSSPAGE, 'updateHeroSelect_acrossPage', by);
  step(-1);
  expect(selected()).toBe('h_1');
  step(1);
  expect(selected()).toBe('h_2');
  // Nobody has units of that race.
  filter('setSelectRace', 6);
  expect(selected()).toBe('h_2');
  filter('setSelectRace', 2);
  expect(Invoke.heroData.getDataByIdAlias(selected()!)?.race).toBe(2);
  filter('setSelectRace', 0);

  tellUnits('updateSelectHeroScollView', 'h_5');
  unitChanged('-1');
  expect(selected()).toBe('h_5');
  unitChanged(UNCHANGED);
  expect(selected()).toBe('h_5');
});

test('units that were used up elsewhere leave the list, and the selection with them; new ones come in', async () => {
  const units = ['h_15', 'h_16'];
  const kept = Object.fromEntries(units.map((key) => [key, player.data.bagData.heroMap[key]]));
  tellUnits('updateSelectHeroScollView', 'h_15');
  player.changeBag({ heroMap: Object.fromEntries(units.map((key) => [key, DELETED as never])) });
  await push(player, 'test', {});
  // A key that names no unit is no selection.
  tellUnits('updateBaseInfo', 'h_16');
  expect(selected()).toBe('h_15');
  run(0.1);
  expect(selected()).toBe('h_1');
  const list = hub.findDescendant('varkonHeroSelectPrefab')!.$varkonHeroSelectPrefab;
  const listed = () => units.filter((key) => list.heroDatas.some(({ idAlias }) => idAlias === key));
  expect(listed()).toEqual([]);
  player.changeBag({ heroMap: kept });
  await push(player, 'test', {});
  run(0.1);
  expect(listed()).toEqual(units);
});

test('a change for all units doesn’t have each that is listed reckoned at once', () => {
  const { heroData } = Invoke;
  const units = heroData.getMap(true);
  const copies = Array.from({ length: 100 }, (_, i) => `copy_${i}`);
  for (const idAlias of copies) units[idAlias] = { ...units.h_16, idAlias };
  hub.findDescendant('varkonHeroSelectPrefab')!.$varkonHeroSelectPrefab.updateUI();
  const reckon = vi.spyOn(heroData, 'getHeroAttrCombat');
  heroData.upateAllHeroAttr();
  expect(reckon.mock.calls.length).toBeLessThan(copies.length);
  reckon.mockRestore();
  for (const idAlias of copies) delete units[idAlias];
});

test('the second page shows one panel beside what the unit wears, and the way back closes it', async () => {
  tap(nodeOf(hub, '_btn_develop'));
  run(2);
  await shown(() => expect(nodeOf(hub, '_layout_node').children).toHaveLength(2));
  run(0.1);
  tap(nodeOf(hub, '_toggle2'));
  await shown(() => expect(panelIn('_node_upStar')).toBe('varkonSmallUpStarPrefab'));
  tap(nodeOf(hub, '_toggle1'));
  expect(panelIn('_node_upStar')).toBeUndefined();

  tap(nodeOf(hub, '_btnBack'));
  run(2);
  tap(nodeOf(hub, '_btn_starUp'));
  run(2);
  await shown(() => expect(panelIn('_node_upStar')).toBe('varkonUpStarPrefab'));
  tap(nodeOf(hub, '_btnBack'));
  run(2);
  expect([hub.isValid, panelIn('_node_upStar')]).toEqual([true, undefined]);
  tap(nodeOf(hub, '_btnBack'));
  expect(hub.isValid).toBe(false);
});

test('the second page takes no taps while it is transparent', async () => {
  const request = vi.spyOn(Invoke.Net, 'request').mockReturnValue();
  tap(nodeOf(hub, '_btn_develop'));
  await shown(() => expect(nodeOf(hub, '_layout_node').children).toHaveLength(2));
  run(2);
  const place = hub.findDescendant('_btn_upgrade')!.worldPosition;
  const raises = (): number => {
    touchInput.press(0, place);
    touchInput.release(0, place);
    return request.mock.calls.filter(([route]) => route === 'game.heroHandler.heroUpLevel').length;
  };
  expect(raises()).toBe(1);
  tap(nodeOf(hub, '_btnBack'));
  run(0.5);
  expect(raises()).toBe(1);
  run(2);
  tap(nodeOf(hub, '_btn_develop'));
  run(0.1);
  expect(raises()).toBe(1);
  request.mockRestore();
});

test('an answer that comes late leads nobody back to the unit that he has left', async () => {
  tap(nodeOf(hub, '_btn_develop'));
  await shown(() => expect(nodeOf(hub, '_layout_node').children).toHaveLength(2));
  run(2);
  const request = vi.spyOn(Invoke.Net, 'request').mockReturnValue();
  tap(hub.findDescendant('_btn_upgrade')!);
  const [, , answer] = request.mock.lastCall!;
  request.mockRestore();
  hub.destroy();
  hub = await open(`${FOLDER}varkonPrefab`, 'TopFullScreen');
  await shown(() => expect(selected()).toBeTruthy());
  tellUnits('updateSelectHeroScollView', 'h_3');
  answer!({ code: 200 });
  expect(selected()).toBe('h_3');
});

test('a breakthrough is celebrated beside the unit', async () => {
  const step = 'mainScene/prefabs/CardDetails/cardProperty/card_step_up';
  player.changeBag({ heroMap: { h_10: { level: 20 } } });
  await push(player, 'test', {});
  tellUnits('updateSelectHeroScollView', 'h_10');
  tap(nodeOf(hub, '_btn_develop'));
  run(2);
  await shown(() => expect(nodeOf(hub, '_layout_node').children).toHaveLength(2));
  run(0.1);
  tap(hub.findDescendant('_btn_break')!);
  tap(nodeOf(await opened(step), '_btnStep'));
  await vi.waitFor(() => expect(hub.findDescendant('_spine_node')!.active).toBe(true));
});

test('a jump to a button acts on the first unit, once the list has chosen it', async () => {
  hub.destroy();
  const path = `${FOLDER}varkonPrefab`;
  const row = { prefabPath: path, parentType: 'TopFullScreen', componentName: 'varkonPrefab' };
  vi.spyOn(Invoke.Config, 'getRowInfo').mockReturnValueOnce({ ...row, clickNodeName: '_btn_starUp' });
  JumpManager.jump(1, false);
  hub = await opened(path);
  await shown(() => expect(panelIn('_node_upStar')).toBe('varkonUpStarPrefab'));
});

test('whatever happens to other units, the hub keeps showing the one that is to rise', () => {
  tap(nodeOf(hub, '_btn_starUp'));
  const show = vi.spyOn(nodeOf(hub, '_hero3d_002').$unitViewer, 'switch3DHero');
  unitChanged('h_5');
  expect([selected(), show.mock.calls]).toEqual(['h_5', []]);
});

test('on the way back the list chooses whom the hub shows, even before the panel has gone', () => {
  const show = vi.spyOn(nodeOf(hub, '_hero3d_002').$unitViewer, 'switch3DHero');
  tap(nodeOf(hub, '_btn_starUp'));
  tap(nodeOf(hub, '_btnBack'));
  tellUnits('updateSelectHeroScollView', 'h_3');
  expect(show).toHaveBeenCalledOnce();
  // Who can't awaken has no such tab.
  tellUnits('updateSelectHeroScollView', 'h_1');
  tellUnits('onToggle4TouchEnd');
  tap(nodeOf(hub, '_btnBack'));
  tellUnits('updateSelectHeroScollView', 'h_2');
  expect(screen().pageIndex).toBe(1);
});

test('a panel stands there once, however quickly the player changes his mind', async () => {
  tap(nodeOf(hub, '_btn_develop'));
  run(2);
  for (const tab of ['_toggle2', '_toggle1', '_toggle2']) tap(nodeOf(hub, tab));
  const panels = () => nodeOf(hub, '_node_upStar').children.flatMap(({ children }) => children);
  await shown(() => expect(panels()).not.toEqual([]));
  await new Promise((later) => setTimeout(later));
  expect(panels()).toHaveLength(1);
});

test('materials stay chosen when the line breaks, but not once their star was raised', async () => {
  tap(nodeOf(hub, '_btn_develop'));
  run(2);
  tap(nodeOf(hub, '_toggle2'));
  await shown(() => expect(nodeOf(hub, '_node_upStar').findDescendant('_btn_upStar')).toBeTruthy());
  const panel = nodeOf(hub, '_node_upStar').getComponentInChildren<varkonSmallUpStarPrefab>('varkonSmallUpStarPrefab')!;
  const afterLoss = () => {
    Invoke.Event.emit(PlayerEvent.missed, []);
    run(0.1);
    return cardHelper.getUpStarCostHeroByIndex(panel, 1);
  };
  cardHelper.setUpStarCostHeroByIndex(panel, 1, ['h_5']);
  expect(afterLoss()).toEqual(['h_5']);
  const { star } = Invoke.heroData.getDataByIdAlias(selected()!)!;
  Invoke.bagData.mergeBagData({ heroMap: { [selected()!]: { star: star + 1 } } } as never, true);
  expect(afterLoss()).toEqual([]);
  Invoke.bagData.mergeBagData({ heroMap: { [selected()!]: { star } } } as never, true);
});

test('other screens open it on a unit of theirs', async () => {
  screen().openResearchUI('h_7', 'develop');
  run(2);
  expect([selected(), screen().pageIndex]).toEqual(['h_7', 2]);
});

test('the page of a unit that lies over the hub keeps its unit, and the hub its own', async () => {
  tellUnits('updateSelectHeroScollView', 'h_2');
  const data = Invoke.heroData.getDataByIdAlias('h_3')!;
  const info = await open(INFO, 'TopFullScreen', (node) =>
    node.getComponent<heroInfoPrefab>('heroInfoPrefab')!.setData({ id: data.id, type: 0, data }),
  );
  const shownUnits = () => [nodeOf(info, '_heroInfoUpgrade').$heroInfoUpgrade.selectHeroInfo?.idAlias, selected()];
  unitChanged('h_3');
  expect(shownUnits()).toEqual(['h_3', 'h_2']);
  // The hub's own unit is gone.
  const { h_2 } = player.data.bagData.heroMap;
  player.changeBag({ heroMap: { h_2: DELETED as never } });
  await push(player, 'test', {});
  run(0.1);
  expect(shownUnits()).toEqual(['h_3', 'h_1']);
  player.changeBag({ heroMap: { h_2: h_2 } });
  await push(player, 'test', {});
});

test('a unit that the player only tries offers nothing that would change it', async () => {
  const lent = Invoke.heroData.getDataByIdAlias('h_1')!;
  const endTime = Invoke.userData.getServerTime() + 60_000;
  player.changeUser({ rentHeroData: { try_1: { hero: { ...lent, idAlias: 'try_1' }, endTime, battles: {} } } });
  await push(player, 'test', {});
  unitChanged('try_1');
  const buttons = [
    '_btn_starUp',
    '_btn_lock',
    '_btn_lockCheck',
    '_btn_starReset',
    '_btn_share',
    '_toggle2',
    '_toggle4',
  ];
  expect([selected(), buttons.filter((name) => nodeOf(hub, name).active)]).toEqual(['try_1', []]);
  expect(nodeOf(hub, '_imgTryTimeOut').active).toBe(true);
});

const unit = (state: Partial<HeroRecord>): HeroRecord => ({ ...Invoke.heroData.getDataByIdAlias('h_1')!, ...state });

test.each([
  ['a star below the sixth', () => resetStar(unit({ star: 5 })), '7_varkon_4'],
  ['a star that is not on the list', () => resetStar(unit({ star: 7 })), '6_varkon_10039'],
  ['the first level', () => resetLevel(unit({ level: 1 }), () => true), '6_varkon_10022'],
])('%s is not reset', (_, reset, reason) => {
  const request = vi.spyOn(Invoke.Net, 'request');
  reset();
  expect([toast.mock.calls, request.mock.calls]).toEqual([[[reason]], []]);
  request.mockRestore();
});

test('the collection lists each kind once, the best collected first', () => {
  Invoke.userData.setUserInfo({ atlasData: { data: { 3: { level: 4 } } } } as never);
  const units = [1, 2, 2, 3, 4].map((id, i) => ({ id, idAlias: `h_${i}`, c_isTry: id === 4 }) as ListedUnit);
  expect(collectionOf(units).map(({ idAlias }) => idAlias)).toEqual(['h_3', 'h_0', 'h_1']);
});
