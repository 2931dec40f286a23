import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, opened, run, stage, tapOn } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { cardHelper } from '../data/cardHelper';
import type { PickingScreen } from '../growth/starUpPicks';
import { varkonSmallUpStarPrefab } from '../star/varkonSmallUpStarPrefab';
import { costsOf, pickFor, risingUnit } from './starHallPicks';
import { GetStarHallConfig } from './starHallRules';

const HALL = 'mainScene/prefabs/starHall/starHall';
const CHOOSER = 'mainScene/prefabs/varkonPrefab/varkonAddHeroPrefab';
const SMALL = 'mainScene/prefabs/varkonPrefab/varkonSmallUpStarPrefab';
const DAYBREAK = 21403;

const demo = await useDemo();
const player = demo.player('tester', 1);
const screen = (page: Node) => page.getComponent(Diza) as Diza & PickingScreen;
const ui = (page: Node): Record<string, Node> => screen(page).$ui;
const entryOf = (id: number) => GetStarHallConfig().find((entry) => entry.id === id)!;

beforeAll(() => login());

test('the hall chooses a unit, its copies and others of its race, but none that the player keeps', async () => {
  const hall = { picks: {} };
  const spare = Invoke.heroData.getDatasByIdAndStar(DAYBREAK, 4).map(({ idAlias }) => idAlias);
  pickFor(hall, entryOf(DAYBREAK));
  const [copies, others] = costsOf(hall, entryOf(DAYBREAK));
  expect([risingUnit(hall)?.idAlias, copies]).toEqual([spare[0], [spare[1]]]);
  expect(others.map((key) => Invoke.heroData.getDataByIdAlias(key)?.race)).toEqual([2]);

  player.changeBag({ heroMap: { [spare[0]]: { lock: 1 }, [spare[1]]: { lock: 1 } } });
  await push(player, 'test', {});
  pickFor(hall, entryOf(DAYBREAK));
  expect([risingUnit(hall)?.idAlias, costsOf(hall, entryOf(DAYBREAK))[0]]).toEqual([spare[0], []]);
  player.changeBag({ heroMap: { [spare[0]]: { lock: 0 }, [spare[1]]: { lock: 0 } } });
  await push(player, 'test', {});
});

test('the unit that was to rise can be given as a copy once another one takes its place', async () => {
  await stage(HALL, CHOOSER);
  const hall = await open(HALL, 'TopFullScreen');
  Invoke.Event.emit(EventKeyEnum.starHallChange, entryOf(DAYBREAK));
  run(0.1);
  const [before, [copy]] = [risingUnit(screen(hall))!.idAlias, cardHelper.getUpStarCostHeroByIndex(screen(hall), 0)];
  cardHelper.setUpStarCostHeroByIndex(screen(hall), 0, []);
  cardHelper.setUpStarCostHeroByIndex(screen(hall), 'base', [copy]);
  tap(ui(hall)._scrollviewCost.$ScrollViewE.getNodeItemByIndex(0)!);
  const chooser = await opened(CHOOSER);
  run(0.1);
  tap(ui(chooser)._scrollview.$ScrollViewE.getNodeItemByIndex(0)!);
  tap(ui(chooser)._btnOk);
  expect(cardHelper.getUpStarCostHeroByIndex(screen(hall), 0)).toEqual([before]);
});

test('what is chosen stays while another page chooses, and the hall chooses nothing there', async () => {
  await stage(HALL, SMALL);
  const hall = await open(HALL, 'TopFullScreen');
  Invoke.Event.emit(EventKeyEnum.starHallChange, entryOf(DAYBREAK));
  run(0.1);
  const before = costsOf(screen(hall), entryOf(DAYBREAK));
  const page = await open(SMALL, 'TopFullScreen');
  page.getComponent(varkonSmallUpStarPrefab)!.setData(risingUnit(screen(hall))!.idAlias);
  cardHelper.setUpStarCostHeroByIndex(screen(page), 1, []);
  player.changeBag({ heroMap: { h_gone: { ...player.data.bagData.heroMap.h_1, idAlias: 'h_gone' } } });
  await push(player, 'test', {});
  expect(cardHelper.getUpStarCostHeroByIndex(screen(page), 1)).toEqual([]);
  page.destroy();
  expect(costsOf(screen(hall), entryOf(DAYBREAK))).toEqual(before);
});

const defend = (keys: string[]) =>
  player.changeUser({ commonCountData: { atkAndDefMap: { '3-2': [{ heroIdAliasList: keys }] } } });

