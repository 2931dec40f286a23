import { Invoke } from '@/core/services';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { type GoodsRow, shopHelper } from './shopHelper';

declare module './shopHelper' {
  interface GoodsRow {
    /** The guild level that it takes, in the shops of guilds. */
    level?: readonly [number];
  }
}

/** The first of the goods in a shop that are this item. */
export function findGoods(shopId: number, itemId: number): GoodsRow | undefined {
  const all = shopHelper.getGoods(shopId);
  const drawn = shopHelper.getShopInfo(shopId)?.randomShopList ?? [];
  const sold = drawn.length > 0 ? drawn.flatMap(({ goodsId }) => all.find(({ id }) => id === goodsId) ?? []) : all;
  return sold.find(({ goods }) => goods[0]?.id === itemId);
}

/** What a purchase names them by: goods that the server has drawn go by the id of the draw. */
export function soldAs(shopId: number, goods: GoodsRow): number {
  const id = Number(goods.id);
  return shopHelper.getShopInfo(shopId)?.randomShopList?.find(({ goodsId }) => goodsId === id)?.id ?? id;
}

/** Whether the player can buy so many of the goods; if not, a toast tells why. The shop's state must be here. */
export function canBuy(
  shopId: number,
  goods: GoodsRow | undefined,
  num: number,
  drawId: number | null = goods ? soldAs(shopId, goods) : null,
): goods is GoodsRow {
  const goodsId = Number(goods?.id);
  const level = goods?.level?.[0] ?? 0;
  if (level > 0 && shopHelper.getGuildLevel() < level) {
    TooltipText.i18nShow('3_shop5', [level]);
    return false;
  }
  const isLimited = shopHelper.isBuyLimit(shopId, goodsId);
  if (!goods || (isLimited && shopHelper.getLevelBuyLimit(shopId, goodsId, drawId) < num)) {
    TooltipText.i18nShow('3_buySysShop2');
    return false;
  }
  const price = shopHelper.getPriceInfo(shopId, goodsId);
  if (!price || price.curNum >= price.num * num) return true;
  TooltipText.i18nShow('3_buySysShop3', [`<LAN>${Invoke.Bag.GetNameById(price.id)}</LAN>`, price.num * num]);
  return false;
}
