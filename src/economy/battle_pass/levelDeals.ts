/*
 * Describes what a player pays and gets when buying several levels or points at once. Three
 * functions are registered by key; each finds the current count, the top and the price of one, and
 * gives no deal once its run is over. levelDeal turns these into totals, an affordable count and a
 * confirm step. A confirmed purchase goes through the caller's buy, which emits an update event
 * and then calls done.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { activityPassHelper } from './activityPassHelper';
import { type CountDeal, countDeal, type Gain } from './countDeals';
import { FAMILIES, familyOf } from './passFamilies';
import { type PassModel, runOf, slotsOf } from './passModel';
import type { warOrderBuyPrefab } from './warOrderBuyPrefab';
import { warOrderHelper } from './warOrderHelper';

/**
 * Here now and top count the same unit, and cost is the price of one. The gain comes without a num
 * because levelDeal adds the chosen count. Calling done shows the success text, so buy must call
 * it only once the purchase went through.
 */
interface Levels extends Pick<CountDeal, 'period'> {
  now: number;
  top: number;
  cost: ItemAmount;
  gain: Omit<Gain, 'num'>;
  buy(count: number, done: () => void): void;
}

/** Levels, or points, that can be bought up to the top. */
export function levelDeal({ period, now, top, cost, gain, buy }: Levels): CountDeal {
  // At level 48 of 50 the range is 2; a count already past the top gives 0, not a negative number.
  const range = Math.max(0, top - now);
  // Counted anew on each call, so coins spent while the deal is open are noticed.
  const owned = (): number => Invoke.Bag.getPropertyCount(cost.id);
  return {
    period,
    range,
    coin: cost.id,
    levels: { now, top },
    amounts: (num) => [
      { id: cost.id, num: cost.num * num },
      { ...gain, num },
    ],
    // With 1050 coins at 200 each this gives 5. It looks only at the coins; range is the separate
    // limit.
    most: () => Math.floor(owned() / cost.num),
    confirm(num, done) {
      // The top is checked first, so a player who is there gets this message even when short of
      // coins.
      if (range === 0) TooltipText.i18nShow('4_WARORDER37');
      else if (cost.num * num > owned()) TooltipText.i18nShow('4_wish23');
      else {
        buy(num, () => {
          TooltipText.i18nShow('4_WARORDER33');
          done();
        });
      }
    },
  };
}

/** Without a pass it is the one on show. */
countDeal('warOrder', (given: PassModel | undefined) => {
  // Only the id of the given pass is used, so the deal is built from the helper's current model.
  const pass = given ? warOrderHelper.warOrderDatas[given.id] : warOrderHelper.getWarOrderTag();
  const cost = pass?.level_cost[0];
  const period = pass && runOf(pass);
  if (!cost || !period) return undefined;
  return levelDeal({
    period,
    now: pass.nowLev ?? 0,
    top: slotsOf(pass).at(-1)?.level ?? 0,
    cost,
    gain: {
      picture: `mainScene/img/warOrderPrefab/level${FAMILIES[familyOf(pass.id)]?.art ?? 1}`,
      name: '4_WARORDER30',
    },
    buy: (buyNum, done) =>
      warOrderHelper.buyPassLevel({ warMakesId: pass.id, buyNum }, () => {
        Invoke.Event.emit(EventKeyEnum.UPDATE_WARORDER);
        done();
      }),
  });
});

export const buyLevels = (pass: PassModel): void =>
  openScreen<warOrderBuyPrefab>('mainScene/prefabs/warOrderPrefab/warOrderBuyPrefab', 'Canvas', 'warOrder', pass);

/** The levels of the activity's pass. */
countDeal('activityPass', (activityId: number) => {
  // Without a config or a level price there is no deal.
  const cost = activityPassHelper.getConfig()?.level_cost[0];
  if (!cost || ActivityHelper.isEnded(activityId)) return undefined;
  return levelDeal({
    period: ActivityHelper.getRun(activityId),
    now: activityPassHelper.getActivityData(activityId).level ?? 0,
    top: activityPassHelper.getTopLevel(),
    cost,
    gain: { picture: 'mainScene/img/warOrderPrefab/level1', name: '4_WARORDER30' },
    buy: (buyLevel, done) =>
      ActivityHelper.ActivityHelper_sendMsg(ActivityType.activityPass, { activityId, buyLevel }, () => {
        Invoke.Event.emit(EventKeyEnum.activityPass_update);
        done();
      }),
  });
});

/**
 * The server's point count comes first; nowLev serves when the activity data has none.
 */
interface WishPoints {
  nowLev: number;
  lastLevel: number;
  level_cost: readonly ItemAmount[];
  activityId: number;
}

/** The points of a festival's wishes. */
countDeal('515', ({ nowLev, lastLevel, level_cost: [cost], activityId }: WishPoints, festival?: number) => {
  if (ActivityHelper.isEnded(activityId)) return undefined;
  const isDragonBoat =
    ActivityHelper.getActivityInfoById(festival ?? activityId)?.tag === ActivityTag.dragonBoatFestival;
  return levelDeal({
    period: ActivityHelper.getRun(activityId),
    now: ActivityHelper.getActivityData(ActivityType.christmasWish, activityId)?.point ?? nowLev,
    top: lastLevel,
    cost: cost,
    gain: {
      picture: isDragonBoat
        ? 'mainScene/img/activity/dragonBoatFestival/duanwu'
        : '$bundleRes/public/itemIcon/item_31041',
      name: '5_pvpTop61',
    },
    buy: (buyPoint, done) =>
      ActivityHelper.ActivityHelper_sendMsg(ActivityType.christmasWish, { activityId, buyPoint }, () => {
        Invoke.Event.emit(EventKeyEnum.LANTERN_GET_REWARD);
        ReminderProxy.changeValue(Red.LanternFestivalTask);
        done();
      }),
  });
});
