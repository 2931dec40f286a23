import '@/bag/BagManager';
import '@/bag/propertyData';
import { RECHARGE } from '@/bag/itemNum';
import { Invoke } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';
import { type Gift, giftPrice } from './gift';
import { getRechargeGiftListByTableName } from './rechargeOffers';
import { offersLeft } from './rechargeRedHelper';

const hold = (groups: readonly number[], itemId: number): boolean =>
  groups.some((group) => Invoke.Bag.getRewardsByDropGroupId(group).some(({ id }) => id === itemId));

/** What brings an item at once: things of the player's own that hold it, by their ids, and the packs of the day with it. */
export function buyWays(itemId: number): (number | Gift)[] {
  return [...ownedWith(itemId), ...giftsWith(itemId)];
}

function ownedWith(itemId: number): number[] {
  const isHolding = (id: number): boolean => {
    const row = Invoke.Config.getRow('itemUse', { key: 'id', value: id, isAllowRowNull: true });
    return row !== null && hold(row.getValFromColName('drop', true) || [], itemId);
  };
  const owned = Invoke.propertyData.getDatas(true).filter(({ num }) => num > 0);
  return owned.map(({ id }) => id).filter(isHolding);
}

function giftsWith(itemId: number): Gift[] {
  if (!UnlockManager.getInstance().isUnlockByCfgId(RECHARGE)) return [];
  const offers = getRechargeGiftListByTableName('rechargeDaily').filter(({ pay_type }) => !pay_type);
  const gifts = offers.map(({ id, name }): Gift => {
    const drop = Invoke.Config.getRowAttr('rechargeDaily', 'id', id, 'drop') ?? 0;
    return { id, drop, info: name, tableName: 'rechargeDaily' };
  });
  return gifts.filter((gift) => offersLeft(gift) > 0 && giftPrice(gift) > 0 && hold([gift.drop], itemId));
}
