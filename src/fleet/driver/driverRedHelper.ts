import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { onBagData } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { getMainTeam1HeroIdAliasList } from '@/units/data/mainTeam';
import { pilotHelper } from '../pilot/pilotHelper';
import { canCarryDriver } from './driverTables';

export const DRIVERS = 1023;

/** A unit, by its key or in what a screen was given. */
type OfUnit = string | { heroIdAlias?: string | null } | null | undefined;
type Driver = { id: number } | null | undefined;

const keyOf = (of: OfUnit): string => (typeof of === 'object' ? of?.heroIdAlias : of) ?? '';
const { pilotStudyRedPoint, pilotUpgradeRedPoint, pilotBagDress } = pilotHelper;

/** How many ways there are to develop the unit's driver. */
function waysToRaise(of: OfUnit): number {
  const unit = Invoke.heroData.getDataByIdAlias(keyOf(of), true);
  const driver = unit?.driverIdAlias ? Invoke.driverData.getDataByIdAlias(unit.driverIdAlias, true) : null;
  return driver ? Number(pilotStudyRedPoint(driver)) + Number(pilotUpgradeRedPoint(driver)) : 0;
}

const news = (): number => Invoke.driverData.getRecordNewArr().length;

/** Only who can carry a driver leads to the new ones. */
function newsFor(of: OfUnit): number {
  const unit = Invoke.heroData.getDataByIdAlias(keyOf(of), true);
  return unit && canCarryDriver(unit) ? news() : 0;
}

const counters: Partial<Record<Red, (param: never) => boolean | number>> = {
  [Red.PILOTUPGRADEANDSTUDYMAIN]: () => waysToRaise(getMainTeam1HeroIdAliasList().find(Boolean)),
  [Red.PILOTUPGRADEANDSTUDY]: waysToRaise,
  [Red.PILOTSTUDY]: (driver: Driver) => Boolean(driver) && pilotStudyRedPoint(driver!),
  [Red.PILOTUPGRADE]: (driver: Driver) => Boolean(driver) && pilotUpgradeRedPoint(driver!),
  [Red.PILOTDRESS]: (of: OfUnit) => pilotBagDress(keyOf(of)),
  [Red.PILOTDNEWREDPOIN]: news,
  [Red.PILOTDNEWREDPOINSINGLE]: newsFor,
  // The way to the driver: as much as the unit's card and the driver's place show. Units that are lent carry none.
  [Red.AddDriverByMainHeroIdAlias]: (key: string) =>
    Invoke.heroData.getMap(true)[key] ? newsFor(key) + Number(pilotBagDress(key)) + waysToRaise(key) : 0,
};
for (const [red, count] of Object.entries(counters)) {
  ReminderProxy.registerCommand(
    Number(red),
    (param: never) => UnlockManager.getInstance().isUnlockByCfgId(DRIVERS) && count(param),
  );
}

function recount(): void {
  for (const red of Object.keys(counters)) ReminderProxy.changeValue(Number(red));
}

EventManager.Event.on(EventKeyEnum.change_bag_propertyList, recount);
onBagData('driverMap', recount);
