import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { ActivityType as Type } from './activityTypes';

/**
 * The red dot of each kind of activity; it is asked with the activity's id. `countActivity` enters those that it counts,
 * the others are entered beside their count.
 */
export const activityReds: Partial<Record<Type, Red>> = {};

/** Those that the player's state in activities lights or puts out. */
export const STATE_REDS: readonly Red[] = [
  Red.ActivityTurnCard,
  Red.ActivityLimitTimeGift,
  Red.ActivityExchangeGift,
  Red.ActivitySevenGift,
  Red.PlotChallengeGift,
  Red.UpStarGift,
  Red.buildLimit,
  Red.buildLimitFree,
  Red.GuangbuildWish,
  Red.buildWish,
  Red.bossChallenge,
  Red.halfMonthRed,
  Red.infiniteChallengeRed,
  Red.WarOrderActivityPass,
  Red.LimitTimeRecharge,
  Red.ActivitLimittimeHero,
  Red.OpenServerLvUp,
  Red.AccumulatedPointGift,
  Red.AccumulatedPointReward,
  Red.ChristmasSet,
  Red.ChristmasWish,
  Red.contiChargeRed,
  Red.StarEquip,
  Red.LanternFestivalTask,
  Red.RentHero,
  Red.PreviewHero,
  Red.DiaConsume,
  Red.AbountyGift,
  Red.SAIL,
];
