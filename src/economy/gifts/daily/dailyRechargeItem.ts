import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** One of the rewards for what is paid on a day, on a ground of its own. */
@component('dailyRechargeItem')
export class dailyRechargeItem extends DizaView<ItemAmount> {
  protected show({ id, num }: ItemAmount): void {
    const { _icon, _num, _listbg } = this.$ui;
    showItemPicture(_icon.$Sprite, id);
    _num.$Label.string = `x${CoinTool.overLength(num)}`;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/activity/dailyRechargePrefab/cell${this.index + 1}`, _listbg.$Sprite);
  }

  _onIconTouchEnd(): void {
    itemInfoPrefab.show({ id: this.data!.id, idAlias: '' });
  }
}
