import { component } from '@/engine';
import { HalfMonthDay } from './HalfMonthDay';
import { DayMode, type ListedDay } from './halfMonthGiftHelper';
import './halfMonthItem3';

/** A day on which the player takes one of several items. */
@component('halfMonthItem1')
export class halfMonthItem1 extends HalfMonthDay {
  protected show(day: ListedDay): void {
    const { _titleBg, _tip, _items } = this.$ui;
    const isLive = this.other!.mode === DayMode.live;
    const isDue = this.showDay(day);
    _titleBg.width = isLive ? 100 : 158;
    _tip.$i18nLabel.init(isLive ? '7_activity7' : '7_activity9');
    _items.$ScrollViewE.setScrollviewDatas(day.data, { ...this.other!, id: day.id, isDue });
  }
}
