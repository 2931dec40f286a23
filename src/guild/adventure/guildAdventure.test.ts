/*
 * Drives the guild's weekly adventure through the client against a demo server, with one player
 * who stays logged in for all the tests. State is changed on the server's side and reaches the
 * client with a push; the checks then read screens, helper results or the messages that were
 * shown. The clock stands on a Wednesday, so the week is open unless a test moves the time or
 * mocks the settlement.
 */
import { change } from '@demo/features/guild/guild';
import { exPower } from '@demo/features/units/exSkills';
import { useDemo } from '@demo/testing';
import { mapValues, pickBy } from 'es-toolkit';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { drag, type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { onWednesday } from '@/testing/day';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { guildAdventureData } from './guildAdventureData';
import { guildAdventureHelper } from './guildAdventureHelper';
import { guildAdventureNodePrefab } from './guildAdventureNodePrefab';

const FOLDER = 'mainScene/prefabs/guildPrefab/guildAdventure/';

// From Sunday evening to Monday morning the week is settled.
onWednesday();
const demo = await useDemo();
const player = demo.player('tester', 1);
/**
 * Looks a node up by its name on a screen. A row of a list is a screen of its own here, so buttons
 * inside rows need two steps: first the list, then the row.
 */
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
/**
 * Changes the guild's adventure record on the server, then sends an otherwise empty push. Await it
 * before reading client data, or the old record may still be there.
 */
const tell = (adventureData: object) => {
  change(player, { adventureData });
  return push(player, 'test', {});
};

beforeAll(() => login());
beforeEach(async () => {
  // Set again before each test, since restoreAllMocks takes it away after the one before.
  vi.spyOn(Invoke.Loader, 'loadSpineSkeleton').mockReturnValue();
  const names = ['guildAdventurePrefab', 'guildAdventureMapPrefab', 'guildAdventureNodePrefab'];
  await stage('public/prefabs/getItems', ...names.map((name) => FOLDER + name));
});
// Without this, a settlement mocked in one test would still hold in the next.
afterEach(() => vi.restoreAllMocks());

test('a member goes from the stage that runs to an enemy, and fights it', async () => {
  const list = await open(`${FOLDER}guildAdventurePrefab`);
  run(0.2);
  tap(nodeOf(nodeOf(list, '_stages').$ScrollViewE.getNodeItemByIndex(0)!, '_btnEnter'));
  const map = await opened(`${FOLDER}guildAdventureMapPrefab`);
  expect(list.isValid).toBe(false);
  run(2);

  const item = (key: string): Node =>
    nodeOf(map, '_buildLayer').children.find((node) => node.$guildAdventureMapItemPrefab.getData()!.keyId === key)!;
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  tap(item('14-6'));
  expect(toast).toHaveBeenLastCalledWith('9_guild_42');
  // The map moves under the finger, and the tap after it must still open the slot: a new touch
  // clears what the drag component remembers of the last one.
  drag(item('12-4'), 60, 0);
  tap(item('12-4'));
  const slot = await opened(`${FOLDER}guildAdventureNodePrefab`);
  const battle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockReturnValue();
  tap(nodeOf(slot, '_btnFight'));
  expect(battle).toHaveBeenCalledWith(
    expect.objectContaining({
      battleScene: BATTLE_SCENE.GUILD_ADV,
      guildAdvInfo: { enemyId: expect.any(Number), xy: '12-4', difficulty: 1 },
    }),
  );
});

// Calls the battle mode directly, without a battle scene. A fight is used up whether it is won or
// lost, but only a victory adds 20 to the player's score on the slot.
test('a victory wears the enemy down and counts for the day', async () => {
  const mode = battleModes[BATTLE_SCENE.GUILD_ADV]!;
  const slot = () => guildAdventureData.getMapDataByPosXy('12-4')!;
  const score = () => slot().userMap![player.userId];
  const before = [guildAdventureHelper.getFightsLeft(), score()];
  // Resolves with whatever the mode hands over for saving. The end is asked for only after that,
  // when the battle has begun.
  const report = new Promise((done) => vi.spyOn(BattleStorageMgr, 'saveBattleInfo').mockImplementation(done));
  const guildAdvInfo = { enemyId: slot().enemyId!, xy: '12-4', difficulty: 1 };
  mode.start!({ guildAdvInfo } as CurEmbattleParam, () => {});
  await report;
  const { bWin } = await new Promise<Settlement>((done) => mode.end!({} as PlayedBattle, done, () => {}));
  expect([guildAdventureHelper.getFightsLeft(), score()]).toEqual([before[0] - 1, before[1] + (bWin ? 20 : 0)]);
});

test('whoever had a part in the fall of the boss opens its boxes with those of the guards', async () => {
  const { adventureData } = Invoke.guildData.getData()!;
  const boss = Object.keys(adventureData!.mapData!).find((key) => adventureData!.mapData![key].enemyId === 41)!;
  // The boss counts for the player only because the user id is in killMemberList, and how much it
  // gives depends on the hours from beginTime to killBossTime.
  change(player, {
    adventureData: { mapData: { [boss]: { clear: 1 } }, killBossTime: Date.now(), killMemberList: [player.userId] },
  });
  await push(player, 'test', {});
  // Read before the request, since one request opens all the boxes: 3 are waiting, 3 rewards come
  // back, and 0 are left.
  const waiting = guildAdventureData.getBoxRewardNum();
  const rewards = await new Promise<unknown[]>((done) =>
    guildAdventureHelper.openTreasureBox(({ result }) => done(result!.rewards!)),
  );
  expect([waiting, rewards.length, guildAdventureData.getBoxRewardNum()]).toEqual([3, 3, 0]);
});

test('the boss is called open once its guards are beaten', async () => {
  const INFO = `${FOLDER}guildAdventureMapInfoPrefab`;
  await stage(INFO);
  // Builds a change that touches just the slots of one enemy. The keys are read from the client's
  // present map at each call.
  const ofKind = (enemyId: number, clear: number) =>
    mapValues(
      pickBy(Invoke.guildData.getData()!.adventureData!.mapData!, (slot) => slot.enemyId === enemyId),
      () => ({ clear }),
    );
  // Beside it lies a slot that members have cleared.
  await tell({ mapData: { '5-6': { clear: 1 }, ...ofKind(41, 0) } });
  const info = await open(INFO);
  const state = () => nodeOf(info, '_foes').$ScrollViewE.getNodeItemByIndex(3)!.findDescendant('_labState')!;
  const before = state().$i18nLabel.string;
  // The guards fall while the screen is open, so the label has to change through the push, without
  // opening the screen again.
  await tell({ mapData: ofKind(31, 1) });
  expect([before, state().$i18nLabel.string]).toEqual(['adventure_closed', 'adventure_open']);
});

/**
 * Opens the screen of the first slot that is open, with the map and stage as they are at the time
 * of the call.
 */
function openSlot(): Promise<Node> {
  const { stageInfo, mapData } = guildAdventureData.getMapData();
  return open(`${FOLDER}guildAdventureNodePrefab`, 'Canvas', (node) =>
    node.getComponent(guildAdventureNodePrefab)!.setData(mapData.find(({ isOpen }) => isOpen)!, stageInfo!),
  );
}

test('a slot tells apart a week that is settled from one without a stage', async () => {
  const slot = await openSlot();
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(false);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  // A beginTime of 1 lies before the last opening, so the guild has no current stage although no
  // settlement is going on. The second tap differs only in the mocked settlement, which must win
  // over the missing stage.
  await tell({ beginTime: 1 });
  tap(nodeOf(slot, '_btnFight'));
  vi.spyOn(guildAdventureHelper, 'isCalculateTime').mockReturnValue(true);
  tap(nodeOf(slot, '_btnFight'));
  expect(toast.mock.calls).toEqual([['adventure_notStarted'], ['9_guild_48']]);
});

test('whoever is promoted or demoted sees at once what he may do', async () => {
  const HALL = 'mainScene/prefabs/guildPrefab/guildPrefab';
  await stage(HALL);
  const slot = await openSlot();
  await tell({ beginTime: 1, moralePoint: 260 });
  const hall = await open(HALL, 'TopFullScreen');
  for (const [position, isLeader] of [
    [3, false],
    [2, true],
  ] as const) {
    // Position 3 may not lead, position 2 may. Both screens stay open throughout, so they have to
    // follow the push by themselves.
    await push(player, 'on_guild_change', { userMap: { [player.userId]: { position } } });
    expect(nodeOf(slot, '_btnSign').active).toBe(isLeader);
    // The reminder in the hall may change later than the push arrives, so it is waited for instead
    // of read at once.
    await vi.waitUntil(() => nodeOf(hall, '_red_adventure').active === isLeader);
  }
});

test('only leaders start a stage, in time and with enough morale', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  // Presses the right button of the question at once, so that a tap on start goes straight on to
  // the request.
  const question = vi.spyOn(tipsPrefab, 'show').mockImplementation(({ cbClickR }) => cbClickR?.());
  const paused = vi.spyOn(guildAdventureHelper, 'isCalculateTime').mockReturnValue(true);
  const { userId } = player;
  await tell({ beginTime: 1, moralePoint: 10 });
  const list = await open(`${FOLDER}guildAdventurePrefab`);
  run(0.2);
  const start = (): void => tap(nodeOf(nodeOf(list, '_stages').$ScrollViewE.getNodeItemByIndex(0)!, '_btnStart'));
  start();
  paused.mockReturnValue(false);
  await push(player, 'on_guild_change', { userMap: { [userId]: { position: 3 } } });
  start();
  await push(player, 'on_guild_change', { userMap: { [userId]: { position: 2 } } });
  start();
  // Each tap meets the next check in the order in which refusal makes them: the settlement, then
  // position 3, then 10 morale points against the cost of the stage.
  expect(toast.mock.calls.map(([key]) => key)).toEqual(['9_guild_48', '9_guild_51', '9_guild_55']);
  await tell({ moralePoint: 260 });
  start();
  expect(question).toHaveBeenCalledOnce();
  await opened(`${FOLDER}guildAdventureMapPrefab`);
  expect(guildAdventureData.getMapData().stageInfo?.id).toBe(1);
});

