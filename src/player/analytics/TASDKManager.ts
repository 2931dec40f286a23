import { pick } from 'es-toolkit';
import { AppConst } from '@/core/AppConst';
import { logger } from '@/core/Logger';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { onLoginEnd } from '@/net/loginSteps';

type Facts = Readonly<Record<string, unknown>>;

/** The outside service that records events. */
export interface Analytics {
  /** Names the device's user. */
  identify(uid: string): void;
  login(account: string): void;
  start(): void;
  track(event: string, facts: Facts): void;
}

interface AnalyticsSettings {
  appId: string;
  serverUrl: string;
  enableLog: boolean;
  autoTrack: { appShow: boolean; appHide: boolean };
}

declare global {
  /** Comes with the service's own script. */
  var EventTracker: (new (settings: AnalyticsSettings) => Analytics) | undefined;
}

/** The player's data need a moment after a login. */
const SETTLE = 2000;

/** What a player owns, by the event that tells it. */
const possessions: Record<string, () => Facts | null> = {};

/** Says where to look for what a player owns; `null` where there is nothing to tell. */
export function reportPossessions(found: typeof possessions): void {
  Object.assign(possessions, found);
}

interface UnitFacts {
  card_id: number;
  card_level: number;
  card_star: number;
}

/**
 * Tells the analytics service what players do. While it is off or nobody is logged in, events are dropped.
 *
 *     TASDKManager.Ta_track_puzzle_time({ time, give_up: false });
 */
export class TASDKManager {
  /** Null until a login has started the service. */
  static ta: Analytics | null = null;

  /** Follows each login: the account may be another one. */
  static init(): void {
    if (!AppConst.TA_SDK_IS_USE) return;
    if (!globalThis.EventTracker) {
      logger.warn('TASDKManager', 'the analytics service is not available');
      return;
    }
    const isNew = !TASDKManager.ta;
    TASDKManager.ta ??= new globalThis.EventTracker({
      appId: AppConst.TA_SDK_APPID,
      serverUrl: AppConst.TA_SDK_URL,
      // It would print addresses of players; `Ta_track` prints what may be seen.
      enableLog: false,
      autoTrack: { appShow: true, appHide: true },
    });
    const { uid = '', userId } = Invoke.userData.getUserInfo();
    TASDKManager.ta.identify(uid);
    TASDKManager.ta.login(`${AppConst.TA_SDK_USERID_PREFIX}${userId}`);
    if (isNew) TASDKManager.ta.start();
    setTimeout(TASDKManager.Ta_track_daily_user_info, SETTLE);
  }

  static Ta_track(facts: Facts, event: string): void {
    if (!TASDKManager.isActive()) return;
    if (AppConst.isTest()) logger.out('TASDKManager', `${event}:`, facts);
    TASDKManager.send(facts, event);
  }

  /** Where to post an item that the player uses; false when nobody takes it. No log ever shows it. */
  static Ta_track_item_address(facts: Facts, event = 'item_address'): boolean {
    const isTaken = TASDKManager.isActive();
    if (isTaken) TASDKManager.send(facts, event);
    return isTaken;
  }

  private static isActive(): boolean {
    return AppConst.TA_SDK_IS_USE && TASDKManager.ta !== null && Invoke.Net.isLogin();
  }

  private static send(facts: Facts, event: string): void {
    const { level, vip } = Invoke.userData.getUserInfo();
    TASDKManager.ta!.track(event, {
      ...facts,
      level,
      vip_level: vip,
      serverid: Invoke.userData.getGameId(),
      channel: AppConst.TA_SDK_CHANNEL,
      uid: Invoke.userData.getUid(),
      server_evn: 'web-mobile',
    });
  }

  /** What the player owns, once per day of the server. */
  static Ta_track_daily_user_info(): void {
    if (!TASDKManager.isActive()) return;
    const key = `user_${Invoke.userData.getUserInfo().userId}_Ta_track_daily_user_info`;
    const now = Invoke.userData.getServerMoment();
    const today = `${now.year()}.${now.month()}.${now.date()}`;
    if (StorageEx.getString(key) === today) return;
    StorageEx.set(key, today);
    TASDKManager.Ta_track_daily_user_race45_hero();
    TASDKManager.Ta_track_daily_user_equip();
    TASDKManager.Ta_track_daily_user_chip();
    TASDKManager.Ta_track_daily_user_reinforce();
    TASDKManager.Ta_track_daily_user_pilot();
    TASDKManager.Ta_track_daily_user_hero_skin();
    TASDKManager.Ta_track_daily_user_item();
  }

