import { chunk, sum } from 'es-toolkit';
import type { RankType } from '@/rankings/rankTypes';
import '@/core/ConfigManager';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { BATTLE_MODE, type BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { embattleAgainst } from '@/formation/embattleAgainst';
import { ask, askOr } from '@/net/ask';
import { takeData } from '@/net/mergeData';
import type { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { type AskedRecords, askRecords } from '../records/askRecords';

declare module '@/core/tables' {
  interface Tables {
    rank_arena: DanRow;
    rank_3team: DanRow;
    rank_arena_zone: ZoneRow;
    rank_3team_zone: ZoneRow;
    rank_arena_dayreward: DayRewardRow;
    rank_3team_dayreward: DayRewardRow;
    rank_arena_config: ArenaSetting;
    rank_3team_config: ArenaSetting;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    userArenaData?: ArenaUserRecord;
    userArena3TeamData?: ArenaUserRecord;
  }
}

/** A dan level. */
export interface DanRow {
  id: number;
  /** The text key of its name, and the name of its picture. */
  name: string;
  icon: string;
  /** The points with which it begins, and those that fill it. */
  all_exp: number;
  need_exp: number;
  /** How many battles of how many have to be won to leave it. */
  promoted_info: readonly [battles: number, wins: number] | '';
  /** For reaching it; empty for none. */
  lev_award: readonly ItemAmount[];
}

interface ArenaSetting {
  name: string;
  value: readonly unknown[];
}

interface ZoneRow {
  id: number;
  /** The text key of its name. */
  big_lev: string;
}

interface DayRewardRow {
  id: number;
  /** 1 counts the battles of the day, 2 those won. */
  type: number;
  num: number;
  reward: readonly ItemAmount[];
}

/** What the server keeps of a player in an arena; the player's record may lack it. */
export interface ArenaUserRecord {
  danLevel?: number;
  /** Dan points, over all levels. */
  exp?: number;
  /** Those that a defeat takes first. */
  safeExp?: number;
  /** The unit that the match screen shows; 0 for none. */
  mvpHeroId?: number;
  freeTicketCount?: number;
  buyTicketCount?: number;
  todayBuyTicketCount?: number;
  /** The misspelt name is the server's. */
  canBuyTikcetCount?: number;
  promotionMatch?: { bPromotionMatch?: boolean; battleRecordArr?: boolean[] };
  quarterTotalCount?: number;
  quarterWinCount?: number;
  continuityWinCount?: number;
  /** Of all seasons. */
  totalWinCount?: number;
  /** Who is to be fought, until when. */
  matchUser?: MatchUser | null;
  /** The place that the next level asks for, if it does. */
  upLevelNeedRank?: number;
  todayTotalCount?: number;
  todayWinCount?: number;
  /** The dan levels whose reward was claimed. */
  rewardRecordMap?: Record<string, unknown>;
  /** The claimed rewards of the day, by type and number. */
  challengeRewardRecordMap?: Record<string, Record<string, unknown>>;
}

export interface MatchUser {
  userId?: number;
  /** Of robots: the groups of their queues. */
  npcId?: number | readonly number[];
  endTime?: number;
}

/** The areas of a season, across servers. */
export interface ArenaCrossData {
  /** The player's own, from 0. */
  areaIndex?: number;
  areaCount?: number;
}

interface ArenaSeason {
  id: number;
  crossData?: ArenaCrossData;
}

export interface ArenaSeasonData extends ArenaSeason {
  /** The seasons before. */
  seasonRecord?: Record<string, ArenaSeason>;
}

/** What sets the arenas apart. */
interface ArenaKind {
  scene: BATTLE_SCENE;
  /** The first part of its routes. */
  handler: string;
  record: 'userArenaData' | 'userArena3TeamData';
  /** The first part of the names of its tables. */
  table: 'rank_arena' | 'rank_3team';
  /** Where its prefabs and the pictures of its dan levels are. */
  folder: string;
  /** The types of its rankings. */
  areaRank: RankType;
  localRank: RankType;
  /** How many teams fight. */
  teams: number;
  /** The feature that opens it. */
  unlock: number;
  /** Its red dots: a match to fight, a dan level's reward, and a day's. */
  reds: readonly [match: Red, dan: Red, day: Red];
}

/** Something to claim: reached and not claimed yet, or claimed. */
export interface ArenaReward {
  isAchieve: boolean;
  isReceived: boolean;
  reward: readonly ItemAmount[];
}

/** A weekly period, and the one after it. */
export interface ArenaTimeInfo {
  startTime: number;
  endTime: number;
  nextStartTime: number;
  nextEndTime: number;
}

type WeekTime = readonly [weekday: number, hour: number, minute: number, second: number];

const FOUGHT = 1;
const WON = 2;

/**
 * An arena in which players climb dan levels from week to week. There are two, `pvpTopHelper` and `pvpPeakHelper`; each
 * screen is written once and told which of them it belongs to.
 */
export class Arena {
  private season: ArenaSeasonData = { id: 0 };
  /** The season and area that the ranking shows, and in which the player may choose another area. */
  selectId = 0;
  selectArea = 1;

  constructor(readonly kind: ArenaKind) {}

  readonly mergeBagData = (told: ArenaSeasonData): void => takeData(this.season, told, false);

  // ---- The season

  getSeasonData(): ArenaSeasonData {
    return this.season;
  }

  /** The running season. */
  getId(): number {
    return this.season.id;
  }

  /** The player's own area, from 1. */
  getAreaId(): number {
    return (this.season.crossData?.areaIndex ?? 0) + 1;
  }

  /** The areas of a season, in their order; none if nothing is known of it. */
  getAreaList(seasonId: number): { areaId: number }[] {
    const season = seasonId === this.getId() ? this.season : this.season.seasonRecord?.[seasonId];
    return Array.from({ length: season?.crossData?.areaCount ?? 0 }, (_, i) => ({ areaId: i + 1 }));
  }

  /** All seasons that the player has seen, the running one last. */
  getSeasonIds(): number[] {
    const past = Object.values(this.season.seasonRecord ?? {}).map(({ id }) => Number(id));
    return [...new Set([...past, this.season.id])].sort((a, b) => a - b);
  }

  // ---- The player

  /** Look at it, don't change it. */
  getUserData(): ArenaUserRecord {
    return Invoke.userData.getUserInfo()[this.kind.record] ?? {};
  }

  getLevel(): number {
    return this.getUserData().danLevel ?? 0;
  }

  /** Players without a level yet begin at the first. */
  getDan(level: number): DanRow | null {
    return Invoke.Config.getRowInfo(this.kind.table, 'id', level || 1);
  }

  /** What the dan levels bring; those without a reward aren't there. */
  getDanRewards(): (DanRow & ArenaReward)[] {
    const { rewardRecordMap = {} } = this.getUserData();
    const level = this.getLevel();
    return Invoke.Config.getRowInfos(this.kind.table)
      .filter(({ lev_award }) => lev_award?.length > 0)
      .map((dan) => ({ ...dan, reward: dan.lev_award, ...claimOf(level >= dan.id, rewardRecordMap[dan.id]) }));
  }

  /** What the battles of the day bring. */
  getDayRewards(): (DayRewardRow & ArenaReward)[] {
    const { challengeRewardRecordMap = {}, todayTotalCount = 0, todayWinCount = 0 } = this.getUserData();
    const counts: Record<number, number> = { [FOUGHT]: todayTotalCount, [WON]: todayWinCount };
    return Invoke.Config.getRowInfos(`${this.kind.table}_dayreward`).map((row) => {
      const isReached = (counts[row.type] ?? -1) >= row.num;
      return { ...row, ...claimOf(isReached, challengeRewardRecordMap[row.type]?.[row.num]) };
    });
  }

  /** How far the player is within the dan level, beside what a defeat takes first. */
  getProgress(): { main: number; safe: number; gained: number; need: number } {
    const { exp = 0, safeExp = 0 } = this.getUserData();
    const { need_exp: need = 0, all_exp = 0 } = this.getDan(this.getLevel()) ?? {};
    const gained = Math.max(0, exp - all_exp);
    if (!need) return { main: 1, safe: 0, gained, need };
    const safe = safeExp / need / (1 + gained / need);
    return { main: safe + (1 - safe) * (gained / need), safe, gained, need };
  }

  // ---- The week

  getConfig<T>(name: string): readonly T[] {
    return (Invoke.Config.getRowAttr(`${this.kind.table}_config`, 'name', name, 'value', true) ?? []) as readonly T[];
  }

  getTimeInfo(): ArenaTimeInfo {
    const [start, end] = this.getConfig<WeekTime>('period_day');
    const monday = Invoke.userData.getServerRefreshMoment().startOf('week');
    const timeOf = ([weekday, hour, minute, second]: WeekTime = [1, 0, 0, 0], weeks = 0): number =>
      monday
        .add(weekday - 1 + 7 * weeks, 'day')
        .at(hour, minute, second)
        .valueOf();
    return {
      startTime: timeOf(start),
      endTime: timeOf(end),
      nextStartTime: timeOf(start, 1),
      nextEndTime: timeOf(end, 1),
    };
  }

  isRunning(): boolean {
    const { startTime, endTime } = this.getTimeInfo();
    const now = Invoke.userData.getServerTime();
    return startTime < now && now < endTime;
  }

  // ---- Tickets

  getTickets(): number {
    const { freeTicketCount = 0, buyTicketCount = 0 } = this.getUserData();
    return freeTicketCount + buyTicketCount;
  }

  getTodayBuyCount(): number {
    return this.getUserData().todayBuyTicketCount ?? 0;
  }

  getTodayCanBuyCount(): number {
    return this.getUserData().canBuyTikcetCount ?? 0;
  }

  /** How many tickets the player's VIP level leaves, and whether a higher one would leave more. */
  getVipBuyInfo(): { vipLevelBuyCount: number; vipBuyLimit: number; maxVip: number; isAddVip: boolean } {
    const { vip } = Invoke.userData.getVip();
    const pairs = chunk([...this.getConfig<number>('vip_buy')], 2) as [vip: number, count: number][];
    const vipBuyLimit = pairs.findLast(([level]) => level <= vip)?.[1] ?? 0;
    const maxVip = Math.max(0, ...pairs.map(([level]) => level));
    const left = vipBuyLimit - this.getTodayBuyCount();
    const open = this.getTodayCanBuyCount();
    const vipLevelBuyCount = Math.max(0, Math.min(left, open));
    return { vipLevelBuyCount, vipBuyLimit, maxVip, isAddVip: vip < maxVip && left < open };
  }

  /** The price of the next tickets of the day; those beyond the list cost as much as its last one. */
  getPrice(count: number): ItemAmount {
    const prices = this.getConfig<ItemAmount>('buy_count');
    const bought = this.getTodayBuyCount();
    const nums = Array.from({ length: count }, (_, i) => (prices[bought + i] ?? prices.at(-1))?.num ?? 0);
    return { id: prices[0]?.id ?? 0, num: sum(nums) };
  }

  buyTicket(count: number, done: () => void): void {
    this.ask('buyTicket', { count }, done);
  }

  // ---- The opponent

  getMatchingInfo(): MatchUser | null {
    const { matchUser } = this.getUserData();
    return matchUser?.userId || matchUser?.npcId ? matchUser : null;
  }

  isExistMatchUser(): boolean {
    return this.getMatchingInfo() !== null;
  }

  /** In milliseconds. */
  getLeaveTimeMatchUser(): number {
    return Math.max(0, (this.getMatchingInfo()?.endTime ?? 0) - Invoke.userData.getServerTime());
  }

  matching(done: () => void, failed: () => void): void {
    const sent = { mapId: String(this.kind.scene), bSkip: false };
    askOr(`game.${this.kind.handler}.matching`, sent, done, failed);
  }

  /** To the line-up against the matched opponent. */
  goEmbattle(): void {
    const opponent = this.getMatchingInfo();
    if (!opponent) return;
    const { userId, npcId } = opponent;
    const { scene: battleScene, teams: queueTotal } = this.kind;
    const battleMode = BATTLE_MODE.ATTACK;
    const enemy = userId ? { userId } : { npcGroup: npcId };
    embattleAgainst(enemy, { battleScene, battleMode, queueTotal }, battleMode);
  }

  // ---- Requests

  /** The player's own place; 0 without one. */
  getRank(done: (rank: number) => void): void {
    this.ask<{ userRank?: { rank?: number } }>('getRank', {}, ({ userRank }) => done(userRank?.rank ?? 0));
  }

  getBattleList(answered: AskedRecords): void {
    askRecords(`game.${this.kind.handler}.getBattleList`, answered);
  }

  /** What others have fought lately. */
  getHotBattleList(answered: AskedRecords): void {
    askRecords(`game.${this.kind.handler}.getHotBattleList`, answered);
  }

  /** Claims the reward of a dan level and shows it. */
  danLevelReward(id: number): void {
    this.claim('danLevelReward', { id });
  }

  /** Claims what so many battles of the day bring, and shows it. */
  challengeReward({ type, num }: Pick<DayRewardRow, 'type' | 'num'>): void {
    this.claim('challengeReward', { type, num });
  }

  private claim(operation: string, data: object): void {
    this.ask<{ rewardArr?: ItemAmount[] } | undefined>(operation, data, (result) =>
      getItems.show({ getItemList: result?.rewardArr }),
    );
  }

  private ask<T>(operation: string, data: object, done: (result: T) => void): void {
    ask<T>(`game.${this.kind.handler}.${operation}`, data, done);
  }
}

const claimOf = (isReached: boolean, claimed: unknown): Pick<ArenaReward, 'isAchieve' | 'isReceived'> => ({
  isAchieve: isReached && !claimed,
  isReceived: isReached && Boolean(claimed),
});
