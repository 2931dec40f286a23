import { Invoke } from '@/core/services';
import { afterLogin } from '@/net/loginSteps';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { getRefreshes } from './refreshes';
import { shopHelper } from './shopHelper';
import { getShopTabs } from './shopTabs';

/*
 * The red dots of the shops: what is free there.
 */

/** Whether something there costs nothing and can still be had. */
function hasFreeGoods(shopId: number): boolean {
  const drawn = shopHelper.getShopInfo(shopId)?.randomShopList ?? [];
  const isOffered = (id: number) => drawn.length === 0 || drawn.some(({ goodsId }) => goodsId === id);
  return shopHelper.getGoods(shopId).some(({ id, price, limit_type }) => {
    if (price[0]?.num !== 0 || !limit_type || !isOffered(id)) return false;
    const drawId = drawn.find(({ goodsId }) => goodsId === id)?.id ?? null;
    return shopHelper.getLevelBuyLimit(shopId, id, drawId) > 0;
  });
}

/** Only shops whose state is here count. */
const someShop = (isDue: (shopId: number) => boolean) => (shopIds: readonly number[]) =>
  Number(shopIds.some((shopId) => shopHelper.getShopInfo(shopId) && isDue(shopId)));

const hasFreeRefresh = (shopId: number): boolean => (getRefreshes(shopId)?.free ?? 0) > 0;

ReminderProxy.registerCommand(Red.shopFreeRed, someShop(hasFreeGoods));
ReminderProxy.registerCommand(Red.shopFreeFlushRed, someShop(hasFreeRefresh));

// ---- The way to the shops

const shopsOnShow = (): number[] => getShopTabs().flatMap(({ group }) => group);

ReminderProxy.registerCommand(Red.shopOpenRed, () =>
  someShop((shopId) => hasFreeGoods(shopId) || hasFreeRefresh(shopId))(shopsOnShow()),
);

/** Only the server knows whether what is free there has been taken. */
afterLogin(9, () => {
  for (const shopId of shopsOnShow()) if (offersFree(shopId)) shopHelper.getshoplist(shopId, () => {});
});

function offersFree(shopId: number): boolean {
  const refreshes = Invoke.Config.getRowAttr('comShopConfig', 'id', shopId, 'shop_freerefreshchance', true);
  return Boolean(refreshes) || shopHelper.getGoods(shopId).some(({ price }) => price[0]?.num === 0);
}
