import type { Written } from '@/core/written';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { afterLogin } from '@/net/loginSteps';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { RankType } from './rankTypes';

declare module '@/core/tables' {
  interface Tables {
    /** Milestones: once anybody on the server has reached one, everybody may claim its reward. */
    rankReward: RankMilestoneRow;
  }
}

declare module '@/player/userInfo' {
  interface CommonCountData {
    /** The milestones whose reward the player has claimed. */
    rankRewardRecord?: readonly (number | string)[];
  }
}

export interface RankMilestoneRow {
  id: number;
  /** The type of the ranking. */
  rank_id: number;
  /** The text key of the title, and what it says. */
  text: string;
  param: number | string;
  stats_bonus: readonly ItemAmount[];
}

/** Who was the first to reach a milestone. */
export interface FirstReacher {
  userId?: number;
  nickname?: Written;
  /** In milliseconds. */
  createTime: number;
  flag?: string | number;
}

export interface RankRewardListResult {
  data?: readonly { rankRewardId: number | string; reachUserInfo?: FirstReacher }[];
}

const SPACE_CHALLENGE = 47;

/** By red dot: the rankings in which something can be claimed. */
const REDS: readonly (readonly [Red, readonly RankType[]])[] = [
  [Red.RANK_REWARD_ING, [RankType.pointsRace, RankType.pointsRaceCross]],
  [Red.RANK_REWARD_ING_LOCAL, [RankType.pointsRace]],
  [Red.RANK_REWARD_ING_CROSS, [RankType.pointsRaceCross]],
  [Red.RANK_REWARD_VIR, [RankType.phantomHall]],
  [Red.RANK_REWARD_RACE, [RankType.race1, RankType.race2, RankType.race3, RankType.race4]],
  [Red.RANK_REWARD_RACE1, [RankType.race1]],
  [Red.RANK_REWARD_RACE2, [RankType.race2]],
  [Red.RANK_REWARD_RACE3, [RankType.race3]],
  [Red.RANK_REWARD_RACE4, [RankType.race4]],
  [Red.RANK_REWARD_RACE5, [RankType.race5]],
  [Red.RANK_REWARD_COMBAT, [RankType.combat]],
];

const isSame = (id: number | string, other: number | string): boolean => String(id) === String(other);

/** The milestones of the rankings: which of them the server says are reached, and which the player has claimed. */
@ofPlayer
export class rankHelper {
  static rankData: RankRewardListResult | null = null;

  static getRankRewardList(done?: () => void): void {
    ask<RankRewardListResult>('game.rankHandler.getRankRewardList', {}, (reached) => {
      rankHelper.rankData = reached;
      rankHelper.refreshReds();
      done?.();
    });
  }

  static refreshReds(): void {
    for (const red of [Red.RANKSPACE, ...REDS.map(([type]) => type)]) ReminderProxy.changeValue(red);
  }

  /** Who reached the milestone first; nothing while nobody has. */
  static getReached(id: number): { reachUserInfo?: FirstReacher } | undefined {
    return rankHelper.rankData?.data?.find(({ rankRewardId }) => isSame(rankRewardId, id));
  }

  static isReceived(id: number): boolean {
    const claimed = Invoke.userData.getUserInfo().commonCountData?.rankRewardRecord ?? [];
    return claimed.some((one) => isSame(one, id));
  }

  static isEnableReceiveByRankId(rankType: number): boolean {
    if (!rankHelper.rankData) return false;
    return Invoke.Config.getRowInfos('rankReward').some(
      ({ id, rank_id }) => rank_id === rankType && rankHelper.getReached(id) && !rankHelper.isReceived(id),
    );
  }
}

const isAnyClaimable = (types: readonly number[]): boolean => types.some(rankHelper.isEnableReceiveByRankId);

for (const [red, types] of REDS) ReminderProxy.registerCommand(red, () => Number(isAnyClaimable(types)));
ReminderProxy.registerCommand(Red.RANKSPACE, () =>
  Number(UnlockManager.getInstance().isUnlockByCfgId(SPACE_CHALLENGE) && isAnyClaimable([5])),
);
afterLogin(9, () => rankHelper.getRankRewardList());
