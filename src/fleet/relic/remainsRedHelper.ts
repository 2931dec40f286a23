import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ofUnits } from '@/units/data/cardRedManager';
import { isRedJobLevel, isRedJobLevelByJob } from './relicJobs';
import { RelicType } from './relicTables';
import { isRelicsOpen, remainsHelper } from './remainsHelper';

/** Whether something can be done for a relic of the type, or of any. */
function hasRelicToDo(type?: RelicType): boolean {
  // Pilots without a type are no relics.
  const relics = Invoke.Config.getRowInfos('pilot').filter((row) => (type ? Number(row.type) === type : row.type));
  return relics.some(({ id }) => remainsHelper.remainItemRed(id)) || (type !== RelicType.general && isRedJobLevel());
}

const counters: Partial<Record<Red, (param: never) => boolean>> = {
  [Red.remainsJobRed]: isRedJobLevel,
  [Red.remainsJobRedByJob]: isRedJobLevelByJob,
  [Red.PILOTBAG_UPLEVUPSTARUNLOCK]: remainsHelper.remainItemRed,
  [Red.PILOTBAG_ALLREMINDER]: hasRelicToDo,
};
for (const [red, check] of Object.entries(counters)) {
  ReminderProxy.registerCommand(Number(red), (param: never) => isRelicsOpen() && check(param));
}

ofUnits(Red.mainHerosRemains, Red.mainHeroRemainsByHeroIdAlias, (idAlias) => {
  const unit = isRelicsOpen() ? Invoke.heroData.getDataByIdAlias(idAlias, true) : null;
  const relic = unit && remainsHelper.relicOf(unit.id);
  return Boolean(relic) && remainsHelper.remainItemRed(relic!);
});

EventManager.Event.on(EventKeyEnum.change_bag_propertyList, () => {
  const reds = [Red.mainHerosRemains, Red.mainHeroRemainsByHeroIdAlias, Red.remainsJobRed, Red.remainsJobRedByJob];
  for (const red of reds) ReminderProxy.changeValue(red);
});
