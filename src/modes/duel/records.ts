import type { ItemAmount } from '@/bag/ItemAmount';
import type { Written } from '@/core/written';
import type { LiveLineUp, LiveUser } from '../live/liveRecords';

/** Where the knockout stands: the stage from 1 to 3, and the wave within it. */
export interface DuelStage {
  /** -1 or missing before the duel, 1 while bets are taken, 2 during the battle, 0 between matches, 3 afterwards. */
  status?: number;
  round?: number;
  wave?: number;
}

/** A player in matches, rankings and lists. */
export type DuelPlayer = LiveUser;

/** A duellist as the tip is told of one. */
export interface TippedPlayer extends DuelPlayer {
  bust?: string;
  danLevel?: number;
}

export type DuelLineUp = LiveLineUp;

/** The match that everybody watches, with what the player has done about it. */
export interface GussInfo extends DuelStage {
  seasonId?: number;
  /** The player's place in the top arena: up to 256 take part. */
  rank?: number;
  /** The player's area, from 0, and the last one. */
  arenaLevelAreaIndex?: number;
  arenaLevelAreaMaxIndex?: number;
  /** When the status ends, in milliseconds. */
  endTime?: number;

  userA?: DuelPlayer | null;
  userB?: DuelPlayer | null;
  userABattleDataArr?: readonly DuelLineUp[];
  userBBattleDataArr?: readonly DuelLineUp[];

  battleUuid?: string;
  /** 1 for `userA`, 2 for `userB`. */
  winTeamId?: number;
  gameId?: number;
  scene?: number;

  /** What the player has of both coins, and has bet on this match. */
  coin1?: number;
  betCoin1?: number;
  coin2?: number;
  betCoin2?: number;
  buyCoin2Count?: number;
  supportANum?: number;
  supportBNum?: number;
  /** On whom, with either coin. */
  supportUserId?: number;
  supportScoreUserId?: number;
  oddsA?: number;
  oddsB?: number;

  bExistEncourageUser?: boolean;
  encourageCount?: number;
  userAEncourageLayer?: number;
  userBEncourageLayer?: number;
}

export interface DuelMatch extends DuelStage {
  userA?: DuelPlayer | null;
  userB?: DuelPlayer | null;
  winTeamId?: number;
  battleUuid?: string;
  /** Of the player's own matches. */
  points?: number;
}

/** The matches of a group by wave, from 1, and place, from 0. */
export type DuelBracket = Readonly<Record<number, Readonly<Record<number, DuelMatch>>>>;

/** A match of the player. */
export interface DuelRecord extends DuelStage {
  bWin?: boolean;
  enemyUser: DuelPlayer;
  battleUuid?: string;
  gameId?: number;
}

export interface DuelRank123 {
  rankList?: readonly (DuelPlayer & { rank: number })[];
  /** The player's own. */
  rank?: number;
}

/** One who can be cheered. */
export interface CheeredPlayer extends DuelPlayer {
  rank: number;
  encourageLayer?: number;
  encourageUserCount?: number;
}

export interface BetRecord extends DuelStage {
  userA: DuelPlayer;
  userB: DuelPlayer;
  supportUserId: number;
  /** Above 0 for the first coin. */
  gussScoreType?: number;
  getCoin?: number;
  /** Who won each battle of the match. */
  winTeamIdArr?: readonly number[];
  uuid?: string;
  recTime: number;
}

/** One of the best of a server. */
export interface PalaceMember extends DuelPlayer {
  rank: number;
  /** The portrait. */
  mainPage?: string | number;
  /** Salvos that are left, for the member alone. */
  enableSalvoCount?: number;
  /** How often each of the others may admire the member. */
  salvoCount?: number;
  popularityCount?: number;
}

export interface ArenaLevelData {
  /** By server, then by member. */
  palaceUserMap?: Record<string, Record<string, PalaceMember>>;
  /** Luck with the senior draws, for a day from then on. */
  bLucky?: boolean;
  luckyTime?: number;
  /** How often the player has admired each member. */
  admireCountMap?: Record<string, number>;
}

export interface PalaceReply {
  rewardArr?: ItemAmount[];
  bLucky?: boolean;
}

export interface PalaceRewards {
  nickname: Written;
  recTime: number;
  rewardArr: readonly ItemAmount[];
}
