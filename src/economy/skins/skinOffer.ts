import { netPayHelper } from '@/pay/netPayHelper';
import { priceOf } from '@/pay/priceOf';
import type { SkinGoods } from './skinShopMgr';

/** The price as the skin shop says it. */
export function skinPrice({ isBuy, pay }: SkinGoods): [key: string, params: number[]] {
  if (isBuy) return ['9_skinshop_3', []];
  if (!pay) return ['9_skinshop_6', []];
  return ['9_skinshop_5', [priceOf(pay) / 100]];
}

export function buySkin(goods: SkinGoods | undefined): void {
  // Free skins have no product: the server knows them by their offer.
  if (goods && !goods.isBuy) netPayHelper.pay(goods.pay, undefined, goods.pay ? {} : { skinShopId: goods.id });
}
