import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { cardHelper } from '../data/cardHelper';
import { costsOf, pickFor, risingUnit } from './starHallPicks';
import { GetStarHallConfig } from './starHallRules';

const HALL = 'mainScene/prefabs/starHall/starHall';
const CHOOSER = 'mainScene/prefabs/varkonPrefab/varkonAddHeroPrefab';
const DAYBREAK = 21403;

const demo = await useDemo();
const player = demo.player('tester', 1);
const ui = (screen: Node): Record<string, Node> => screen.getComponent(Diza)!.$ui;
const entryOf = (id: number) => GetStarHallConfig().find((entry) => entry.id === id)!;

beforeAll(() => login());

test('the hall chooses a unit, its copies and others of its race, but none that the player keeps', async () => {
  const spare = Invoke.heroData.getDatasByIdAndStar(DAYBREAK, 4).map(({ idAlias }) => idAlias);
  pickFor(entryOf(DAYBREAK));
  const [copies, others] = costsOf(entryOf(DAYBREAK));
  expect([risingUnit()?.idAlias, copies]).toEqual([spare[0], [spare[1]]]);
  expect(others.map((key) => Invoke.heroData.getDataByIdAlias(key)?.race)).toEqual([2]);

  player.changeBag({ heroMap: { [spare[0]!]: { lock: 1 }, [spare[1]!]: { lock: 1 } } });
  await push(player, 'test', {});
  pickFor(entryOf(DAYBREAK));
  expect([risingUnit()?.idAlias, costsOf(entryOf(DAYBREAK))[0]]).toEqual([spare[0], []]);
  player.changeBag({ heroMap: { [spare[0]!]: { lock: 0 }, [spare[1]!]: { lock: 0 } } });
  await push(player, 'test', {});
});

test('the unit that was to rise can be given as a copy once another one takes its place', async () => {
  await stage(HALL, CHOOSER);
  const hall = await open(HALL, 'TopFullScreen');
  Invoke.Event.emit('starHallChange', entryOf(DAYBREAK));
  run(0.1);
  const [before, [copy]] = [risingUnit()!.idAlias, cardHelper.getUpStarCostHeroByIndex(0)];
  cardHelper.setUpStarCostHeroByIndex(0, []);
  cardHelper.setUpStarCostHeroByIndex('base', [copy!]);
  tap(ui(hall)._scrollviewCost!.$ScrollViewE.getNodeItemByIndex(0)!);
  const chooser = await opened(CHOOSER);
  run(0.1);
  tap(ui(chooser)._scrollview!.$ScrollViewE.getNodeItemByIndex(0)!);
  tap(ui(chooser)._btnOk!);
  expect(cardHelper.getUpStarCostHeroByIndex(0)).toEqual([before]);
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
  Invoke.Event.emit('starHallChange', entryOf(DAYBREAK));
  run(0.1);
  const [copies, [other]] = costsOf(entryOf(DAYBREAK));
  const { lock, star } = player.data.bagData.heroMap[other!]!;
  const cell = ui(hall)._scrollviewCost!.$ScrollViewE.getNodeItemByIndex(1)!;
  expect(ui(cell)._txtCount2!.$Label.string).toBe('1/1');
  keep(String(other));
  await push(player, 'test', {});
  expect(ui(cell)._txtCount2!.$Label.string).toBe('0/1');
  player.changeBag({ heroMap: { [other!]: { lock, star } } });
  defend([]);
  await push(player, 'test', {});
  expect(costsOf(entryOf(DAYBREAK))).toEqual([copies, []]);
});

test('it raises what is chosen, and offers to recruit when a part is missing', async () => {
  await stage(HALL, 'public/prefabs/getItems');
  const question = vi.spyOn(tipsPrefab, 'show').mockReturnValue();
  const hall = await open(HALL, 'TopFullScreen');
  Invoke.Event.emit('starHallChange', entryOf(DAYBREAK));
  run(0.1);
  const { idAlias } = risingUnit()!;
  const request = vi.spyOn(Invoke.Net, 'request');
  const others = cardHelper.getUpStarCostHeroByIndex(1);
  cardHelper.setUpStarCostHeroByIndex(1, []);
  tap(ui(hall)._btn_upStar!);
  expect([question.mock.calls.length, request.mock.calls.length]).toEqual([1, 0]);
  cardHelper.setUpStarCostHeroByIndex(1, others);
  tap(ui(hall)._btn_upStar!);
  await vi.waitFor(() => expect(Invoke.heroData.getDataByIdAlias(idAlias)?.star).toBe(5));
});
