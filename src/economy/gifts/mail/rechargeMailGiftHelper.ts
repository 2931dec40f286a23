import type { Claim } from '@/bag/ClaimRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityRows } from '@/timed/activityRows';

declare module '@/core/tables' {
  interface Tables {
    activityRechargeRefund: {
      activityID: number;
      id: number;
      /** What has to be paid, in cents. */
      rmb: number;
      /** 1 counts what is paid on a day, and begins anew with the next. */
      reset: number;
      reward: ItemAmount[];
    };
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.rechargeMailGift]: {
      data: { bossType?: number };
      state: { totalAmount: number; exchangeArr: number[] };
    };
  }
}

export type MailGift = ReturnType<typeof rechargeMailGiftHelper.getList>[number];

/** Rewards for payments, which the server sends by mail once enough was paid. */
export class rechargeMailGiftHelper {
  static getList(activityId: number) {
    const { totalAmount = 0, exchangeArr = [] } =
      ActivityHelper.getActivityData(ActivityType.rechargeMailGift, activityId) ?? {};
    const today = Invoke.userData.getUserInfo().payEveryDayAmount ?? 0;
    return activityRows(activityId, 'activityRechargeRefund', 'activityID').map((row) => {
      const isDaily = row.reset === 1;
      const paid = isDaily ? today : totalAmount;
      // A mail of another day doesn't count for today's.
      const isReceived = !isDaily && exchangeArr.includes(row.id);
      const claim: Claim = { isReceived, isAchieve: !isReceived && paid >= row.rmb };
      return { ...row, isDaily, paid, ...claim };
    });
  }
}

activityPanel(
  ActivityType.rechargeMailGift,
  'mainScene/prefabs/ActivityPrefab/rechargeMailGift/rechargeMailGiftPrefab',
);
