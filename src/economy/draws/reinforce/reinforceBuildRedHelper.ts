import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { reinforceBuildHelper as draws } from './reinforceBuildHelper';

const REINFORCEMENTS = 177;

const owns = (cost: readonly ItemAmount[] | undefined): boolean =>
  Boolean(cost?.length) && Invoke.Bag.isHaveNeed(cost!);

const hasReward = (): boolean =>
  draws
    .getSummonRewardRows()
    .some(({ needed_times }) => draws.getBuildTimes() >= needed_times && !draws.isGetReward(needed_times));

/** When there is something to draw, or to claim for draws. */
const counters: Partial<Record<Red, () => boolean>> = {
  [Red.reinforceBuildFree]: draws.isFreeBuild,
  [Red.reinforceBuild1]: () => owns(draws.getBuildCost().one_costitem),
  [Red.reinforceBuild10]: () => owns(draws.getBuildCost().ten_costitem),
  [Red.reinforceBuildReward]: hasReward,
};

for (const [red, check] of Object.entries(counters)) {
  ReminderProxy.registerCommand(
    Number(red),
    () => UnlockManager.getInstance().isUnlockByCfgId(REINFORCEMENTS) && check(),
  );
}

recountWith('drawData', Red.reinforceBuildFree, Red.reinforceBuildReward);
Invoke.Event.on(EventKeyEnum.change_bag_propertyList, () => {
  for (const red of [Red.reinforceBuild1, Red.reinforceBuild10]) ReminderProxy.changeValue(red);
});
