import { changeWar, placeTeam } from '@demo/colstar';
import { endAttack, playOn, teamFor } from '@demo/colstarFights';
import { merge } from '@demo/merge';
import { OTHERS } from '@demo/others';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, ScrollEvent, tap } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { PlayerEvent } from '@/net/PlayerEvent';
import { battleDataHelper, type OtherLineUp } from '@/player/battleDataHelper';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { type AnyScreen, openScreen } from '@/ui/screens/openScreen';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData as war } from './pvpColstarData';
import { pvpColstarLogMgr } from './pvpColstarLogMgr';
import { pvpColstarPointBig } from './pvpColstarPointBig';
import { starMapButtons } from './starMapButtons';
import { unitsOf } from './warTeams';

const FOLDER = 'mainScene/prefabs/pvpColstar/';
const at = (name: string): string => `${FOLDER}${name}/${name}`;
const MAP = `${FOLDER}pvpColstar`;
const [INFO, ATTACK, DISPATCH] = [at('pvpColstarPointInfo'), at('pvpColstarAtk'), at('pvpColstarDispatch')];
const REWARDS = 'public/prefabs/getItems';
const HOME = 1001;
const MATES = OTHERS.filter(({ gameId }) => gameId === 1);

const demo = await useDemo();
const player = () => demo.player('tester');
const asked: string[] = [];
connectorHelper.onRequest((route) => {
  if (route.startsWith('game.colstarHandler.')) asked.push(route);
});

beforeAll(async () => {
  await login();
  await stage(MAP, INFO, ATTACK, DISPATCH);
  await new Promise<void>((done) => war.checkFirstEnter(done));
  Invoke.userData.getUserInfo().userColstarData!.bStrategyReward = true;
});
beforeEach(() => void asked.splice(0));
afterEach(() => vi.restoreAllMocks());

const find = (screen: Node, name: string): Node => screen.findDescendant(name)!;
const textOf = (screen: Node, name: string): string => find(screen, name).$Label.string;
const isFriendly = (id: number): boolean => war.isFriendly(war.getPointCampId(id));
/** A way from a point of the camp's to one that is nobody's. */
function wayOut(): [from: number, to: number] {
  const ways = cfg.getAllPointIds().flatMap((from) => cfg.getPointConnect(from).map(({ id }) => [from, id] as const));
  const [from, to] = ways.find(
    ([a, b]) => !cfg.isCamp(a) && isFriendly(a) && !war.getPointCampId(b) && war.getPointTeamCount(b) === 0,
  )!;
  return [from, to];
}

/** Puts the player's teams onto points, and waits until the client knows. */
async function stand(...points: number[]): Promise<void> {
  for (const [index, point] of points.entries()) placeTeam(player(), player().userId, index, point);
  await vi.waitUntil(() => points.every((point, i) => war.getSelfTeamInfoByIndex(i)?.strongPointId === point));
}

async function openAt(path: string, point: number): Promise<Node> {
  openScreen<AnyScreen>(path, 'Canvas', point);
  return opened(path);
}

test('the map fills from its middle outwards, and a point leads to its details while the camps fight', async () => {
  const screen = await open(MAP, 'TopFullScreen');
  run(2);
  const points = screen.getComponentsInChildren(pvpColstarPointBig);
  expect([points[0].data, points.length, points.at(-1)!.data]).toEqual([2034, 38, 1002]);
  const { $MapDrag: map } = find(screen, '_map');
  const point = points.find(({ data }) => data === HOME)!;
  const { x, y } = point.node.worldPosition;
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const isFought = vi.spyOn(war, 'isAcitivyTime').mockReturnValue(false);
  map.tapped!({ x, y });
  expect(toast).toHaveBeenCalledWith('colstar_open_time');
  isFought.mockRestore();
  map.tapped!({ x, y });
  const info = await opened(INFO);
  expect(textOf(info, '_labCamp')).toBe('苍穹阵营');
  info.destroy();
  screen.destroy();
});

test.each(starMapButtons.map(({ node, open }) => ({ node, open })))(
  '$node leads somewhere',
  async ({ open: openIt }) => {
    const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
    const load = vi.spyOn(Invoke.Loader, 'loadPrefab').mockReturnValue();
    openIt();
    expect([load.mock.calls.length, toast.mock.calls.length]).toEqual([1, 0]);
  },
);

