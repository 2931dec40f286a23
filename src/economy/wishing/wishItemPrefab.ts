import { isUnitType } from '@/bag/itemKinds';
import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Diza } from '@/ui/screens/Diza';
import { type Prize, wishingHelper } from './wishingHelper';

const DIAMOND = 3;

/** A prize of the wishing pool; grey once it can't be hit any more. */
@component('wishItemPrefab')
export class wishItemPrefab extends Diza {
  private prize?: Prize;

  init(prize: Prize): void {
    this.prize = prize;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    const { prize } = this;
    const item = prize && Invoke.Config.getRowAttr('wishingPool', 'id', prize.id, 'pool_item')?.[0];
    if (!item) return;
    const { _itemSp, _itemNum } = this.$ui;
    const { img = '', itemType = null } = Invoke.Config.getRowInfo('item', 'id', item.id) ?? {};
    const folder = isUnitType(itemType) ? 'heroHead' : 'itemIcon';
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/${folder}/${img}`, _itemSp.$Sprite);
    _itemNum.active = item.num > 0;
    _itemNum.$Label.string = item.id === DIAMOND ? `${item.num}` : CoinTool.overLength(item.num);
    GrayTool.grayNode(_itemSp, wishingHelper.isUsedUp(prize));
  }
}
