/*
 * Draws a tab of the daily pop-up and reports a touch on it. It does not mark itself: funPopUp
 * answers the event by handing new data to all tabs.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { Tip } from './funPopUpHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.FUNPOPUP_SELECT]: [index: number];
  }
}

export interface TipTab {
  row: Tip;
  select: boolean;
}

/** A tab of the daily pop-up. */
@component('funPopUpItemPrefab')
export class funPopUpItemPrefab extends DizaView<TipTab> {
  protected show({ row, select }: TipTab): void {
    const { _on, _labOn, _labOff } = this.$ui;
    _on.active = select;
    _labOff.active = !select;
    for (const label of [_labOn, _labOff]) label.$i18nLabel.init(row.name);
  }

  _onTouchEnd(): void {
    // The position in the list is enough, as funPopUp built the tabs in the order of its offers.
    Invoke.Event.emit(EventKeyEnum.FUNPOPUP_SELECT, this.index);
  }
}
