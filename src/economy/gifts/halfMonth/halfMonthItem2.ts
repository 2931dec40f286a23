import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { HalfMonthDay } from './HalfMonthDay';
import { DayMode, halfMonthGiftHelper, type ListedDay } from './halfMonthGiftHelper';

/** A day with a fixed reward. */
@component('halfMonthItem2')
export class halfMonthItem2 extends HalfMonthDay {
  protected show(day: ListedDay): void {
    this.$ui._red.active = this.showDay(day);
    this.$ui._itemIconPrefab.$itemIconPrefab.setData(day.data[0]);
  }

  _onBtnReceiveTouchEnd(): void {
    const { id, data } = this.data!;
    const { pack, mode } = this.other!;
    if (mode === DayMode.live && halfMonthGiftHelper.isClaimable(pack, id)) {
      Invoke.Event.emit(EventKeyEnum.HalfMonthGift_receive, { pack, id, index: 0 });
    } else itemInfoPrefab.show({ id: data[0].id, idAlias: '' });
  }
}
