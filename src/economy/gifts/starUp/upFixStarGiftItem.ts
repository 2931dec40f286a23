import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { netPayHelper } from '@/pay/netPayHelper';
import { claim } from '@/timed/claim';
import { netHeroHelper } from '@/units/data/netHeroHelper';
import { StarReward, StarStep } from './StarStep';
import { type EventStarUpStep, ofRace, upStarGiftHelper } from './upStarGiftHelper';
import { upStarGiftItem1 } from './upStarGiftItem1';

interface EventReward {
  item?: ItemAmount;
  step: EventStarUpStep;
  isFree: boolean;
}

/** What a star of an event's unit brings. The list adds the activity's id. */
@component('upFixStarGiftItem')
export class upFixStarGiftItem extends StarStep<EventStarUpStep> {
  private get heroId(): number {
    return upStarGiftHelper.getEventHero(this.other!, this.data!);
  }

  protected show(step: EventStarUpStep): void {
    const { heroId } = this;
    this.showStep(step.star, !netPayHelper.isFirstBuy(step.pay));
    const paid: EventReward[] = step.pay_item.map((item) => ({ item, step, isFree: false }));
    if (step.chosen_hero === 1) paid.push({ item: heroId ? { id: heroId, num: 1 } : undefined, step, isFree: false });
    this.showRewards({ item: ofRace(step.free_item, heroId), step, isFree: true }, paid, this.other);
  }

  protected getPay(): number {
    return this.data!.pay;
  }

  protected getRefusal(): string | null {
    if (!this.heroId) return '7_activity56';
    return netHeroHelper.getHeroTopStar(this.heroId) >= this.data!.star ? null : '8_upStarGift_14';
  }
}

/** One of these rewards. */
@component('upFixStarGiftReward')
export class upFixStarGiftReward extends StarReward<EventReward, number> {
  protected show({ item, step, isFree }: EventReward): void {
    const { exchangeArr = [] } = upStarGiftHelper.getEventState(this.other!);
    const isTaken = isFree ? exchangeArr.includes(step.star) : !netPayHelper.isFirstBuy(step.pay);
    this.showReward(item, isTaken, isFree && upStarGiftHelper.isEventDue(this.other!, step))
      .getComponent(upStarGiftItem1)!
      .setData(isFree ? -1 : -2);
  }

  _onTouchEnd(): void {
    const { item, step, isFree } = this.data!;
    if (isFree && upStarGiftHelper.isEventDue(this.other!, step)) {
      claim(this.other!, { star: step.star, heroId: upStarGiftHelper.getEventHero(this.other!, step) });
    } else this.explain(item);
  }
}
