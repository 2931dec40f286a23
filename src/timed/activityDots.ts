import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { UserInfo } from '@/player/userInfo';
import { ActivityHelper } from './ActivityHelper';
import { activityReds } from './activityReds';
import { ActivityType as Type } from './activityTypes';
import { FIXED_ACTIVITIES } from './fixedActivities';

/**
 * Counts a red dot of activities, by the activity's id; there is none while their container is locked. The tabs of the
 * kinds that are named show it. The client's own activities are also asked for without an id.
 *
 *     countActivity(Red.ActivitySevenGift, sevenActivityHelper.sevenActivityRed, ActivityType.sevenActivity);
 */
export function countActivity(
  red: Red,
  count: (activityId: number) => number | boolean,
  ...kinds: readonly Type[]
): void {
  for (const kind of kinds) activityReds[kind] = red;
  const own = FIXED_ACTIVITIES.find(({ type }) => kinds.includes(type))?.activityId ?? 0;
  ReminderProxy.registerCommand(red, (activityId: number = own) =>
    ActivityHelper.isUnlockTagByActivityId(activityId) ? count(activityId) : 0,
  );
}

const limited = <Data extends object>(type: Type): Partial<Data> | undefined =>
  ActivityHelper.getLimitTimeActivityListByType(type)?.dataList as Partial<Data> | undefined;

type ItemId = number | undefined;
const costs = new Map<Red, () => ItemId | readonly ItemId[]>();

/** Counts a red dot again whenever the player gets or spends an item that activities of its kind take. */
export function recountWithItem(red: Red, itemIds: () => ItemId | readonly ItemId[]): void {
  costs.set(red, itemIds);
}

function onItems(changed: readonly (number | string)[]): void {
  const ids = new Set<ItemId>(changed.map(Number));
  for (const [red, itemIds] of costs) if ([itemIds()].flat().some((id) => ids.has(id))) ReminderProxy.changeValue(red);
}

function onUserChange(delta: Partial<UserInfo>): void {
  if (delta.activityData) {
    ActivityHelper.changeRedValue();
    for (const key of Object.keys(delta.activityData)) recountType(Number.parseInt(key, 10));
  }
  if ('dailySavingsData' in delta) ReminderProxy.changeValue(Red.dailySavingsRed);
}

function recountType(type: Type): void {
  const red = activityReds[type];
  if (red !== undefined) ReminderProxy.changeValue(red);
}

EventManager.Event.on(EventKeyEnum.change_bag_propertyList, onItems);
EventManager.Event.on(EventKeyEnum.change_userData, onUserChange);

countActivity(Red.DiaFirstGift, (activityId) => ActivityHelper.isTodayNotOpen(activityId), Type.diaRecharge);
recountWithItem(Red.ActivityTurnCard, () => limited<{ costItemId: number[] }>(Type.turnCardActivity)?.costItemId?.[0]);
