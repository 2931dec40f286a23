import { component } from '@/engine';
import { GoodsCell } from './GoodsCell';
import { shopBuyPrefab } from './shopBuyPrefab';
import { shopHelper } from './shopHelper';
import type { Article } from './shopTabs';

/** One of a shop's goods; a tap opens the dialog that sells it. */
@component('shop_item')
export class shop_item extends GoodsCell<Article> {
  protected show({ shopId, goodsId, randGoodsId }: Article): void {
    const row = shopHelper.getGoods(shopId).find(({ id }) => id === goodsId);
    if (row) this.showGoods(row, shopHelper.getLevelBuyLimit(shopId, goodsId, randGoodsId));
  }

  _onTouchEnd(): void {
    if (!this.isSoldOut) this.buy(this.data!);
  }

  protected buy({ shopId, goodsId, randGoodsId }: Article): void {
    shopBuyPrefab.show({ shopId, goodsId, id: randGoodsId });
  }
}
