import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { countReinforcements, owns } from '@/fleet/reinforce/reinforceReds';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { reinforceBuildHelper as draws } from './reinforceBuildHelper';

const hasReward = (): boolean =>
  draws
    .getSummonRewardRows()
    .some(({ needed_times }) => draws.getBuildTimes() >= needed_times && !draws.isGetReward(needed_times));

/** When there is something to draw, or to claim for draws. */
countReinforcements({
  [Red.reinforceBuildFree]: draws.isFreeBuild,
  [Red.reinforceBuild1]: () => owns(draws.getBuildCost().one_costitem),
  [Red.reinforceBuild10]: () => owns(draws.getBuildCost().ten_costitem),
  [Red.reinforceBuildReward]: hasReward,
});

recountWith('drawData', Red.reinforceBuildFree, Red.reinforceBuildReward);
Invoke.Event.on(EventKeyEnum.change_bag_propertyList, () => {
  for (const red of [Red.reinforceBuild1, Red.reinforceBuild10]) ReminderProxy.changeValue(red);
});
