import { clamp } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { shopHelper } from './shopHelper';

/** VIP players may pay for more refreshes in this shop. */
const GROCERY = 'shopGrocery';
const MORE_REFRESHES = 4;

/** How often a shop can be refreshed now. */
export interface Refreshes {
  free: number;
  freeMax: number;
  /** Until the next free one, in milliseconds; 0 when all are there. */
  wait: number;
  paid: number;
  paidMax: number;
  cost: ItemAmount | undefined;
}

/** Null before the shop's state is here. */
export function getRefreshes(shopId: number): Refreshes | null {
  const info = shopHelper.getShopInfo(shopId);
  const shop = Invoke.Config.getRowInfo('comShopConfig', 'id', shopId);
  if (!info || !shop) return null;
  const freeMax = Number(shop.shop_freerefreshchance) || 0;
  const delay = (Number(shop.shop_freerefreshdelay) || 0) * 1000;
  const more = shop.name === GROCERY ? Invoke.userData.getVipRightValue(MORE_REFRESHES) : 0;
  const paidMax = (Number(shop.shop_refreshlimit) || 0) + more;
  const elapsed = Math.max(0, Invoke.userData.getServerTime() - (info.shopFreeResTime ?? 0));
  const free = delay > 0 ? clamp(Math.floor(elapsed / delay), 0, freeMax) : 0;
  return {
    free,
    freeMax,
    wait: delay > 0 && free < freeMax ? delay - (elapsed % delay) : 0,
    paid: Math.max(0, paidMax - (info.refNum ?? 0)),
    paidMax,
    cost: shop.shop_refreshcost?.[0],
  };
}
