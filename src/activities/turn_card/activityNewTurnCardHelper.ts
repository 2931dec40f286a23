/*
 * Answers the questions of a TurnCardGame by joining the rows of two tables with the state that
 * the server keeps for the player. Nothing is cached: `getChosen` goes through `getFloor`, and
 * that through `getFloors`, so each call sees the latest state. The requests are plain fields that
 * the page merges with the activity's id. Importing the module also registers the panel and the
 * reminder for this activity type.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity, recountWithItem } from '@/timed/activityDots';
import { activityRows } from '@/timed/activityRows';
import type { CardGroup, Floor, Layout } from './cards';
import type { TurnCardGame } from './TurnCardGame';
import { turnCardRed } from './turnCardRed';

declare module '@/core/tables' {
  interface Tables {
    event_new_turncard: {
      id: number;
      cost_item_id: ItemAmount[];
      /** The diamonds that each further turn of a day takes instead. */
      cost_diamond: number[];
    };
    event_new_turncard_floor: {
      id: number;
      floor: number;
      below: Layout;
      groups: CardGroup[];
      /** Each can be won once. */
      grands: { id: number; item: ItemAmount }[];
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.newTurnCardActivity]: {
      state: {
        layer: number;
        /** The chosen rewards, by the floors. */
        selectBigRewardMap: Record<string, number>;
        /**
         * By floor and then by card position, the id of what the turned card held.
         */
        gridRewardMap: Record<string, Record<string, number>>;
        /** Set once the floor's big reward was won. */
        bEnableNextLayer: number;
        /**
         * How many turns were paid with diamonds; it is also the index of the next price in
         * cost_diamond.
         */
        diamondCount: number;
      };
    };
  }
}

/**
 * Without a state the empty object lets the defaults below apply: floor 1, nothing chosen, nothing
 * turned.
 */
const stateOf = (activityId: number) =>
  ActivityHelper.getActivityData(ActivityType.newTurnCardActivity, activityId) ?? {};
const configOf = (activityId: number) => activityRows(activityId, 'event_new_turncard')[0];
/**
 * All three requests go out under the same activity type, so the mode tells them apart.
 */
const MODE = { choose: 1, turn: 2, next: 3 };

/** The activity whose floors stand in tables. */
export const activityNewTurnCardHelper: TurnCardGame = {
  getFloors(activityId): Floor[] {
    const { layer = 1, selectBigRewardMap = {}, bEnableNextLayer } = stateOf(activityId);
    return activityRows(activityId, 'event_new_turncard_floor').map(({ floor, below, groups, grands }) => {
      // A choice counts as won on floors already left, and on the current one once the flag is
      // set. On layer 3 with the flag at 0, the choice of floor 2 has 0 left and that of floor 3
      // still 1.
      const isWon = (id: number) => selectBigRewardMap[floor] === id && (floor < layer || Boolean(bEnableNextLayer));
      return {
        id: floor,
        below,
        groups,
        options: grands.map(({ id, item }) => ({ id, item, num: 1, left: isWon(id) ? 0 : 1 })),
      };
    });
  },

  getFloor: (activityId) => {
    const { layer = 1 } = stateOf(activityId);
    return activityNewTurnCardHelper.getFloors(activityId).find(({ id }) => id === layer);
  },

  // Undefined until a choice is stored for the current layer, which is what makes the page lay all
  // cards open.
  getChosen: (activityId) => {
    const { layer = 1, selectBigRewardMap = {} } = stateOf(activityId);
    const { options = [] } = activityNewTurnCardHelper.getFloor(activityId) ?? {};
    return options.find(({ id }) => id === selectBigRewardMap[layer]);
  },

  getTurned(activityId) {
    const { layer = 1, gridRewardMap = {} } = stateOf(activityId);
    return gridRewardMap[layer] ?? {};
  },

  isDone: (activityId) => Boolean(stateOf(activityId).bEnableNextLayer),
  getCost: (activityId) => configOf(activityId)?.cost_item_id[0],
  getDiamondCosts: (activityId) => configOf(activityId)?.cost_diamond ?? [],
  getDiamondCount: (activityId) => stateOf(activityId).diamondCount ?? 0,

  choose: (bigRewardId) => ({ mode: MODE.choose, bigRewardId }),
  turn: (grid) => ({ mode: MODE.turn, grid }),
  next: { mode: MODE.next },
};

activityPanel(
  ActivityType.newTurnCardActivity,
  'mainScene/prefabs/ActivityPrefab/turnCardNew/activityNewTurnCardPrefab',
);
countActivity(
  Red.ActivityNewTurnCard,
  (activityId) => turnCardRed(activityNewTurnCardHelper, activityId),
  ActivityType.newTurnCardActivity,
);
// The reminder depends on how many tickets the bag holds, so it is tied to that item too; without
// such an activity there is no item to name.
recountWithItem(Red.ActivityNewTurnCard, () => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.newTurnCardActivity) ?? {};
  return activityId && activityNewTurnCardHelper.getCost(activityId)?.id;
});
