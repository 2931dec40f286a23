import { STATION_REDS } from '@/guidance/navigation/areas';
import { JumpManager } from '@/player/JumpManager';
import { leadsSomewhere } from '@/player/jumpRules';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

/** An entry of the quick menu. */
export interface QuickEntry {
  key: string;
  /** The picture's name in mainScene/img/city. */
  icon: string;
  /** The id in table `jump`. */
  jump: number;
  reds?: readonly Red[];
  /** The screen opens beside the menu, which stays as it is. */
  keepsMenu?: boolean;
}

export const QUICK_ENTRIES: readonly QuickEntry[] = [
  {
    key: 'varkon',
    icon: 'units',
    jump: 12,
    reds: [Red.MainHeroLevelUp, Red.MainHeroStepUp, Red.MainHeroStarUp, Red.MainHeroEquip, Red.MainHeroChip],
  },
  {
    key: 'carrierTeam',
    icon: 'carrier',
    jump: 55,
    reds: [
      Red.CarrierUnLockScience,
      Red.CarrierTacticsPage,
      Red.CarrierCaptainUpgrade,
      Red.CarrierCommander,
      Red.CarrierReinforce,
      Red.CarrierUpgrade,
    ],
  },
  {
    key: 'synCenter',
    icon: 'sync',
    jump: 8,
    reds: [Red.SyncDataBreachEnable, Red.SyncDataBreachUpgrade, Red.SyncDataLinkUpgrade, Red.SyncDataLinkReward],
  },
  { key: 'rec', icon: 'handbook', jump: 27, reds: [Red.HANDBOOKPREFABALLNEWHERO] },
  {
    key: 'build',
    icon: 'recruit',
    jump: 10,
    reds: [
      Red.BuildFirendEnable10,
      Red.BuildHighFree,
      Red.BuildHigh10,
      Red.BuildHigh100,
      Red.buildLimit,
      Red.buildWish,
      Red.GuangbuildWish,
    ],
  },
  {
    key: 'survey',
    icon: 'survey',
    jump: 15,
    reds: [Red.Wishing10Type1, Red.Wishing10Type2, Red.Wishing10RewardType1, Red.Wishing10RewardType2],
  },
  { key: 'plot', icon: 'mainline', jump: 16 },
  { key: 'expedition', icon: 'pve', jump: 56 },
  { key: 'arena', icon: 'pvp', jump: 11, reds: [Red.PvpIngFreeCount, Red.PvpIngReceiveGift, Red.PvpIngServer] },
  {
    key: 'guild',
    icon: 'guild',
    jump: 54,
    reds: [
      Red.Guild,
      Red.GuildGifts,
      Red.GuildSendLuchetGifts,
      Red.GuildBossChallenge,
      Red.GuildBuildDonate,
      Red.GuildServer,
    ],
  },
  {
    key: 'kongjianz',
    icon: 'station',
    jump: 13,
    keepsMenu: true,
    reds: STATION_REDS,
  },
  { key: 'bag', icon: 'bag', jump: 1, reds: [Red.BagPieceEnableUse] },
  { key: 'shop', icon: 'shop', jump: 18 },
  { key: 'task', icon: 'task', jump: 19, reds: [Red.TaskDay, Red.TaskWeek, Red.TaskAchievement] },
  {
    key: 'wonderAct',
    icon: 'welfare',
    jump: 52,
    reds: [
      Red.MonthSignRed,
      Red.dailyDealRed,
      Red.royalSupplyRed,
      Red.dailySavingsRed,
      Red.pilotgiftRed,
      Red.openServerSignRed,
      Red.upStarGiftRed,
    ],
  },
  { key: 'mail', icon: 'mail', jump: 50, reds: [Red.MailServerRed, Red.MailUnread, Red.MailReceiveEnable] },
  {
    key: 'friend',
    icon: 'friend',
    jump: 25,
    reds: [Red.FriendServer, Red.FriendReq, Red.friendGive, Red.friendSendGift],
  },
  { key: 'rank', icon: 'rank', jump: 51 },
  { key: 'setting', icon: 'setting', jump: 53 },
];

export const isOffered = ({ jump }: QuickEntry): boolean => leadsSomewhere(jump);

/** By what the badges have counted last: looking at it costs nothing. What is closed has none. */
export const hasNews = ({ jump, reds = [] }: QuickEntry): boolean =>
  reds.some((red) => ReminderProxy.getRegisteredCmdsCount(red) > 0) && JumpManager.isOpen(jump);
