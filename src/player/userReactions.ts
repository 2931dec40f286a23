/*
 * Turns a change of the player record into events for the app and reports about the role.
 * `setUserInfo` first takes a snapshot with `valuesOf`, then merges the change into the record,
 * and only then calls `react`, which compares the change with the snapshot. Some events need a
 * value that differs or has grown, others only that a key has arrived.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager, type PlainEvent } from '@/core/EventManager';
import { reportRole } from '@/net/bridges/bridge';
import type { ProgressEvent } from './unlockProgress';
import type { UserInfo } from './userInfo';

declare module './userInfo' {
  interface UserInfo {
    newWorldData: { recoveryLevel?: number; recoveryExp?: number };
    reinforceData: { level?: number };
  }
  interface CommonCountData {
    vipReceiveList?: number[];
  }
}

/** The values that a change is compared with. */
type Before = ReturnType<typeof valuesOf>;

/**
 * Must be called before the merge, which changes the record in place. Level and VIP level stay
 * undefined on an empty record, so the first ones count as a change; the other two start from 0.
 */
export const valuesOf = (info: Partial<UserInfo>) => ({
  level: info.level,
  vip: info.vip,
  meritoriousLevel: info.meritoriousData?.level ?? 0,
  fortFloor: info.pveFortSoloData?.lastFinishFbId ?? 0,
});

/** The events that the arrival of a key raises. */
const ON_ARRIVAL: Record<string, readonly PlainEvent[]> = {
  inheritData: [EventKeyEnum.MERITORIOUS_PEOPLEUP],
  fristRechargeData: [EventKeyEnum.change_fristRechargeData],
  experimentData: [EventKeyEnum.RESERCH_REFRESH_WORKBENCH],
  activityData: [
    EventKeyEnum.LIMITTIMERECHARGE_REFRESH,
    EventKeyEnum.OPENSERVERLVUP_REFRESH,
    EventKeyEnum.ACCUMULATEDPOINTS_REFRESH,
  ],
  guildAdventureData: [EventKeyEnum.GUILDADVENTURE_USERDATA_REFESH],
};

/** Lets the app follow a change that the player record has taken over; `full` is false at login. */
export function react(delta: Partial<UserInfo>, before: Before, full: boolean): void {
  // A level that is missing or 0 is no change.
  const levelChanged = Boolean(delta.level) && delta.level !== before.level;

  if (levelChanged) emit(EventKeyEnum.progress_user_level);
  if (delta.vip !== undefined && delta.vip !== before.vip) {
    emit(EventKeyEnum.progress_vip_level);
    if (full) reportRole('vipUp');
  }
  if (delta.clientData?.guideUnlockData) emit(EventKeyEnum.progress_guide_unlock);

  // Nothing is compared here: a key raises its events even if its content is the same as before.
  for (const key in delta) for (const event of ON_ARRIVAL[key] ?? []) emit(event);

  if (full && levelChanged) reportRole('levelUp');

  // Only a rise counts. A change without this part gives 0, which is never above the old level.
  if ((delta.meritoriousData?.level ?? 0) > before.meritoriousLevel) emit(EventKeyEnum.progress_meritorious_level);
  if ((delta.pveFortSoloData?.lastFinishFbId ?? 0) > before.fortFloor) {
    emit(EventKeyEnum.progress_fortFloorSolo_level);
  }
}

const emit = (event: PlainEvent | ProgressEvent): void => EventManager.Event.emit(event);
