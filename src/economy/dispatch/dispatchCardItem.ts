import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/cells/heroItemPrefab';
import { Diza } from '@/ui/screens/Diza';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.DispatchItem_update]: [idAlias: string];
  }
}

/** In place of a unit in a free slot. */
export const EMPTY = -1;
export type SlotUnit = HeroRecord | typeof EMPTY;

/** A unit that can be sent, or a slot for one. */
@component('dispatchCardItem')
export class dispatchCardItem extends Diza {
  private unit: SlotUnit = EMPTY;

  setData(unit: SlotUnit, isSelected = false): void {
    this.unit = unit;
    const { _img_select, _heroItemPrefab } = this.$ui;
    _img_select.active = isSelected;
    _heroItemPrefab.active = unit !== EMPTY;
    if (unit !== EMPTY) _heroItemPrefab.$heroItemPrefab.setData({ id: unit.id, skin: unit.skin, star: unit.star });
  }

  _onBtn_selectTouchEnd(): void {
    if (this.unit !== EMPTY) Invoke.Event.emit(EventKeyEnum.DispatchItem_update, this.unit.idAlias);
  }
}
