import { SCREEN_REDS } from '@/economy/battle_pass/passFamilies';
import { ABYSS_REDS, AREAS } from '@/guidance/navigation/areas';
import { HUB_CARDS } from '@/modes/pve/hub/hubCards';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { type HubRanking, hubRankings } from '@/rankings/rankTabHelper';
import { SHELVES } from '@/units/handbook/handbookMain';

/** What waits behind buttons of the city, and is summed up on the way back there. */
const groups = {
  handbook: Object.values(SHELVES).flatMap(({ reds }): readonly Red[] => reds),
  task: [Red.TaskDay, Red.TaskWeek, Red.TaskAchievement, Red.WarOrderDaily, ...SCREEN_REDS],
  friend: [Red.FriendServer, Red.FriendReq, Red.friendGive, Red.friendSendGift],
  rank: [Red.RANKSPACE, Red.RANK_REWARD_ING, Red.RANK_REWARD_VIR, Red.RANK_REWARD_RACE],
  mail: [Red.MailServerRed, Red.MailUnread, Red.MailReceiveEnable],
  sync: [
    Red.CLOUDSYNCGETREDPOINT,
    Red.CLOUDSYNCLINKREDPOINT,
    Red.CLOUDSYNCLEVELREDPOINT,
    Red.CLOUDSYNC_STEP_UP,
    Red.SyncDataBreachEnable,
    Red.SyncDataBreachUpgrade,
    Red.SyncDataLinkUpgrade,
    Red.SyncDataLinkReward,
    Red.SyncLinkUpMax,
  ],
  recruit: [
    Red.BuildFirendEnable10,
    Red.BuildFirendFree,
    Red.BuildHighFree,
    Red.BuildHigh10,
    Red.BuildHigh100,
    Red.BuildHighBless,
    Red.GuangbuildWish,
    Red.BuildAttribute,
    Red.BuildPilotNormal,
    Red.BuildPilotAdvance,
    Red.buildLimit10,
    Red.buildLimitCount,
    Red.buildLimitFree,
    Red.RECOMMENDED_ALL,
  ],
} satisfies Record<string, readonly Red[]>;

/** What the navigation bar marks, the city marks as well. */
const ofArea = (node: string): readonly Red[] => AREAS.find((area) => area.node === node)?.reds ?? [];

/** From outside, trainings call only as long as they cost nothing. */
const ACADEMY = ofArea('_btnMilitary').map((red) =>
  red === Red.MILITARYCOLLEGESTUDYTRAIN ? Red.MILITARYCOLLEGESTUDYTRAINFREE : red,
);

/** What the milestones of the rankings have for the player. */
const ofRankings = ({ red, subs = [] }: HubRanking): Red[] => [...(red ? [red] : []), ...subs.flatMap(ofRankings)];

export const CITY_REDS = {
  ...groups,
  rank: hubRankings[''].flatMap(ofRankings),
  guild: ofArea('_btnGuild'),
  // The city has no button for the academy: the way there begins in the bar of the carrier's screen.
  carrier: [...ofArea('_btnMujian'), ...ACADEMY],
  friend: [...groups.friend, Red.FriendHelpDaily],
  preview: [Red.gamePreviewTask],
  /** The profile lies behind it. */
  setting: [Red.PersonalHonor],
  shop: [Red.shopOpenRed],
  firstPay: [Red.FristPayRed],
  dailyRecharge: [Red.DailyRecharge, Red.dailyDealRed],
  /** The way back to the city. */
  base: [
    ...Object.values(groups).flat(),
    Red.Wishing10Type1,
    Red.Wishing10Type2,
    Red.Wishing10RewardType1,
    Red.Wishing10RewardType2,
    Red.WishingNormalFree,
    Red.WishingHighFree,
    Red.Guild,
    Red.GuildBossChallenge,
    Red.GuildNewWarReward,
    Red.GuildNewWarChallenge,
    Red.CarrierCommander,
    Red.MainHeroOneKeyUpStar,
  ],
  bag: [Red.BagPieceEnableUse],
  formation: [Red.formation],
  mainline: [
    Red.Workshop,
    Red.TaskDay,
    Red.TaskWeek,
    Red.TaskAchievement,
    Red.WarOrderDaily,
    Red.ChapterReward,
    Red.onlineReward,
    Red.TaskZevroRoad,
    ...ABYSS_REDS,
  ],
  pve: Object.values(HUB_CARDS).flatMap(({ red }) => red),
  pvp: [
    Red.PvpIngFreeCount,
    Red.PvpIngReceiveGift,
    Red.PvpIngServer,
    Red.pvpEliteMatch,
    Red.pvpEliteTask,
    Red.pvpQualifyingChallenge,
    Red.pvpQualifyingReward,
    Red.pvpTopMatch,
    Red.pvpTopReward,
    Red.pvpTopChallengeReward,
    Red.pvpPeakMatch,
    Red.pvpPeakReward,
    Red.pvpPeakChallengeReward,
    Red.pvpDuelInteract,
    Red.pvpDuelPalace,
  ],
  units: [
    Red.mainHerosRemains,
    Red.MainHerosPibro,
    Red.EquipUp,
    Red.ONEKEYFORGEREDPOINTALL,
    Red.VARKONCANAWAKEALL,
    Red.HeroWearSkin,
    Red.MainHeroLevelUp,
    Red.MainHeroStepUp,
    Red.MainHeroStarUp,
    Red.MainHeroEquip,
    Red.MainHeroChip,
    Red.PILOTDNEWREDPOIN,
    Red.VARKONHEROREFITCANUPGRADEMAIN,
  ],
} as const;
