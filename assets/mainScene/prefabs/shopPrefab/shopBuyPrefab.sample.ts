/*
 * Opens good 2 of shop 8, setting the data once the shop list calls back.
 */
import { shopBuyPrefab } from '@/shops/shopBuyPrefab';
import { shopHelper } from '@/shops/shopHelper';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  shopHelper.getshoplist(8, () => node.getComponent(shopBuyPrefab)!.setData({ shopId: 8, goodsId: 2 })),
);
