/*
 * Tests the guild boss against a demo server: the questions before a fight or sweep, the boss
 * screen, a whole battle and the rankings. Most tests set the player's tries on the server side,
 * push a guild change to the client and then read what the client shows or asks. One demo player
 * serves the whole file, and only the spies are undone after each test, so a test sets the state
 * it depends on or compares with values read beforehand.
 */
import { fightBattle } from '@demo/battle/battles';
import { npcGroup } from '@demo/battle/monsters';
import { guildOf } from '@demo/features/guild/guild';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { asToastPrefab } from '@/player/asToastPrefab';
import { getLocalRankList } from '@/rankings/rankList';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { challengeBoss, sweepBoss } from './bossTries';
import { guildBossPrefab } from './guildBossPrefab';
import { guildBossRanksPrefab } from './guildBossRanksPrefab';

const FOLDER = 'mainScene/prefabs/guildPrefab/';

const demo = await useDemo();
const player = demo.player('tester', 1);

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const textOf = (screen: Node, name: string): string => nodeOf(screen, name).$Label.string;

beforeAll(() => login());
// The boss screen loads guildBossRankPrefab by itself and a sweep opens getItems, so both have to
// be staged along with it.
beforeEach(() =>
  stage('public/prefabs/getItems', ...['guildBossPrefab', 'guildBossRankPrefab'].map((n) => FOLDER + n)),
);
afterEach(() => vi.restoreAllMocks());

/** What the player is asked or told on the way, and whether the way ends with a fight or a sweep. */
function wayOf(act: (done: () => void) => void): string[] {
  // Each call spies anew with its own array, so a test can call this twice without mixing the two
  // ways. Everything up to the fight or sweep has to run synchronously, since the array is
  // returned at once.
  const way: string[] = [];
  vi.spyOn(asToastPrefab, 'show').mockImplementation((key, params = [], _options, confirmed) => {
    // The first parameter is dropped: the item's picture in a question with a price, the best
    // damage in that of a free sweep. What stays of a price question is its number and the paid
    // tries left, as in "7_guild52 50 2".
    way.push([key, ...params.slice(1)].join(' '));
    // Every question is answered with yes, so the way goes on to its end.
    confirmed?.();
  });
  vi.spyOn(TooltipText, 'i18nShow').mockImplementation((key) => void way.push(String(key)));
  vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(({ guildBossInfo }) => {
    way.push(`fight ${guildBossInfo?.bossId}`);
  });
  // Only sweepBoss uses the callback; challengeBoss ignores it and ends in goEmbattle.
  act(() => way.push('sweep'));
  return way;
}

// Two free tries, and two more for 50 and 100 diamonds.
test.each([
  [0, 0, ['fight 2'], ['4_guild134']],
  [1, 0, ['fight 2'], ['7_guild58', 'sweep']],
  [2, 0, ['7_guild52 50 2', 'fight 2'], ['7_guild53 50 2', 'sweep']],
  [3, 0, ['7_guild52 100 1', 'fight 2'], ['7_guild53 100 1', 'sweep']],
  [4, 0, ['4_guild134'], ['4_guild134']],
  [1, 3, ['7_guild81', 'fight 2'], ['7_guild81', '7_guild58', 'sweep']],
])('after %i tries, and with %i bosses beaten today', async (challengeCount, everyDayKillBossCount, fight, sweep) => {
  player.changeUser({ userBossMap: { 2: { challengeCount } } });
  await push(player, 'on_guild_change', { guildBossMap: { everyDayKillBossCount } });
  expect(wayOf(challengeBoss)).toEqual(fight);
  expect(wayOf(sweepBoss)).toEqual(sweep);
});

test('a beaten boss can be looked at, and a sweep hurts the present one', async () => {
  player.changeUser({ userBossMap: { 2: { challengeCount: 1, maxDefHurt: 300_000 } } });
  await push(player, 'on_guild_change', {});
  const screen = await open(`${FOLDER}guildBossPrefab`, 'TopFullScreen');
  run(0.5);
  // Index 0 is a boss before the present one, so it shows no health and no fight panel.
  tap(nodeOf(screen, '_bosses').$ScrollViewE.getNodeItemByIndex(0)!);
  expect([textOf(screen, '_labHp'), nodeOf(screen, '_fight').active]).toEqual(['0%', false]);
  vi.spyOn(asToastPrefab, 'show').mockImplementation((_key, _params, _options, confirmed) => confirmed?.());
  screen.getComponent(guildBossPrefab)!._onBtnSweepTouchEnd();
  // The rewards open only once the server has answered, so waiting for them keeps the checks below
  // from running too early.
  (await opened('public/prefabs/getItems')).destroy();
  // The screen has gone back from the beaten boss to the present one, with its health already
  // reduced.
  expect([textOf(screen, '_labHp'), nodeOf(screen, '_fight').active]).toEqual(['67.22%', true]);
  expect(Invoke.userData.getUserInfo().userBossMap?.['2']?.challengeCount).toBe(2);
});

