import { component } from '@/engine';
import type { DailyDeal } from './dailyGiftHelper';
import { dailyRechargeGiftItemPrefab } from './dailyRechargeGiftItemPrefab';

const PICTURES = 4;

/** A daily deal, with a picture that tells its place. */
@component('dailyGiftItem')
export class dailyGiftItem extends dailyRechargeGiftItemPrefab {
  protected show(deal: DailyDeal): void {
    super.show(deal);
    const shown = Math.min(this.index + 1, PICTURES);
    for (let i = 1; i <= PICTURES; i++) this.$ui[`_gfit${i}`].active = i === shown;
  }
}
