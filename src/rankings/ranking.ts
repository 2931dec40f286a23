import { getLocalRankList, type RankListResult, type RankRequest } from './rankList';
import { RankType } from './rankTypes';

/** What sets a ranking apart from others of its type: the season and area of an arena. */
export interface RankOtherInfo {
  seasonId?: number;
  arenaAreaIndex?: number;
  /** It is the player's own season and area, so that others in it can be liked. */
  enableZan?: boolean;
}

/** A ranking that is shown. Its rows and places of honour share it, so that each knows how many likes are left. */
export interface Ranking {
  type: RankType;
  otherInfo?: RankOtherInfo;
  result: RankListResult;
}

/** What is shown before there is an answer. */
export const NOBODY: RankListResult = { rank: 0, integral: 0, rankList: [] };

/** By type: what the server has to know beside it. */
const ASKED: Record<number, readonly ('seasonId' | 'arenaAreaIndex')[]> = {
  [RankType.topArena]: ['seasonId', 'arenaAreaIndex'],
  [RankType.peakArena]: ['seasonId', 'arenaAreaIndex'],
  [RankType.topArenaLocal]: ['seasonId'],
  [RankType.peakArenaLocal]: ['seasonId'],
};

/** Guilds rank here, not players. */
const OF_GUILDS = [RankType.matchedWarGuilds];

export const isOfGuilds = (type: RankType): boolean => OF_GUILDS.includes(type);

export function askRanking(type: RankType, otherInfo: RankOtherInfo = {}, done: (ranking: Ranking) => void): void {
  const more = Object.fromEntries((ASKED[type] ?? []).map((field) => [field, otherInfo[field]]));
  const request: RankRequest = { type, ...more };
  getLocalRankList(request, (result) => {
    result.rankList.sort((a, b) => a.rank - b.rank);
    done({ type, otherInfo, result });
  });
}
