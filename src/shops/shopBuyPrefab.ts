import { getItems } from '@/bag/getItems';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { askToOpen } from '@/ui/askToOpen';
import { openScreen } from '@/ui/screens/openScreen';
import { PurchaseDialog } from './PurchaseDialog';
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

/**
 * Sells one of a shop's goods, in the number that the player picks.
 *
 *     shopBuyPrefab.show({ shopId: 4, goodsId: 2 });
 */
@component('shopBuyPrefab')
export class shopBuyPrefab extends PurchaseDialog<Purchase> {
  static show(purchase: Purchase): void {
    const { shopId, goodsId, id = null, notCheckBefore } = purchase;
    const open = () => {
      if (notCheckBefore || canBuy(shopId, goodsOf(purchase), 1, id)) {
        openScreen<shopBuyPrefab>('mainScene/prefabs/shopPrefab/shopBuyPrefab', 'Canvas', { shopId, goodsId, id });
      }
    };
    // From outside the shop its state may not be here yet, or be that of yesterday.
    if (shopHelper.isOfToday(shopId)) open();
    else askToOpen((isWanted) => shopHelper.getshoplist(shopId, () => isWanted() && open()));
  }

  start(): void {
    whenOutdated(this, () => shopHelper.getshoplist(this.data!.shopId, () => this.isValid && this.updateUI()));
    super.start();
  }

  protected show(purchase: Purchase): void {
    const { shopId, goodsId, id = null } = purchase;
    if (!isSold(purchase)) {
      this.node.destroy();
      return;
    }
    const item = goodsOf(purchase)?.goods[0];
    const isLimited = shopHelper.isBuyLimit(shopId, goodsId);
    const left = isLimited ? shopHelper.getLevelBuyLimit(shopId, goodsId, id) : undefined;
    if (item) this.offer(item, shopHelper.getPriceInfo(shopId, goodsId), left);
  }

  _onBtnBuyTouchEnd(): void {
    const { shopId, goodsId, id = null } = this.data!;
    const num = this.count;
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

/** What the server has drawn is gone once it draws others. */
const isSold = ({ shopId, goodsId, id = null }: Purchase): boolean =>
  id === null ||
  (shopHelper.getShopInfo(shopId)?.randomShopList ?? []).some((drawn) => drawn.id === id && drawn.goodsId === goodsId);
