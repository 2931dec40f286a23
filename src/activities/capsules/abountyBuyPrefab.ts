import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { BuyDialog, type Purchase } from '../general/activityBuyPrefab';
import { BountyMode } from './abountyHelper';

/** What shops with a limited stock sell. */
export interface CapsuleGood {
  price: number;
  /** How many are left; nothing without a limit. */
  limitNum?: number;
  /** How many the player has picked already. */
  picked?: number;
  constId: number;
  exChangeId: number;
  exChangeNum?: number;
  /** `count` is the limit, 0 for none. */
  otherData: { activityId: number; id: number; count: number };
}

const BUY = 2;

/** Asks how many of a good the player wants, and exchanges them. */
@component('abountyBuyPrefab')
export class abountyBuyPrefab extends BuyDialog<CapsuleGood> {
  protected purchaseOf({
    price,
    limitNum,
    picked,
    constId,
    exChangeId,
    exChangeNum = 1,
    otherData,
  }: CapsuleGood): Purchase {
    const { activityId, id, count } = otherData;
    const { type = ActivityType.abounty } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    const isBounty = type === ActivityType.abounty;
    return {
      activityId,
      activityType: type,
      item: [{ id: exChangeId, num: exChangeNum }],
      costItem: [{ id: constId, num: price }],
      maxExchange: count,
      haveNum: count - (limitNum ?? count),
      count: picked,
      argsOf: (num) =>
        isBounty
          ? { mode: BountyMode.exchange, mode3Args: { exchangeId: id, exchangeNum: num * exChangeNum } }
          : { mode: BUY, order: id, num },
      bought: (num) =>
        Invoke.Event.emit(EventKeyEnum.ABOUNTY_EXCHANGE_NEWS, {
          exchangeMap: { [id]: num },
          exchangeCountMap: { [id]: num },
        }),
    };
  }
}
