import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { PopupView } from '@/ui/screens/Popup';
import { reinforceResolveHelper } from './reinforceResolveHelper';

/** Asks whether to resolve all of these items, and shows what they give. */
@component('reinforceResolvePreview')
export class reinforceResolvePreview extends PopupView<readonly ItemAmount[]> {
  protected show(items: readonly ItemAmount[]): void {
    const { _txt_richtext, _itemIconPrefab } = this.$ui;
    const id = reinforceResolveHelper.getResultId();
    const counts = Object.fromEntries(items.map((item) => [item.id, item.num]));
    const num = reinforceResolveHelper.getDataByArrResolvGoodsNum(counts);
    _txt_richtext.$i18nLabel.init('10_reinforce_10011', [`<LAN>${Invoke.Bag.GetNameById(id)}</LAN>`]);
    _itemIconPrefab.$itemIconPrefab.setData({ id, num, isClickShowInfo: true });
  }

  _onBtnSureTouchEnd(): void {
    reinforceResolveHelper.resolveAndShow(this.data!, () => {
      if (this.isValid) this.node.destroy();
    });
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
