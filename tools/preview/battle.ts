import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import type { BattleEndInfo } from '@/battle/BattleSceneEndMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import type { BuffBody } from '@/battle/BattleStepRecord';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { BATTLE_PROCESS } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { reportOf, unitOf } from '@/testing/report';

const UNITS = [23401, 21401, 20405, 23406, 20401];
const SLOTS = [1, 2, 3, 5, 8];

const did = (i: number) => ({ atkHurt: 9000 - 1400 * i, defHurt: 2600 - 300 * i, atkAddHp: i === 2 ? 4200 : 0 });
const team = (teamId: number) =>
  SLOTS.map((pos, i) =>
    unitOf(10 * teamId + i, teamId, pos, { heroId: UNITS[(i + teamId) % UNITS.length], ...did(i) }),
  );

const totals = { atkHurt: 0, defHurt: 0, atkAddHp: 0, defAddHp: 0 };
const supports = (teamId: number) =>
  [7101, 7104].map((heroId, i) => ({ id: 100 * teamId + i, heroId, teamId, ...totals }));

const BUFFS = [9001, 9002, 9003, 9004].map((buffId, i) => ({ buffId, uniqueId: i, turn: i + 1, layer: 3 - i }));

/** The battle that samples of battle screens show, with all that a side can have. */
export function sampleBattle(): void {
  const ship = { techId: 1, skillGroupIds: [111, 121, 131], energy: 50 };
  const fight = {
    heroDataArr1: team(1),
    heroDataArr2: team(2),
    userData1: { nickname: 'Commander' },
    formationId1: 1,
    shipData1: ship,
    shipData2: ship,
    reinforceUnlockNum1: 3,
    reinforceUnlockNum2: 2,
    reinforceDataArr1: supports(1),
    reinforceDataArr2: supports(2),
    exSkillDataArr1: [{ id: 900, heroId: 1, teamId: 1 }],
    tacticsMap1: { tacticsType: 1, tacticsLevel: 3 },
  };
  const info = new PlayBattleInfo(reportOf([fight], { mapId: '1_10305_1_0' }));
  for (const buff of BUFFS) info.getCurPlayBattleData().addBuff({ ...buff, id: 10, teamId: 1 } as BuffBody);
  BattleInfoMgr.setCurPlayBattleInfo(info);
}

/** Level 60, and the last of its kinds. */
const BOSS = 30_067;

/** A battle against a boss that has taken some damage. */
export function sampleBossBattle(mapId = '11_1_1', damageShown = 0): void {
  const boss = unitOf(20, 2, 5, { heroId: BOSS, type: 3, hp: 2400, hpMax: 3000, rage: 60 });
  const info = new PlayBattleInfo(reportOf([{ heroDataArr1: team(1), heroDataArr2: [boss] }], { mapId }));
  info.damageShown = damageShown;
  const fight = info.getCurPlayBattleData();
  for (const buff of BUFFS) fight.addBuff({ ...buff, id: boss.id, teamId: 2, srcId: 0 });
  BattleInfoMgr.setCurPlayBattleInfo(info);
  BattleStateMgr.setBattleProcess(BATTLE_PROCESS.backBattleing);
}

/** What its result screens show. */
export function sampleResult(mapId = '1_10305_1_0'): BattleEndInfo {
  sampleBattle();
  const battleInfo = BattleInfoMgr.getCurPlayBattleInfo()!.getBattleInfo();
  const { level = 1 } = Invoke.userData.getUserInfo();
  const rewards = [1, 2, 3, 1001, 1102].map((id, i) => ({ id, num: 1200 - 200 * i }));
  return { uuid: '', mapId, bWin: true, rewards, beforeEndLevel: level - 1, beforeEndExp: 100, battleInfo };
}

/** Both sides of an arena battle with their points. */
export const samplePlayers = {
  userData1: { userId: 1, nickname: 'Commander', integral: 1520, modifyIntegral: 24 },
  userData2: { userId: 2, nickname: 'Orion', integral: 1480, modifyIntegral: -18 },
};
