/*
 * Works out from the player's record and the config tables which challenges, purchases and rewards
 * are open, and sends the requests of the mode. The record lives in the user info and is only read
 * here; matches and rank lists are kept in static fields that the answers replace. Loading the
 * module also registers the mode with the line-up, the battle modes and the reminders. A fight
 * goes from challenge() to the line-up, then through start, end and back of the battle mode.
 */
import { range } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { embattleAgainst } from '@/formation/embattleAgainst';
import { lineUpModes } from '@/formation/lineUpModes';
import { ask, askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { openWanted } from '@/ui/screens/openScreen';
import { type AskedRecords, askRecords } from '../records/askRecords';

/** The player's own place, and what was done there. */
export interface QualifyingRecord {
  /** From 1, the lowest, to 3. */
  groupLevel: number;
  /**
   * Decides which groups are offered for choice, whereas groupLevel is the present one.
   */
  historyGroupLevel: number;
  /** 0 or missing: none yet. */
  rank: number;
  combat: number;
  freeUseCount: number;
  /**
   * Use doesn't lower it: the tickets left are this minus ticketUseCount.
   */
  ticketBuyCount: number;
  ticketUseCount: number;
  battleCount: number;
  /**
   * Keyed by the number of battles that a reward asks for.
   */
  battleCountRewardMap: Record<string, { bReward?: boolean }>;
  /** What the last settlement has brought, until it was looked at. */
  settlement?: QualifyingSettlement | null;
}

export interface QualifyingSettlement {
  group: number;
  rank?: number;
  historyRankRewardArr?: ItemAmount[];
}

interface QualifyingPlayer {
  userId: number;
  nickname: Written;
  flag: string;
  bust?: string;
  level: number;
  gameId: number;
  rank: number;
}

export interface LadderEntry extends QualifyingPlayer {
  bRobot?: boolean;
  /** The combat figure. */
  integral2: number;
}

export interface MatchedUser extends QualifyingPlayer {
  /** Set for robots. */
  robotId1?: number;
  robotId2?: number;
  robotId3?: number;
  combat: number;
}

/** What the screen fetches when it opens. */
interface QualifyingState {
  crossStatus?: boolean;
  matchUsers?: MatchedUser[];
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /**
     * Partial, since fields may be missing; the getters of the helper bring their own defaults.
     */
    pvpQualifyingData: Partial<QualifyingRecord>;
  }
}

declare module '@/core/tables' {
  interface Tables {
    /**
     * Numbers or items, depending on the name: free_count is read as numbers, buy_num_cost as
     * items. The type doesn't tell them apart, so the caller must know.
     */
    pvp_qualifying_config: { name: string; value: number[] & ItemAmount[] };
    pvp_qualifying_vipbuy: { vip: number; num: number };
    pvp_qualifying_challenge: { count: number; reward: ItemAmount[] };
  }
}

const HANDLER = 'game.pvpQualifyingHandler.';
const SCREEN = 'mainScene/prefabs/pvpQualifying/pvpQualifying';
const SCENE = BATTLE_SCENE.PVP_QUALIFYING;
const SUNDAY = 7;

/** The settings of the mode by their names. */
export const qualifyingConfig = (name: string, isOptional = false): number[] & ItemAmount[] =>
  Invoke.Config.getRowAttr('pvp_qualifying_config', 'name', name, 'value', isOptional) ??
  ([] as number[] & ItemAmount[]);

/** From Friday's reset at five to Sunday at 23:00. A server may tell other days, and other hours of the last one. */
const WEEKEND: readonly number[] = [5, 6, SUNDAY];
const LAST_HOURS = 18;
/**
 * Days run from 1 to 7, and the last entry is taken as the closing day, so a list told by the
 * server has to end with that day.
 */
const getOpenDays = (): readonly number[] => {
  const told = qualifyingConfig('open_weekdays', true);
  return told.length > 0 ? told : WEEKEND;
};
/**
 * Counted from the reset, not from midnight: with a reset at five, 18 means 23:00.
 */
const getLastHours = (): number => qualifyingConfig('last_hour', true)[0] ?? LAST_HOURS;

/** Qualifying, a ladder in three groups: what the player may do there, and the requests for it. */
@ofPlayer
export class pvpQualifyingHelper {
  /** Whether the servers compete with each other. */
  static crossStatus = false;
  /** By group. */
  static rankListMap: Record<number, readonly LadderEntry[]> = {};
  private static matchUsers: readonly MatchedUser[] = [];

