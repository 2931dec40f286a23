export enum RewardStatus {
  ahead = 0,
  due = 1,
  claimed = 2,
}

/** How far the player is in the wave assistance. */
export interface AssistanceData {
  /** Tries used, and tries granted. */
  battleCount?: number;
  canBattleCount?: number;
  /** Where the next run starts, unless it is the first one: that starts shortly before the best wave. */
  curWave?: number;
  maxWave?: number;
  bFirstBattle?: boolean;
  curTotalWave?: number;
  /** 1 for the totals whose reward was claimed. */
  waveRewardMap?: Record<number, number>;
  dayRewardStatus?: RewardStatus;
  helpRewardStatus?: RewardStatus;
  /** Those who have helped the player, and those whom the player has helped. */
  helpUserMap?: Record<string, number>;
  helpOtherUserMap?: Record<string, number>;
}
