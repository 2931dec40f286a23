/*
 * Holds the player's workshop record and reckons from it what the facilities add, the speeds per
 * minute and the items gathered. A whole record enters through `init`, a partial one through
 * `onWorkShopChange`; both merge it into `info` first and then fill `reckoned` in the order
 * facilities, speeds, gathered items, as each step reads the one before. Events and red dots tell
 * the rest of the game. The calls at the end of the module tie this to pushed data, to the units'
 * stars and to the moments when time alone changes a dot.
 */
import { clamp, orderBy } from 'es-toolkit';
import { EventKeyEnum as Event, eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { MINUTE } from '@/core/TimeTool';
import { askOr } from '@/net/ask';
import { ofPlayer, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { taskData } from '@/tasks/taskData';
import { netHeroHelper } from '@/units/data/netHeroHelper';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderManager } from '@/player/ReminderManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { unlockProgress } from '@/player/unlockProgress';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import { findStarRise, findTaskRise } from './facilityRises';
import {
  type FacilityAddSpeedInfo,
  facilityAddSpeeds,
  type HeroAddSpeedInfo,
  heroAddSpeed,
  heroRatio,
  ratioOf,
  stationSetting,
  sumTasks,
  taskAddSpeeds,
} from './facilitySpeeds';
import { freeSpeedUps } from './speedUps';
import { newRecord, type PlacedHero, type WorkshopRecord } from './WorkshopRecord';
import type { workshopHeroAddStar } from './workshopHeroAddStar';
import type { workshopHeroAddTask } from './workshopHeroAddTask';

declare module '@/player/userInfo' {
  interface UserInfo {
    workShopData: Partial<WorkshopRecord>;
  }
}

/**
 * The result of collecting or speeding up; either list may be absent.
 */
export interface Production {
  rewards?: ItemAmount[];
  levelUpRewards?: ItemAmount[];
}

type Then<T = unknown> = (reply: RouteResponse<T>) => void;

/**
 * Indexes of slots count from 0, while `pos` in the record counts from 1.
 */
const SLOTS = [0, 1, 2, 3] as const;
/**
 * The order matters: `registerReminder` gives the entry at index i to facility i + 1.
 */
const FACILITY_REDS = [
  Red.WorkshopFacilitiesId1,
  Red.WorkshopFacilitiesId2,
  Red.WorkshopFacilitiesId3,
  Red.WorkshopFacilitiesId4,
  Red.WorkshopFacilitiesId5,
] as const;
/**
 * The dots that `tellChange` recounts whenever the record has been reckoned.
 */
const REDS = [
  Red.WorkshopResources,
  Red.WorkshopFreeSpeedUp,
  Red.WorkshopUpgrade,
  Red.WorkshopFacilitiesUpgrade,
  ...FACILITY_REDS,
  Red.Workshop,
] as const;

/** From here on it is worth telling the player of the production. */
export const WORTH_TELLING = 7_200_000;
/** The items of which the privilege brings more. */
const EXTRA_ITEMS: readonly number[] = [2, 4];
const FOLDER = 'mainScene/prefabs/workshop/';

const info = ofPlayer(newRecord());
/** What follows from the record. */
const reckoned = ofPlayer({
  speeds: [] as readonly ItemAmount[],
  facilities: [] as readonly FacilityAddSpeedInfo[],
  gathered: [] as readonly ItemAmount[],
});

/** The workshop, which produces while the player does other things: how fast, how much so far, and what makes it faster. */
export class workshopHelper {
  /** The live record. */
  static getWorkShopInfo(): WorkshopRecord {
    return info;
  }

  static isOpenWorkShop(): boolean {
    // A receive time of 0 marks a workshop that is not open yet; most dots then stay at 0.
    return info.receiveTime > 0;
  }

  // ---- Requests; what they change comes with a push

  static getList(callback?: Then): void {
    askOr<{ workShipMap?: Partial<WorkshopRecord> }>('game.workShopHandler.getList', {}, (reply) => {
      // A reply without `workShipMap` is taken as an empty record. Reckoning comes before the
      // event and the callback, so both find the new values.
      workshopHelper.init(reply.result?.workShipMap ?? {});
      EventManager.Event.emit(Event.workshopSpeedUp_update);
      callback?.(reply);
    });
  }

  static receive(callback: Then<Production>): void {
    askOr('game.workShopHandler.receive', {}, callback);
  }

  static quicken(callback: Then<Production>): void {
    askOr<Production>('game.workShopHandler.quicken', {}, (reply) => {
      EventManager.Event.emit(Event.workshopSpeedUp_update);
      callback(reply);
    });
  }

  static upGrade(callback?: Then): void {
    askOr('game.workShopHandler.upGrade', {}, callback);
  }

  /** Sets all units of a facility. */
  static dispatchHero(data: { id: number; heroIds: readonly PlacedHero[] }, callback?: Then): void {
    askOr('game.workShopHandler.dispatchHero', data, callback);
  }

  // ---- The record

  /** Takes over a whole record, without telling the player what is better than before. */
  static init(record: Partial<WorkshopRecord>): void {
    takeData(info, record, false, newRecord());
    // Comes after the merge, because the unlock progress registered below reads `info.level`.
    EventManager.Event.emit(Event.progress_workshop_level);
    workshopHelper.reckonAnew();
  }

  /** By the record, and the stars that the units have now. */
  static reckonAnew(): void {
    // The order counts: speeds read the facilities, gathered items read the speeds, and the dots
    // read all of it.
    workshopHelper.updateFacilitiesAddSpeedList();
    workshopHelper.updateResourcesSpeed();
    workshopHelper.updateCumulativeResourcesList();
    workshopHelper.tellChange();
  }

  /**
   * Merges a pushed part of the record and reckons again just what it touches. A new level or
   * queue affects facilities and speeds; these or a receive time affect the gathered items. The
   * dots are recounted in any case, as other fields, such as the number of speed-ups, count there
   * too.
   */
  static onWorkShopChange(delta: Partial<WorkshopRecord>): void {
    // Has to be compared before the merge overwrites the old receive time. Another time means that
    // production was collected, so the preview is emptied, unless the push brings its own, which
    // wins by being spread last.
    const isCollected = delta.receiveTime !== undefined && delta.receiveTime !== info.receiveTime;
    takeData(info, isCollected ? { previewDropArr: [], ...delta } : delta, true, newRecord());
    // The presence of the key decides, even if the level is the same as before.
    const isLevel = Object.hasOwn(delta, 'level');
    const isFaster = isLevel || Object.hasOwn(delta, 'work_queue');
    if (isLevel) {
      // These go out when the record has the new level but the speeds are still the old ones;
      // listeners that need the new speeds wait for `workshop_updateResourcesSpeed`.
      EventManager.Event.emit(Event.progress_workshop_level);
      EventManager.Event.emit(Event.workshop_upgrade);
      EventManager.Event.emit(eventOf.guideWorkshopLevel(info.level));
    }
    if (isFaster) {
      // Kept before the update puts another list in its place, since the rises are found by
      // comparing the two.
      const before = reckoned.facilities;
      workshopHelper.updateFacilitiesAddSpeedList();
      workshopHelper.checkHeroStarSum(before, reckoned.facilities);
      workshopHelper.checkTaskUpgrade(before, reckoned.facilities);
      workshopHelper.updateResourcesSpeed();
    }
    if (isFaster || Object.hasOwn(delta, 'receiveTime')) workshopHelper.updateCumulativeResourcesList();
    workshopHelper.tellChange();
  }

  // ---- What has gathered

  /** In seconds; nothing gathers after that. */
  static get_hook_max_time(): number {
    return stationSetting('hook_max_time');
  }

  /** For how long production has gathered, in milliseconds. */
  static getCumulativeResourcesTime(): number {
    // Without this, time would count from 1970, and a closed workshop would seem to have gathered
    // the maximum.
    if (!info.receiveTime) return 0;
    // The lower bound covers a receive time ahead of the server's clock, the upper one a full
    // store: with a limit of 36,000 s, 99 hours count as ten.
    return clamp(Invoke.userData.getServerTime() - info.receiveTime, 0, workshopHelper.get_hook_max_time() * 1000);
  }

  static getCumulativeResourcesCount(): number {
    const period = stationSetting('hook_reward_time');
    // Just whole periods count: 119 s at 60 s a period give 1. A setting of 0 gives no periods
    // instead of a division by zero.
    return period ? Math.floor(workshopHelper.getCumulativeResourcesTime() / 1000 / period) : 0;
  }

  static getResourcesListByCumulative(periods: number): ItemAmount[] {
    // Speeds are per minute and periods in seconds: ten periods of 30 s are 5 minutes. Amounts may
    // stay fractional here.
    return producedIn((periods * stationSetting('hook_reward_time')) / 60);
  }

  static getResourcesListByCumulativeTime(ms: number): ItemAmount[] {
    // Rounded down, unlike the list by periods: 1.5 a minute gives 4 after three minutes.
    return producedIn(ms / MINUTE).map(({ id, num }) => ({ id, num: Math.floor(num) }));
  }

  /**
   * Takes a snapshot; the list does not grow by itself as time passes, but stays until this runs
   * again.
   */
  static updateCumulativeResourcesList(): void {
    const periods = workshopHelper.getCumulativeResourcesCount();
    reckoned.gathered = workshopHelper.getResourcesListByCumulative(periods);
  }

  static getCumulativeResourcesList(): readonly ItemAmount[] {
    return reckoned.gathered;
  }

  /** What collecting brings of what the workshop makes, with all that others add, as of the last `getList`. */
  static getPreview(): ItemAmount[] {
    const produced = new Set(workshopHelper.getResBaseSpeedListByLv(info.level).map(({ id }) => id));
    const items = info.previewDropArr.filter(({ id }) => produced.has(id));
    return bestFirst(items);
  }

  // ---- Speeds, in units per minute

  static getResBaseSpeedListByLv(level: number): ItemAmount[] {
    const items = Invoke.Config.getRowAttr('hangup_lev', 'lev', level, 'hook_items', true) ?? [];
    // Amounts in the table may be text. The objects are new on each call, which lets
    // `updateResourcesSpeed` overwrite `num` without touching the table.
    return bestFirst(items.map(({ id, num }) => ({ id, num: Number(num) })));
  }

  static getResBaseSpeedByLvAndId(level: number, itemId: number): number {
    // An item that this level does not make has speed 0.
    return workshopHelper.getResBaseSpeedListByLv(level).find(({ id }) => id === itemId)?.num ?? 0;
  }

  static getResourcesSpeedList(): readonly ItemAmount[] {
    return reckoned.speeds;
  }

  /**
   * Starts from the level's base speeds each time, so that bonuses do not pile up over repeated
   * calls.
   */
  static updateResourcesSpeed(): void {
    const speeds = workshopHelper.getResBaseSpeedListByLv(info.level);
    for (const facility of reckoned.facilities) {
      // A closed facility, or one whose item this level does not make, changes nothing.
      const speed = facility.isUnlock && speeds.find(({ id }) => id === facility.addSpeedItemId);
      if (!speed) continue;
      // In basis points, where 10,000 is the plain speed: units at 2,000 and tasks at 300 make
      // 12,300, so 101 a minute becomes 124. A further facility for the same item works on the
      // speed already raised and rounded.
      const ratio = 10_000 + heroRatio(facility) + sumTasks(facility.taskAddSpeedList);
      speed.num = Math.floor((speed.num * ratio) / 10_000);
    }
    // Stored before the event, so that listeners read the new speeds.
    reckoned.speeds = speeds;
    EventManager.Event.emit(Event.workshop_updateResourcesSpeed);
  }

  // ---- Facilities

  static getFacilitiesAddSpeedList(): readonly FacilityAddSpeedInfo[] {
    return reckoned.facilities;
  }

  static getFacilitiesAddSpeed(id: number): FacilityAddSpeedInfo | null {
    return reckoned.facilities.find(({ facilitiesId }) => facilitiesId === id) ?? null;
  }

  static updateFacilitiesAddSpeedList(): void {
    // These can be passed on without their class because they use `info` and not `this`.
    const { getHeroListByFacilitiesId, getTaskListByFacilitiesId } = workshopHelper;
    const list = facilityAddSpeeds(info.level, getHeroListByFacilitiesId, getTaskListByFacilitiesId);
    // Without a list the last one stays, and nobody is told.
    if (!list) return;
    reckoned.facilities = list;
    EventManager.Event.emit(Event.workshop_updateFacilitiesAddSpeedList);
  }

  static getHeroListByFacilitiesId(facilitiesId: number): readonly PlacedHero[] {
    return info.work_queue.find(({ id }) => id === facilitiesId)?.heroIds ?? [];
  }

  static getTaskListByFacilitiesId(facilitiesId: number): readonly number[] {
    return info.work_queue.find(({ id }) => id === facilitiesId)?.taskIds ?? [];
  }

  /** The units of all other facilities, or with null of all. */
  static getOtherFacilitiesHeroList(facilitiesId: number | null): PlacedHero[] {
    // No id equals null, so with null the whole queue passes.
    return info.work_queue.filter(({ id }) => id !== facilitiesId).flatMap(({ heroIds }) => heroIds ?? []);
  }

  static readonly getHeroAddSpeedInfo = heroAddSpeed;

  static getTaskAddSpeedList(facilitiesId: number) {
    return taskAddSpeeds(facilitiesId, workshopHelper.getTaskListByFacilitiesId(facilitiesId));
  }

  static isUPHero(facilitiesId: number, heroId: number): boolean {
    return heroAddSpeed(facilitiesId, heroId, 0).isUP;
  }

  /** The workshop level that opens a slot, 0 to 3. */
  static openLatticeLevByFacilitiesId(facilitiesId: number, index: number): number {
    // A slot that the table lacks needs an infinite level and so stays closed.
    return (
      Invoke.Config.getRowAttr('hangup_sys', 'id', facilitiesId, 'slot_unlock')?.[index] ?? Number.POSITIVE_INFINITY
    );
  }

  static isUnlockLatticeByFacilitiesId(facilitiesId: number, index: number): boolean {
    return info.level >= workshopHelper.openLatticeLevByFacilitiesId(facilitiesId, index);
  }

  /** Puts the units first that add most to the facility. */
  static sortWaitDispatchHeros(list: { heroId: number; heroStar: number }[], facilitiesId: number): void {
    // The ratios are worked out once for each unit, as the comparison below runs many times. Equal
    // ratios go by stars, then by the lower id, which keeps the order the same from call to call.
    const ratios = new Map(list.map(({ heroId }) => [heroId, ratioOf(heroAddSpeed(facilitiesId, heroId, 0))]));
    list.sort(
      (a, b) => ratios.get(b.heroId)! - ratios.get(a.heroId)! || b.heroStar - a.heroStar || a.heroId - b.heroId,
    );
  }

  /** All units that the player ever had, the best for the facility first. */
  static getCandidates(facilitiesId: number): { heroId: number; heroStar: number }[] {
    const units = netHeroHelper.getHeroTopStarList();
    workshopHelper.sortWaitDispatchHeros(units, facilitiesId);
    return units;
  }

  /** The best units for the open slots: none from other facilities, and one of the featured at most. */
  static selectHeroes(facilitiesId: number): PlacedHero[] {
    const busy = new Set(workshopHelper.getOtherFacilitiesHeroList(facilitiesId).map(({ id }) => id));
    const taken: PlacedHero[] = [];
    let hasFeatured = false;
    for (const { heroId } of workshopHelper.getCandidates(facilitiesId)) {
      if (taken.length === SLOTS.length) break;
      // The number taken so far is also the index of the next slot. The search ends at the first
      // closed slot: with slots opening at levels 1, 1, 1 and 5, a level 1 workshop gets three
      // units.
      if (!workshopHelper.isUnlockLatticeByFacilitiesId(facilitiesId, taken.length)) break;
      const isFeatured = workshopHelper.isUPHero(facilitiesId, heroId);
      // A second featured unit is passed over, and the search goes on with the next best.
      if (busy.has(heroId) || (isFeatured && hasFeatured)) continue;
      hasFeatured ||= isFeatured;
      taken.push({ id: heroId, pos: taken.length + 1 });
    }
    return taken;
  }

  /** Whether other units would make the facility faster. */
  static isAddWorkshopFacilitiesHeroSpeed(facilitiesId: number): boolean {
    const facility = workshopHelper.getFacilitiesAddSpeed(facilitiesId);
    if (!facility?.isUnlock) return false;
    const heroAddSpeedList = workshopHelper
      .selectHeroes(facilitiesId)
      .map(({ id, pos }) => heroAddSpeed(facilitiesId, id, pos));
    // Both sides go through the same limit, so no dot shows once it is reached: with 2,000
    // allowed, 2,700 is no better than 2,200.
    return heroRatio({ ...facility, heroAddSpeedList }) > heroRatio(facility);
  }

  /** Whether a unit that is in no facility would do better in that slot, 1 to 4. */
  static isAddWorkshopFacilitiesPosHeroSpeed(facilitiesId: number, pos: number): boolean {
    const facility = workshopHelper.getFacilitiesAddSpeed(facilitiesId);
    // `pos` counts from 1, the slots in the table from 0.
    if (!facility?.isUnlock || !workshopHelper.isUnlockLatticeByFacilitiesId(facilitiesId, pos - 1)) return false;
    const placed = facility.heroAddSpeedList.find((hero) => hero.pos === pos);
    const hasFeatured = facility.heroAddSpeedList.some(({ isUP }) => isUP);
    // With null the units of this facility are busy as well, since one from a neighbouring slot
    // would just leave a gap there.
    const busy = new Set(workshopHelper.getOtherFacilitiesHeroList(null).map(({ id }) => id));
    const isFree = ({ heroId, isUP }: HeroAddSpeedInfo): boolean => !busy.has(heroId) && !(isUP && hasFeatured);
    // The candidates come best first, so the first free one is the best.
    const best = workshopHelper
      .getCandidates(facilitiesId)
      .map(({ heroId }) => heroAddSpeed(facilitiesId, heroId, 0))
      .find(isFree);
    if (!best) return false;
    // For an empty slot `placed` is undefined and the filter drops nobody, so the unit is simply
    // added.
    const heroAddSpeedList = [...facility.heroAddSpeedList.filter((hero) => hero !== placed), best];
    return heroRatio({ ...facility, heroAddSpeedList }) > heroRatio(facility);
  }

  // ---- What the player is told of

  static checkHeroStarSum(before: readonly FacilityAddSpeedInfo[], after: readonly FacilityAddSpeedInfo[]): void {
    const rise = findStarRise(before, after);
    // Opened at once, while the rise by tasks below waits its turn in the popup queue.
    if (rise) openScreen<workshopHeroAddStar>(`${FOLDER}workshopHeroAddStar`, 'Canvas', rise);
  }

  static checkTaskUpgrade(before: readonly FacilityAddSpeedInfo[], after: readonly FacilityAddSpeedInfo[]): void {
    const rise = findTaskRise(before, after);
    if (!rise) return;
    // The task's rewards come first.
    PopupManager.getInstance().addScreen(PopupType.facilityRise, `${FOLDER}workshopHeroAddTask`, {
      // The component is found by its registered name; its class is imported as a type only, which
      // leaves no import at run time.
      opened: (node) => node.getComponent<workshopHeroAddTask>('workshopHeroAddTask')!.setData(rise),
    });
  }

  // ---- Red dots

  /** The city's chest, where production is also speeded up, stays closed until something has gathered. */
  static isReminderWorkshop(): boolean {
    // After the first full period a free speed-up is enough to open the chest; without one it
    // takes two hours.
    if (workshopHelper.getCumulativeResourcesCount() === 0) return false;
    return workshopHelper.getCumulativeResourcesTime() >= WORTH_TELLING || workshopHelper.isReminderFreeSpeedUp();
  }

  static isReminderFreeSpeedUp(): boolean {
    return info.num < info.quickenLimit && !workshopHelper.getSpeedUpCost();
  }

  /** What the next speed-up costs; nothing if it is free. */
  static getSpeedUpCost(): ItemAmount | null {
    // Free speed-ups are used up before any price is looked up.
    if (info.freeNum < freeSpeedUps()) return null;
    // Prices are listed by the number of the speed-up: after two of them the row for the third
    // applies. A missing row or a price of 0 also gives null, so callers have to check
    // `quickenLimit` themselves, as `isReminderFreeSpeedUp` does.
    const [cost] = Invoke.Config.getRowAttr('speed_handup_cost', 'time', info.num + 1, 'cost', true) ?? [];
    return cost && cost.num > 0 ? cost : null;
  }

  static isMaxLevel(): boolean {
    // The highest level is the one without a row after it.
    return !Invoke.Config.getRowInfo('hangup_lev', 'lev', info.level + 1, true);
  }

  static getUpgradeCost(): ItemAmount | null {
    const [cost] = Invoke.Config.getRowAttr('hangup_lev', 'lev', info.level, 'lev_cost', true) ?? [];
    return cost ? { id: cost.id, num: Math.trunc(Number(cost.num)) } : null;
  }

  static isWorkshopUpgrade(): boolean {
    const cost = workshopHelper.getUpgradeCost();
    // A level without a price can be raised for nothing, so the last level has to be ruled out
    // separately.
    return !workshopHelper.isMaxLevel() && (!cost || Invoke.Bag.getPropertyCount(cost.id) >= cost.num);
  }

  static isReminderWorkshopFacilities(): boolean {
    return reckoned.facilities.some(({ facilitiesId }) => workshopHelper.isReminderWorkshopFacilitiesId(facilitiesId));
  }

  /**
   * Lit when the next task's reward can be claimed or better units are at hand; an unknown
   * facility has neither.
   */
  static isReminderWorkshopFacilitiesId(facilitiesId: number): boolean {
    const tasks = workshopHelper.getFacilitiesAddSpeed(facilitiesId)?.taskAddSpeedList ?? [];
    return (
      tasks.some(({ nextTaskId }) => taskData.getInstance().isEnableReceiveByTaskId(nextTaskId)) ||
      workshopHelper.isAddWorkshopFacilitiesHeroSpeed(facilitiesId)
    );
  }

  /**
   * Has to run after the reckoning, since the dots are counted from `reckoned`.
   */
  private static tellChange(): void {
    for (const type of REDS) ReminderProxy.changeValue(type, '');
    EventManager.Event.emit(Event.HANGUP_UPDATE);
  }

  static registerReminder(): void {
    // Keeps a dot at 0 until the workshop is open, and turns true and false into 1 and 0.
    const whenOpen = (type: Red, count: () => number | boolean): void =>
      ReminderProxy.registerCommand(type, () => (workshopHelper.isOpenWorkShop() ? Number(count()) : 0));
    // The dot carries the number of periods, 120 after two hours at 60 s each, but stays at 0
    // before that.
    whenOpen(Red.WorkshopResources, () =>
      workshopHelper.getCumulativeResourcesTime() < WORTH_TELLING ? 0 : workshopHelper.getCumulativeResourcesCount(),
    );
    whenOpen(Red.Workshop, workshopHelper.isReminderWorkshop);
    whenOpen(Red.WorkshopFreeSpeedUp, workshopHelper.isReminderFreeSpeedUp);
    whenOpen(Red.WorkshopUpgrade, workshopHelper.isWorkshopUpgrade);
    whenOpen(Red.WorkshopFacilitiesUpgrade, workshopHelper.isReminderWorkshopFacilities);
    for (const [i, type] of FACILITY_REDS.entries()) {
      whenOpen(type, () => workshopHelper.isReminderWorkshopFacilitiesId(i + 1));
    }
    // This dot and the next depend on an argument; without one, or with an id or position of 0,
    // they count 0.
    ReminderProxy.registerCommand(Red.WorkshopFacilitiesIdAddHero, (id: number | undefined) =>
      id ? workshopHelper.isAddWorkshopFacilitiesHeroSpeed(id) : 0,
    );
    ReminderProxy.registerCommand(
      Red.WorkshopFacilitiesIdPosAddHero,
      (slot: { facilitiesId?: number; pos?: number } | undefined) =>
        slot?.facilitiesId && slot.pos
          ? workshopHelper.isAddWorkshopFacilitiesPosHeroSpeed(slot.facilitiesId, slot.pos)
          : 0,
    );
  }
}

/**
 * The highest colour comes first, and among equals the higher id; an item without a colour counts
 * as 0.
 */
export const bestFirst = (items: readonly ItemAmount[]): ItemAmount[] =>
  orderBy(items, [({ id }) => Invoke.Bag.GetColorById(id) ?? 0, 'id'], ['desc', 'desc']);

/**
 * Multiplies the speeds as last reckoned, so these have to be up to date before the call.
 */
function producedIn(minutes: number): ItemAmount[] {
  const extra = Invoke.userData.is15DayPrivilegeTime() ? extraDrop() : 0;
  return reckoned.speeds.map(({ id, num }) => {
    const amount = num * minutes;
    const isMore = extra !== 0 && EXTRA_ITEMS.includes(id);
    // Only an amount raised by the privilege is rounded down: 303 with 1,000 basis points more is
    // 333. Others keep their fraction.
    return { id, num: isMore ? Math.floor(amount + (amount * extra) / 10_000) : amount };
  });
}

/** What the privilege adds. */
const extraDrop = (): number => Invoke.Config.get('chargePrivilege')?.getRow(0)?.getValFromColName('extra_drop') ?? 0;

ReminderManager.getInstance().add(workshopHelper.registerReminder);
// The level is read when the progress is asked for, not when this line runs.
unlockProgress(Event.progress_workshop_level, () => ({ workshop: [info.level] }));
onUserData('workShopData', (record, isChange) => {
  if (isChange) workshopHelper.onWorkShopChange(record);
  else workshopHelper.init(record);
});
// Stars decide what units add, so the speeds can change while the record stays the same. This way
// opens no popups.
onUserData('heroStarMap', (_stars, isChange) => {
  if (isChange) workshopHelper.reckonAnew();
});
// Time alone turns these dots, without a push: once when the first period is full, and once two
// hours after the last collection.
recountWhenDue(
  'workShopData',
  () => [stationSetting('hook_reward_time') * 1000, WORTH_TELLING].map((wait) => info.receiveTime + wait),
  Red.Workshop,
  Red.WorkshopResources,
);
