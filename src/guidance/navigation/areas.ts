import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { guildScreen } from '@/player/guildScreen';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';

/** An area of the game that the navigation bar leads to. */
export interface Area {
  node: string;
  /** The picture's name in mainScene/img/city, and behind "area_" the key of the caption. */
  icon: string;
  /** The area's screen, or none if the player has gone another way. */
  screen?(): string | null;
  reds: readonly Red[];
}

/** The features, in `system_open`, that two of them wait for. */
const [GUILD, ACADEMY] = [118, 248];
const at = (path: string) => (): string => `mainScene/prefabs/${path}`;
/** As long as the feature is closed, the player is told what it takes. */
const onceOpen = (feature: number, screen: () => string) => (): string | null =>
  UnlockManager.getInstance().isUnlockOrTip(feature) ? screen() : null;

/** What waits in the space port, its research and its studies. */
export const STATION_REDS: readonly Red[] = [
  Red.DispatchIsCanRed,
  Red.DispatchIsReceiveRed,
  Red.DispatchIsLevelRed,
  Red.ReserchComplete,
  Red.ReserchLock,
  Red.ReserchCan,
  Red.ReserchTask,
  Red.Trade,
  Red.Workshop,
  Red.WorkshopUpgrade,
  Red.WorkshopFacilitiesUpgrade,
  Red.TradeServer,
  Red.NEWPILOTBAG_ALLREMINDER,
];

/** The city's own button; it counts what waits in all that has no area. */
export const HOME: Area = {
  node: '_btnHall',
  icon: 'home',
  reds: [
    Red.BuildFirendEnable10,
    Red.BuildHighFree,
    Red.BuildHigh10,
    Red.BuildHigh100,
    Red.buildLimit,
    Red.BuildPilotNormal,
    Red.BuildPilotAdvance,
    Red.buildWish,
    Red.GuangbuildWish,
    Red.BuildHighBless,
    Red.Wishing10Type1,
    Red.Wishing10Type2,
    Red.Wishing10Type3,
    Red.BagPieceEnableUse,
    Red.TaskDay,
    Red.TaskWeek,
    Red.TaskAchievement,
    Red.HANDBOOKPREFABALLNEWHERO,
    Red.FETTEROREFAB,
    Red.RANKSPACE,
    Red.RANK_REWARD_ING,
    Red.RANK_REWARD_VIR,
    Red.RANK_REWARD_RACE,
    Red.FriendServer,
    Red.FriendReq,
    Red.friendGive,
    Red.friendSendGift,
    Red.MailServerRed,
    Red.MailUnread,
    Red.MailReceiveEnable,
    Red.PersonalHonor,
    Red.dailyDealRed,
    Red.receiveMonthlyCard1,
    Red.receiveMonthlyCard2,
    Red.vipReceive,
    Red.rechargeDaily,
    Red.rechargeWeekly,
    Red.rechargeMonthly,
    Red.SkinShopFree,
    Red.SkinShopNew,
    Red.WarOrderDaily,
    Red.WarOrderSummonPass,
    Red.WarOrderMAPass,
    Red.RankArenaPass,
    Red.PioltPass,
    Red.colstarPass,
    Red.ActivitySeven,
    Red.FristPayRed,
    Red.DailyRecharge,
    Red.AccumulatedPointReward,
    Red.AccumulatedPointGift,
  ],
};

/** What waits in the abyss, to which the map of the new world leads; invitations, which never lapse, bring no more. */
export const ABYSS_REDS: readonly Red[] = [Red.pveAbyssJoin, Red.pveAbyssRewardCount, Red.pveAbyssFlipRewardCount];

export const MAIN_LINE: Area = {
  node: '_btnReversi',
  icon: 'mainline',
  // An unfinished battle goes before the choice of the next one.
  screen: () => (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.MAIN) ? null : at('mainLinePrefab/mainLinePrefab')()),
  reds: [Red.MAINLINECHAPTEREVENTS, Red.TaskZevroRoad, Red.ChapterReward, Red.onlineReward, ...ABYSS_REDS],
};

export const AREAS: readonly Area[] = [
  {
    node: '_btnMujian',
    icon: 'carrier',
    screen: at('carrierPrefab/carrierTeamPrefab'),
    reds: [
      Red.CarrierUnLockScience,
      Red.CarrierTacticsPage,
      Red.CarrierCaptainUpgrade,
      Red.CarrierCommander,
      Red.CarrierReinforce,
      Red.reinforceBuildFree,
      Red.CarrierUpgrade,
      Red.CarrierMeritorious,
      Red.PlayerSkinId,
      Red.meritoriousPeopleSkill,
      Red.meritoriousPeopleSkillUp,
    ],
  },
  {
    node: '_btnJijia',
    icon: 'units',
    screen: at('varkonPrefab/varkonPrefab'),
    reds: [
      Red.SyncDataBreachEnable,
      Red.SyncDataBreachUpgrade,
      Red.SyncDataLinkUpgrade,
      Red.SyncDataLinkReward,
      Red.SyncLinkUpMax,
      Red.VARKONCANAWAKEALL,
      Red.HeroWearSkin,
      Red.MainHeroLevelUp,
      Red.MainHeroStepUp,
      Red.MainHeroStarUp,
      Red.MainHeroEquip,
      Red.MainHeroChip,
      Red.AddPilotByMainHero,
      Red.PILOTBAG_ALLREMINDER,
      Red.formation,
    ],
  },
  {
    node: '_btnGuild',
    icon: 'guild',
    screen: onceOpen(GUILD, guildScreen),
    reds: [
      Red.Guild,
      Red.GuildGifts,
      Red.GuildSendLuchetGifts,
      Red.GuildBossChallenge,
      Red.GuildBuildDonate,
      Red.GuildServer,
      Red.GuildWar,
      Red.GuildWarSignUp,
      Red.GuildWaring,
      Red.GuildWarTask,
      Red.GuildInterior,
      Red.GuildInteriorUpLevel,
      Red.GuildInteriorGo,
      Red.GuildActiveBox,
      Red.GuildAdventureBox,
      Red.GuildAdventureChallenge,
      Red.GuildNewWarReward,
      Red.GuildNewWarChallenge,
      Red.GUILDLABREFORMBYTYPEALL,
    ],
  },
  {
    node: '_btnKongjianzhan',
    icon: 'station',
    screen: at('spacePortPrefab/spacePortPrefab'),
    reds: STATION_REDS,
  },
  {
    node: '_btnMilitary',
    icon: 'academy',
    screen: onceOpen(ACADEMY, at('militaryCollege/militaryCollegePrefab')),
    reds: [
      Red.MILITARYCOLLEGESTUDY,
      Red.MILITARYCOLLEGESTUDYRECEIVE,
      Red.MILITARYCOLLEGESTUDYTRAIN,
      Red.MILITARYCOLLEGESTUDYEXAMINE,
      Red.MILITARYCOLLEGESTUDYSKILL,
      Red.MILITARYCOLLEGESTUDYDAYILYTASK,
      Red.MILITARYCOLLEGESTUDYDAYILYSPECIAL,
    ],
  },
  { node: '_btnPve', icon: 'pve', screen: at('pvePrefab/pvePrefab'), reds: [] },
  { node: '_btnPvp', icon: 'pvp', screen: at('pvpPrefab/pvpPrefab'), reds: [] },
];
