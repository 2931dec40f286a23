import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { StarReward } from './StarStep';
import { StepType, upStarGift2Helper } from './upStarGift2Helper';
import { upStarGiftItem1 } from './upStarGiftItem1';

export interface AlterStarUpReward extends ItemAmount {
  isClickShowInfo: true;
  type: StepType;
  star: number;
  free: boolean;
  /** The step's product. */
  payId: number;
}

/** One of these rewards; a tap claims it, or explains it. */
@component('upStarGift2Item2')
export class upStarGift2Item2 extends StarReward<AlterStarUpReward, number> {
  protected show(reward: AlterStarUpReward): void {
    const { id, type, star, free, payId } = reward;
    const { freeExchangeArr = [], payExchangeArr = [] } = upStarGift2Helper.getState(this.other!);
    const isReached = upStarGift2Helper.isReached(this.other!, star);
    const isTaken = free ? isReached && freeExchangeArr.includes(star) : payExchangeArr.includes(payId);
    const isShown = type !== StepType.locked && id > 0;
    const placeholder = this.showReward(isShown ? reward : null, isShown && isTaken, isShown && free && this.isDue);
    placeholder.getComponent(upStarGiftItem1)!.hint = upStarGift2Helper.getHint(this.other!, '8_upStarGift_2');
    placeholder.getComponent(upStarGiftItem1)!.setData(-1);
  }

  private get isDue(): boolean {
    return upStarGift2Helper.isDue(this.other!, this.data!.star);
  }

  _onTouchEnd(): void {
    const { id, num, type, star, free } = this.data!;
    if (type !== StepType.claimable || !free || !this.isDue) {
      this.explain(this.data);
      return;
    }
    const activityId = this.other!;
    const { heroId } = upStarGift2Helper.getState(activityId);
    ActivityHelper.ActivityHelper_sendMsg(ActivityType.upStarGift2, { activityId, heroId, star }, () => {
      this.received([{ id, num }]);
      ReminderProxy.changeValue(Red.upStarGift2Red);
    });
  }
}
