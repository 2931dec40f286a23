import { component } from '@/engine';
import { StarStep } from './StarStep';
import { type HeroStarUpStep, ofRace, upStarGiftHelper } from './upStarGiftHelper';
import { StarRewardKind as Kind, type UpStarReward } from './upStarGiftItem2';

/** What a star of the chosen unit brings. */
@component('upStarGiftItem')
export class upStarGiftItem extends StarStep<HeroStarUpStep> {
  protected show(step: HeroStarUpStep): void {
    const { id: star, free_item } = step;
    this.showStep(star, upStarGiftHelper.isBought(star));
    const item = ofRace(free_item, upStarGiftHelper.getHeroId());
    this.showRewards({ star, item, kind: item ? Kind.free : Kind.ofRace }, this.getPaid(step));
  }

  private getPaid({ id: star, pay_item, pay_item_ex, chosen_hero }: HeroStarUpStep): UpStarReward[] {
    const heroId = upStarGiftHelper.getHeroId();
    const rewards: UpStarReward[] = pay_item.map((item) => ({ star, item, kind: Kind.paid }));
    if (pay_item_ex && pay_item_ex.length > 0) {
      const item = heroId ? ofRace(pay_item_ex, heroId) : undefined;
      rewards.push({ star, item, kind: item ? Kind.paid : Kind.ofRace });
    }
    if (chosen_hero === 1) {
      rewards.push(heroId ? { star, item: { id: heroId, num: 1 }, kind: Kind.paid } : { star, kind: Kind.ofUnit });
    }
    return rewards;
  }

  protected getPay(): number {
    return this.data!.pay;
  }

  protected getRefusal(): string | null {
    if (!upStarGiftHelper.getHeroId()) return '7_activity56';
    return upStarGiftHelper.isReached(this.data!.id) ? null : '8_upStarGift_14';
  }
}
