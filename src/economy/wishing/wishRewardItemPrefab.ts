import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { DizaView } from '@/ui/screens/DizaView';
import { type Milestone, WISHTYPE, wishingHelper } from './wishingHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.WISH_SELECT]: [type: WISHTYPE];
  }
}

export const KIND_COLORS = { [WISHTYPE.normal]: '#03E9FC', [WISHTYPE.high]: '#fdff3d' } as const;

/** So many points of the wishing pool, and what they bring. */
@component('wishRewardItemPrefab')
export class wishRewardItemPrefab extends DizaView<Milestone, WISHTYPE> {
  protected show(step: Milestone): void {
    const type = this.other!;
    const { _item_mask, _btn, _currenScore, _itemIconPrefab } = this.$ui;
    _currenScore.$Label.string = `${step.need}`;
    _currenScore.$Label.color = hex(KIND_COLORS[type]);
    _itemIconPrefab.$itemIconPrefab.setData({ ...step.reward[0], isClickShowInfo: true });
    _btn.active = wishingHelper.isClaimable(type, step);
    _item_mask.active = !_btn.active && (wishingHelper.getPool(type).lotteryPoint ?? 0) >= step.need;
  }

  _onBtnTouchEnd(): void {
    const type = this.other!;
    wishingHelper.receiveLotteryPointReward({ type }, ({ rewardArr }) => {
      getItems.show({ getItemList: rewardArr });
      Invoke.Event.emit(EventKeyEnum.WISH_SELECT, type);
      ReminderProxy.changeValue(type === WISHTYPE.normal ? Red.Wishing10RewardType1 : Red.Wishing10RewardType2);
    });
  }
}
