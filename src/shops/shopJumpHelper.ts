import { onJumpCommand } from '@/player/jumpRules';
import { shopBuyPrefab } from './shopBuyPrefab';

onJumpCommand('buyGoods', (shopId, goodsId) =>
  shopBuyPrefab.show({ shopId: Number(shopId), goodsId: Number(goodsId) }),
);