  static getPvpQualifyingData(): Partial<QualifyingRecord> {
    return Invoke.userData.getUserInfo().pvpQualifyingData ?? {};
  }

  static getGroupLevel(): number {
    return pvpQualifyingHelper.getPvpQualifyingData().groupLevel ?? 1;
  }

  // ---- Challenges

  static getLeaveFreeCount(): number {
    const [free = 0] = qualifyingConfig('free_count');
    return Math.max(0, free - (pvpQualifyingHelper.getPvpQualifyingData().freeUseCount ?? 0));
  }

  static getLeaveAlreadyBuyCount(): number {
    const { ticketBuyCount = 0, ticketUseCount = 0 } = pvpQualifyingHelper.getPvpQualifyingData();
    return Math.max(0, ticketBuyCount - ticketUseCount);
  }

  /**
   * A VIP level without a row allows no purchases.
   */
  static getMaxEnableBuyCount(): number {
    return Invoke.Config.getRowAttr('pvp_qualifying_vipbuy', 'vip', Invoke.userData.getVip().vip, 'num', true) ?? 0;
  }

  /** Those that can be fought now. */
  static getLeaveCount(): number {
    return pvpQualifyingHelper.getLeaveFreeCount() + pvpQualifyingHelper.getLeaveAlreadyBuyCount();
  }

  /**
   * Goes by purchases, not by use: with 4 allowed and 3 bought, 1 is left even if none of the 3
   * was fought with yet.
   */
  static getLeaveBuyCount(): number {
    const { ticketBuyCount = 0 } = pvpQualifyingHelper.getPvpQualifyingData();
    return Math.max(0, pvpQualifyingHelper.getMaxEnableBuyCount() - ticketBuyCount);
  }

  static isChallengeTime(): boolean {
    const days = getOpenDays();
    // A day of this moment begins at the reset, so Saturday at 04:00 still counts as Friday. day()
    // gives 0 for Sunday, which is turned into 7 to match the list.
    const now = Invoke.userData.getServerRefreshMoment();
    const today = now.day() || SUNDAY;
    // The closing hour applies to the last day alone; the days before it run on until the next
    // reset.
    return days.includes(today) && (today !== days.at(-1) || now.hour() < getLastHours());
  }

  /** Whether challenges are open, and when that changes, in server milliseconds. */
  static getChallengeTimes(): { isOpen: boolean; until: number } {
    const days = getOpenDays();
    const isOpen = pvpQualifyingHelper.isChallengeTime();
    const today = Invoke.userData.getServerRefreshMoment().startOf('day');
    const isTurn = (after: number): boolean => {
      const day = today.add(after, 'day').day() || SUNDAY;
      return isOpen ? day === days.at(-1) : days.includes(day);
    };
    // While open, this looks from today on for the closing day. While closed, it starts tomorrow,
    // as today is either no open day or already over; going up to 7 days ahead covers a list with
    // a single day. On Friday the closing day is 2 ahead, so 24 * 2 + 18 = 66 hours from Friday
    // 05:00 give Sunday 23:00. After that, Friday is 5 ahead, and 120 hours from Sunday 05:00 give
    // Friday 05:00.
    const turn = range(isOpen ? 0 : 1, 8).find(isTurn) ?? 0;
    return { isOpen, until: today.add(24 * turn + (isOpen ? getLastHours() : 0), 'hour').valueOf() };
  }

  // ---- Opponents

  static getMatchUsers(): readonly MatchedUser[] {
    return pvpQualifyingHelper.matchUsers;
  }

  static isMatchUser(userId: number): boolean {
    return pvpQualifyingHelper.matchUsers.some((user) => user.userId === userId);
  }

  /** Fetches how the player's ladder stands. */
  static getMyData(done: () => void): void {
    ask<QualifyingState>(`${HANDLER}getMyData`, {}, ({ crossStatus = false, matchUsers = [] }) => {
      // Fields missing from the answer reset the older values. They are stored before done() runs,
      // so that it can read the new state.
      Object.assign(pvpQualifyingHelper, { crossStatus, matchUsers });
      done();
    });
  }

  static getRankList(group: number, done: () => void): void {
    ask<{ list?: LadderEntry[] }>(`${HANDLER}getRankList`, { group }, ({ list = [] }) => {
      pvpQualifyingHelper.rankListMap[group] = list;
      done();
    });
  }

