import { getLocalRankList, type RankListResult, type RankRequest } from './rankList';

/** What sets a ranking apart from others of its type: the season and area of an arena. */
export interface RankOtherInfo {
  seasonId?: number;
  arenaAreaIndex?: number;
  /** It is the player's own season and area, so that others in it can be liked. */
  enableZan?: boolean;
}

/** A ranking that is shown. Its rows and places of honour share it, so that each knows how many likes are left. */
export interface Ranking {
  type: number;
  otherInfo?: RankOtherInfo;
  result: RankListResult;
}

/** What is shown before there is an answer. */
export const NOBODY: RankListResult = { rank: 0, integral: 0, rankList: [] };

/** By type: what the server has to know beside it. */
const ASKED: Record<number, readonly ('seasonId' | 'arenaAreaIndex')[]> = {
  29: ['seasonId', 'arenaAreaIndex'],
  37: ['seasonId', 'arenaAreaIndex'],
  34: ['seasonId'],
  38: ['seasonId'],
};

/** Guilds rank here, not players. */
const OF_GUILDS = [612];

export const isOfGuilds = (type: number): boolean => OF_GUILDS.includes(type);

export function askRanking(type: number, otherInfo: RankOtherInfo = {}, done: (ranking: Ranking) => void): void {
  const more = Object.fromEntries((ASKED[type] ?? []).map((field) => [field, otherInfo[field]]));
  const request: RankRequest = { type, ...more };
  getLocalRankList(request, (result) => {
    result.rankList.sort((a, b) => a.rank - b.rank);
    done({ type, otherInfo, result });
  });
}
