/*
 * Builds battle reports as plain data: reportOf wraps fights, a fight's recordArr takes the
 * records of strike, and strike carries the targets that hit makes. By default team 1 strikes team
 * 2, both from position 5, as the two units stand. Overrides are spread last and replace whole
 * fields.
 */
import type { BattleHeroData, BattleInfo, BattleResultData } from '@/battle/BattleInfo';
import type { BattleStepRecord, SkillBody, SkillTarget } from '@/battle/BattleStepRecord';

/*
 * The smallest battle reports: two units face each other, and what a test is about is written over that.
 *
 *     const report = reportOf([{ recordArr: [{ round: 1 }, strike(1, [hit(2, -30, 70)])] }]);
 */

export const unitOf = (
  id: number,
  teamId: number,
  pos: number,
  more: Partial<BattleHeroData> = {},
): BattleHeroData => ({
  id,
  idAlias: '',
  heroId: 1000 + id,
  type: 0,
  driverId: 0,
  teamId,
  pos,
  hp: 100,
  hpMax: 100,
  level: 10,
  star: 1,
  steps: 0,
  syncLevel: 0,
  rage: 0,
  rageMax: 100,
  atkHurt: 0,
  defHurt: 0,
  atkAddHp: 0,
  defAddHp: 0,
  ...more,
});

/**
 * winTeamId stands in the report and in each fight, and neither follows from the other.
 */
export const reportOf = (fights: Partial<BattleResultData>[] = [{}], more: Partial<BattleInfo> = {}): BattleInfo => ({
  version: 1,
  mapId: '11_3_7',
  beginTimestamp: 0,
  winTeamId: 1,
  result: fights.map((fight) => ({
    winTeamId: 1,
    round: 1,
    heroDataArr1: [unitOf(1, 1, 5)],
    heroDataArr2: [unitOf(2, 2, 5)],
    recordArr: [],
    ...fight,
  })),
  ...more,
});

/**
 * Nothing is calculated: hp and surplusHp must be given so that they fit together.
 */
export const hit = (id: number, hp: number, surplusHp: number, more: Partial<SkillTarget> = {}): SkillTarget => ({
  id,
  teamId: 2,
  pos: 5,
  hp,
  surplusHp,
  ...more,
});

export const strike = (id: number, targets: SkillTarget[] = [], more: Partial<SkillBody> = {}): BattleStepRecord => ({
  skill: { skillId: 100, id, teamId: 1, pos: 5, surplusHp: 100, defHeroInfoArr: targets, ...more },
});
