import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { ofUnits } from '@/units/data/cardRedManager';
import { pibroHelper } from './pibroHelper';

export const ROBOTS = 1021;

const isOpen = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(ROBOTS);
const { isRedPibroUpLv, isRedPibroUpStar, isRedPibroUpStrong, isRedPibroUpStep } = pibroHelper;
const canDevelop = (idAlias: string): boolean =>
  [isRedPibroUpLv, isRedPibroUpStar, isRedPibroUpStrong, isRedPibroUpStep].some((check) => check(idAlias));

const counters: Partial<Record<Red, (param: never) => boolean>> = {
  [Red.PibroUp]: canDevelop,
  [Red.PibroUpLv]: isRedPibroUpLv,
  [Red.PibroUpStar]: isRedPibroUpStar,
  [Red.PibroUpStrong]: isRedPibroUpStrong,
  [Red.PibroUpStep]: isRedPibroUpStep,
  [Red.PibroUnlock]: pibroHelper.isEnablePibroMerge,
};
for (const [red, check] of Object.entries(counters)) {
  ReminderProxy.registerCommand(Number(red), (param: never) => isOpen() && check(param));
}

ofUnits(Red.MainHerosPibro, Red.MainHeroPibroByHeroIdAlias, (heroIdAlias) => {
  const unit = isOpen() ? Invoke.heroData.getDataByIdAlias(heroIdAlias, true) : null;
  if (!unit) return false;
  if (unit.pibroIdAlias) return canDevelop(unit.pibroIdAlias);
  return Invoke.pibroData.getDatas(true).some((robot) => !robot.heroIdAlias) || pibroHelper.isExistPibroMerge();
});

const ALL = [...Object.keys(counters).map(Number), Red.MainHerosPibro, Red.MainHeroPibroByHeroIdAlias];
for (const event of [EventKeyEnum.change_bag_propertyList, EventKeyEnum.change_pibro]) {
  EventManager.Event.on(event, () => {
    for (const red of ALL) ReminderProxy.changeValue(red);
  });
}
