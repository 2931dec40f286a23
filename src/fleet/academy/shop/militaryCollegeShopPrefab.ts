import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { shopHelper } from '@/shops/shopHelper';
import { getArticles } from '@/shops/shopTabs';
import '@/bag/itemNum';
import { Popup } from '@/ui/screens/Popup';
import './militaryCollegeShopItem';

const COLLEGE_SHOP = 33;
const BADGE = 10861;

/** The academy's own shop. */
@component('militaryCollegeShopPrefab')
export class militaryCollegeShopPrefab extends Popup {
  start(): void {
    const { _itemNum } = this.$ui;
    _itemNum.$itemNum.setData({ id: BADGE, bHideBtnAdd: true });
    Invoke.Event.on(EventKeyEnum.MILITARY_COLLEGE_SHOP, this.showGoods, this);
    this.updateUI();
  }

  protected updateUI(): void {
    shopHelper.getshoplist(COLLEGE_SHOP, () => this.showGoods());
  }

  @isComponentValid()
  private showGoods(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(getArticles(COLLEGE_SHOP));
  }
}