  static readonly Ta_track_daily_user_race45_hero = snapshot('daily_user_race45_hero');
  static readonly Ta_track_daily_user_equip = snapshot('daily_user_equip');
  static readonly Ta_track_daily_user_chip = snapshot('daily_user_chip');
  static readonly Ta_track_daily_user_reinforce = snapshot('daily_user_reinforce');
  static readonly Ta_track_daily_user_pilot = snapshot('daily_user_pilot');
  static readonly Ta_track_daily_user_hero_skin = snapshot('daily_user_hero_skin');
  static readonly Ta_track_daily_user_item = snapshot('daily_user_item');

  /** Only a level that is higher than all that were reported. */
  static Ta_track_history_max_sync_level(_facts?: object, event = 'history_max_sync_level'): void {
    if (!TASDKManager.isActive()) return;
    const key = `user_${Invoke.userData.getUserInfo().userId}_ta_history_max_sync_lv`;
    const reported = StorageEx.getInt(key, 0) || 0;
    const level = Invoke.syncData.getSyncMinLevel();
    if (reported && level <= reported) return;
    StorageEx.set(key, level);
    TASDKManager.Ta_track({ history_max_lv: level }, event);
  }

  static readonly Ta_track_puzzle_time = recorder('puzzle_time', { time: 0, give_up: false });
  static readonly Ta_track_notify_gift = recorder('notify_gift', { giftId: 0 });
  static readonly Ta_track_guide_completed = recorder('guide_completed', { guide_step: 0 });
  static readonly Ta_track_activity_attend = recorder('activity_attend', { activity_id: 0, activity_type: 0 });

  static readonly Ta_track_battle_start = recorder('battle_start', {
    battle_id: 0,
    card_detail: [] as UnitFacts[],
    screen: '',
  });
  static readonly Ta_track_tower_challenge = recorder('tower_challenge', {
    battle_id: 0,
    card_detail: [] as UnitFacts[],
    card_list: [] as number[],
    platform: '',
    tower_level: 0,
  });
  static readonly Ta_track_attend_arena = recorder('attend_arena', {
    battle_id: 0,
    card_detail: [] as UnitFacts[],
    card_list: [] as number[],
    is_win: false,
    score_after: 0,
    score_before: 0,
    score_changed: 0,
    is_first_try: false,
    is_max_battle: false,
  });
  static readonly Ta_track_pvp_elite_guss = recorder('pvp_elite_guss', { gussUserId: 0, bet: 0 });

  static readonly Ta_track_create_guild = recorder('create_guild', { guild_id: 0 });
  static readonly Ta_track_add_guild = recorder('add_guild', { guild_id: 0 });
  static readonly Ta_track_leave_guild = recorder('leave_guild', { guild_id: 0 });
  static readonly Ta_track_guild_activity = recorder('guild_activity', {
    activity_type: 0,
    cost_amount: 0,
    cost_type: 0,
    guild_id: 0,
  });

  static readonly Ta_track_device_active = recorder('device_active');
  static readonly Ta_track_ta_app_start = recorder('ta_app_start');
  static readonly Ta_track_ta_app_end = recorder('ta_app_end');
  static readonly Ta_track_ta_app_crush = recorder('ta_app_crush');

  // The service doesn't take these: `STATManager` tells of battles and progress.
  static readonly Ta_track_battle_team = ignore;
  static readonly Ta_track_battle_win = ignore;
  static readonly Ta_track_battle_lost = ignore;
  static readonly Ta_track_fb_cracks_progress = ignore;
  static readonly Ta_track_fb_fort_progress = ignore;
  static readonly Ta_track_fb_madestroy_progress = ignore;
  static readonly Ta_track_fb_virtual_drill_progress = ignore;
  static readonly Ta_track_pvpQualifying = ignore;
}

/** Makes a method that records an event. `like` shows what the event tells; nothing else that is given is sent. */
function recorder<T extends object = object>(name: string, like = {} as T) {
  const told = Object.keys(like) as (keyof T)[];
  return (facts: T, event = name): void => TASDKManager.Ta_track(pick(facts, told), event);
}

/** Makes a method that records a part of what the player owns, if there is any. */
function snapshot(name: string) {
  return (_facts?: object, event = name): void => {
    const facts = possessions[name]?.();
    if (facts) TASDKManager.Ta_track(facts, event);
  };
}

function ignore(_facts?: object, _event?: string): void {}

onLoginEnd(() => TASDKManager.init());
