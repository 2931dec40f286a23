import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { StarReward } from './StarStep';
import { upStarGiftHelper } from './upStarGiftHelper';
import { upStarGiftItem1 } from './upStarGiftItem1';

export enum StarRewardKind {
  ofUnit = -2,
  ofRace,
  free = 1,
  paid,
}

export interface UpStarReward {
  item?: ItemAmount;
  star: number;
  kind: StarRewardKind;
}

/** A reward for a star of the chosen unit; a tap claims it, or explains it. */
@component('upStarGiftItem2')
export class upStarGiftItem2 extends StarReward<UpStarReward> {
  protected show({ item, star, kind }: UpStarReward): void {
    const isReached = upStarGiftHelper.isReached(star);
    const isClaimed = upStarGiftHelper.isClaimed(star);
    const isFree = kind === StarRewardKind.free;
    const isTaken = isFree ? isReached && isClaimed : kind > 0 && upStarGiftHelper.isBought(star);
    this.showReward(item, isTaken, isFree && isReached && !isClaimed)
      .getComponent(upStarGiftItem1)!
      .setData(kind);
  }

  _onTouchEnd(): void {
    const { item, star, kind } = this.data!;
    if (kind !== StarRewardKind.free) this.explain(item);
    else if (upStarGiftHelper.isClaimed(star)) TooltipText.i18nShow('8_firstRecharge_1');
    else if (upStarGiftHelper.isReached(star)) {
      upStarGiftHelper.receiveUpStarGift(star, (rewards) => this.received(rewards));
    } else this.explain(item);
  }
}
