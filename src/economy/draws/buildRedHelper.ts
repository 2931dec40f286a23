import { Invoke } from '@/core/services';
import { isRelicsOpen } from '@/fleet/relic/remainsHelper';
import { JumpManager } from '@/player/JumpManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { countActivity } from '@/timed/activityDots';
import { ActivityType } from '@/timed/activityTypes';
import { countPools, RECRUIT } from './activity/countPools';
import { buildHelper, ELEMENT_POOLS, Pool } from './buildHelper';
import { ELEMENT_DRAW, isElementsOpen } from './elements/unlocks';
import { buildLimitHelper } from './limited/buildLimitHelper';
import { ownedPoints, POINT_DRAW, pointPrice } from './points/points';

const isUnlocked = (feature: number): boolean => UnlockManager.getInstance().isUnlockByCfgId(feature);

/** What `BuildHighBless` can be asked for alone: the pools of friends earn points too, but know no blessing. */
export type BlessPart = 'blessing' | 'points';

/** When there is something to do in the recruitment. */
const counters: Partial<Record<Red, (params?: never) => unknown>> = {
  [Red.BuildHighFree]: () => buildHelper.getBuildHighFreeTotal() - buildHelper.getBuildHighFreeUse() > 0,
  [Red.BuildHigh10]: () => buildHelper.getTenCostRed(Pool.senior),
  [Red.BuildHigh100]: () => hasTickets(Pool.senior, 10),
  [Red.BuildHighBless]: (part?: BlessPart) =>
    (part !== 'points' && isBlessed()) || (part !== 'blessing' && hasPoints()),
  [Red.BuildFirendEnable10]: () => buildHelper.getTenCostRed(Pool.friend),
  [Red.BuildFirendFree]: () => buildHelper.isFriendFree(),
  [Red.BuildAttribute]: () =>
    isElementsOpen() && isUnlocked(ELEMENT_DRAW) && ELEMENT_POOLS.some((id) => hasTickets(id, 1, 'one_costitem')),
  [Red.BuildPilotNormal]: () => buildHelper.getBuildPilotNormalFirst() && hasKeys(Pool.pilot, 'one_costitem'),
  [Red.BuildPilotTenNormal]: () => hasKeys(Pool.pilot, 'ten_costitem'),
  [Red.BuildPilotAdvance]: () => buildHelper.getBuildPilotAdvTenFirst() && hasKeys(Pool.advancedPilot, 'one_costitem'),
  [Red.BuildPilotTenAdvance]: () => hasKeys(Pool.advancedPilot, 'ten_costitem'),
};

for (const [red, count] of Object.entries(counters)) {
  ReminderProxy.registerCommand(Number(red), (params?: never) => JumpManager.isUnlocked(RECRUIT) && count(params));
}

// Players go on logging in after the last rewarded day.
ReminderProxy.registerCommand(Red.buildBuild, () =>
  Invoke.Config.getRowInfos('k_smoke').some(({ id: day }) => buildHelper.isEnableGetBuildSign(day)),
);

const tenTickets = (activityId: number) => buildHelper.getTenCostRed(buildLimitHelper.getSummonId(activityId) ?? 0);
const { getLimitBuildActivitys } = ActivityHelper;
countPools(Red.buildLimit10, getLimitBuildActivitys, tenTickets);
countPools(Red.buildLimitCount, getLimitBuildActivitys, buildHelper.getLimitBuildGiftRed);
countPools(Red.buildLimitFree, getLimitBuildActivitys, buildLimitHelper.isFree);
countActivity(Red.buildLimitGift, (activityId) => buildLimitHelper.giftFreeRed(activityId));
countActivity(
  Red.buildLimit,
  (activityId) =>
    Math.max(
      tenTickets(activityId),
      buildHelper.getLimitBuildGiftRed(activityId),
      buildLimitHelper.giftFreeRed(activityId),
      Number(buildLimitHelper.isFree(activityId)),
    ),
  ActivityType.limitBuild,
);

function hasTickets(pool: number, times: number, column: 'one_costitem' | 'ten_costitem' = 'ten_costitem'): boolean {
  const cost = Invoke.Config.getRowAttr('summon', 'id', pool, column, true, true)?.[0];
  return Boolean(cost) && Invoke.Bag.getPropertyCount(cost!.id) >= cost!.num * times;
}

/** Relics have a tab only once they are open. */
const hasKeys = (pool: number, column: 'one_costitem' | 'ten_costitem'): boolean =>
  isRelicsOpen() && hasTickets(pool, 1, column);

function isBlessed(): boolean {
  const { blessingValue, blessingMax, leftTime } = buildHelper.buildBlessingInfo();
  return leftTime > 0 && blessingMax > 0 && blessingValue >= blessingMax;
}

function hasPoints(): boolean {
  const price = pointPrice();
  return price > 0 && ownedPoints() >= price && isUnlocked(POINT_DRAW);
}
