import type { ItemAmount } from '@/bag/ItemAmount';
import type { Written } from '@/core/written';
import type { LiveLineUp, LiveUser } from '../live/liveRecords';

/** The player's own state in the championship. */
export enum ELITE_STATUS {
  free,
  playing,
  out,
}

export interface PveEliteData {
  /** The player's running or last season. */
  seasonId?: number | string;
  status?: ELITE_STATUS;
}

/** Where the tournament stands: -1 while no match is on, then the phase of the match. */
export interface EliteStage {
  status?: number;
  round?: number;
  wave?: number;
}

export interface LobbyInfo extends EliteStage {
  /** It is played across servers. */
  crossStatus?: boolean;
  /** Who takes part is decided by the ranking across servers. */
  pvpCrossStatus?: boolean;
  /** The player's place in the points race. */
  pvpRank?: number;
}

export type ElitePlayer = LiveUser;
export type EliteLineUp = LiveLineUp;

/** The match that is on. */
export interface GussInfo extends EliteStage {
  /** Of the phase. */
  endTime?: number;
  userA?: ElitePlayer | null;
  userB?: ElitePlayer | null;
  userABattleData?: EliteLineUp | null;
  userBBattleData?: EliteLineUp | null;
  battleUuid?: string;
  winTeamId?: number;
  /** Where its video lies. */
  gameId?: number;
  scene?: number;
  coin?: number;
  betCoin?: number;
  supportANum?: number;
  supportBNum?: number;
  supportUserId?: number | null;
  oddsA?: number;
  oddsB?: number;
}

export interface EliteChat {
  nickname: Written;
  /** 1 for what somebody has typed, others for lines that stand in a table. */
  type: number;
  content: Written;
  chatTime: number;
}

export interface EliteRankEntry extends ElitePlayer {
  rank: number;
  click?: number;
}

export interface EliteRank123 {
  rankList?: EliteRankEntry[];
  /** The player's own place. */
  rank?: number;
  todayClickNum?: number;
  clickNumLimit?: number;
}

/** One of the player's own battles. */
export interface EliteRecord {
  bWin: boolean;
  round?: number;
  wave?: number;
  enemyUser: ElitePlayer;
  battleUuid?: string;
  gameId?: number;
}

export interface EliteResult {
  rank?: number;
  matchCount?: number;
  winCount?: number;
  coin?: number;
}

/** A match of the bracket. */
export interface EliteMatch {
  userA?: ElitePlayer | null;
  userB?: ElitePlayer | null;
  winTeamId?: number;
  battleUuid?: string;
  points?: number;
  round?: number;
  wave?: number;
}

export interface EliteSchedule {
  /** The matches of the last eight, by wave from 1 and place from 0. */
  matchDataMap?: Record<string, Record<string, EliteMatch>>;
  selfMatchDataArr?: EliteMatch[];
}

export interface EliteLike {
  rewards?: ItemAmount[];
}
