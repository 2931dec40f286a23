import { activitySevenTaskHelper } from '@/activities/general/sevenTasks/activitySevenTaskHelper';
import { openWeekGiftHelper } from '@/activities/open_server/weekGift/openWeekGiftHelper';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { midasPrefabHelper } from '@/economy/midas/midasPrefabHelper';
import { ofPlayer } from '@/net/loginData';
import { getRechargeGiftListByTableName } from '@/pay/rechargeOffers';
import { offersLeft } from '@/pay/rechargeRedHelper';
import { onceADay } from '@/player/onceADay';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';

declare module '@/core/tables' {
  interface Tables {
    /** What the daily pop-up tells of. */
    activity_tips: Tip;
  }
}

export interface Tip {
  id: number;
  /** 1 for the client's own offers, by their id; everything else is an activity. */
  type: number;
  /** Which of the five layouts shows it. */
  layout: number;
  system_open_id: number;
  activityTime_id: number;
  name: string;
  des: string;
  des_2: string;
  reward_show: ItemAmount[];
  jump_id: number;
}

interface Offer {
  isOpen(): boolean;
  end(): number;
}

const OWN = 1;
const FEATURE = 1103;
const POPUP = 'mainScene/prefabs/funPopUp/funPopUp';

const newcomerEnd = (): number => Invoke.userData.getUserInfo().createRoleGiftData?.endTime ?? 0;

/** The client's own offers: what newcomers may buy, the gold exchange, and the gift of a new server. */
const OFFERS: Record<number, Offer> = {
  1: {
    isOpen: () =>
      newcomerEnd() > Invoke.userData.getServerTime() &&
      getRechargeGiftListByTableName('rechargeOpen').some((offer) => offersLeft(offer) > 0),
    end: newcomerEnd,
  },
  2: { isOpen: () => true, end: () => midasPrefabHelper.getFlushTime() },
  3: {
    isOpen: () => openWeekGiftHelper.isOpen(),
    end: () => Invoke.userData.getServerTime() + openWeekGiftHelper.getLevelTime(),
  },
};

const shownToday = onceADay('funPopUp');

/** Shows once a day, when the player comes to the city, what is on offer. */
@ofPlayer
export class funPopUpHelper {
  /** What was open when somebody last asked. */
  static list: Tip[] = [];

  static checkTip(): void {
    if (!funPopUpHelper.isDue()) return;
    // It may have been queued twice.
    PopupManager.getInstance().addScreen(PopupType.funPopUp, POPUP, { inCity: true, isDue: funPopUpHelper.isDue });
  }

  private static isDue(): boolean {
    return funPopUpHelper.isActive() === 1 && !shownToday.isDone;
  }

  static remember(): void {
    shownToday.done();
  }

  static isActive(): 0 | 1 {
    return UnlockManager.getInstance().isUnlockByCfgId(FEATURE) && funPopUpHelper.getList().length > 0 ? 1 : 0;
  }

  static getList(): Tip[] {
    funPopUpHelper.getOpenList();
    return funPopUpHelper.list;
  }

  static getOpenList(): void {
    funPopUpHelper.list = [];
    Invoke.Config.forEachTable('activity_tips', (row) => {
      const tip = row.getInfo();
      if (funPopUpHelper.checkOpen(tip)) funPopUpHelper.list.push(tip);
    });
  }

  /** Whether there is still something in it for the player. */
  static checkOpen(tip: Tip): boolean {
    if (!UnlockManager.getInstance().isUnlockByCfgId(tip.system_open_id)) return false;
    if (tip.type === OWN) return OFFERS[tip.id]?.isOpen() ?? false;
    const activity = ActivityHelper.getActivityInfoById(tip.activityTime_id);
    if (!activity || ActivityHelper.isSignedToTheEnd(activity)) return false;
    if (activitySevenTaskHelper.isDone(activity.activityId)) return false;
    return Invoke.userData.getServerTime() < funPopUpHelper.getEnd(tip);
  }

  /** In milliseconds; 0 when it is over. */
  static getEnd({ type, id, activityTime_id }: Tip): number {
    if (type === OWN) return OFFERS[id]?.end() ?? 0;
    const { endTime } = ActivityHelper.getActivityInfoById(activityTime_id) ?? {};
    return endTime ? Invoke.userData.getActivityTime(endTime) : 0;
  }
}

EventManager.Event.on(EventKeyEnum.basePrefab_playAnim, funPopUpHelper.checkTip);
