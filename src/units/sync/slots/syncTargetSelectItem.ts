/*
 * Draws a candidate and handles its selection. At most one candidate is selected: a tap clears the
 * mark on all of the list's data and then sets its own, and an event makes the cells redraw.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.syncTargetSelectItem_select]: [idAlias: string];
  }
}

export interface Candidate {
  id: number;
  idAlias: string;
  isSelect: boolean;
}

/** A unit that can take a slot; a tap chooses it in place of the one before. */
@component('syncTargetSelectItem')
export class syncTargetSelectItem extends DizaView<Candidate> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.syncTargetSelectItem_select, this.updateUI, this);
    super.start();
  }

  protected show({ id, idAlias, isSelect }: Candidate): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id, idAlias });
    this.$ui._imgSelect.active = isSelect;
  }

  _onTouchEnd(): void {
    // Taken before the loop clears the marks; read afterwards, a tap on the selected unit would
    // select it again instead of releasing it.
    const isSelect = !this.data!.isSelect;
    for (const other of this.datas) other.isSelect = false;
    this.data!.isSelect = isSelect;
    // A new choice may unmark another cell, so all cells hear of it. A release changes just this
    // one.
    if (isSelect) Invoke.Event.emit(EventKeyEnum.syncTargetSelectItem_select, this.data!.idAlias);
    else this.updateUI();
  }
}
