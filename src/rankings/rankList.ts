import type { ItemAmount } from '@/bag/ItemAmount';
import type { Written } from '@/core/written';
import { ask } from '@/net/ask';
import type { PlayerHead } from '@/player/headPrefab';
import type { RankType } from './rankTypes';

/** A player or a guild in a ranking. */
export interface RankEntry extends PlayerHead {
  /** 0 for those who have none. */
  rank: number;
  nickname?: Written;
  gender?: string;
  /** The game server. */
  gameId?: number;
  /** The score; rankings by two figures have another. */
  integral: number | string;
  integral2?: number | string;
  click?: number;
  /** Robots have no card. */
  bRobot?: boolean;
  guildId?: number;
  guildName?: Written;
  guildFlag?: string;
}

/** A ranking, with the player's own place and score. */
export interface RankListResult {
  rank: number;
  integral: number | string;
  integral2?: number | string;
  integral3?: number | string;
  rankList: RankEntry[];
  /** How many players the player has liked here today, and may like. */
  todayClickNum?: number;
  /** 0 or nothing where players can't be liked. */
  clickNumLimit?: number;
}

/** What some places bring; one without an end goes on from its first. */
export interface RankRewardBand {
  min_rank: number;
  max_rank: number;
  reward: readonly ItemAmount[];
}

/** The band of a place; nothing for a player without one. */
export const bandOf = (bands: readonly RankRewardBand[], rank: number): RankRewardBand | undefined =>
  bands.findLast(({ min_rank, max_rank }) => min_rank <= rank && rank <= (max_rank || Infinity));

export interface RankRequest {
  type: RankType;
  bossId?: number;
  mapId?: number;
  /** How many entries are wanted. */
  count?: number;
  /** For the rankings of arenas. */
  seasonId?: number;
  arenaAreaIndex?: number;
}

/** Calls back with the ranking, if there is one. Servers may leave out what is empty. */
export function getLocalRankList(request: RankRequest, done: (ranking: RankListResult) => void): void {
  ask<Partial<RankListResult> | undefined>('game.rankHandler.getRankList', request, (ranking) => {
    if (ranking) done({ rank: 0, integral: 0, ...ranking, rankList: ranking.rankList ?? [] });
  });
}

/** Scores may have fractions, which nobody is shown. */
export const wholeScore = (score: number | string = 0): string => String(score).split('.')[0];
