import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { Vec2 } from '@/engine';
import { monstersOf } from '@/formation/enemyLineUp';
import { ofPlayer } from '@/net/loginData';
import {
  type HuntEventRecord,
  type HuntEventType,
  type HuntMapRecord,
  type HuntRecord,
  type HuntTaskRecord,
  HuntTaskType,
} from './huntRecords';
import { huntRules } from './huntRules';
import { huntTreasureHelper } from './huntTreasureHelper';

/** Where the events of a map lie. */
export interface HuntPlaces {
  eventMap: Record<string, Vec2>;
  finalEvent?: Vec2;
}

/** How a map looks from the hunt's main screen. */
export interface HuntMapState {
  isOpen: boolean;
  isClear: boolean;
  /** The text key of why it is closed. */
  notice: string;
  params: string[];
  /** Who leads there, of table `monster`. */
  monsterId: number;
}

export const HUNT_MAPS = [1, 2, 3, 4] as const;
const SUNDAY = 7;
const SECOND = 1000;
/** How long others can't be called again after a call was withdrawn. */
const CANCEL_PAUSE = 30 * SECOND;

/** A number of the hunt's settings. */
export const huntNumber = (name: string, place = 0): number =>
  Number(Invoke.Config.getRowAttr('fb_hunt_config', 'name', name, 'value')?.[place] ?? 0);

export const huntPrice = (name: string): ItemAmount =>
  Invoke.Config.getRowAttr('fb_hunt_config', 'name', name, 'value')?.[0] as ItemAmount;

/** What the hunt keeps, and what its tables say of that. */
@ofPlayer
export class huntData {
  static huntEventPosition: Record<number, HuntPlaces> = {};
  private static cancelTime = 0;

  /** Nothing before the login. */
  static getHuntInfo = (): HuntRecord | undefined => Invoke.userData.getUserInfo().pveHuntData;

  /** Whether the player was graded in this period. */
  static getIsGrade = (): boolean => (huntData.getHuntInfo()?.gradeTime ?? 0) >= huntRules.getTimeInfo().startTime;

  // ---- Maps

  /** The first that isn't cleared, or the last. */
  static getCurrentMapId(): number {
    const maps = huntData.getHuntInfo()?.mapData ?? {};
    return HUNT_MAPS.find((id) => !maps[id]?.bFinished) ?? HUNT_MAPS.length;
  }

  static getMap = (mapIndex: number): HuntMapRecord | undefined => huntData.getHuntInfo()?.mapData?.[mapIndex];

  static getEventInfo = (mapIndex: number, eventIncId: number): HuntEventRecord | undefined =>
    huntData.getMap(mapIndex)?.eventMap?.[eventIncId];

  static getMainItemInfo(mapIndex: number): HuntMapState | null {
    const maps = huntData.getHuntInfo()?.mapData;
    const map = maps?.[mapIndex];
    if (!map) return null;
    const state = (more: Partial<HuntMapState>): HuntMapState => {
      return {
        isOpen: false,
        isClear: false,
        notice: '',
        params: [],
        monsterId: huntData.getMonsterId(map.finalEventId),
        ...more,
      };
    };
    if (map.bFinished) return state({ isClear: true });
    const today = Invoke.userData.getServerRefreshMoment().day() || SUNDAY;
    const openDay = Invoke.Config.getRowAttr('fb_hunt_map', 'map_id', mapIndex, 'openday') ?? 1;
    if (openDay > today) return state({ notice: '9_hunt_52', params: [String(openDay - today)] });
    const before = maps[mapIndex - 1];
    return before && !before.bFinished ? state({ notice: '9_hunt_95' }) : state({ isOpen: true });
  }

  /** The number of a map's leader among its events. */
  static getLeaderIncId(mapIndex: number): number {
    const { eventMap = {}, finalEventId } = huntData.getMap(mapIndex) ?? {};
    return Number(Object.keys(eventMap).find((id) => eventMap[id].eventId === finalEventId) ?? 0);
  }

  static getMonsterId(finalEventId: number): number {
    const group = Invoke.Config.getRowAttr('fb_hunt_finalevent', 'event_id', finalEventId, 'unit_id');
    return group ? huntData.getMonsterByGroupId(group) : 0;
  }

  /** Who leads a group of the computer's. */
  static getMonsterByGroupId(group: number): number {
    const members = monstersOf(group);
    const isLeader = (id: number) => Invoke.Config.getRowAttr('monster', 'bid', id, 'isboss', true, true);
    return members.find(isLeader) ?? members[0] ?? 0;
  }

  static getMainItemBossScale(mapIndex: number): number {
    const monster = huntData.getMainItemInfo(mapIndex)?.monsterId;
    return Invoke.Config.getRowAttr('monster', 'bid', monster, 'model_scale', true, true) ?? 1;
  }

