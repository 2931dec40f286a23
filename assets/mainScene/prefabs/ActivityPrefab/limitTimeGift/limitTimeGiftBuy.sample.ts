import { limitTimeGiftBuy } from '@/activities/general/limitTimeGift/limitTimeGiftBuy';
import { DIAMOND, GOLD } from '@/core/currency';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(limitTimeGiftBuy)!.setData({
    payId: 0,
    price: 3_000,
    addVipExp: 300,
    levelNum: 2,
    purchaseLimit: 2,
    iconPath: 'mainScene/img/city/specialGift',
    itemList: [
      { id: DIAMOND, num: 300 },
      { id: GOLD, num: 100_000 },
    ],
  }),
);
