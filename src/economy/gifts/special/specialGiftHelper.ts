import { isNumber } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { StorageName } from '@/core/Constants';
import { EventKeyEnum, eventOf } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { ofPlayer, onUserData } from '@/net/loginData';
import { onLoginEnd } from '@/net/loginSteps';
import { getOpenServerDay } from '@/net/openServer';
import { TASDKManager } from '@/player/analytics/TASDKManager';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';

declare module '@/core/tables' {
  interface Tables {
    giftpush: {
      giftid: number;
      /** Its product. */
      payid: number;
      reward: ItemAmount[];
      /** The number of its picture. */
      style: number;
      desctext: string;
      /** What it is worth, in percent. */
      titletext: number;
      giftName: string;
      /** 0 hides it. */
      show: number;
      event: number;
      param: number;
      entrance: number;
      /** The occasion on which it comes by itself. */
      scene: number;
    };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    giftMap: Record<string, { time?: number; buyCount?: number }>;
  }
}

/** A gift pack that the player can buy for some time. */
export interface PushedGift {
  giftid: number;
  /** When it ends, in server milliseconds. */
  time: number;
  buyCount: number;
}

/** `event` of the gifts that belong to one of the server's first days. */
const DAY_GIFT = 1;
const SCREEN = 'mainScene/prefabs/ActivityPrefab/specialGift/specialGift';

/** What the player has just done, and the scenes whose gifts come then. */
const OCCASIONS: readonly (readonly [event: string, scenes: readonly number[]])[] = [
  [EventKeyEnum.open_Special, [1, 8]],
  [eventOf.closeUI('card_star_success'), [2]],
  [eventOf.closeUI('battleEndWin'), [3, 4, 5, 7]],
  [eventOf.closeUI('battleEndLose'), [3, 4, 7]],
  [eventOf.closeUI('workShopGetItems'), [7]],
  [EventKeyEnum.basePrefab_playAnim, [8]],
];

const cell = (giftid: number, column: 'show' | 'event' | 'param' | 'entrance' | 'scene'): number | null =>
  Invoke.Config.getRowAttr('giftpush', 'giftid', giftid, column, true, true);

const recordKey = (): string => `${Invoke.userData.getUserInfo().userId}${StorageName.SPECIALGift}`;

/** The gift packs that the server offers to single players. */
@ofPlayer
export class specialGiftHelper {
  /** The end that each gift had when it came by itself; 0 if it may come again. */
  private static popupSpecialGiftRecordMap: Record<string, number> = {};

  /** Those that can be bought now; with `daily` the ones of this day of the server instead, bought or not. */
  static getGiftMapList(daily: boolean | number = false): PushedGift[] {
    const { giftMap = {} } = Invoke.userData.getUserInfo();
    const now = Invoke.userData.getServerTime();
    const gifts: PushedGift[] = [];
    for (const [id, { time = 0, buyCount = 0 }] of Object.entries(giftMap)) {
      const giftid = Number(id);
      const isDaily = cell(giftid, 'event') === DAY_GIFT;
      if (time <= now || isDaily !== Boolean(daily) || (!daily && buyCount > 0) || cell(giftid, 'show') === 0) continue;
      if (!isDaily) gifts.push({ giftid, time, buyCount });
      else if (cell(giftid, 'param') === getOpenServerDay(Invoke.userData.getGameId())) {
        gifts.push({ giftid, time: TimeTool.getNextDayServerRefreshTime(), buyCount });
      }
    }
    return gifts;
  }

  /** Those that one button of the main city leads to. */
  static getGiftMapListByEntrance(entrance: number): PushedGift[] {
    return specialGiftHelper.getGiftMapList().filter(({ giftid }) => cell(giftid, 'entrance') === entrance);
  }

  // ---- Gifts come by themselves, once for each end that they are given

  static addEvents(): void {
    for (const [event, scenes] of OCCASIONS) {
      Invoke.Event.on(event, () => scenes.forEach(specialGiftHelper.popupByScene));
    }
  }

  /** Forgets the gifts that are over or have got another end. */
  static updatePopupSpecialGiftRecordMap(): void {
    const { giftMap = {} } = Invoke.userData.getUserInfo();
    const now = Invoke.userData.getServerTime();
    const record = StorageEx.getMap(recordKey(), isNumber);
    for (const [id, popped] of Object.entries(record)) {
      const { time = 0, buyCount = 0 } = giftMap[id] ?? {};
      if (time !== popped || buyCount > 0 || time <= now) record[id] = 0;
    }
    specialGiftHelper.popupSpecialGiftRecordMap = record;
  }

  static popupByScene(scene: number): void {
    for (const { giftid, time } of specialGiftHelper.getGiftMapList()) {
      if (cell(giftid, 'scene') === scene) {
        specialGiftHelper.popupSpecialGift(giftid, time, cell(giftid, 'entrance') ?? 0);
      }
    }
  }

  static popupSpecialGift(giftid: number, time: number, entrance: number): void {
    const record = specialGiftHelper.popupSpecialGiftRecordMap;
    if ((record[giftid] ?? 0) > 0) return;
    record[giftid] = time;
    PopupManager.getInstance().addScreen(PopupType.specialGiftPopup, SCREEN, {
      // It may have ended or been bought while it waited for others.
      isDue: () => specialGiftHelper.getGiftMapList().some((gift) => gift.giftid === giftid),
      opened: (node) => {
        node.getComponent<GiftScreen>('specialGift')!.setData(giftid, entrance);
        StorageEx.set(recordKey(), specialGiftHelper.popupSpecialGiftRecordMap);
      },
      // It is still to be offered.
      failed: () => delete record[giftid],
    });
  }
}

type GiftScreen = import('./specialGift').specialGift;

onUserData('giftMap', (gifts, isChange) => {
  if (!isChange) return;
  const { giftMap = {} } = Invoke.userData.getUserInfo();
  for (const id of Object.keys(gifts)) if (id in giftMap) TASDKManager.Ta_track_notify_gift({ giftId: Number(id) });
});
specialGiftHelper.addEvents();
onLoginEnd(specialGiftHelper.updatePopupSpecialGiftRecordMap);
