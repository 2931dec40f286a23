import { Invoke } from '@/core/services';
import type { TravelInfo } from '@/economy/travel/travelData';

const goods = (id: number, isBuy = 0) => ({ id, goodsId: `6_${id}`, isBuy });

/** A player on the way, for samples: with offers of a trader, blessings and an open pit. */
export const travelling = (): void => {
  const met: Partial<TravelInfo> = {
    point: 45,
    treasureArr: [1, 3, 5],
    blessMap: { 2: { blessId: 2, value1: 20 }, 3: { blessId: 3, value1: 30 } },
    storeMap: { '6_1': goods(1), '6_2': goods(2), '6_3': goods(3, 1), '6_4': goods(4) },
  };
  Object.assign(Invoke.userData.getUserInfo().travelData!, met);
};
