/*
 * Dresses a day's tab by switching its parts: a closed day gets the mask and grey text, an open
 * one white text, selected or not.
 */
import { component, hex } from '@/engine';
import { SevenDayTab } from './SevenDayTab';

/** The tab of a day in the other look. */
@component('activity_seven_item1')
export class activity_seven_item1 extends SevenDayTab {
  protected dress(isOpen: boolean, isSelected: boolean): void {
    const { _btn_selec1, _btn_selec2, _mask, _day } = this.$ui;
    _btn_selec1.active = isOpen;
    _btn_selec2.active = isSelected;
    _mask.active = !isOpen;
    _day.$Label.color = hex(isOpen ? '#FFFFFF' : '#7b7b7b');
  }
}
