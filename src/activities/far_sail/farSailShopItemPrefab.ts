import type { farSailBuyPrefab, SailBuyOrder } from '@/activities/general/packs/farSailBuyPrefab';
import type { SailShop } from '@/activities/general/packs/sailShop';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { showGoodPrice } from '@/bag/goodPrice';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { farSailHelper, type SailGoodsRow } from './farSailHelper';

interface Shop {
  shopType: SailShop;
  activityId: number;
}

/** A good of the far sail's shop or exchange. */
@component('farSailShopItemPrefab')
export class farSailShopItemPrefab extends DizaView<SailGoodsRow, Shop> {
  private get left(): number {
    const { activityId, shopType } = this.other!;
    return farSailHelper.getLeft(activityId, shopType, this.data!);
  }

  protected show({ item: [item], costItem, maxExchange, discount }: SailGoodsRow): void {
    const { _item_name, _itemIconPrefab, _item_limit, _imgNullBg, _img_itemNo, _red, _discount, _labDiscount } =
      this.$ui;
    const { left } = this;
    _item_name.$i18nLabel.init(Invoke.Bag.GetNameById(item.id));
    _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    _item_limit.active = maxExchange > 0;
    _item_limit.$i18nLabel.init('11_activity199', [left]);
    _imgNullBg.active = _img_itemNo.active = left === 0;
    _red.active = farSailHelper.isFree(this.other!.activityId, this.other!.shopType, this.data!);
    _discount.active = Boolean(discount);
    if (discount) _labDiscount.$i18nLabel.init('14_travel_14', [discount]);
    showGoodPrice(this.$ui._labPrice, this.$ui._imgPriceIcon, costItem[0]);
  }

  _onBtn_nodeTouchEnd(): void {
    const { order, item, costItem, maxExchange, need_cost } = this.data!;
    const { activityId, shopType: type } = this.other!;
    const { left } = this;
    const { exchangeItemNum = 0 } = farSailHelper.getState(activityId);
    if (left === 0) TooltipText.i18nShow('3_buySysShop2');
    else if (need_cost && need_cost > exchangeItemNum) TooltipText.i18nShow('4_SPACE11');
    else {
      const limit = maxExchange ? { limitNum: left } : {};
      const bought = { id: order, goods: item[0], price: costItem[0] ?? { id: 0, num: 0 }, limit_type: maxExchange };
      const purchase: SailBuyOrder = { ...bought, ...limit, activityId, type };
      openScreen<farSailBuyPrefab>('mainScene/prefabs/ActivityPrefab/farSail/farSailBuyPrefab', 'Canvas', purchase);
    }
  }
}
