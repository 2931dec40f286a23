import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { onUserData } from '@/net/loginData';
import { getOpenServerDay } from '@/net/openServer';
import { TASDKManager } from '@/net/TASDKManager';

declare module '@/core/tables' {
  interface Tables {
    giftpush: {
      giftid: number;
      /** 0 hides it. */
      show: number;
      event: number;
      param: number;
      entrance: number;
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

const cell = (giftid: number, column: 'show' | 'event' | 'param' | 'entrance'): number | null =>
  Invoke.Config.getRowAttr('giftpush', 'giftid', giftid, column, true, true);

/** The gift packs that the server offers to single players. */
export class specialGiftHelper {
  /** Those that can be bought now; with `daily` the ones of this day of the server instead, bought or not. */
  static getGiftMapList(daily = false): PushedGift[] {
    const { giftMap = {} } = Invoke.userData.getUserInfo();
    const now = Invoke.userData.getServerTime();
    const gifts: PushedGift[] = [];
    for (const [id, { time = 0, buyCount = 0 }] of Object.entries(giftMap)) {
      const giftid = Number(id);
      const isDaily = cell(giftid, 'event') === DAY_GIFT;
      if (time <= now || isDaily !== daily || (!daily && buyCount > 0) || cell(giftid, 'show') === 0) continue;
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
}

onUserData('giftMap', (gifts, isChange) => {
  if (isChange) for (const id of Object.keys(gifts)) TASDKManager.Ta_track_notify_gift({ giftId: Number(id) });
});