test('the locator shows one place after the other where the player’s teams stand', async () => {
  await stand(2001, 2001, 2003);
  const screen = await open(MAP, 'TopFullScreen');
  run(1);
  const { $MapDrag: map } = find(screen, '_map');
  const shown = vi.spyOn(map, 'glideTo');
  for (let i = 0; i < 3; i++) tap(find(screen, '_btnLocate'));
  expect(shown.mock.calls.map(([place]) => place)).toEqual([2001, 2003, 2001].map(cfg.pointToContentPos));
  screen.destroy();
});

test('arrows run where a team can attack, and stop when the point is taken', async () => {
  const [from, to] = wayOut();
  // The second team has nobody.
  await stand(HOME, from, HOME);
  expect(war.getSelfAtkPaths()).not.toHaveProperty(`${from}_${to}`);
  await stand(from, HOME, HOME);
  const screen = await open(MAP, 'TopFullScreen');
  const arrows = find(screen, '_arrows');
  const running = () => arrows.children.filter(({ active }) => active).length;
  run(3);
  expect(running()).toBeGreaterThan(0);
  vi.spyOn(war, 'getSelfAtkPaths').mockReturnValue({});
  Invoke.Event.emit(Event.pvpColstarPointUpdate, [to]);
  expect(running()).toBe(0);
  screen.destroy();
});

test('teams that can attack come first; one without tokens stays, else it takes the empty point', async () => {
  const [from, to] = wayOut();
  changeWar(player(), { strongPointMap: { [to]: { randomRewardId: 2 } } });
  await stand(HOME, HOME, HOME);
  const stuck = await openAt(ATTACK, to);
  expect(find(stuck, '_stuck').active).toBe(true);
  stuck.destroy();
  await stand(from, from, from);
  // The second team has nobody.
  const { atkAndDefMap } = Invoke.userData.getUserInfo().commonCountData!;
  atkAndDefMap![`${BATTLE_SCENE.PVP_COLSTAR}-1`] = [null, null, { formationId: 1, heroIdAliasList: ['h_6'] }];
  const dialog = await openAt(ATTACK, to);
  expect(find(dialog, '_stuck').active).toBe(false);
  const rows = find(dialog, '_scrollview').$ScrollViewE.getScrollviewDatas<{ teamIndex: number }>();
  expect(rows.map(({ teamIndex }) => teamIndex)).toEqual([0, 2, 1]);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const owned = vi.spyOn(Invoke.Bag, 'getPropertyCount').mockReturnValue(0);
  tap(find(dialog, '_btn'));
  expect([toast.mock.lastCall![0], asked]).toEqual(['colstar_atk_no', []]);
  owned.mockRestore();
  tap(find(dialog, '_btn'));
  await vi.waitUntil(() => war.getPointCampId(to) === HOME);
  expect([dialog.isValid, war.getPointSelfTeamIndexs(to), war.getPointRandomReward(to)]).toEqual([false, [0], 0]);
  // What was found there would cover the next screen.
  (await opened(REWARDS)).destroy();
});

test('mates’ teams come by tens, the best first, and go from the list when they leave home', async () => {
  const teams = MATES.flatMap(({ userId }) => [0, 1, 2].map((index) => ({ userId, index })));
  for (const [i, { userId, index }] of teams.entries()) placeTeam(player(), userId, index, i < 12 ? HOME : 2001);
  await vi.waitUntil(() => war.getPointTeamCount(HOME) === 12 + war.getPointSelfTeamIndexs(HOME).length);
  const dialog = await openAt(DISPATCH, 2003);
  const list = find(dialog, '_scrollview');
  const rows = () => list.$ScrollViewE.getScrollviewDatas<{ userId: number; teamIndex: number }>();
  await vi.waitUntil(() => rows().length === 10);
  const [best] = rows();
  expect(best).toMatchObject({ userId: MATES[0].userId, teamIndex: 0 });
  list.emit(ScrollEvent.BounceBottom);
  await vi.waitUntil(() => rows().length === 12);
  run(0.2);
  // A lost answer has it drawn anew: nothing goes while the server is asked.
  const drawn = vi.spyOn(list.$ScrollViewE, 'setScrollviewDatas');
  Invoke.Event.emit(PlayerEvent.missed, []);
  await vi.waitUntil(() => drawn.mock.calls.length === 2);
  expect(drawn.mock.calls.map(([datas]) => datas?.length)).toEqual([12, 12]);
  run(0.2);
  tap(find(dialog, '_btn'));
  await vi.waitUntil(() => {
    run(0.5);
    return rows().length === 11;
  });
  expect(war.getUserTeamInfoByIndex(best.userId, 0)!.strongPointId).toBe(2003);
  for (const { userId, index } of teams) placeTeam(player(), userId, index, 2001);
  await vi.waitUntil(() => {
    run(0.5);
    return rows().length === 0;
  });
  expect(find(dialog, '_labNobody').active).toBe(true);
  dialog.destroy();
});

