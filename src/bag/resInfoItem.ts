import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { itemInfoOtherPrefab } from './itemInfoOtherPrefab';
import { showItemBanner, showItemPicture } from './itemPicture';

interface Resource {
  itemId: number;
}

/** A row of a list of resources: what it is, how much the player has, and where to get more. */
@component('resInfoItem')
export class resInfoItem extends DizaView<Resource> {
  protected show({ itemId }: Resource): void {
    const { Bag } = Invoke;
    const { _imgBg, _icon, _labName, _labNum, _labDesc } = this.$ui;
    showItemBanner(_imgBg.$Sprite, itemId);
    showItemPicture(_icon.$Sprite, itemId);
    _labName.$i18nLabel.init(Bag.GetNameById(itemId));
    Bag.setQualityColor(_labName, itemId);
    _labNum.$Label.string = CoinTool.carry(Bag.getPropertyCount(itemId));
    _labDesc.$i18nLabel.init(Bag.GetItemText(itemId) ?? '');
  }

  _onBtnGetTouchEnd(): void {
    itemInfoOtherPrefab.show({ id: this.data!.itemId });
  }
}