// Health of 0 stands for a boss that nobody has hit yet, hence 100%. 90 of 900 gives "10.00",
// which is shortened to 10%.
test.each([
  [{ hp: 0, hpMax: 900 }, '100%'],
  [{ hp: 600, hpMax: 900 }, '66.67%'],
  [{ hp: 90, hpMax: 900 }, '10%'],
])('a boss with %o has %s left', async (bossHpMap, share) => {
  await push(player, 'on_guild_change', { guildBossMap: { bossHpMap } });
  expect(textOf(await open(`${FOLDER}guildBossPrefab`, 'TopFullScreen'), '_labHp')).toBe(share);
});

test('a fight takes a try and hurts the boss as its result tells, which counts in the ranking', async () => {
  const ranked = () =>
    new Promise<number>((done) => getLocalRankList({ type: 501 }, ({ integral }) => done(Number(integral))));
  // The values before the fight are read, not assumed, so that the checks below compare
  // differences only.
  const hurtBefore = await ranked();
  const mode = battleModes[BATTLE_SCENE.GUILD_BOSS]!;
  const tries = () => Invoke.userData.getUserInfo().userBossMap?.['2']?.challengeCount;
  const hull = () => guildOf(player).guildBossMap!.bossHpMap!.hp;
  const [before, hullBefore] = [tries()!, hull()];
  // The spy must be in place before the start, because the battle that the server sends is caught
  // where it would be saved.
  const report = new Promise<BattleInfo>((done) =>
    vi.spyOn(BattleStorageMgr, 'saveBattleInfo').mockImplementation(done),
  );
  mode.start!({ guildBossInfo: { bossId: 2 } } as CurEmbattleParam, () => {});
  const battleInfo = await report;
  const told = vi.fn();
  Invoke.Event.on(EventKeyEnum.GUILD_BOSS_BATTLE, told);
  const { mapId } = battleInfo;
  const played = { uuid: battleInfo.result[0].uuid!, mapId, place: parseMapId(mapId)!, battleInfo };
  // The event is emitted in the same synchronous run that settles the battle, so it has been sent
  // by the time this await resumes.
  const settlement = await new Promise<Settlement & { totalDamage: number }>((done) =>
    mode.end!(played, done as (settlement: Settlement) => void, () => {}),
  );
  expect([tries(), settlement.rewards?.length]).toEqual([before + 1, 2]);
  expect(told).toHaveBeenCalledWith(battleInfo.result[0]);
  const { totalDamage } = settlement;
  // The same damage is added to the player's score and taken from the boss.
  expect([await ranked(), hull()]).toEqual([hurtBefore + totalDamage, hullBefore - totalDamage]);
});

test('whoever has left a fight goes on with it instead of paying for another one', async () => {
  // With 3 tries used, a new fight would ask for 100 diamonds; the empty way proves that no
  // question came.
  player.changeUser({ userBossMap: { 2: { challengeCount: 3 } } });
  fightBattle(player, '17_2', npcGroup(1));
  await push(player, 'on_guild_change', {});
  expect(wayOf(challengeBoss)).toEqual([]);
  expect(BattleStateMgr.isPlayingBattleScene(BATTLE_SCENE.GUILD_BOSS)).toBe(true);
});

test('nobody reads a score of his guild before its ranking is known', async () => {
  const path = `${FOLDER}guildBossRanksPrefab`;
  await stage(path);
  const ranks = (await open(path, 'TopFullScreen')).getComponent(guildBossRanksPrefab)!;
  const score = (): string => ranks.$ui._own.findDescendant('_labScore')!.$Label.string;
  // An empty score counts as not yet there, so this waits until the first ranking has arrived.
  await vi.waitUntil(score);
  // From here on no request is answered. Spying any earlier would keep the first score from ever
  // appearing.
  vi.spyOn(Invoke.Net, 'request').mockReturnValue();
  const { $ScrollViewE: tabs } = ranks.$ui._rankToggleContainerMain.findDescendant('_rankTabs')!;
  tap(tabs.getNodeItemByIndex(tabs.getScrollviewDatas().length - 1)!);
  expect(score()).toBe('');
});
