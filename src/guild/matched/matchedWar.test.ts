import { duelOf } from '@demo/features/guild/matchedWar';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { guildWar2ConditionItemPrefab } from './guildWar2ConditionPrefab';
import { guildWar2Helper } from './guildWar2Helper';
import { guildWar2HeroItemPrefab } from './guildWar2ItemPrefab';
import { type Enemy, membersOf, pagesOf, startPage } from './matchPages';

const FOLDER = 'mainScene/prefabs/guildPrefab/guildwar2/';
const BATTLE = `${FOLDER}guildWar2BattlePrefab`;
const HALL = 'mainScene/prefabs/guildPrefab/guildPrefab';

const demo = await useDemo();
const player = demo.player('tester', 1);
const ui = (screen: Node) => screen.getComponent(Diza)!.$ui;

beforeAll(() => login());
beforeEach(async () => {
  const screens = ['guildWar2Prefab', 'guildWar2EnemyPrefab', 'guildWar2BattlePrefab', 'guildWar2ConditionPrefab'];
  await stage(HALL, 'public/prefabs/getItems', ...screens.map((name) => FOLDER + name));
});
afterEach(() => vi.restoreAllMocks());

const enemy = (hp: number, combat: number): Enemy => ({ strEnemyKey: `${combat}`, userId: combat, hp, combat });

test.each([
  ['the first whom the player can beat', [9, 8, 7, 6, 5, 4, 1.2, 1].map((combat) => enemy(3, combat)), 1],
  ['the first who still stands', [...Array(6).fill(enemy(0, 9)), ...Array(6).fill(enemy(1, 8))], 1],
  ['the last when all are beaten', Array(12).fill(enemy(0, 9)), 1],
  ['none without enemies', [], 0],
])('the screen opens at the page of %s', (_who, members, page) => {
  expect(startPage(pagesOf(members), 1)).toBe(page);
});

const members = (): Enemy[] => membersOf(guildWar2Helper.getPairs()!.attack);

test('an enemy is fought, loses points and leaves the player one battle less', async () => {
  const mode = battleModes[BATTLE_SCENE.GUILD_WAR_NEW]!;
  const { strEnemyKey } = members().find(({ hp }) => hp === 3)!;
  const report = new Promise((done) => vi.spyOn(BattleStorageMgr, 'saveBattleInfo').mockImplementation(done));
  const [before] = guildWar2Helper.getChallenges();
  mode.start!({ guildWarInfo: { strEnemyKey, layer: 2, bSkip: false } } as CurEmbattleParam, () => {});
  await report;
  expect(guildWar2Helper.getChallenges()[0]).toBe(before - 1);
  const settled = new Promise<Settlement>((done) =>
    mode.end!({ mapId: `29_${strEnemyKey}` } as PlayedBattle, done, () => {}),
  );
  const { bWin } = await settled;
  expect(members().find((one) => one.strEnemyKey === strEnemyKey)!.hp).toBe(bWin ? 1 : 3);
});

test('the hall tells of a battle, then of a reward, then of nothing', async () => {
  const hall = await open(HALL, 'TopFullScreen');
  const { _red_war, _labRed_war } = ui(hall);
  const badge = () => _red_war.active && _labRed_war.$Label.string;
  expect(badge()).toBe('可挑战');
  player.changeUser({ userNewGVGData: { todayBattleCount: 5 } });
  await vi.waitUntil(() => badge() === '领取奖励');
  netTaskHelper.receive({ taskIds: [guildWar2Helper.getTaskData().arr[0].taskId] }, () => {});
  await vi.waitUntil(() => badge() === false);
  player.changeUser({ userNewGVGData: { todayBattleCount: 1 } });
});

