import { component, hex } from '@/engine';
import { SevenDayTab } from './SevenDayTab';

/** Beside the lock of days that are still closed. */
const INDENT = 13;

/** The tab of a day: dark on light, and white once it is chosen. */
@component('activity_seven_item')
export class activity_seven_item extends SevenDayTab {
  protected dress(isOpen: boolean, isSelected: boolean): void {
    const { _btn_selec1, _btn_selec2, _btn_selec3, _day } = this.$ui;
    _btn_selec1.active = !isOpen;
    _btn_selec2.active = isOpen;
    _btn_selec3.active = isSelected;
    _day.x = isOpen ? 0 : INDENT;
    _day.$Label.color = hex(isSelected ? '#FFFFFF' : isOpen ? '#000000' : '#7b7b7b');
  }
}
