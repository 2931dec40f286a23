/*
 * Fights battles of the main line as a demo player and checks how the client ends them: rewards
 * and progress after a win, no needless request for a report it has played, and a battle given up
 * on both sides. `fought` has to finish before `settle` or `giveUpBattle`, since they need the map
 * id of a battle that is waiting. The statistics are checked on a made-up report, without such a
 * battle.
 */
import { closeBattle, fightBattle } from '@demo/battle/battles';
import { npcGroup } from '@demo/battle/monsters';
import { useDemo } from '@demo/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { reportOf, unitOf } from '@/testing/report';
import { BattleInfoMgr } from './BattleInfoMgr';
import { type BattleEndInfo, BattleSceneEndMgr } from './BattleSceneEndMgr';
import { BattleStorageMgr } from './BattleStorageMgr';
import { BattlingDataMgr } from './BattlingDataMgr';
import { PlayBattleInfo } from './PlayBattleInfo';

const demo = await useDemo();
const player = () => demo.player('pilot', 1);
const stageId = () => Invoke.mainLineData.getThreadId() ?? 0;

/** A battle for the present event of the main line that the player has seen to its end. */
async function fought(level: number): Promise<string> {
  // The leading 1 is the scene that the poll below asks for; the second part is the present event.
  const mapId = `1_${stageId()}_1_0`;
  fightBattle(player(), mapId, npcGroup(level));
  // The client learns of the battle some time after the call, so this waits until it is known
  // there.
  await expect.poll(() => BattlingDataMgr.getBattlingMapIdByScene(1)).toBe(mapId);
  return mapId;
}

/**
 * Turns the two callbacks into a promise, so that a failed settlement fails the test.
 */
const settle = (mapId: string, uuid = ''): Promise<BattleEndInfo> =>
  new Promise((settled, failed) => BattleSceneEndMgr.endBattle(uuid, mapId, settled, failed));

beforeEach(() => login('pilot'));

test('a won event of the main line brings its rewards, and the player on', async () => {
  // Has to be read before settling, which moves the player on.
  const before = stageId();
  const mapId = await fought(1);
  const { bWin, rewards, battleInfo } = await settle(mapId);
  expect([bWin, rewards.length > 0, battleInfo?.mapId]).toEqual([true, true, mapId]);
  expect([stageId() > before, BattlingDataMgr.checkBackBattling(1)]).toEqual([true, false]);
  // The saved report must be gone once the battle is settled.
  expect(BattleStorageMgr.getSaveBattleInfo(mapId)).toBeNull();
});

test('a report that was played while the line was lost is not fetched again at its end', async () => {
  const mapId = await fought(1);
  // Takes the saved report before the new login, as a client would that was playing it when the
  // line was lost.
  const played = new PlayBattleInfo(BattleStorageMgr.getSaveBattleInfo(mapId)!);
  BattleInfoMgr.setCurPlayBattleInfo(played);
  await login('pilot');
  // Set after the login, so that the requests recorded are those of the settlement.
  const ask = vi.spyOn(Invoke.Net, 'request');
  const { battleInfo } = await settle(mapId, played.getLastUuid());
  expect([battleInfo, ask.mock.calls]).toEqual([played.getBattleInfo(), []]);
});

test('a battle that was given up is over on both sides', async () => {
  const mapId = await fought(1);
  await new Promise((done, failed) => BattleSceneEndMgr.giveUpBattle(mapId, done, failed));
  // `parseInt` stops at the first underscore, so `1_…` gives scene 1. Undefined shows that the
  // player's side has no such battle left to close.
  expect(closeBattle(player(), Number.parseInt(mapId, 10), mapId)).toBeUndefined();
});

test('the statistics name up to six units of each fight', () => {
  // An empty slot in the middle keeps its place: the third unit stays `hero_id_3`, while slot 2
  // and the slots past the list's end give 0. Without a ship, `tech_id` is 0 too.
  const heroDataArr1 = [unitOf(1, 1, 1), null, unitOf(3, 1, 3)];
  const [team] = BattleSceneEndMgr._get_TASDK_teams(reportOf([{ heroDataArr1, formationId1: 2 }]));
  expect(team).toMatchObject({
    formation_id: 2,
    hero_id_1: 1001,
    hero_id_2: 0,
    hero_id_3: 1003,
    hero_id_6: 0,
    tech_id: 0,
  });
});
