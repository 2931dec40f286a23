/*
 * Holds the rules of the infinite challenge: which orders exist, which are open, what they scored
 * and how many reminders the activity shows. Scores, buff and reward counts are read from the
 * activity's state on each call and fall back to 0 while there is none, whereas the ranking is
 * kept here after a request. Importing the module also registers its battles, its reminder and its
 * panel, so it has effects beyond the class.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { type ActivityReply, getActivityRank, type RankEntry } from '@/timed/activityRequests';
import { plotChallengeHelper } from './plotChallengeHelper';
import { stageBattles } from './stageBattles';

declare module '@/core/tables' {
  interface Tables {
    infi_challenge_stage: InfiniteStage;
    infi_challenge_reward_2: { id: number; order: number; reward: readonly ItemAmount[] };
    /** What each level of the buff adds to units there, in percent, and the experience that it takes. */
    infi_challenge_buff: { id: number; exp: number; atk: number; hp: number };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.infiniteChallenge]: { data: { type: number }; state: InfiniteState };
  }
}

interface InfiniteState {
  /** How often rewards can still be won today, and on a whole day. */
  count: number;
  totalCount: number;
  /** The best score of each order. */
  battleInfo: Record<number, number>;
  buffLevel: number;
  buffExp: number;
}

/** Scores have a ceiling, or none. */
export enum OrderKind {
  limited = 1,
  open,
}

interface InfiniteStage {
  id: number;
  order: number;
  name: string;
  type: OrderKind;
  /**
   * `getCeiling` builds the highest score of a limited order from these two.
   */
  basic_point: number;
  extra_point: number;
  first_reward: readonly ItemAmount[];
  after_reward: readonly ItemAmount[];
  /** The story and its order that have to be won; fewer than two numbers for none. */
  unlock_after: readonly number[];
  unlock_desc: string;
  monster: number;
}

/**
 * The player's own entry carries just the rank and the score, unlike the entries of the list.
 */
type Ranking = ActivityReply<{ rankList: RankEntry[]; myRank: Pick<RankEntry, 'rank' | 'integral'> }>['result'];

const SCENE = BATTLE_SCENE.ACTIVITY_INFINITE;
const TYPE = ActivityType.infiniteChallenge;
/** Nobody is called to a battle so late. */
export const LAST_HOURS = 7_200_000;
const EXTRA_POINTS = 13;

const stateOf = (activityId: number) => ActivityHelper.getActivityData(TYPE, activityId);

/** Battles for the highest score, some of which wait for the story. */
@ofPlayer
export class infiniteChallengeHelper {
  /**
   * One slot for all activities of this type: each reply replaces the one before, so read it in
   * the callback of `requestRank`. Null until the first reply.
   */
  private static ranking: Ranking | null = null;

  static getType(activityId: number): number | undefined {
    return ActivityHelper.getActivityInfoById<typeof TYPE>(activityId)?.dataList.type;
  }

  /**
   * The stages that share the activity's type, in ascending order. An unknown activity looks for
   * type 0.
   */
  static getOrders(activityId: number): InfiniteStage[] {
    const rows = Invoke.Config.getRowInfos(
      'infi_challenge_stage',
      'id',
      infiniteChallengeHelper.getType(activityId) ?? 0,
    );
    // Copied first because `sort` works in place and would otherwise reorder the array that the
    // configuration handed out.
    return [...rows].sort((a, b) => a.order - b.order);
  }

  static getLeaveRewardCount = (activityId: number): number => stateOf(activityId)?.count ?? 0;
  static getRewardCountTotal = (activityId: number): number => stateOf(activityId)?.totalCount ?? 0;
  static getBuffLevel = (activityId: number): number => stateOf(activityId)?.buffLevel ?? 0;
  static getBuffExp = (activityId: number): number => stateOf(activityId)?.buffExp ?? 0;

  /**
   * An order that was not played and one that scored 0 look the same here.
   */
  static getOrderScore(activityId: number, order: number): number {
    return stateOf(activityId)?.battleInfo?.[order] ?? 0;
  }

  /**
   * The sum of the best scores, not of all battles: 120 on order 1 and 80 on order 2 make 200.
   */
  static getScoreTotal(activityId: number): number {
    return Object.values(stateOf(activityId)?.battleInfo ?? {}).reduce((sum, score) => sum + score, 0);
  }

  /**
   * A basic 100 with an extra 10 gives 100 + 13 * 10 = 230.
   */
  static getCeiling({ basic_point, extra_point }: InfiniteStage): number {
    return basic_point + EXTRA_POINTS * extra_point;
  }

  /** Whether the story has come far enough. */
  static isUnlock(id: number, order: number): boolean {
    // `[1, 2]` means that order 2 of story 1 has to be won. With an empty list, one number or no
    // row at all there is nothing to wait for, and the order counts as unlocked.
    const after = Invoke.Config.getRowAttrByPrimaryKey2(
      'infi_challenge_stage',
      'id',
      id,
      'order',
      order,
      'unlock_after',
    );
    const [story, storyOrder] = after ?? [];
    return (
      story === undefined || storyOrder === undefined || plotChallengeHelper.isWinByTypeAndOrder(story, storyOrder)
    );
  }

  /** Whether the order before has a score. */
  static isUnlockLast(activityId: number, _id: number, order: number): boolean {
    // The first order has none before it. The rest look at the number directly below their own, so
    // orders must be numbered from 1 without gaps, and a score of 0 opens nothing.
    return order === 1 || infiniteChallengeHelper.getOrderScore(activityId, order - 1) !== 0;
  }

  /**
   * Stays true after the end as well, since the end is merely brought forward by two hours.
   */
  static isInLastHours = (activityId: number): boolean => ActivityHelper.isEnded(activityId, LAST_HOURS);

  static getRedCount(activityId: number): number {
    // Comes before the look at the state, so that rewards left over no longer raise the dot once
    // it is too late to fight.
    if (infiniteChallengeHelper.isInLastHours(activityId)) return 0;
    // Without any state the dot still shows 1; with it, the number is the rewards left today.
    return stateOf(activityId) ? infiniteChallengeHelper.getLeaveRewardCount(activityId) : 1;
  }

  static requestRank(activityId: number, done: () => void): void {
    getActivityRank(TYPE, activityId, ({ result }) => {
      // Stored before `done` runs, because the callers read it through `getRankData` inside that
      // callback.
      infiniteChallengeHelper.ranking = result;
      done();
    });
  }

  static getRankData = (): Ranking | null => infiniteChallengeHelper.ranking;

  /**
   * The stage's `monster` becomes the enemy group, and `activityInfinite` tells which order is
   * fought; the same field name is given to `stageBattles` below.
   */
  static goEmbattle(activityId: number, { id, order, monster }: InfiniteStage): void {
    CurEmbattleMgr.goEmbattle({
      battleScene: SCENE,
      battleMode: BATTLE_MODE.ATTACK,
      activityInfinite: { activityId, id, order },
      npcGroup: monster,
    });
  }
}

// These three calls run on import and tie the scene, the reminder and the panel to the activity
// type.
stageBattles(SCENE, TYPE, 'activityInfinite');
countActivity(Red.infiniteChallengeRed, infiniteChallengeHelper.getRedCount, ActivityType.infiniteChallenge);
activityPanel(TYPE, 'mainScene/prefabs/ActivityPrefab/infiniteChallenge/infiniteChallengePrefab');
