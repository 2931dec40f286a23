import { sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';
import { shopHelper } from './shopHelper';

/** A main tab of the shop screen, with the shops that the player can visit. */
export interface ShopTab {
  id: number;
  name: string;
  group: readonly number[];
}

export function getShopTabs(): ShopTab[] {
  const tabs = Invoke.Config.getRowInfos('comShopPaging').map((tab) => ({ ...tab, group: tab.group.filter(isShown) }));
  return tabs.filter(({ group }) => group.length > 0);
}

function isShown(shopId: number): boolean {
  const { showui, unlock_id } = Invoke.Config.getRowInfo('comShopConfig', 'id', shopId) ?? {};
  return Boolean(showui) && (!unlock_id || UnlockManager.getInstance().isUnlockByCfgId(unlock_id));
}

/** What a shop sells now: the goods that the server has drawn, or all of its table. */
export interface Article {
  shopId: number;
  /** The id of the draw; null for goods that are always there. */
  randGoodsId: number | null;
  goodsId: number;
  tableName: string;
  sort?: number;
}

export function getArticles(shopId: number): Article[] {
  const tableName = Invoke.Config.getRowAttr('comShopConfig', 'id', shopId, 'name') ?? '';
  const drawn = shopHelper.getShopInfo(shopId)?.randomShopList ?? [];
  if (drawn.length > 0) return drawn.map(({ id, goodsId }) => ({ shopId, randGoodsId: id, goodsId, tableName }));
  const all = shopHelper.getGoods(shopId);
  const articles = all.map(({ id, sort }) => ({ shopId, randGoodsId: null, goodsId: id, tableName, sort }));
  return articles[0]?.sort ? sortBy(articles, ['sort']) : articles;
}