  /** Has others matched with the player. */
  static matching(done: () => void): void {
    ask<QualifyingState>(`${HANDLER}matching`, {}, ({ matchUsers = [] }) => {
      pvpQualifyingHelper.matchUsers = matchUsers;
      done();
    });
  }

  /**
   * An answer without a rank is passed on as 0; a failed request calls failed instead.
   */
  static checkUserRank(sent: { enemyUserId: number }, done: (rank: number) => void, failed: () => void): void {
    askOr<{ rank?: number }>(`${HANDLER}checkUserRank`, sent, ({ result }) => done(result?.rank ?? 0), failed);
  }

  /** To the line-up against a matched player. */
  static challenge({ userId, rank, robotId1, robotId2, robotId3 }: MatchedUser): void {
    // Ids 11 and 12 without a third give [11, 12]. Without robotId1 the opponent is taken for a
    // player, and npcGroup stays undefined.
    const robots = [robotId1, robotId2, robotId3].filter((id) => id !== undefined);
    const enemy = { userId, npcGroup: robotId1 ? robots : undefined };
    embattleAgainst(enemy, { battleScene: SCENE, qualifyingInfo: { userId, enemyRank: rank } });
  }

  // ---- Group, tickets and rewards

  static selectGroup(group: number, done?: () => void): void {
    ask(`${HANDLER}selectGroup`, { group }, done);
  }

  static upgrade(): void {
    ask(`${HANDLER}upgrade`, {});
  }

  static buyTicket(count: number, done: () => void): void {
    ask(`${HANDLER}buyTicket`, { count }, done);
  }

  static isEnableReceive(count: number): boolean {
    const { battleCount = 0, battleCountRewardMap = {} } = pvpQualifyingHelper.getPvpQualifyingData();
    // With 12 battles fought, the reward for 10 can be claimed until its entry has bReward set; a
    // missing entry counts as unclaimed.
    return battleCount >= count && !battleCountRewardMap[count]?.bReward;
  }

  static receive(sent: { count: number }, done: (rewards: ItemAmount[]) => void): void {
    ask<{ rewardArr?: ItemAmount[] }>(`${HANDLER}receive`, sent, ({ rewardArr = [] }) => done(rewardArr));
  }

  /** Tells the server that the last settlement was looked at. */
  static settlementSeen(): void {
    ask(`${HANDLER}settlementSeen`, {});
  }

  static getBattleList(answered: AskedRecords): void {
    askRecords(`${HANDLER}getBattleList`, answered);
  }
}

// Null tells a failed request from an answer of 0.
lineUpModes.askEnemyRank = (enemyUserId, answer) => {
  pvpQualifyingHelper.checkUserRank({ enemyUserId }, answer, () => answer(null));
};

battleModes[SCENE] = {
  start({ qualifyingInfo }, failed) {
    // Needs qualifyingInfo, which challenge() puts into the line-up's parameters.
    askOr(`${HANDLER}challenge`, { enemyUserId: qualifyingInfo!.userId }, undefined, failed);
  },

  end({ mapId }, settled, failed) {
    // An answer without a result still settles the battle, with an empty settlement.
    const done = ({ result }: { result?: Settlement }): void => settled(result ?? {});
    askOr<Settlement>(`${HANDLER}challengeSettlement`, { mapId }, done, failed);
  },

  back(_place, _settlement, done) {
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};

const countChallenges = (): number => {
  // Reads groupLevel itself, as getGroupLevel() would turn a missing one into 1 and so count
  // challenges for a player without a group.
  if (!pvpQualifyingHelper.getPvpQualifyingData().groupLevel || !pvpQualifyingHelper.isChallengeTime()) return 0;
  return pvpQualifyingHelper.getLeaveCount();
};
const countRewards = (): number => {
  const rows = Invoke.Config.getRowInfos('pvp_qualifying_challenge');
  return rows.filter(({ count }) => pvpQualifyingHelper.isEnableReceive(count)).length;
};
ReminderProxy.registerCommand(Red.pvpQualifyingChallenge, countChallenges);
ReminderProxy.registerCommand(Red.pvpQualifyingReward, countRewards);
recountWith('pvpQualifyingData', Red.pvpQualifyingChallenge, Red.pvpQualifyingReward);
// The clock opens and closes challenges without any change to the record, so this count also needs
// the time of the next change, worked out from the current time at each call.
recountWhenDue(null, () => [pvpQualifyingHelper.getChallengeTimes().until], Red.pvpQualifyingChallenge);