test('a screen that outlasts the connection shows what went on meanwhile', async () => {
  const [, point] = wayOut();
  const info = await openAt(INFO, point);
  merge(player().data.colstarData, { mapDataMap: { strongPointMap: { [point]: { campId: 1002 } } } });
  await login();
  expect(textOf(info, '_labCamp')).toBe('赤焰阵营');
  info.destroy();
});

test('others take points and beat the player’s teams, which then are at home again', async () => {
  const held = () => cfg.getAllPointIds().filter((id) => war.getPointCampId(id)).length;
  const before = held();
  const { userId, index } = { userId: OTHERS.find(({ gameId }) => gameId === 2)!.userId, index: 0 };
  const [from, to] = wayOut();
  await stand(to);
  changeWar(player(), { strongPointMap: { [to]: { campId: HOME }, [from]: { campId: 1002 } } });
  endAttack(player(), { userId, index }, to, true);
  await vi.waitUntil(() => war.getPointCampId(to) === 1002);
  expect(war.getPointSelfTeamIndexs(HOME)).toContain(0);
  expect(pvpColstarLogMgr.getAllLogs().some(({ data }) => data.otherUserId === player().userId)).toBe(true);
  for (let i = 0; i < 60; i++) playOn(player());
  await vi.waitUntil(() => held() > before);
});

test('the own first team tells who fights in it, also as long as only the others were set up', async () => {
  const { atkAndDefMap } = player().data.userData.commonCountData!;
  atkAndDefMap!['30-1'] = [null, { formationId: 1, heroIdAliasList: ['h_2'] }];
  const query = { userId: player().userId, mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.PVP_COLSTAR };
  const { result } = await new Promise<{ result?: OtherLineUp }>((done) =>
    battleDataHelper.getOtherBattleData({ ...query, defaultMode: query.mode, defaultScene: BATTLE_SCENE.MAIN }, done),
  );
  const units = result!.list!.map((queue) => queue!.heroList.flatMap((unit) => unit?.idAlias ?? []));
  expect(units).toEqual([['h_1', 'h_3', 'h_4', 'h_5'], ['h_2']]);
});

test('a unit that is being tried on the main line stays there', async () => {
  const { atkAndDefMap } = player().data.userData.commonCountData!;
  delete atkAndDefMap!['30-1'];
  atkAndDefMap!['1-1'][0]!.heroIdAliasList = ['try_22406', 'h_2'];
  const hero = { ...player().data.bagData.heroMap.h_1, idAlias: 'try_22406' };
  const rentHeroData = { try_22406: { hero, endTime: Date.now() + 1e6, battles: { 1: { count: 0, limit: 0 } } } };
  player().changeUser({ rentHeroData } as never);
  await vi.waitUntil(() => Invoke.heroData.getDataByIdAlias('try_22406'));
  Object.assign(Invoke.userData.getUserInfo().commonCountData!.atkAndDefMap!, {
    '30-1': [],
    '1-1': atkAndDefMap!['1-1'],
  });
  const fighting = teamFor(player(), { userId: player().userId, index: 0 })!.heroes.map(({ data }) => data.idAlias);
  expect([unitsOf(0).map(({ idAlias }) => idAlias), fighting]).toEqual([['h_2'], ['h_2']]);
});

test('finds turn up where the player can take them', () => {
  const points = () => Object.values(player().data.colstarData.mapDataMap!.strongPointMap!);
  const camps = Array.from({ length: 60 }, () => {
    for (const point of points()) delete point.randomRewardId;
    playOn(player());
    return points().find(({ randomRewardId }) => randomRewardId)!.campId;
  });
  expect(camps).not.toContain(HOME);
});
