/** The kinds of activity, by the numbers that the server gives them. */
export enum ActivityType {
  ActivitySeven = 1,
  openServerLvUp = 202,
  limitTimeRecharge = 203,
  limitTimeHero = 204,
  reinforcement = 205,
  boosChallenge = 500,
  turnCardActivity = 501,
  hangUpActivity = 502,
  exchangeActivity = 503,
  sevenActivity = 504,
  dimensionWarReset = 505,
  halfMoonGiftBag = 506,
  limitBuild = 507,
  limitTimeGift = 508,
  plotChallenge = 509,
  activityPass = 510,
  activityUpStarGift = 511,
  wishBuild = 512,
  infiniteChallenge = 513,
  christmasSet = 514,
  christmasWish = 515,
  christmasGift = 516,
  waveChallenge = 517,
  rentHero = 518,
  contiCharge = 519,
  newyearsSet = 520,
  turnTable = 521,
  dimensionWarDoubleRewards = 522,
  weekGift = 523,
  openServerTrunTable = 524,
  openServerRecharge = 525,
  simulate = 526,
  upStarGift2 = 527,
  abounty = 528,
  limitTimeGift1 = 529,
  puzzle = 530,
  training = 531,
  recharge_switch = 532,
  tenDaySign = 533,
  guangWishBuild = 534,
  newTurnCardActivity = 535,
  capsuleToys = 536,
  diaConsume = 537,
  diaInvest = 538,
  diaRecharge = 539,
  highBuild = 540,
  combatRank = 541,
  limitWarOrder = 542,
  bingo = 543,
  starEquip = 560,
  accumulateRecharge = 561,
  accumulateSweep = 562,
  weekGift2 = 563,
  growthMotivation = 564,
  redGift = 565,
  farSail = 573,
  virtualRanking = 574,
  decipherActivity = 575,
  eventOpenTrial = 576,
  pibruaBuild = 577,
  rechargeMailGift = 578,
  preferentialGift = 1002,
  mainMenu_5000 = 5000,
  allExchangeActivity = 5033,
  limitTimeProduce = 50799,
  limitTimeUpStar = 506999,

  // The client's own activities, which the server doesn't announce. Each exists once: its kind is also its id.
  monthSign = 90_001,
  pilotgift,
  pilotgift2,
  royalSupply,
  dailySavings,
  dailyGift,
  upStarGift,
  openServerSign,
  spaceChallenge,
  openWeekGift,
  limitTimeBuildHero,
  monthCard,
  upLevelGift,
  localWeekGift,
  buildSign,
  rechargeOpen,
  level_pack_reward,
  VIP,
}

/** The ids of the client's own activities. */
export const Activity = {
  monthSignID: ActivityType.monthSign,
  pilotgiftID: ActivityType.pilotgift,
  pilotgiftID2: ActivityType.pilotgift2,
  royalSupplyID: ActivityType.royalSupply,
  dailySavingsID: ActivityType.dailySavings,
  dailyGiftID: ActivityType.dailyGift,
  upStarGift: ActivityType.upStarGift,
  openServerSignID: ActivityType.openServerSign,
  spaceChallengeID: ActivityType.spaceChallenge,
  openWeekGiftID: ActivityType.openWeekGift,
  limitTimeBuildHeroID: ActivityType.limitTimeBuildHero,
  monthCard: ActivityType.monthCard,
  upLevelGift: ActivityType.upLevelGift,
  localWeekGift: ActivityType.localWeekGift,
  buildSign: ActivityType.buildSign,
  rechargeOpen: ActivityType.rechargeOpen,
  level_pack_reward: ActivityType.level_pack_reward,
  VIP: ActivityType.VIP,
} as const;

/** The containers that activities are listed in. */
export enum ActivityTag {
  limitTimeActivity = 1,
  wonderfulActivity,
  /** Those with an entrance of their own; shown as the server lists them. */
  mainEntrance,
  limitTimeOpenServerActivity,
  welfare,
  newWelfare,
  sevenDayActivity,
  reinforcement,
  newHero,
  newHero1,
  newHero2,
  newHero3,
  Anniversary,
  BlackFive,
  antumn_mid,
  christmas,
  dragonBoatFestival,
  halloween,
  labourDay,
  lanternFestival,
  nationalDay,
  newyears,
  qixi,
  springFestival,
  springOuting,
  summerFestival,
}

/**
 * What the server sends with each kind of activity, and what it keeps of a player there. A kind's feature adds them:
 *
 *     declare module '@/timed/activityTypes' {
 *       interface ActivityKinds {
 *         [ActivityType.sevenActivity]: { data: { sevenDay: Day[] }; state: { exchangeArr: number[] } };
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: every feature merges its kinds in
export interface ActivityKinds {}

type Told<T extends ActivityType, What extends string> = T extends keyof ActivityKinds
  ? ActivityKinds[T] extends Record<What, infer Known>
    ? Known
    : object
  : object;

export type ActivityState<T extends ActivityType> = Partial<Told<T, 'state'>>;

/** An activity as the server announces it. */
export interface ActivityInfo<T extends ActivityType = ActivityType> {
  activityId: number;
  type: T;
  tag: ActivityTag;
  name: string;
  /** A text key that takes the place of the name on some tabs. */
  i18nTab?: string;
  /** Which of several looks its panel and its tab have. */
  styleType?: number;
  /** Its place among the tabs; those without one follow in the server's order. */
  btnSort?: number;
  /** Missing without a bound; see `getActivityTime` of the player data. */
  startTime?: readonly number[];
  endTime?: readonly number[];
  /** The first day of the server on which it shows; 0 or missing for any. */
  limitTime?: number;
  dataList: ActivityData & Told<T, 'data'>;
}

interface ActivityData {
  /** The activity's row in the table of its kind. */
  sum?: number;
  /** For draws, the activity that sells what they cost. */
  bossType?: number;
}
