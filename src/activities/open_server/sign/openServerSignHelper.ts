import type { ItemAmount } from '@/bag/ItemAmount';
import { isUnitType } from '@/bag/itemKinds';
import { requestRewards } from '@/bag/requestRewards';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { getOpenServerTime } from '@/net/openServer';
import { onceADay } from '@/player/onceADay';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';
import { activityRule } from '@/timed/activityRules';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The days that a new player has signed, by their numbers. */
    openServerSignData: Record<string, object>;
  }
}

declare module '@/core/tables' {
  interface Tables {
    serverSignGift: ServerSignDayConfig;
  }
}

export interface ServerSignDayConfig {
  day: number;
  /** What it brings, and what it brings on servers that opened in some times. */
  reward_0: ItemAmount[];
  reward_1: ItemAmount[];
  /** Lists of times, each as "2024-1-1-2024-3-1". */
  open_server_time: readonly (readonly string[])[] | '';
}

const FEATURE = 1201;
const POPUP_FEATURE = 10;
const FOLDER = 'mainScene/prefabs/ActivityPrefab/openServerSign/';

const shownToday = onceADay('openServerSign');
const isUnlocked = (feature: number): boolean => UnlockManager.getInstance().isUnlockByCfgId(feature);

/** The sign-in of a player's first days; a day that was missed can be signed later. */
export class openServerSignHelper {
  static getConfigData(): ServerSignDayConfig[] {
    return Invoke.Config.getRowInfos('serverSignGift');
  }

  private static getSigned(): Record<string, object> {
    return Invoke.userData.getUserInfo().openServerSignData ?? {};
  }

  static isSigned(day: number): boolean {
    return openServerSignHelper.getSigned()[day] !== undefined;
  }

  /** Until every day is signed. */
  static isOpen(): boolean {
    return Object.keys(openServerSignHelper.getSigned()).length < (Invoke.Config.get('serverSignGift')?.size() ?? 0);
  }

  static openServerSignRed(): number {
    const signed = Object.keys(openServerSignHelper.getSigned()).length;
    return Number(isUnlocked(FEATURE) && openServerSignHelper.isOpen() && Invoke.userData.getCreateUserDays() > signed);
  }

  static sign(day: number): void {
    requestRewards('game.activityHandler.getServerSignReward', { day }, () =>
      ReminderProxy.changeValue(Red.openServerSignRed),
    );
  }

  /** The first time of a list is that of the usual rewards. */
  static getRewards({ open_server_time, reward_0, reward_1 }: ServerSignDayConfig): ItemAmount[] {
    const opened = getOpenServerTime(Invoke.userData.getGameId());
    for (const times of open_server_time || []) {
      const place = times.findIndex((time) => isWithin(opened, time));
      if (place >= 0) return place > 0 ? reward_1 : reward_0;
    }
    return reward_0;
  }

  /** The unit that the player signs for, and its day: that of the second day, and then that of the last one. */
  static getShowcase(): { day: number; unit: number } | null {
    const days = openServerSignHelper.getConfigData();
    const unitOf = (config: ServerSignDayConfig | undefined) =>
      config && openServerSignHelper.getRewards(config).find(isUnit)?.id;
    const second = unitOf(days[1]);
    const isLast = openServerSignHelper.isSigned(2);
    const unit = (isLast && unitOf(days.at(-1))) || second;
    return unit ? { day: isLast ? days.length : 2, unit } : null;
  }

  /** Comes by itself once a day while there is something to sign. */
  static chkOpenServerSign(): void {
    const isDue = (): boolean =>
      isUnlocked(POPUP_FEATURE) && openServerSignHelper.openServerSignRed() === 1 && !shownToday.isDone;
    if (!isDue()) return;
    PopupManager.getInstance().addScreen(PopupType.openServerSign, `${FOLDER}openServerSign1`, {
      inCity: true,
      isDue,
      opened: () => shownToday.done(),
    });
  }
}

const isUnit = ({ id }: ItemAmount): boolean => isUnitType(Invoke.Config.getRowAttr('item', 'id', id, 'itemType'));

function isWithin(time: number, range: string): boolean {
  const days = range.split('-').map(Number);
  const startOf = (day: number[]) => Invoke.userData.getActivityTime([...day, 0, 0]);
  return time > startOf(days.slice(0, 3)) && time <= startOf(days.slice(3));
}

activityRule(ActivityType.openServerSign, { isOpen: openServerSignHelper.isOpen });
activityPanel(ActivityType.openServerSign, `${FOLDER}openServerSign`);
countActivity(Red.openServerSignRed, openServerSignHelper.openServerSignRed, ActivityType.openServerSign);
Invoke.Event.on(EventKeyEnum.basePrefab_playAnim, openServerSignHelper.chkOpenServerSign);
