import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { loseOnce, open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { heroAltar } from '../altar/heroAltar';
import { returnsOf } from '../altar/rebirth';
import type { HeroRecord } from '../data/HeroRecord';
import { tellUnits } from '../unitNews';
import type { heroInfoPrefab } from './heroInfoPrefab';
import { userHeroInfo } from './userHeroInfo';

const SCREENS = 'mainScene/prefabs/';
const [LIST, INFO] = [`${SCREENS}heroPrefab/heroPrefab`, `${SCREENS}heroPrefab/heroInfoPrefab`];
const ALTAR = `${SCREENS}heroAltar/heroAltar`;

const demo = await useDemo();
const player = demo.player('tester', 1);
const ui = (screen: Node): Record<string, Node> => screen.getComponent(Diza)!.$ui;
const request = vi.spyOn(Invoke.Net, 'request');
const asked = (route: string) => request.mock.calls.filter(([one]) => one === route).length;
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
const told = () => toast.mock.calls.map(([key]) => key);

beforeAll(() => login());
beforeEach(() => {
  request.mockClear();
  toast.mockClear();
});

async function show(unit: HeroRecord, type: 0 | 1, tab = 0): Promise<Node> {
  await stage(INFO, `${SCREENS}varkonPrefab/varkonHeroSkinPrefab`, 'public/prefabs/getItems');
  return open(INFO, 'TopFullScreen', (node) => {
    const screen = node.getComponent<heroInfoPrefab>('heroInfoPrefab')!;
    screen.setData({ id: unit.id, data: unit, type });
    screen.setSelectTab(tab);
  });
}

const tabsOf = (screen: Node) =>
  ui(screen)._toggles.children.map(({ active, $Toggle }) => (active ? ($Toggle.isChecked ? 'on' : 'off') : ''));
const unit = (state: Partial<HeroRecord>): HeroRecord => ({ ...Invoke.heroData.getDataByIdAlias('h_1')!, ...state });

test.each([
  ['an own unit without awakening shows its stars instead', { star: 9 }, 0, 3, ['off', 'off', 'on', '', 'off']],
  ['from ten stars on it can awaken', { star: 10 }, 0, 3, ['off', 'off', 'off', 'on', 'off']],
  ['until it has', { star: 16 }, 0, 3, ['off', 'off', 'on', '', 'off']],
  ['but not without equipment of its own', { idAlias: 'h_4', star: 10 }, 0, 3, ['off', 'off', 'on', '', 'off']],
  ['one of the atlas is only shown', { id: 20405, star: 10 }, 1, 3, ['on', '', '', '', 'off']],
] as const)('%s', async (_, state, type, tab, tabs) => {
  const { idAlias = 'h_1', star }: Partial<HeroRecord> = state;
  player.changeBag({ heroMap: { [idAlias]: { star } } });
  await push(player, 'test', {});
  expect(tabsOf(await show(unit(state), type, tab))).toEqual(tabs);
});

test('the first look at a new unit in the atlas brings its reward, the next one nothing', async () => {
  const { id } = Invoke.heroData.getDatas().find((one) => Invoke.handbookData.getHandBookState(one.id) === 1)!;
  const preview = unit({ id, idAlias: String(id) });
  await show(preview, 1);
  const rewards = await opened('public/prefabs/getItems');
  expect(ui(rewards)._items.$ScrollViewE.getScrollviewDatas()).toEqual([{ id: 3, num: 50 }]);
  await show(preview, 1);
  expect(asked('game.atlasHandler.receive')).toBe(1);
});

test('a goal of the awakening that takes stars leads to them', async () => {
  const screen = await show(unit({}), 0, 3);
  tellUnits('onToggle2TouchEnd');
  expect(tabsOf(screen)).toEqual(['off', 'off', 'on', 'off', 'off']);
});

test('the arrows of a unit’s page keep to the list that it was opened from', async () => {
  await stage(LIST, INFO);
  const list = await open(LIST, 'TopFullScreen');
  tap(ui(list)._toggleRace_2);
  run(0.1);
  tap(ui(ui(list)._scrollview.$ScrollViewE.getCellMap().get(0)!.children[0])._btn);
  const page = await opened(INFO);
  const races = [1, 2, 3].map(() => {
    tap(ui(page)._btnRight);
    return page.getComponent<heroInfoPrefab>('heroInfoPrefab')!.data!.data!.race;
  });
  expect(races).toEqual([2, 2, 2]);
});

test('a skin shows on the unit’s page as soon as it is put on', async () => {
  const screen = await show(unit({}), 0, 4);
  const skins = await vi.waitUntil(() => ui(screen)._page4.children[0]);
  run(0.3);
  const look = () => ui(screen)._imgHeroStand.$Sprite.spriteFrame?.path;
  expect(look()).toMatch(/23401$/);
  Invoke.Event.emit(EventKeyEnum.VARKONHEROSKINUPDATE, 'setHeroSkinInfo', 1);
  tap(ui(skins)._btnDress);
  await vi.waitFor(() => expect(look()).toMatch(/234011$/));
});

test('the skins take the place of the tabs until they are closed', async () => {
  const screen = await show(unit({}), 0, 4);
  const skins = await vi.waitUntil(() => ui(screen)._page4.children[0]);
  run(0.3);
  expect(ui(screen)._toggles.active).toBe(false);
  tap(ui(skins)._btnClose);
  expect([ui(screen)._toggles.active, ui(screen)._page0.active]).toEqual([true, true]);
});

test('without the skins, which can’t be fetched, the tabs come back', async () => {
  const screen = await show(unit({}), 0);
  run(0.2);
  loseOnce(`${SCREENS}varkonPrefab/varkonHeroSkinPrefab`);
  tap(ui(screen)._toggles.children[4]);
  expect(ui(screen)._toggles.active).toBe(false);
  await vi.waitUntil(() => ui(screen)._toggles.active);
  expect(tabsOf(screen)[0]).toBe('on');
});

test('a level that takes more gold than there is is not asked for', async () => {
  player.changeBag({ propMap: { 2: { num: 1 } } });
  await push(player, 'test', {});
  const screen = await show(Invoke.heroData.getDataByIdAlias('h_10')!, 0);
  run(0.2);
  tap(ui(screen)._btn_upgrade);
  expect([told(), asked('game.heroHandler.heroUpLevel')]).toEqual([['1_cardChipCompound_10022'], 0]);
});

test.each([
  ['at the cap of the shared level the screen only says so', { syncLevel: 0 }, '_txt_levelMax'],
  ['a unit in a slot is led to where its level rises', { syncLevel: 100 }, '_btn_gotoSync'],
])('%s', async (_, state, expected) => {
  player.changeBag({ heroMap: { h_9: { level: 180, steps: 9, star: 15, ...state } } });
  await push(player, 'test', {});
  const { $ui } = (await show(Invoke.heroData.getDataByIdAlias('h_9')!, 0)).getComponent(Diza)!;
  run(0.2);
  const ways = ['_btn_upgrade', '_btn_break', '_btn_upStar', '_btn_gotoSync', '_txt_levelMax'];
  expect(ways.filter((name) => $ui[name].active)).toEqual([expected]);
});

test('a rebirth returns what the levels and steps have cost', () => {
  const cost = (id: number) => returnsOf(unit({ level: 3, steps: 1 })).find((item) => item.id === id)?.num;
  // Energy for levels 1 and 2, and the cores of the first step.
  expect([cost(4), cost(1021), returnsOf(unit({ level: 1, steps: 0 }))]).toEqual([40 + 80, 5, []]);
});

test('the altar takes a unit that it is opened with, and asks for nothing that the player cannot pay', async () => {
  await stage(ALTAR, `${SCREENS}heroAltar/heroAltarRebirth`, 'public/prefabs/getItems');
  player.changeBag({ heroMap: { h_6: { level: 101 }, h_7: { level: 60 } }, propMap: { 3: { num: 99 } } });
  await push(player, 'test', {});
  const tabWith = async (idAlias: string): Promise<Node> => {
    heroAltar.show(2, null, idAlias);
    const altar = await opened(ALTAR);
    await vi.waitFor(() => {
      run(0.05);
      expect(altar.findDescendant('_btnSelect')?.active).toBe(false);
    });
    return altar;
  };
  let altar = await tabWith('h_6');
  tap(altar.findDescendant('_qure')!);
  expect([told(), asked('game.assemblyCenterHandler.reSetHero')]).toEqual([['4_wish23'], 0]);
  altar.destroy();

  altar = await tabWith('h_7');
  // The last tab is still to come.
  tap(altar.findDescendant('_toggle4')!);
  expect([told().at(-1), altar.findDescendant('_toggle2')!.$Toggle.isChecked]).toEqual(['3_pvpPrefab3', true]);
  tap(altar.findDescendant('_qure')!);
  await vi.waitFor(() => expect(Invoke.heroData.getDataByIdAlias('h_7')?.level).toBe(1));
  await vi.waitFor(() => expect(altar.findDescendant('_btnSelect')?.active).toBe(true));
});

test('the card of a unit rounds as its page does, and shows rates in percent', async () => {
  await stage('public/prefabs/userHeroInfo');
  userHeroInfo.open({ id: 20405, star: 5, level: 60, attr: { atk: 34_352.7, crit: 0.0336 } });
  const details = await opened('public/prefabs/userHeroInfo');
  const lines = ui(details)._attrs.children.filter(({ active }) => active);
  expect(lines.map((line) => ui(line)._carrier_proValue.$Label.string)).toEqual(['34352', '3.4%']);
});