test('between two weeks the list says when the next one opens', async () => {
  const clock = vi.spyOn(Invoke.userData, 'getServerTime');
  const at = (time: string) => clock.mockReturnValue(Date.parse(`${time}+08:00`));
  at('2026-12-20T21:59:59');
  const list = await open(`${FOLDER}guildAdventurePrefab`);
  const words = (time: string) => {
    at(time);
    // The clock is mocked and doesn't move with run; a little more than a second just gives the
    // label time to be written again.
    run(1.1);
    return nodeOf(list, '_labTime').$i18nLabel.string;
  };
  // Both edges still count as open. At 22:00:00 the settlement isn't past yet; a second later the
  // next one is 13 days and 17 hours after the last opening, more than a week, so the pause
  // begins. At 05:00:00 on Monday the new opening counts at once.
  const told = ['2026-12-20T22:00:00', '2026-12-20T22:00:01', '2026-12-21T05:00:00'].map(words);
  expect(told).toEqual(['9_guild_15', '7_activity37', '9_guild_15']);
});

test('the guild knows how strong the player has become', async () => {
  const request = { combat: 7_654_321, heroAliasArr: [], campCombatMap: {}, heroHighestCombat: {} };
  Invoke.Net.request('game.attrHandler.updateUserCombat', request);
  const own = () => Invoke.guildData.getData()?.userMap[player.userId]?.userData;
  // The guild's record gets the new strength some time after the request, with the power from
  // exPower added to the number that was sent.
  await vi.waitFor(() => expect(own()?.combatArr).toEqual([7_654_321 + exPower(player)]));
});
