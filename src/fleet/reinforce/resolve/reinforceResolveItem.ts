import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { reinforceResolveBuy } from './reinforceResolveBuy';
import { reinforceResolveHelper } from './reinforceResolveHelper';

const PICKER = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceResolve/reinforceResolveBuy';

/** An item that can be resolved; a tap asks how many, another takes the choice back. */
@component('reinforceResolveItem')
export class reinforceResolveItem extends DizaView<ItemAmount> {
  protected show({ id, num }: ItemAmount): void {
    const { _itemIconPrefab, _img_itemSelect, _node_touch, _txt_count, _txt_countMax } = this.$ui;
    const count = reinforceResolveHelper.getGoodsResolve(id);
    _itemIconPrefab.$itemIconPrefab.setData({ id });
    _img_itemSelect.active = _txt_count.active = count > 0;
    _node_touch.active = count === 0;
    _txt_count.$Label.string = `${count}`;
    _txt_countMax.$Label.string = `${num}`;
  }

  _onNode_touchTouchEnd(): void {
    openScreen<reinforceResolveBuy>(PICKER, 'Canvas', { id: this.data!.id });
  }

  _onImg_itemSelectTouchEnd(): void {
    reinforceResolveHelper.setGoodsResolve(this.data!.id, 0);
    Invoke.Event.emit(EventKeyEnum.REINFORCEBOND_RESOLVE);
  }
}
