/*
 * Plays whole stretches of the dimension war on the real map with a demo player: boxes, battles,
 * buffs and helpers. Battles aren't fought on screen; fight calls the start and end of the battle
 * mode directly and returns the units that took part. The tests share one login and therefore one
 * record, so what one leaves behind can reach the next.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { battleDataHelper } from '@/player/battleDataHelper';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { DimensionWarHelper as war } from './DimensionWarHelper';

const FOLDER = 'mainScene/prefabs/pveDimensionWar/';
const [MAP, BATTLE, SPOILS] = ['pveDimensionWar1', 'DimensionWarBattle', 'DimensionWarSpoils'].map(
  (name) => FOLDER + name,
) as [string, string, string];

await useDemo();
beforeAll(() => login());
beforeEach(() => {
  // Without this an unfinished battle could take the place of what a test wants to open.
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(false);
  // The result is returned so that the runner waits for the stage before the test begins.
  return stage(MAP, BATTLE, SPOILS);
});
afterEach(() => vi.restoreAllMocks());

const press = (node: Node, name: string): void => {
  run(0.6);
  tap(node.findDescendant(name)!);
};

/** Fights the battle of a node, as the line-up and the battle do; who took part comes back. */
async function fight(id: number, floorId: number, index: number) {
  const { start, end } = battleModes[BATTLE_SCENE.PVE_RIFT]!;
  // The parts after the first are the node's id, column and row: id 5 at 5_1 gives 14_5_5_1.
  const mapId = `14_${id}_${floorId}_${index}`;
  start!({ riftInfo: { id, floorId, index } } as CurEmbattleParam, () => {});
  // The battle counts as begun only when its map id is registered, and the saved result is read
  // after that.
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_RIFT)).toBe(mapId));
  const { heroDataArr1 = [] } = BattleStorageMgr.getSaveBattleInfo(mapId)!.result[0];
  await new Promise((settled) =>
    end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
  );
  // Places in the line-up can be empty, so entries without an idAlias are dropped.
  return heroDataArr1.filter((unit) => unit?.idAlias);
}

test('a box of stars shows what it holds, and hides it again', async () => {
  const map = await open(MAP, 'TopFullScreen');
  run(1);
  const box = map.findDescendant('_boxNode')!.children[3];
  const isShown = () => {
    press(box, '_btn');
    return map.findDescendant('_preview')!.active;
  };
  // The calls run from left to right, each with one tap on the same box: shown, hidden, shown
  // again.
  expect([isShown(), isShown(), isShown()]).toEqual([true, false, true]);
});

test('a won battle leaves a buff to choose, and the other nodes of its column are gone', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const map = await open(MAP, 'TopFullScreen');
  // The twenty nodes appear one after another, the last after 1.25 seconds, so by now all of them
  // stand.
  run(2);
  press(map.findDescendant('5_1')!, '_btn');
  const enemies = await opened(BATTLE);
  press(enemies, '_btnFight');
  expect(enemies.isValid).toBe(false);
  // The battle is fought with exactly what the map handed to the line-up.
  const { riftInfo } = goEmbattle.mock.lastCall![0];
  expect(riftInfo).toMatchObject({ floorId: 5, index: 1 });

  await fight(riftInfo!.id, 5, 1);
  expect(war.getDimensionWarData().randomBuff).toHaveLength(3);
  run(0.5);
  // While a buff is open only the chosen node of column 5 remains, so 5_0 and 5_2 are switched
  // off.
  expect(['5_0', '5_1', '5_2'].map((name) => map.findDescendant(name)!.active)).toEqual([false, true, false]);
  // The choice comes up when the result of the battle closes, which this event reports.
  Invoke.Event.emit(`battleEndWin_End${BATTLE_SCENE.PVE_RIFT}`);
  press(await opened(SPOILS), '_btn_select');
  await vi.waitFor(() => expect(war.getDimensionWarData().randomBuff).toHaveLength(0));
});

test('a buff waits after a battle that was taken up again, too, whose result closes as the map opens', async () => {
  Invoke.userData.getUserInfo().dimensionWarData!.randomBuff = [1, 4, 6];
  const { back } = battleModes[BATTLE_SCENE.PVE_RIFT]!;
  // The event is sent as soon as the map opens, which works only because the map listens from
  // onLoad on and not first in start.
  back!(parseMapId('14_5_5_1')!, {}, () => Invoke.Event.emit(`battleEndWin_End${BATTLE_SCENE.PVE_RIFT}`));
  await opened(SPOILS);
  // The record is shared, so the open buff is cleared for the test that follows.
  Invoke.userData.getUserInfo().dimensionWarData!.randomBuff = [];
});

test('who joins on the way fights along, as damaged as the last battle has left everybody', async () => {
  await new Promise<void>((joined) => war.getSuport(0, 20405, joined));
  const [helper] = war.getSupportHeroList();
  const { ATTACK: battleMode } = BATTLE_MODE;
  CurEmbattleMgr.initEmbattleInfo({ battleScene: BATTLE_SCENE.PVE_RIFT, battleMode }, () => {});
  const offered = CurEmbattleMgr.getEmbattleHeroList(true).map(({ idAlias }) => idAlias);
  // The helper must be on offer for the line-up before it can be saved in one.
  expect(offered).toContain(helper.idAlias);

  // The helper stands beside two of the player's own units, so both kinds are checked after the
  // battle.
  const list = [{ formationId: 1, heroIdAliasList: [helper.idAlias!, 'h_4', 'h_5'] }];
  const key = { mode: battleMode, scene: BATTLE_SCENE.PVE_RIFT };
  await new Promise<void>((saved) => battleDataHelper.setBattleData({ ...key, list }, () => saved()));
  // mapData is read by column and then row, here for node 7_1.
  const id = war.getDimensionWarData().mapData![7][1];
  const fighters = await fight(id, 7, 1);
  expect(fighters.map((unit) => unit?.idAlias)).toEqual(expect.arrayContaining([helper.idAlias, 'h_4', 'h_5']));
  for (const unit of fighters) {
    // The rate is the health left divided by the full health; a missing _hp counts as 0.
    expect(war.getHpRateByIdAlias(unit!.idAlias)).toBeCloseTo((unit!._hp ?? 0) / unit!.hpMax);
  }
  const { hpRate } = war.getHeroList(false).find(({ c_isTry }) => c_isTry)!;
  // The helper's entry in the list must carry the same rate as the record kept by idAlias.
  expect(hpRate).toBe(war.getHpRateByIdAlias(helper.idAlias!));
});
