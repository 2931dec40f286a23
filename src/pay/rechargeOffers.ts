import { isNumber, sortBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { logger } from '@/core/Logger';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { nextFloor } from '@/player/phantomHalls';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';

/*
 * The tables of offers for money: which rows the player may see now, and which of them are new to the player.
 */

export type OfferTable =
  'rechargeDaily' | 'rechargeWeekly' | 'rechargeMonthly' | 'rechargeShop' | 'rechargeOpen' | 'moneyShop';

/** Cells that don't matter for an offer are empty texts. */
export interface OfferRow {
  id: number;
  sort: number;
  /** The product; offers for new roles may be free. */
  pay: number;
  name: string;
  /** Year, month and day of the start, and those of the end. */
  open_time: readonly number[];
  system_open: number;
  level_bottom: number;
  level_top: number;
  // One of these that are set has to be met:
  vip_limit: number;
  main_limit: readonly number[];
  virtual_limit: readonly number[];
  /** Set for offers that are sold for the first of these items. */
  pay_type: number | '';
  dia_cost: ItemAmount[];
  /** How often it can be bought in its day, week or month. */
  limit_buy: number;
  drop: number;
  /** The names of the pack's pictures, with commas between. */
  packImg: string;
}

/** More is in these packs once a feature is open. */
export interface ExtraOfferRow extends OfferRow {
  extra_system_open: number;
  extra_item: ItemAmount[];
}

declare module '@/core/tables' {
  interface Tables {
    /** `event_id` binds a row to the activity that takes the place of the usual offers; `show` other than 0 hides it. */
    rechargeDaily: OfferRow & { event_id: number; show: number };
    rechargeWeekly: ExtraOfferRow;
    rechargeMonthly: ExtraOfferRow;
    rechargeShop: OfferRow;
    rechargeOpen: OfferRow;
    moneyShop: OfferRow;
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.recharge_switch]: { dataList: { sum?: number } };
  }
}

export interface ListedOffer extends Pick<OfferRow, 'id' | 'sort' | 'pay_type' | 'dia_cost' | 'name'> {
  tableName: OfferTable;
  /** The player hasn't seen it yet. */
  bNew: boolean;
}

/** Those of which the device remembers what the player has seen. */
export const SEEN_TABLES = ['rechargeDaily', 'rechargeWeekly', 'rechargeMonthly'] as const;

/** New offers first. */
export function getRechargeGiftListByTableName(tableName: OfferTable): ListedOffer[] {
  const seen = isSaveShowIdTable(tableName) ? getSaveShowIdMap(tableName) : null;
  const offers: ListedOffer[] = [];
  const isOffered = offerRule(tableName);
  for (const row of Invoke.Config.getRowInfos(tableName)) {
    if (!isOffered(row)) continue;
    const { id, sort, pay_type, dia_cost, name } = row;
    offers.push({ id, sort, tableName, bNew: seen !== null && !seen[id], pay_type, dia_cost, name });
  }
  return sortBy(offers, [({ bNew }) => (bNew ? 0 : 1), 'sort']);
}

type Rule = (row: OfferRow) => boolean;

function offerRule(tableName: OfferTable): Rule {
  const level = Invoke.userData.getLevel();
  const rules: Rule[] = [isInTime];
  if (tableName === 'rechargeDaily') rules.push(isOfToday());
  if (tableName !== 'rechargeOpen') rules.push((row) => hasProduct(tableName, row));
  rules.push(
    ({ system_open }) => !system_open || UnlockManager.getInstance().isUnlockByCfgId(system_open),
    ({ level_bottom, level_top }) => (!level_bottom || level >= level_bottom) && (!level_top || level <= level_top),
    hasEarned,
  );
  return (row) => rules.every((rule) => rule(row));
}

function isInTime({ open_time }: OfferRow): boolean {
  if (open_time?.length !== 6) return true;
  const now = Invoke.userData.getServerTime();
  const at = (day: readonly number[]) => Invoke.userData.getActivityTime([...day, 0, 0]);
  return now >= at(open_time.slice(0, 3)) && now < at(open_time.slice(3));
}

function isOfToday(): Rule {
  const running = ActivityHelper.getEnableActivitysInfoByType(ActivityType.recharge_switch);
  const events = running.map(({ dataList }) => dataList.sum);
  return (row) => {
    const { event_id, show } = row as RowOfDay;
    return (events.length > 0 ? events.includes(event_id) : !event_id) && Number(show) === 0;
  };
}

type RowOfDay = OfferRow & { event_id: number; show: number };

function hasProduct(tableName: string, { pay }: OfferRow): boolean {
  if (Invoke.Config.getRow('pay', { key: 'id', value: pay, isAllowRowNull: true })) return true;
  logger.error('rechargeOffers', `${tableName}: there is no product ${pay}`);
  return false;
}

function hasEarned({ vip_limit, main_limit, virtual_limit }: OfferRow): boolean {
  const met: boolean[] = [];
  if (vip_limit) met.push(Invoke.userData.getVip().vip >= vip_limit);
  if (main_limit?.length === 2) met.push(!isMainLimit(main_limit[0], main_limit[1]));
  if (virtual_limit?.length === 2) met.push(!isLimitPveVir(virtual_limit[0], virtual_limit[1]));
  return met.length === 0 || met.includes(true);
}

/** Whether the player has yet to pass that stage of the main line. */
export function isMainLimit(chapter: number, stage: number): boolean {
  const [lastChapter, lastStage] = Invoke.MainLineManager.GetFinishChapterLev();
  return chapter > lastChapter || (chapter === lastChapter && stage > lastStage);
}

export function isLimitPveVir(mode: number, floor: number): boolean {
  return nextFloor(mode) < floor;
}

// ---- What the player has seen

type SeenMap = Record<string, number>;

const keyOf = (tableName: string): string => `${tableName}_${Invoke.userData.getUserInfo().userId}`;

export function isSaveShowIdTable(tableName: string): boolean {
  return (SEEN_TABLES as readonly string[]).includes(tableName);
}

export function getSaveShowIdMap(tableName: string): SeenMap {
  return isSaveShowIdTable(tableName) ? StorageEx.getMap(keyOf(tableName), isNumber) : {};
}

/** Offers that aren't listed now will be new again. */
export function saveShowIdsByTableName(tableName: OfferTable): void {
  if (!isSaveShowIdTable(tableName)) return;
  const ids = getRechargeGiftListByTableName(tableName).map(({ id }) => [id, 1]);
  StorageEx.set(keyOf(tableName), Object.fromEntries(ids));
}

/** On a new device nothing counts as new. */
export function firstSaveShowIdsByTableName(tableName: OfferTable): void {
  if (!StorageEx.getString(keyOf(tableName))) saveShowIdsByTableName(tableName);
}