test('the list of the own members follows a change that hits both guilds', async () => {
  const list = await open(`${FOLDER}guildWar2ConditionPrefab`, 'Canvas');
  const row = list.getComponentsInChildren(guildWar2ConditionItemPrefab).find(({ data }) => data!.hp > 0)!;
  const defeated = { enemyMemberData: { [row.data!.strEnemyKey]: { hp: 0 } } };
  const own = Invoke.guildData.getData()!.guildId;
  const enemy = Invoke.guildData.getGuildWar2Data()!.matchDataMap![own];
  const [{ strEnemyKey, hp }] = members() as [Enemy];
  const pvpDataMap = {
    [`${own}_${enemy}`]: { enemyMemberData: { [strEnemyKey]: { hp } } },
    [`${enemy}_${own}`]: defeated,
  };
  await push(player, 'on_new_gvg_change', { pvpDataMap });
  run(0.1);
  // Rows that scroll in are filled anew.
  ui(list)._scrollviewRecord.$ScrollViewE.refresh();
  expect(ui(row.node)._txt_tip.active).toBe(true);
});

test('each lost point takes away the hardest way to fight, and what is closed does nothing', async () => {
  const screen = await open(`${FOLDER}guildWar2Prefab`, 'TopFullScreen');
  (await opened(`${FOLDER}guildWar2EnemyPrefab`)).destroy();
  const cells = screen.getComponentsInChildren(guildWar2HeroItemPrefab);
  const weak = cells.find(({ data }) => data?.hp === 2)!;
  weak._onTouchEnd();
  const battle = await opened(BATTLE);
  const options = [0, 1, 2].map((i) => ui(battle)[`_btn_property${i}`]);
  const isBright = () => options.map(({ color }) => color.r === 255);
  expect(isBright()).toEqual([true, true, false]);
  // Below waits the line-up from which the player came.
  const edited = { battleScene: BATTLE_SCENE.MAIN, mainSceneParam: { threadId: 1, id: 1, back: false } };
  CurEmbattleMgr.setCurEmbattleParam(edited);
  const start = vi.spyOn(BattleSceneStartMgr, 'fight').mockReturnValue(false);
  tap(options[2]);
  expect(start).not.toHaveBeenCalled();

  // Somebody else of the guild was faster.
  const { strEnemyKey } = weak.data!;
  const [pair] = Object.keys(duelOf(player).record.pvpDataMap!);
  const hit = (hp: number) =>
    push(player, 'on_new_gvg_change', { pvpDataMap: { [pair]: { enemyMemberData: { [strEnemyKey]: { hp } } } } });
  await hit(1);
  expect(isBright()).toEqual([true, false, false]);
  // A battle that was left half-way goes on first.
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValueOnce(true).mockReturnValue(false);
  tap(options[0]);
  expect(start).not.toHaveBeenCalled();
  tap(options[0]);
  expect(start.mock.calls).toMatchObject([[{ guildWarInfo: { strEnemyKey, layer: 1, bSkip: false } }]]);
  expect(CurEmbattleMgr.getCurEmbattleParam()).toMatchObject(edited);
  expect(weak.data!.hp).toBe(1);
  // A new login brings the same war, as it is by now. Whoever is defeated is fought at plain strength.
  const { record } = duelOf(player);
  record.pvpDataMap![pair].enemyMemberData![strEnemyKey].hp = -1;
  await push(player, 'on_new_gvg_data', { newGVGData: record });
  expect([screen.isValid, battle.isValid]).toEqual([true, true]);
  expect(isBright()).toEqual([false, true, false]);
  tap(options[0]);
  expect(start).toHaveBeenCalledOnce();

  await push(player, 'on_new_gvg_change', { pvpDataMap: {}, matchDataMap: {} });
  expect([screen.isValid, battle.isValid]).toEqual([false, false]);
  expect(Invoke.guildData.getGuildWar2Data()?.matchDataMap).toEqual({});
});

test('who waits for the next fighting period sees it begin, also if the page slept until then', async () => {
  const now = Invoke.userData.getServerTime();
  const [before, next] = [-2, 1].map((hours) => [now + hours * 3_600_000, now + (hours + 1) * 3_600_000] as const);
  vi.spyOn(Invoke.guildData, 'getGuildWar2Data').mockReturnValue({
    ...Invoke.guildData.getGuildWar2Data()!,
    timeRangeArr: [before, next] as never,
  });
  const { _fiinishTime } = ui(await open(`${FOLDER}guildWar2Prefab`));
  const isWaiting = !_fiinishTime.active;
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(next[0]);
  run(1.1);
  expect([isWaiting, _fiinishTime.active]).toEqual([true, true]);
});
