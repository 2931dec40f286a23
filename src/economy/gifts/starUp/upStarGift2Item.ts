import { component } from '@/engine';
import { StarStep } from './StarStep';
import { type AlterStarUpStep, StepType, upStarGift2Helper } from './upStarGift2Helper';
import type { AlterStarUpReward } from './upStarGift2Item2';
import { ofRace } from './upStarGiftHelper';

/** Beyond it stars have names instead of numbers. */
const NAMED_STAR = 16;

/** What a star brings in such an activity, whose id the list adds. */
@component('upStarGift2Item')
export class upStarGift2Item extends StarStep<AlterStarUpStep> {
  protected show({ star, pay, free_item, pay_item, type }: AlterStarUpStep): void {
    const { heroId = 0, payExchangeArr = [] } = upStarGift2Helper.getState(this.other!);
    this.showStep(star, payExchangeArr.includes(pay));
    if (star >= NAMED_STAR) this.$ui._title.$i18nLabel.init('7_activity199');
    const rest = { type, star, payId: pay, isClickShowInfo: true } as const;
    const free = ofRace(free_item, heroId) ?? { id: 0, num: 0 };
    this.showRewards<AlterStarUpReward>(
      { ...free, ...rest, free: true },
      pay_item.map((item) => ({ ...item, ...rest, free: false })),
      this.other,
    );
  }

  protected getPay(): number {
    return this.data!.pay;
  }

  protected getRefusal(): string | null {
    const { star, type } = this.data!;
    if (type === StepType.locked) return upStarGift2Helper.getHint(this.other!, '7_activity56');
    return upStarGift2Helper.isReached(this.other!, star) ? null : '8_upStarGift_14';
  }
}
