/*
 * Builds, once at load, a constant list of activity entries in the server's own shape, grouped by
 * container, in which `countActivity` looks up a default id by kind.
 */
import { type ActivityInfo, ActivityTag as Tag, ActivityType as Type } from './activityTypes';

/**
 * The kind doubles as the id, and the enum's reverse mapping gives the text key: 90001 becomes
 * `activity_monthSign`, so renaming an enum member changes the key that is looked up.
 */
const at = (tag: Tag, types: readonly Type[]): ActivityInfo[] =>
  types.map((type) => ({
    activityId: type,
    type,
    tag,
    name: `activity_${Type[type]}`,
    i18nTab: `activity_${Type[type]}`,
    dataList: {},
  }));

/** What every player finds in the containers beside the server's activities. */
export const FIXED_ACTIVITIES: readonly ActivityInfo[] = [
  ...at(Tag.wonderfulActivity, [
    Type.monthSign,
    Type.pilotgift,
    Type.pilotgift2,
    Type.royalSupply,
    Type.dailySavings,
    Type.dailyGift,
    Type.upStarGift,
    Type.spaceChallenge,
    Type.limitTimeBuildHero,
  ]),
  ...at(Tag.limitTimeOpenServerActivity, [Type.openWeekGift, Type.openServerSign]),
  ...at(Tag.welfare, [
    Type.VIP,
    Type.monthCard,
    Type.upLevelGift,
    Type.localWeekGift,
    Type.buildSign,
    Type.rechargeOpen,
    Type.level_pack_reward,
  ]),
];
