import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { DropListEntry } from './dropList';
import './itemIconPrefab';
import type { UsePopup } from './UsePopup';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.itemUse_bagDrop_select]: [place: { index: number }];
    [EventKeyEnum.itemUse_showItemInfo]: [id: number, popup: UsePopup];
  }
}

/** Something that the use of an item may give; a tap explains it, and chooses it if there is a choice. */
@component('bagDrop')
export class bagDrop extends DizaView<DropListEntry, UsePopup> {
  private factor = 1;

  start(): void {
    Invoke.Event.on(EventKeyEnum.itemUse_bagDrop_select, this.onSelect, this);
    super.start();
  }

  /** Shows what several uses give. */
  setMultiple(factor: number): void {
    this.factor = factor;
    this.updateUI();
  }

  protected show({ id, count, isSelect }: DropListEntry): void {
    const { _itemIconPrefab, _select } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, num: count * this.factor });
    _select.active = isSelect;
    if (isSelect) this.explain();
  }

  /** It may have been in another box that is open, too. */
  private onSelect(): void {
    this.$ui._select.active = this.data?.isSelect ?? false;
  }

  private explain(): void {
    Invoke.Event.emit(EventKeyEnum.itemUse_showItemInfo, this.data!.id, this.other!);
  }

  _onTouchEnd(): void {
    if (this.data!.itemUse_type === 2) {
      for (const entry of this.datas as DropListEntry[]) entry.isSelect = entry === this.data;
      Invoke.Event.emit(EventKeyEnum.itemUse_bagDrop_select, { index: this.index });
    }
    this.explain();
  }
}