  static isOpenGroup2 = (mapIndex = huntData.getCurrentMapId()): boolean => Boolean(huntData.getMap(mapIndex)?.bGroup2);

  static getHuntReward = (eventType: HuntEventType): readonly ItemAmount[] =>
    Invoke.Config.getRowAttr('fb_hunt_reward', 'event_type', eventType, 'reward') ?? [];

  // ---- Recruiting

  /** Whether the first units of the period were chosen. */
  static getIsEnabledFirstCall = (): boolean => Boolean(huntData.getHuntInfo()?.isFirstCalled);

  /** The first one is free whenever the list has renewed itself. */
  static getCallCost(): ItemAmount {
    const price = huntPrice('call_price');
    return huntData.getHuntInfo()?.generalCallHeroCount ? price : { ...price, num: 0 };
  }

  /** In seconds. */
  static getNoramlCallRefreshTime = (): number => huntNumber('call_refresh_time');

  /** When others can be recruited, the first of them for free. */
  static getCallRenewal = (): number =>
    (huntData.getHuntInfo()?.callRefreshTime ?? 0) + SECOND * huntData.getNoramlCallRefreshTime();

  // ---- Idle rewards

  /** In milliseconds, up to what can pile up. */
  static getHookTotalTime(): number {
    const since = huntData.getHuntInfo()?.hookTime;
    if (!since) return 0;
    return Math.min(Math.max(0, Invoke.userData.getServerTime() - since), huntData.getHookMaxTime() * SECOND);
  }

  /** Both in seconds. */
  static getHookRewardTime = (): number => huntNumber('hang_time');
  static getHookMaxTime = (): number => huntNumber('hang_max_time');

  private static hookPeriods = (): number =>
    Math.floor(huntData.getHookTotalTime() / huntData.getHookRewardTime() / SECOND);

  /** From then on nothing more piles up. */
  static getHookEnd = (): number => (huntData.getHuntInfo()?.hookTime ?? 0) + huntData.getHookMaxTime() * SECOND;

  static isHookFull = (): boolean =>
    huntData.isEnableReceiveHookReward() && Invoke.userData.getServerTime() >= huntData.getHookEnd();

  static isEnableReceiveHookReward = (): boolean => huntData.getIsGrade() && huntData.hookPeriods() > 0;

  static getHookRewardList(): (ItemAmount & { isClickShowInfo: true })[] {
    const [grade, map] = [huntData.getHuntInfo()?.gradeLev ?? 0, huntData.getCurrentMapId()];
    const items = Invoke.Config.getRowAttrByKey2('fb_hunt_hang', 'lev', grade, 'map_id', map, 'item', true) ?? [];
    const periods = huntData.hookPeriods();
    return items.map(({ id, num }) => ({ id, num: num * periods, isClickShowInfo: true }));
  }

  // ---- Camps

  static getCampLevel = (race: number): number => huntData.getHuntInfo()?.campLevMap?.[race]?.level ?? 0;

  /** Of a camp's next level, before treasures; nothing at the highest. */
  static getCampCost(race: number): ItemAmount | undefined {
    const level = huntData.getCampLevel(race);
    return Invoke.Config.getRowAttrByKey2('fb_hunt_camplev', 'lev', level, 'race', race, 'cost', true)?.[0];
  }

  /** What a level of a race's camp adds, in ten-thousandths; that of now without a level. */
  static getLevelUpPer(race: number, column: string, level?: number): number {
    if (column !== 'hp_max_per' && column !== 'atk_per') return 0;
    const lev = level || huntData.getCampLevel(race);
    const added = Invoke.Config.getRowAttrByKey2('fb_hunt_camplev', 'lev', lev, 'race', race, column) ?? 0;
    return added + huntTreasureHelper.lvUpAttrEffect(race) * lev;
  }

  static getLevelUpHpMaxPer = (race: number, level?: number): number =>
    huntData.getLevelUpPer(race, 'hp_max_per', level);
  static getLevelUpAtkPer = (race: number, level?: number): number => huntData.getLevelUpPer(race, 'atk_per', level);

  static getMaxCampLev = (race: number): number =>
    Math.max(0, ...Invoke.Config.getRowInfos('fb_hunt_camplev', 'race', race).map(({ lev }) => lev));

  // ---- Tasks

  /** The leader of another player's that can still be fought. */
  static getEnableBossTask(taskId: number): HuntTaskRecord | undefined {
    const task = huntData.getHuntInfo()?.taskData?.[taskId];
    const isOpen = task?.type === HuntTaskType.BossPublic && task.progress < Math.max(1, task.totalProgress);
    return isOpen ? task : undefined;
  }

  static recordPublicCancelTime(): void {
    huntData.cancelTime = Invoke.userData.getServerTime();
  }

  /** In milliseconds; 0 or less once others can be called again. */
  static getPublicCancelColdTime = (): number => huntData.cancelTime + CANCEL_PAUSE - Invoke.userData.getServerTime();
}
