import type { ItemAmount } from '@/bag/ItemAmount';
import type { Written } from '@/core/written';

/** Whose word counts how much in a guild. */
export enum Position {
  master = 1,
  submaster,
  official,
  member,
}

/** What a guild of some level has. */
export interface GuildLevel {
  /** The experience at which the next level begins; 0 on the last. */
  level_up_need: number;
  member_max: number;
  /** The first entry raises the units of all members. */
  stats_bonus: UnitBonus[];
  daily_cost: number;
  daily_cost_storage: number;
}

export interface UnitBonus {
  hp_max: number;
  atk: number;
  def: number;
}

/** The player's guild: what the server says of it, and what follows from its experience and members. */
export interface GuildRecord extends GuildLevel {
  /** 0 once the guild is left. */
  guildId: number;
  name: Written;
  /** The numbers of the banner's colour and shape, joined by "-"; empty for the first of each. */
  flag?: string;
  level: number;
  exp: number;
  /** The activity points of all members. */
  active?: number;
  /** What members read; without one there is a standard text, as for `recruitNotice`. */
  guildNotice?: Written;
  /** What outsiders read. */
  recruitNotice?: Written;
  /** 1: whoever applies is in. */
  automaticJoin?: number;
  /** The lowest player level that may apply. */
  limitLevel?: number;
  /** The members by their user ids. */
  userMap: Record<string, GuildMemberEntry>;
  /** Who has applied, by user id. */
  applyMap?: Record<string, unknown>;
  /** Until when the master can be impeached, in milliseconds. */
  kickWaitTime?: number;
  /** Who has had a say in that. */
  kickMap?: Record<string, unknown>;
  /** When the guild ends for want of experience, in milliseconds. */
  dissolutionTime?: number;
  giftData?: GuildGiftData;
  guildBossMap?: { bossId: number; bossHpMap?: { hp: number; hpMax: number }; everyDayKillBossCount?: number };
  fireSupportMap?: { endTimestamp: number; count: number };
  /** How the guild takes part in the season's war. */
  guildGVGData?: GuildWarMembership;
  /** The winner of the last war between guilds has a banner of its own. */
  isWarFirst?: boolean;
  /** The player's own position. */
  position?: Position;
}

export interface GuildWarMembership {
  /** The guild takes part in this season. */
  bSignUp?: boolean;
  /** Its members are let onto the map. */
  bUnlock?: boolean;
  /** What it has won this season. */
  point?: number;
  /** The commanders, and members who want to be one, by user id. */
  commanderMap?: Record<string, unknown>;
  applyCommanderMap?: Record<string, unknown>;
  /**
   * For each team of a member: 0 while the commanders have it, the time (in milliseconds) until which they keep one
   * that was called back, or a negative number.
   */
  entrustMap?: Record<string, number[]>;
}

export interface GuildMemberEntry {
  userId: number;
  position: Position;
  /** What the member has contributed. */
  userActive?: number;
  userData?: GuildPlayerBrief;
}

export interface GuildPlayerBrief {
  userId: number;
  nickname?: Written;
  level?: number;
  flag?: string | number;
  gender?: string;
  headFrame?: string | number;
  title?: number;
  /** The combat of all units, then that of others. */
  combatArr?: number[];
  online?: boolean;
  /** The last login, in milliseconds. */
  loginTime?: number;
}

export interface GuildApplyEntry {
  userId: number;
  userData?: GuildPlayerBrief;
}

/** A guild as outsiders see it. */
export interface GuildSummary extends Partial<GuildLevel> {
  guildId: number;
  name: Written;
  flag?: string;
  level: number;
  exp: number;
  userNum?: number;
  active?: number;
  /** The game server that it belongs to. */
  gameId: number;
  limitLevel?: number;
  createTime?: number;
  recruitNotice?: Written;
  userMap?: Record<string, GuildMemberEntry>;
  isWarFirst?: boolean;
}

/** Gifts that members have sent to all others, by the uuid of each. */
export interface GuildGiftData {
  luckyGiftMap?: Record<string, GuildGiftInstance>;
  heartGiftMap?: Record<string, GuildGiftInstance>;
  /** Who has claimed what of each gift, by user id. */
  recordMap?: Record<string, Record<string, GuildGiftClaim>>;
  /** The lucky gifts that each member holds and may send, counted by their rows. */
  luckyGiftNumMap?: Record<string, Record<string, number>>;
  /** How many of each pack the members have bought today, by user id. */
  buyNumMap?: Record<string, Record<string, number>>;
}

export interface GiftPlayer {
  userId: number;
  nickname: Written;
  flag?: string | number;
  headFrame?: string | number;
}

export interface GuildGiftInstance {
  giftId: number;
  /** What the sender wrote. */
  content: Written;
  createTime: number;
  expireTime: number;
  /** The sender's. */
  position: Position;
  senderInfo: GiftPlayer;
}

export interface GuildGiftClaim {
  giftId: number;
  position: Position;
  /** The first entry is what was claimed. */
  rewardArr: ItemAmount[];
  receiverInfo: GiftPlayer;
  senderInfo: GiftPlayer;
}
