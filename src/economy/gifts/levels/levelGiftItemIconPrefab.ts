import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconGouPrefab';
import type { itemIconGouPrefab } from '@/bag/itemIconGouPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';

/** What a pack holds, or a question mark while that is secret. */
@component('levelGiftItemIconPrefab')
export class levelGiftItemIconPrefab extends DizaView<ItemAmount, { show: boolean; flag: boolean }> {
  protected show(item: ItemAmount): void {
    const { _itemIconGouPrefab, _item } = this.$ui;
    const { show: isSecret = false, flag = false } = this.other ?? {};
    _item.active = isSecret && !flag;
    _itemIconGouPrefab.active = !_item.active;
    _itemIconGouPrefab.getComponent<itemIconGouPrefab>('itemIconGouPrefab')!.setData({ ...item, gou: flag });
  }

  _onItemTouchEnd(): void {
    TooltipText.i18nShow('11_activity126');
  }
}
