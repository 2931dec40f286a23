import { joinEqual } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { DayMode, DayType, halfMonthGiftHelper, type ListedDay, type Pack } from './halfMonthGiftHelper';
import { halfMonthGiftPreviewScrollview } from './halfMonthGiftPreviewScrollview';
import { halfMonthGiftScrollview } from './halfMonthGiftScrollview';

/** What a pack gives, day by day and in all. */
@component('halfMonthGiftPreview')
export class halfMonthGiftPreview extends PopupView<Pack> {
  protected show(pack: Pack): void {
    const { _days, _fixed, _choice } = this.$ui;
    const days = halfMonthGiftHelper.getListedDays(pack);
    const itemsOf = (type: DayType) =>
      joinEqual(days.flatMap((day: ListedDay) => (day.type > 0 && day.dataType === type ? day.data : [])));
    _days.getComponent(halfMonthGiftPreviewScrollview)!.setData(days, DayMode.preview, pack);
    _fixed.getComponent(halfMonthGiftScrollview)!.setData(itemsOf(DayType.fixed), 1);
    _choice.getComponent(halfMonthGiftScrollview)!.setData(itemsOf(DayType.choice), 2);
  }
}
