import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { reportOf, unitOf } from '@/testing/report';

const UNITS = [23401, 21401, 20405, 23406, 20401];
const SLOTS = [1, 2, 3, 5, 8];

const team = (teamId: number) =>
  SLOTS.map((pos, i) => unitOf(10 * teamId + i, teamId, pos, { heroId: UNITS[(i + teamId) % UNITS.length]! }));

/** The battle that samples of battle screens show. */
export function sampleBattle(): void {
  const userData1 = { nickname: 'Commander' };
  const fight = { heroDataArr1: team(1), heroDataArr2: team(2), userData1, formationId1: 1 };
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([fight], { mapId: '1_10305_1_0' })));
}
