import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { connectorHelper } from '@/net/connectorHelper';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import type { RankType } from '@/rankings/rankTypes';
import type { ActivityType } from './activityTypes';

/** Every request names its activity; the rest is known to the activity's kind. */
export interface ActivityArgs {
  activityId: number;
  [key: string]: unknown;
}

export interface ActivityResult {
  rewards?: ItemAmount[];
  rewardArr?: ItemAmount[];
  /** What draws give on top. */
  rewards2?: ItemAmount[];
  /** The player's new state there. */
  activityData?: object;
}

/** A successful reply. */
export type ActivityReply<T = object> = RouteResponse<ActivityResult & T> & { result: ActivityResult & T };

export interface RankEntry {
  rank: number;
  userId: number;
  nickname: Written;
  gameId: number;
  integral: number;
  integral2: number;
  level?: number;
  /** The portrait on the podium. */
  bust?: string;
  flag?: string;
  headFrame?: number;
  gender?: string;
}

type OwnRank = Pick<RankEntry, 'rank' | 'integral' | 'integral2'>;

/** Only a success calls back; the player has been told of every other code. */
function ask<T>(
  route: string,
  data: object,
  callback: (reply: ActivityReply<T>) => void,
  fail?: (reply: RouteResponse) => void,
  notShowWait = false,
): void {
  connectorHelper.request<ActivityResult & T>(
    `game.activityHandler.${route}`,
    data,
    (reply) => {
      if (reply.code === 200) callback({ ...reply, result: reply.result ?? ({} as ActivityResult & T) });
      else fail?.(reply);
    },
    notShowWait || Invoke.Net.notShowWait,
  );
}

/** The request of all activities: what the player does there. Battles show a loading screen instead of the wait. */
export function sendMsg<T = object>(
  type: ActivityType,
  args: ActivityArgs,
  callback: (reply: ActivityReply<T>) => void,
  fail?: (reply: RouteResponse) => void,
  isBattle = false,
): void {
  ask('handle', { type, args }, callback, fail, isBattle);
}

/** Asks for the player's state in an activity, by "<type>-<id>". */
export function fetchState(key: string, callback: (reply: ActivityReply) => void): void {
  ask('getData', { key }, callback);
}

export function getActivityRank(
  type: ActivityType | RankType,
  activityId: number,
  callback: (reply: ActivityReply<{ rankList: RankEntry[]; myRank: OwnRank }>) => void,
): void {
  ask<{ rankList?: RankEntry[]; myRank: OwnRank }>('getRank', { type, activityId }, ({ result, ...reply }) =>
    callback({ ...reply, result: { ...result, rankList: result.rankList ?? [] } }),
  );
}

/** The first players of an activity, or all without a count. */
export function requestRank123(
  type: ActivityType,
  activityId: number,
  count: number | null | undefined,
  callback: (reply: ActivityReply<{ rankList?: RankEntry[] } & Partial<OwnRank>>) => void,
): void {
  ask('getTop', { type, activityId, count }, callback);
}

/** Shows what an activity has given; what came on top follows. */
export function showRewards({ rewards, rewardArr, rewards2 }: ActivityResult): void {
  getItems.show({ getItemList: rewards ?? rewardArr, cbClick: () => getItems.show({ getItemList: rewards2 }) });
}
