import { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { limitOf, spentOn } from './unitData';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.HANDBOOKPREFABITEMSSELECT]: [what: 'updateHandBookCollectItemSel', index: number];
  }
}

const [COUNT, FULL] = ['#FFFFFF', '#B9DF1B'].map(hex);

export interface DataChoice {
  unitId: number;
  /** The item that is chosen. */
  selected: number;
}

/** Data that a unit can be given: a tap chooses them, a longer press explains them. */
@component('handbookCollectItem')
export class handbookCollectItem extends DizaView<number, DataChoice> {
  private get owned(): number {
    return Invoke.Bag.getPropertyCount(this.data!);
  }

  protected show(id: number): void {
    const { unitId = 0, selected } = this.other ?? {};
    const { _itemIconPrefab, _txt_count, _img_Mask, _item_sel_small } = this.$ui;
    const [limit, spent] = [limitOf(id), spentOn(unitId, id)];
    _itemIconPrefab.$itemIconPrefab.setData({ id, num: this.owned });
    _txt_count.active = limit > 0;
    _txt_count.$Label.string = `${Math.min(spent, limit)}/${limit}`;
    _txt_count.$Label.color = spent >= limit ? FULL : COUNT;
    _img_Mask.active = this.owned === 0;
    _item_sel_small.active = id === selected && this.owned > 0;
  }

  _onTouchEnd(): void {
    if (!this.data) return;
    if (this.owned === 0) itemInfoOtherPrefab.show({ id: this.data });
    else Invoke.Event.emit(EventKeyEnum.HANDBOOKPREFABITEMSSELECT, 'updateHandBookCollectItemSel', this.index);
  }

  _onTouchLong(): void {
    if (this.data && this.owned > 0) itemInfoOtherPrefab.show({ id: this.data });
  }
}
