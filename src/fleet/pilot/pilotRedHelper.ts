/*
 * Decides when the red dots about pilots light up, and registers these rules as the module loads.
 * Nothing lights up while relics are closed. A change of relics or of the bag has the dots counted
 * again, as prices are checked against the bag.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ofUnits } from '@/units/data/cardRedManager';
import { isRelicsOpen } from '../relic/remainsHelper';
import { getPilotData, PilotStatus } from './pilotEntries';
import { pilotHelper } from './pilotHelper';

/**
 * Called without their class from here on, which works because none of them uses `this`.
 */
const { pilotBagUnLock, pilotBagUpgrade, pilotBagUpStar } = pilotHelper;

/** Whether the player can get the pilot now. */
const canGet = (id: number): boolean => !pilotHelper.getPilotSerDataById(id) && pilotBagUnLock(id);

/** Whether the unit could have a pilot, or its own one could rise. */
function hasPilotToDo(idAlias: string): boolean {
  const unit = isRelicsOpen() ? Invoke.heroData.getDataByIdAlias(idAlias, true) : null;
  if (!unit) return false;
  const { pilotIdAlias } = unit;
  // With a pilot aboard, only his own level and star count; better ones who are free light
  // nothing.
  if (pilotIdAlias) return pilotBagUpgrade(pilotIdAlias) || pilotBagUpStar(pilotIdAlias);
  // Pilots mounted on other units don't count, though the list lets them be moved.
  return getPilotData().some(({ id, status }) => status === PilotStatus.free || canGet(id));
}

ofUnits(Red.AddPilotByMainHero, Red.AddPilotByMainHeroIdAlias, hasPilotToDo);
ReminderProxy.registerCommand(Red.PILOTBAG_UNLOCKONBATTLE, (id: number) => isRelicsOpen() && canGet(id));
ReminderProxy.registerCommand(
  Red.PILOTBAG_UNLOCKONBATTLEALL,
  () => isRelicsOpen() && getPilotData().some(({ id }) => canGet(id)),
);

for (const event of [EventKeyEnum.change_remains, EventKeyEnum.change_bag_propertyList]) {
  EventManager.Event.on(event, () => {
    for (const red of [Red.AddPilotByMainHero, Red.AddPilotByMainHeroIdAlias, Red.PILOTBAG_UNLOCKONBATTLE]) {
      ReminderProxy.changeValue(red);
    }
  });
}
