import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { BAG_TYPE_NAMES } from './BagManager';
import { showItemCount, showItemHead } from './itemHead';
import { itemInfoOtherPrefab } from './itemInfoOtherPrefab';
import type { ItemInfoRequest } from './itemInfoPrefab';
import { realUses } from './realUses';
import { waysTo } from './waysTo';

/** A record of the bag, with how it is used. */
interface RealItem extends ItemInfoRequest {
  num?: number;
  useType: number;
}

/** Explains an owned item that stands for something outside the bag, and leads to it. */
@component('itemReal')
export class itemReal extends DizaView<RealItem> {
  protected show({ id, idAlias, num = 0 }: RealItem): void {
    const { bagType = 0, text = '' } = Invoke.Config.getRowInfo('item', 'id', id) ?? {};
    showItemHead(this.$ui, { id, idAlias }, BAG_TYPE_NAMES[bagType]);
    showItemCount(this.$ui, id, num);
    this.$ui._labDesc.$i18nLabel.init(text);
    this.$ui._btnGet.active = waysTo(id).length > 0;
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnUseTouchEnd(): void {
    const { id, useType } = this.data!;
    const use = realUses[useType];
    if (!use) return;
    use(id);
    this.node.destroy();
  }

  _onBtnGetTouchEnd(): void {
    const { id, idAlias } = this.data!;
    itemInfoOtherPrefab.show({ id, idAlias });
  }
}
