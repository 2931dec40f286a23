import { sum } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { mergeAttr, sumAttr, toUnitAttr } from '@/units/data/attributes';
import type { AttrMap } from '@/units/data/HeroRecord';
import type { RelicStarRow } from '../relic/relicAttributes';

/** What grows with something that the player does. */
export interface SpecAddInfo {
  /** Steps reached, maybe more than count, and those that do. */
  haveNum: number;
  maxNum: number;
  /** What each of them adds. */
  attrMap: AttrMap;
}

type Counts = Readonly<Record<string, number>>;

/** What the player's record counts, as far as the server has begun to. */
interface Counters {
  loginDayCount?: number;
  userBossChallengeCount?: number;
  commonCountData?: { planeBossKillCount?: number };
  pvpIngData?: { totalWinCount?: number };
  dispatchData?: { totalQualityClearMap?: Counts };
  experimentData?: { typeCountMap?: Counts };
  friendHelpData?: { rentCount?: number; borrowCount?: number };
  annihilationData?: { battleScoreMap?: Counts };
  userArenaData?: { totalWinCount?: number };
  everydayBattleData?: { totalBattleCount?: number };
  pvpMineData?: { layer?: number };
  userColstarData?: { totalBattleWinCount?: number };
  thunderSpaceData?: { totalBattleWinCount?: number };
}

/** Of entries whose grade is at least so high. */
const sumFrom = (counts: Counts = {}, least: number, gradeOf: (key: string) => number = Number): number =>
  sum(Object.entries(counts).map(([key, count]) => (gradeOf(key) >= least ? count : 0)));

/** "stage_grade" */
const secondPart = (key: string): number => Number(key.split('_')[1] ?? 0);

/** By `effect_type`; modes add what they count themselves. */
export const specialCounters: Record<number, (info: Counters, param: number) => number | undefined> = {
  3: ({ commonCountData }) => commonCountData?.planeBossKillCount,
  4: ({ loginDayCount }) => loginDayCount,
  6: ({ pvpIngData }) => pvpIngData?.totalWinCount,
  7: ({ dispatchData }, quality) => sumFrom(dispatchData?.totalQualityClearMap, quality),
  8: ({ experimentData }, type) => sumFrom(experimentData?.typeCountMap, type),
  9: ({ friendHelpData: { rentCount = 0, borrowCount = 0 } = {} }) => rentCount + borrowCount,
  10: ({ annihilationData }, grade) => sumFrom(annihilationData?.battleScoreMap, grade, secondPart),
  11: ({ userArenaData }) => userArenaData?.totalWinCount,
  12: ({ userBossChallengeCount }) => userBossChallengeCount,
  13: ({ everydayBattleData }) => everydayBattleData?.totalBattleCount,
  14: ({ pvpMineData }) => pvpMineData?.layer,
  15: ({ userColstarData }) => userColstarData?.totalBattleWinCount,
  16: ({ thunderSpaceData }) => thunderSpaceData?.totalBattleWinCount,
};

/** The special bonus of a relic's or an artifact's star. */
export function specialBonus(row: RelicStarRow | null): SpecAddInfo {
  const { effect_type = 0, param1 = 0, param2 = 0, max_num = 0, attr } = row ?? {};
  const count = specialCounters[effect_type];
  if (!count || !param2) return { haveNum: 0, maxNum: 0, attrMap: {} };
  const progress = count(Invoke.userData.getUserInfo() as Counters, param1) ?? 0;
  return { haveNum: Math.floor(progress / param2), maxNum: max_num, attrMap: sumAttr(attr || []) };
}

/** What the special bonuses of these stars add to every unit. */
export function sumSpecialBonuses(rows: readonly (RelicStarRow | null)[]): AttrMap {
  const sum: AttrMap = {};
  for (const { haveNum, maxNum, attrMap } of rows.map(specialBonus)) mergeAttr(sum, attrMap, Math.min(haveNum, maxNum));
  return toUnitAttr(sum);
}