test.each([
  ['is locked', (key: string) => player.changeBag({ heroMap: { [key]: { lock: 1 } } })],
  ['gets a star', (key: string) => player.changeBag({ heroMap: { [key]: { star: 5 } } })],
  ['defends', (key: string) => defend([key])],
])('a material that %s elsewhere is let go of; the others stay', async (_, keep) => {
  await stage(HALL);
  const hall = await open(HALL, 'TopFullScreen');
  Invoke.Event.emit(EventKeyEnum.starHallChange, entryOf(DAYBREAK));
  run(0.1);
  const [copies, [other]] = costsOf(screen(hall), entryOf(DAYBREAK));
  const { lock, star } = player.data.bagData.heroMap[other];
  const cell = ui(hall)._scrollviewCost.$ScrollViewE.getNodeItemByIndex(1)!;
  expect(ui(cell)._txtCount2.$Label.string).toBe('1/1');
  keep(String(other));
  await push(player, 'test', {});
  expect(ui(cell)._txtCount2.$Label.string).toBe('0/1');
  player.changeBag({ heroMap: { [other]: { lock, star } } });
  defend([]);
  await push(player, 'test', {});
  expect(costsOf(screen(hall), entryOf(DAYBREAK))).toEqual([copies, []]);
});

test('who taps on at a new star on the page of a unit gives up no more copies for the next one', async () => {
  await stage(SMALL, 'public/prefabs/getItems');
  const question = vi.spyOn(tipsPrefab, 'show').mockReturnValue();
  const page = await open(SMALL, 'TopFullScreen', (node) =>
    node.getComponent(varkonSmallUpStarPrefab)!.setData(Invoke.heroData.getDatasByIdAndStar(DAYBREAK, 4)[0].idAlias),
  );
  getItems.show({ getItemList: [{ id: 2, num: 1 }] });
  await opened('public/prefabs/getItems');
  expect(tapOn(ui(page)._btn_upStar, question)).toEqual([0, 0, 1]);
  question.mockRestore();
});

test('it raises what is chosen, and offers to recruit when a part is missing', async () => {
  await stage(HALL, 'public/prefabs/getItems');
  const question = vi.spyOn(tipsPrefab, 'show').mockReturnValue();
  const hall = await open(HALL, 'TopFullScreen');
  Invoke.Event.emit(EventKeyEnum.starHallChange, entryOf(DAYBREAK));
  run(0.1);
  const { idAlias } = risingUnit(screen(hall))!;
  const request = vi.spyOn(Invoke.Net, 'request');
  const others = cardHelper.getUpStarCostHeroByIndex(screen(hall), 1);
  cardHelper.setUpStarCostHeroByIndex(screen(hall), 1, []);
  tap(ui(hall)._btn_upStar);
  expect([question.mock.calls.length, request.mock.calls.length]).toEqual([1, 0]);
  cardHelper.setUpStarCostHeroByIndex(screen(hall), 1, others);
  tap(ui(hall)._btn_upStar);
  await vi.waitFor(() => expect(Invoke.heroData.getDataByIdAlias(idAlias)?.star).toBe(5));

  // Whoever taps on at the unit that has risen raises no other one.
  question.mockClear();
  const unit = vi.spyOn(Invoke.heroData, 'getDataByIdAlias').mockReturnValue(null);
  await opened('public/prefabs/getItems');
  expect(tapOn(ui(hall)._btn_upStar, question)).toEqual([0, 0, 1]);
  unit.mockRestore();
});

test('it also tells which items the star takes', async () => {
  await stage(HALL);
  const hall = await open(HALL, 'TopFullScreen');
  const told = [DAYBREAK, 23401].map((id) => {
    Invoke.Event.emit(EventKeyEnum.starHallChange, entryOf(id));
    return ui(hall)._costs.$ScrollViewE.getScrollviewDatas();
  });
  expect(told).toEqual([[], [{ id: 1061, num: 1 }]]);
});

test('where others of its race serve as well, the hall leaves the player the copies of the unit', async () => {
  player.gain([DAYBREAK, DAYBREAK, DAYBREAK, 21404].map((id) => ({ id, num: 1 })));
  const other = Object.keys(player.data.bagData.heroMap).at(-1)!;
  player.changeBag({ heroMap: { [other]: { star: 4 } } });
  await push(player, 'test', {});
  const hall = { picks: {} };
  const entry = { ...entryOf(DAYBREAK), need2: [{ camp: 2, star: 4, num: 1 }] };
  pickFor(hall, entry);
  expect(costsOf(hall, entry)[1]).toEqual([other]);
});
