import { isString } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { StorageEx } from '@/core/StorageEx';
import { reportRole } from '@/net/bridges/bridge';
import { ReminderProfessionType as Red } from './ReminderProfessionType';
import { ReminderProxy } from './ReminderProxy';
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

export const valuesOf = (info: Partial<UserInfo>) => ({
  level: info.level,
  vip: info.vip,
  meritoriousLevel: info.meritoriousData?.level ?? 0,
  fortFloor: info.pveFortSoloData?.lastFinishFbId ?? 0,
});

/** Where nothing but the arrival of a key matters: the red dots to count again and the events to raise. */
const ON_ARRIVAL: Record<string, { red?: Red[]; events?: EventKeyEnum[]; notAtLogin?: boolean }> = {
  dailyRechargeMap: { red: [Red.DailyRecharge], notAtLogin: true },
  cardData: { red: [Red.receiveMonthlyCard1, Red.receiveMonthlyCard2] },
  inheritData: { events: [EventKeyEnum.MERITORIOUS_PEOPLEUP] },
  payData: { red: [Red.rechargeDaily, Red.rechargeWeekly, Red.rechargeMonthly] },
  createRoleGiftData: { red: [Red.rechargeOpen] },
  fristRechargeData: { events: [EventKeyEnum.change_fristRechargeData] },
  experimentData: {
    red: [Red.ReserchComplete, Red.ReserchLock, Red.ReserchCan, Red.ReserchTask],
    events: [EventKeyEnum.RESERCH_REFRESH_WORKBENCH],
  },
  activityData: {
    events: [
      EventKeyEnum.LIMITTIMERECHARGE_REFRESH,
      EventKeyEnum.OPENSERVERLVUP_REFRESH,
      EventKeyEnum.ACCUMULATEDPOINTS_REFRESH,
    ],
  },
  heroStarMap: { red: [Red.SyncDataLinkReward], notAtLogin: true },
  guildInteriorData: { red: [Red.GuildInterior, Red.GuildInteriorUpLevel, Red.GuildInteriorGo] },
  guildAdventureData: {
    red: [Red.GuildAdventureBox, Red.GuildAdventureChallenge],
    events: [EventKeyEnum.GUILDADVENTURE_USERDATA_REFESH],
  },
};

/** Lets the app follow a change that the player record `info` has taken over; `full` is false at login. */
export function react(info: Partial<UserInfo>, delta: Partial<UserInfo>, before: Before, full: boolean): void {
  const levelChanged = Boolean(delta.level) && delta.level !== before.level;
  const hasNewTitles = full && delta.titleMap !== undefined;

  if (levelChanged) emit(EventKeyEnum.progress_user_level);
  if (delta.vip !== undefined && delta.vip !== before.vip) {
    emit(EventKeyEnum.progress_vip_level);
    ReminderProxy.changeValue(Red.vipReceive);
    reportRole('vipUp');
  }
  if (delta.commonCountData?.vipReceiveList) ReminderProxy.changeValue(Red.vipReceive);
  if (delta.clientData?.guideUnlockData) emit(EventKeyEnum.progress_guide_unlock);

  for (const [key, { red = [], events = [], notAtLogin = false }] of Object.entries(ON_ARRIVAL)) {
    if (!(key in delta) || (notAtLogin && !full)) continue;
    for (const type of red) ReminderProxy.changeValue(type);
    for (const event of events) emit(event);
  }

  if (hasNewTitles) {
    rememberTitles(info.userId!, Object.keys(delta.titleMap!));
    ReminderProxy.changeValue(Red.PersonalHonor);
  }
  if (full && levelChanged) reportRole('levelUp');

  if ((delta.meritoriousData?.level ?? 0) > before.meritoriousLevel) emit(EventKeyEnum.progress_meritorious_level);
  if ((delta.pveFortSoloData?.lastFinishFbId ?? 0) > before.fortFloor) {
    emit(EventKeyEnum.progress_fortFloorSolo_level);
  }
}

/** The profile marks the titles that the player has not looked at yet. */
function rememberTitles(userId: number, titles: string[]): void {
  const key = `user_${userId}_Honor`;
  StorageEx.set(key, [...StorageEx.getList(key, isString), ...titles]);
}

const emit = (event: EventKeyEnum): void => EventManager.Event.emit(event);
