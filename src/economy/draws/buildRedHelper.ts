import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { countActivity } from '@/timed/activityDots';
import { buildHelper, ELEMENT_POOLS, Pool } from './buildHelper';
import { buildLimitHelper } from './limited/buildLimitHelper';
import { pointPrice } from './points/points';

/** When there is something to do in the recruitment. */
const counters: Partial<Record<Red, () => unknown>> = {
  [Red.BuildHighFree]: () => buildHelper.getBuildHighFreeTotal() - buildHelper.getBuildHighFreeUse() > 0,
  [Red.BuildHigh10]: () => buildHelper.getTenCostRed(Pool.senior),
  [Red.BuildHigh100]: () => hasTickets(Pool.senior, 10),
  [Red.BuildHighBless]: () => isBlessed() || hasPoints(),
  [Red.BuildFirendEnable10]: () => buildHelper.getTenCostRed(Pool.friend),
  [Red.BuildFirendFree]: () => buildHelper.isFriendFree(),
  [Red.BuildAttribute]: () => ELEMENT_POOLS.some((id) => hasTickets(id, 1, 'one_costitem')),
  [Red.BuildPilotNormal]: () => buildHelper.getBuildPilotNormalFirst() && hasTickets(Pool.pilot, 1, 'one_costitem'),
  [Red.BuildPilotTenNormal]: () => buildHelper.getTenCostRed(Pool.pilot),
  [Red.BuildPilotAdvance]: () =>
    buildHelper.getBuildPilotAdvTenFirst() && hasTickets(Pool.advancedPilot, 1, 'one_costitem'),
  [Red.BuildPilotTenAdvance]: () => buildHelper.getTenCostRed(Pool.advancedPilot),
  [Red.buildBuild]: () => buildHelper.isEnableGetBuildSign(buildHelper.getBuildSignDay() + 1),
};

for (const [red, count] of Object.entries(counters)) ReminderProxy.registerCommand(Number(red), () => Number(count()));

const tenTickets = (activityId: number) => buildHelper.getTenCostRed(buildLimitHelper.getSummonId(activityId) ?? 0);
countActivity(Red.buildLimit10, tenTickets);
countActivity(Red.buildLimitCount, (activityId) => buildHelper.getLimitBuildGiftRed(activityId));
countActivity(Red.buildLimitGift, (activityId) => buildLimitHelper.giftFreeRed(activityId));
countActivity(Red.buildLimit, (activityId) =>
  Math.max(
    tenTickets(activityId),
    buildHelper.getLimitBuildGiftRed(activityId),
    buildLimitHelper.giftFreeRed(activityId),
  ),
);

function hasTickets(pool: number, times: number, column: 'one_costitem' | 'ten_costitem' = 'ten_costitem'): boolean {
  const cost = Invoke.Config.getRowAttr('summon', 'id', pool, column, true, true)?.[0];
  return Boolean(cost) && Invoke.Bag.getPropertyCount(cost!.id) >= cost!.num * times;
}

function isBlessed(): boolean {
  const { blessingValue, blessingMax, leftTime } = buildHelper.buildBlessingInfo();
  return leftTime > 0 && blessingMax > 0 && blessingValue >= blessingMax;
}

function hasPoints(): boolean {
  const price = pointPrice();
  return price > 0 && (Invoke.userData.getUserInfo().pointSummonPoint ?? 0) >= price;
}
