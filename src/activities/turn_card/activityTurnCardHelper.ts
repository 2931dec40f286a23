import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import type { BigOption, Floor, Layout } from './cards';
import type { TurnCardGame } from './TurnCardGame';
import { turnCardRed } from './turnCardRed';

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.turnCardActivity]: {
      data: {
        levelConfig: FloorRow[];
        rewardConfig: RewardRow[];
        /** The id and the count of what a turn takes. */
        costItemId: [id: number, num: number];
        /** The diamonds that each further turn of a day takes instead. */
        costDiamond: number[];
      };
      state: {
        floor: number;
        /** The chosen reward of the floor; 0 before. */
        bigRewardId: number;
        /** How often each was won, by the floors. */
        bigRewardMap: Record<string, Record<string, number>>;
        cardReverseMap: Record<string, Record<string, number>>;
        /** Set once the floor's big reward was found. */
        status: number;
        diamondCount: number;
      };
    };
  }
}

interface FloorRow {
  id: number;
  below: Layout;
  /** Ids of its cards' rewards, and of the big ones to choose from. */
  groupId: number[];
  grandId: number[];
}

interface RewardRow {
  id: number;
  reward: ItemAmount[];
  /** How many cards hold it, or how often it can be won. */
  below: number;
}

const dataOf = (activityId: number) =>
  ActivityHelper.getActivityInfoById<ActivityType.turnCardActivity>(activityId)?.dataList;
const stateOf = (activityId: number) => ActivityHelper.getActivityData(ActivityType.turnCardActivity, activityId) ?? {};

/** The activity whose floors the server describes. */
export const activityTurnCardHelper: TurnCardGame = {
  getFloors(activityId): Floor[] {
    const { levelConfig = [], rewardConfig = [] } = dataOf(activityId) ?? {};
    const { bigRewardMap = {} } = stateOf(activityId);
    const rewardsOf = (ids: readonly number[]) =>
      ids.flatMap((id) => rewardConfig.filter((row) => row.id === id && row.reward.length > 0));
    return levelConfig.map(({ id, below, groupId, grandId }) => ({
      id,
      below,
      groups: rewardsOf(groupId).map((row) => ({ id: row.id, reward: row.reward[0], below: row.below })),
      options: rewardsOf(grandId).map((row): BigOption => {
        const left = Math.max(0, row.below - (bigRewardMap[id]?.[row.id] ?? 0));
        return { id: row.id, item: row.reward[0], num: row.below, left };
      }),
    }));
  },

  getFloor: (activityId) => {
    const { floor = 1 } = stateOf(activityId);
    return activityTurnCardHelper.getFloors(activityId).find(({ id }) => id === floor);
  },

  getChosen: (activityId) => {
    const { bigRewardId } = stateOf(activityId);
    return activityTurnCardHelper.getFloor(activityId)?.options.find(({ id }) => id === bigRewardId);
  },

  getTurned(activityId) {
    const { floor = 1, cardReverseMap = {} } = stateOf(activityId);
    return cardReverseMap[floor] ?? {};
  },

  isDone: (activityId) => Boolean(stateOf(activityId).status),

  getCost(activityId) {
    const [id, num] = dataOf(activityId)?.costItemId ?? [];
    return id && num ? { id, num } : undefined;
  },

  getDiamondCosts: (activityId) => dataOf(activityId)?.costDiamond ?? [],
  getDiamondCount: (activityId) => stateOf(activityId).diamondCount ?? 0,

  choose: (bigRewardId) => ({ bigRewardId }),
  turn: (grid) => ({ grid }),
  next: { grid: 1, joinNext: true },
};

activityPanel(ActivityType.turnCardActivity, 'mainScene/prefabs/ActivityPrefab/turnCard/activityTurnCardPrefab');
countActivity(
  Red.ActivityTurnCard,
  (activityId) => turnCardRed(activityTurnCardHelper, activityId),
  ActivityType.turnCardActivity,
);
