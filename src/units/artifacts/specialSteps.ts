import { sum } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { pveForgottenLandHelper } from '@/modes/pve/forgotten_land/pveForgottenLandHelper';
import { pvePhantomHallHelper } from '@/modes/pve/phantom_hall/pvePhantomHallHelper';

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

/** By `effect_type`; 5 has nothing that it could count. */
const COUNTERS: Record<number, (info: Counters, param: number) => number | undefined> = {
  1: (_, hall) => pvePhantomHallHelper.getPveProgress(hall),
  2: () => sum(Object.values(pveForgottenLandHelper.getSerData().dunStarMap ?? {})),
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

/** How far the player is in what a special bonus counts. */
export const specialProgress = (effectType: number, param: number): number =>
  COUNTERS[effectType]?.(Invoke.userData.getUserInfo() as Counters, param) ?? 0;
