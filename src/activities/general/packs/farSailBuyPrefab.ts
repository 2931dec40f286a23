import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { BuyDialog, type Purchase } from '../activityBuyPrefab';
import type { SailShop } from './sailShop';

/** Something that an activity sells for an item. */
export interface SailBuyOrder {
  /** The `order` of its row. */
  id: number;
  goods: ItemAmount;
  price: ItemAmount;
  /** 0 without a limit; `limitNum` are left. */
  limit_type: number;
  limitNum?: number;
  activityId: number;
  type: SailShop;
}

const BUY = 3;

/** Asks how many of a good or pack the player wants, and buys them. */
@component('farSailBuyPrefab')
export class farSailBuyPrefab extends BuyDialog<SailBuyOrder> {
  protected purchaseOf({ id, goods, price, limit_type, limitNum = 0, activityId, type }: SailBuyOrder): Purchase {
    return {
      activityId,
      activityType: ActivityHelper.getActivityInfoById(activityId)?.type ?? ActivityType.farSail,
      item: [goods],
      costItem: [price],
      maxExchange: limit_type,
      haveNum: limit_type ? limit_type - limitNum : 0,
      argsOf: (num) => ({ mode: BUY, type, order: id, num }),
    };
  }
}
