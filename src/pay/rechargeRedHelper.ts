import { clamp } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import type { UserInfo } from '@/player/userInfo';
import { Activity } from '@/timed/activityTypes';
import { netPayHelper } from './netPayHelper';
import {
  type ExtraOfferRow,
  getRechargeGiftListByTableName,
  type ListedOffer,
  type OfferRow,
  SEEN_TABLES,
} from './rechargeOffers';

/** What has an effect on the list of offers. */
const CONDITIONS: readonly (keyof UserInfo)[] = ['vip', 'level', 'threadData', 'virtualDrillData'];

/** Where an offer stands. */
type OfferPlace = Pick<ListedOffer, 'tableName' | 'id'>;

export const rowOfOffer = ({ tableName, id }: OfferPlace): OfferRow => Invoke.Config.getRowInfo(tableName, 'id', id)!;

/** How many more times the player can have it. */
export function offersLeft(offer: OfferPlace): number {
  const { pay, limit_buy } = rowOfOffer(offer);
  const { createRoleGiftData } = Invoke.userData.getUserInfo();
  const isForNewRoles = offer.tableName === 'rechargeOpen';
  const taken = isForNewRoles ? (createRoleGiftData?.rewardMap?.[offer.id] ?? 0) : netPayHelper.getBuyNum(pay);
  return clamp(limit_buy - taken, 0, limit_buy);
}

/** What is in an offer's pack. */
export function contentsOf(offer: OfferPlace): ItemAmount[] {
  const { drop, extra_system_open, extra_item } = rowOfOffer(offer) as OfferRow & Partial<ExtraOfferRow>;
  const items = Invoke.Bag.getRewardsByDropGroupId(drop);
  const hasMore = extra_system_open && UnlockManager.getInstance().isUnlockByCfgId(extra_system_open);
  return hasMore ? [...items, ...(extra_item || [])] : items;
}

function isFree(offer: ListedOffer): boolean {
  const { pay } = rowOfOffer(offer);
  if (!pay) return offer.tableName === 'rechargeOpen';
  return Invoke.Config.getRowAttr('pay', 'id', pay, 'price') === 0;
}

/** Whether a free gift waits, among all of a table or in one row. */
const freeGift = (tableName: ListedOffer['tableName']) => (rowId?: number | string) =>
  Number(
    getRechargeGiftListByTableName(tableName).some(
      (offer) => (!rowId || offer.id === Number(rowId)) && isFree(offer) && offersLeft(offer) > 0,
    ),
  );

ReminderProxy.registerCommand(Red.rechargeDaily, freeGift('rechargeDaily'));
ReminderProxy.registerCommand(Red.rechargeWeekly, freeGift('rechargeWeekly'));
ReminderProxy.registerCommand(Red.rechargeMonthly, freeGift('rechargeMonthly'));
ReminderProxy.registerCommand(Red.rechargeOpen, (id?: number) => {
  const { endTime = 0 } = Invoke.userData.getUserInfo().createRoleGiftData ?? {};
  if (Invoke.userData.getServerTime() >= endTime) return 0;
  // The tab of the activity asks with its own id, and means all of them.
  return freeGift('rechargeOpen')(id === Activity.rechargeOpen ? undefined : id);
});
ReminderProxy.registerCommand(Red.rechargeNew, () =>
  Number(SEEN_TABLES.some((tableName) => getRechargeGiftListByTableName(tableName).some(({ bNew }) => bNew))),
);

Invoke.Event.on(EventKeyEnum.change_userData, (delta) => {
  if (CONDITIONS.some((key) => key in delta)) ReminderProxy.changeValue(Red.rechargeNew);
});
recountWith('payData', Red.rechargeDaily, Red.rechargeWeekly, Red.rechargeMonthly);
recountWith('createRoleGiftData', Red.rechargeOpen);
