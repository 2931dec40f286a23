import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { getItems } from '@/player/bag/getItems';
import '@/player/bag/itemIconPrefab';
import { showItemPicture } from '@/player/bag/itemPicture';
import '@/ui/widgets/countPicker';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import { type GoodsRow, shopHelper } from './shopHelper';
import { canBuy } from './trade';

interface Purchase {
  shopId: number;
  goodsId: number;
  /** The id of the draw, for goods that the server has drawn. */
  id?: number | null;
  /** Opens even for a player who can't buy one. */
  notCheckBefore?: boolean;
}

/** Without a limit and with all the money: one request has to end somewhere. */
const MOST = 9999;

/**
 * Sells one of a shop's goods, in the number that the player picks.
 *
 *     shopBuyPrefab.show({ shopId: 4, goodsId: 2 });
 */
@component('shopBuyPrefab')
export class shopBuyPrefab extends PopupView<Purchase> {
  static show(purchase: Purchase): void {
    const { shopId, goodsId, id = null, notCheckBefore } = purchase;
    const open = () => {
      if (notCheckBefore || canBuy(shopId, goodsOf(purchase), 1, id)) {
        openScreen('mainScene/prefabs/shopPrefab/shopBuyPrefab', 'Canvas', { shopId, goodsId, id });
      }
    };
    // From outside the shop its state may not be here yet.
    if (shopHelper.getShopInfo(shopId)) open();
    else shopHelper.getshoplist(shopId, open);
  }

  protected show(purchase: Purchase): void {
    const item = goodsOf(purchase)?.goods[0];
    const { _itemIconPrefab, _labName, _labOwned, _countPicker } = this.$ui;
    if (!item) return;
    _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
    _labName.$i18nLabel.init(Invoke.Bag.GetNameById(item.id));
    Invoke.Bag.setQualityColor(_labName, item.id);
    _labOwned.$i18nLabel.init('shop_owned', [CoinTool.overLength(Invoke.Bag.getItemCount(item.id))]);
    _countPicker.$countPicker.setData({ max: this.getMax(purchase), picked: (count) => this.showPrice(count) });
    this.showPrice(1);
  }

  private getMax({ shopId, goodsId, id = null }: Purchase): number {
    const price = shopHelper.getPriceInfo(shopId, goodsId);
    const affordable = price?.num ? Math.floor(price.curNum / price.num) : MOST;
    const isLimited = shopHelper.isBuyLimit(shopId, goodsId);
    const left = isLimited ? shopHelper.getLevelBuyLimit(shopId, goodsId, id) : MOST;
    return Math.max(1, Math.min(MOST, affordable, left));
  }

  private showPrice(count: number): void {
    const { shopId, goodsId } = this.data!;
    const price = shopHelper.getPriceInfo(shopId, goodsId);
    if (!price) return;
    showItemPicture(this.$ui._imgPrice.$Sprite, price.id, true);
    this.$ui._labPrice.$Label.string = CoinTool.overLength(price.num * count);
  }

  _onBtnBuyTouchEnd(): void {
    const { shopId, goodsId, id = null } = this.data!;
    const num = this.$ui._countPicker.$countPicker.count;
    if (!canBuy(shopId, goodsOf(this.data!), num, id)) return;
    shopHelper.buyshop({ shopId, goodsId: id ?? goodsId, num }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      this.bought();
      if (this.node.isValid) this.node.destroy();
    });
  }

  /** For shops that have more to do then. */
  protected bought(): void {}
}

const goodsOf = ({ shopId, goodsId }: Purchase): GoodsRow | undefined =>
  shopHelper.getGoods(shopId).find(({ id }) => id === goodsId);
