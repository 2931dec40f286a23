import { cloneDeep } from 'es-toolkit';
import type { Written } from '@/core/written';

/**
 * Parts of the local storage's keys. Their texts, three leading blanks included, name data that players have stored.
 * Where a key belongs to one player, the user id is joined to it without a separator.
 */
export enum StorageName {
  /** Alone: the decipher screen has shown its help. */
  PRINCIPALLINE_DP = 'principalline_dp',
  PRINCIPALLINE_SI = 'principalline_si',
  GUILD_DISSOLUTION = 'guild_dissolution',
  GUILD_KICK = 'guild_kick',
  PVE_SPACETIME = 'pve_spacetime',
  SETTING_MUSIC = 'setting_music',
  SETTING_SOUND = 'setting_sound',
  SETTING_DUBBERSOUND = 'setting_dubberSound',
  ACTIVITY_TURNCARD = ' activity_turncard',
  /** After the user id: the special gifts that have popped up. */
  SPECIALGift = 'specialGift',
  /** After the user id: the server time until which the first-purchase offer stays away. */
  FIRSTPAY = 'firstPay',
  FIRSTENTRYADVENTURE = 'firstentryadventure',
  /** Before the user id: the server time of the last visit to the chip compound screen. */
  FIRSTDAYCHIPCOMPOUND = 'firstdaychipcompound',
  /** Before the user id, "_" and the map id: the positions saved for a hunt map. */
  HUNTMAPPOSITIONS = 'huntmappositions',
  VLANDROIDAFREGISTER = 'VLANDROIDAFREGISTER',
  /** Alone: the server time of the last visit to the skin shop. */
  SKINSHOP = 'skinshop',
  /** Before the user id: the server time of the last friend-help prompt. */
  FRIENDHELP = 'friendhelp',
  FRIENDHELP_AUTO = 'friendhelp_auto',
  /** Alone: the user id last registered with the analytics of the mini game. */
  GRAVITYANALYTICS = ' gravityanalytics',
  BIGHEROUPGRADESTAR = 'bigheroupgradestar',
  /** Alone: 1 when the small task panel of the main line was last shown, 2 when the large one. */
  MAINLINEACTION = 'mainLineaction',
  SNOWSECRET_RESET = 'snowsecret_season',
  TRAVEL_AUTO_GO = 'travel_auto_go',
  /** Before the user id: the talk id of the last story tip. */
  PLOT_TIPS_RECORD = 'plot_tips_record',
  ACTIVITY_RENTHERO = ' activity_rentHero',
  MEMORY_COMMON_RECORD = 'MEMORY_COMMON_RECORD',
  MEMORY_HIDE_RECORD = 'MEMORY_HIDE_RECORD',
  /** Before two ids of the gift and the user id: the gift was seen. */
  NEW_DAY_GIFT = 'new_day_gift',
  /** Before the user id, "_" and the guide: how far the player has come in it. */
  GUIDE_PROGRESS = 'guide_progress',
}

/** A broadcast of the server, shown by the marquee. */
export interface WanderingNews {
  trigger: number | string;
  nickname?: Written;
  args: Record<string, unknown>;
}

const NEWS_LEASE = 6000;

/** Values that screens share for the whole run. */
export class Constants {
  static readonly StorageName = StorageName;

  /** The chapter and level that the chapter list of the space-time mode opens next. */
  static PveSTChapterId: number | null = null;
  static PveSTLevId: number | null = null;
  /** The ranking reply kept by the result panel. */
  static PveSpaceTimeRank: unknown = null;

  /** Broadcasts that wait for the marquee, in the order of arrival. */
  static NoticeNewsArr: WanderingNews[] = [];
  static nextNews: WanderingNews | null = null;
  static idTimeoutDelNextNews: ReturnType<typeof setTimeout> | null = null;

  /** The broadcast to show now: for 6 s every marquee that asks gets the same one. */
  static getNextNews(): WanderingNews | null {
    if (!Constants.nextNews) {
      const news = Constants.NoticeNewsArr.shift();
      if (!news) return null;
      Constants.nextNews = news;
      Constants.idTimeoutDelNextNews = setTimeout(Constants.removeNextNews, NEWS_LEASE);
    }
    return cloneDeep(Constants.nextNews);
  }

  static removeNextNews(): void {
    Constants.nextNews = null;
    if (Constants.idTimeoutDelNextNews !== null) clearTimeout(Constants.idTimeoutDelNextNews);
    Constants.idTimeoutDelNextNews = null;
  }
}
