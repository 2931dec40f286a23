import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { drag, type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { chapterTitles } from './chapterTitles';
import { newWorldHelper } from './newWorldHelper';
import { newWorldPrefab } from './newWorldPrefab';
import { newWorldRecoveryPrefab } from './newWorldRecoveryPrefab';
import { recoveryExp, Tab } from './recoveryRules';

const FOLDER = 'mainScene/prefabs/mainLinePrefab/newWorld/';
const [MAP, TIP, RECOVERY, COUNT] = [
  'newWorldPrefab',
  'newWorldTipPrefab',
  'newWorldRecoveryPrefab',
  'newWorldBuyPrefab',
].map((name) => FOLDER + name) as [string, string, string, string];

const demo = await useDemo();
const player = demo.player('tester', 1);
beforeAll(() => login());

const nodesOf = (screen: Node) => screen.getComponent(Diza)!.$ui;

test('chapters behind the player lead to the recovery, those ahead tell their level', () => {
  Invoke.mainLineData.setMainLineInfo({ threadId: 10_504, branchMap: { 20403: 1 } });
  Invoke.userData.getUserInfo().level = 20;
  const titles = chapterTitles(5, 2);
  const chaptersWhere = (test: (title: (typeof titles)[number]) => boolean) =>
    titles.filter(test).map(({ chapter }) => chapter);
  expect(chaptersWhere(({ openRecovery }) => openRecovery)).toEqual([2, 3, 4]);
  expect(chaptersWhere(({ center }) => center)).toEqual([5]);
  expect(titles[3]).toMatchObject({ mainNum: 10, mainCount: 10, branchNum: 1, branchCount: 1 });
  expect(titles[4]).toMatchObject({ mainNum: 3, levLimit: undefined });
  expect(titles[5]?.levLimit).toBe(21);
});

test('the map follows a player who comes back from a chapter that is done', async () => {
  await stage(MAP);
  Invoke.mainLineData.setMainLineInfo({ threadId: 10_510 });
  const map = (await open(MAP, 'TopFullScreen')).getComponent(newWorldPrefab)!;
  run(1);
  Invoke.mainLineData.setMainLineInfo({ threadId: 10_601 });
  expect(map._config[map._selectIndex]).toMatchObject({ chapter: 6, mainNum: 0 });
  expect([map.$ui._btn5.opacity, map.$ui._btn6.opacity]).toEqual([50, 255]);
  map.node.destroy();
  Invoke.mainLineData.setMainLineInfo({ threadId: 10_504 });
});

test('the marker walks to a chapter that has just opened, which is presented there', async () => {
  await stage(MAP, TIP);
  const key = `${Invoke.userData.getUserInfo().userId}_newWorldChapter`;
  StorageEx.set(key, 4);
  const map = (await open(MAP, 'TopFullScreen')).getComponent(newWorldPrefab)!;
  const { _nowSp, _maskLayer } = map.$ui;
  const before = _nowSp.x;
  expect([map._config[map._selectIndex]?.chapter, _maskLayer.active]).toEqual([4, true]);
  run(3);
  const tip = await opened(TIP);
  expect([map._config[map._selectIndex]?.chapter, _maskLayer.active]).toEqual([5, false]);
  expect(_nowSp.x).not.toBe(before);
  expect(nodesOf(tip)._title.$Label.string).toContain('5');
});

test('what is handed in raises the recovery level, and with it the units', async () => {
  await stage(RECOVERY, COUNT);
  const screen = (await open(RECOVERY, 'TopFullScreen')).getComponent(newWorldRecoveryPrefab)!;
  const { _scrollview, _levelNum, _levelNum1, _btnRecovery } = screen.$ui;
  run(0.1);
  const owned = Invoke.Bag.getPropertyCount(1001);
  const before = newWorldHelper.getRecoveryLvData();
  const units = Invoke.heroData.getDatas(true).length;
  expect(_levelNum.$Label.string).toBe('1200');
  tap(_scrollview.$ScrollViewE.getNodeItemByIndex(0)!);
  const count = nodesOf(await opened(COUNT));
  drag(count._slider, 1_000, 0);
  tap(count._btnMinus);
  expect(count._num.$Label.string).toBe(`${owned - 1}`);
  tap(count._buy);
  expect(_levelNum1.$Label.string).toBe(`+${owned - 1}`);
  tap(_btnRecovery);
  await vi.waitUntil(() => Invoke.Bag.getPropertyCount(1001) === 1 && !_levelNum1.active);
  expect(newWorldHelper.getRecoveryLvData().atk).toBeGreaterThan(before.atk);
  expect(Invoke.heroData.getDatas(true)).toHaveLength(units);
});

test('a unit that was chosen and defends by now is not handed in', async () => {
  await stage(RECOVERY);
  const screen = (await open(RECOVERY, 'TopFullScreen')).getComponent(newWorldRecoveryPrefab)!;
  const isChosen = () => screen.getConfig(Tab.units).map(({ select }) => select);
  for (const entry of screen.getConfig(Tab.units).slice(0, 2)) screen.click(Object.assign(entry, { buyCount: 1 }));
  const [first] = screen.getConfig(Tab.units);
  const defence = [{ heroIdAliasList: [first.hero!.idAlias] }];
  player.changeUser({ commonCountData: { atkAndDefMap: { '3-2': defence } } });
  await push(player, 'test', {});
  expect(isChosen().filter(Boolean)).toHaveLength(1);
  expect(screen.getConfig(Tab.units).find(({ hero }) => hero!.idAlias === first.hero!.idAlias)?.select).toBe(false);
});

test('robots that defend stay; those with stars or in a war are asked about, as units with many stars', async () => {
  const defence = [{ heroIdAliasList: [], reinforceIdList: [7105, null] }];
  const war = [{ heroIdAliasList: [], reinforceIdList: [7107] }];
  player.changeUser({ commonCountData: { atkAndDefMap: { '3-2': defence, '30-1': war } } });
  player.gain([20405, 7107, 7108].map((id) => ({ id, num: 1 })));
  await push(player, 'test', {});
  await stage(RECOVERY);
  const screen = (await open(RECOVERY, 'TopFullScreen')).getComponent(newWorldRecoveryPrefab)!;
  const robots = screen.getConfig(Tab.robots);
  expect(robots.flatMap(({ id, isKept }) => (isKept ? id : []))).toContain(7105);

  const question = vi.spyOn(tipsPrefab, 'show').mockReturnValue();
  // What is most developed is named first: a question has no room for many.
  const units = screen.getConfig(Tab.units).filter(({ id, hero }) => [20405, 21403].includes(id) && hero!.star === 5);
  const chosen = [7102, 7107, 7108].map((robot) => robots.find(({ id }) => id === robot)!);
  for (const entry of [...chosen, ...units]) screen.click(Object.assign(entry, { buyCount: 1 }));
  tap(screen.$ui._btnRecovery);
  const names = '<LAN>robot_7107</LAN>\n<LAN>robot_7102</LAN>\n<LAN>hero_21403</LAN> Lv.60\n<LAN>hero_20405</LAN> Lv.1';
  expect(question.mock.calls).toEqual([[expect.objectContaining({ strTipParams: [names] })]]);
});

test('what was handed in counts before the first level, too', () => {
  const { newWorldData } = Invoke.userData.getUserInfo();
  Invoke.userData.getUserInfo().newWorldData = { recoveryLevel: 0, recoveryExp: 50 };
  expect(recoveryExp()).toMatchObject({ progress: 50 });
  Invoke.userData.getUserInfo().newWorldData = newWorldData;
});
