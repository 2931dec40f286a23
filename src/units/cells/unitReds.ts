import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';

/** What there may be to do for a unit. */
export const UNIT_REDS: readonly Red[] = [
  Red.VARKONCANAWAKESINGLE,
  Red.HeroWearSkinByHeroIdAlias,
  Red.MainHeroLevelUpByHeroIdAlias,
  Red.MainHeroStepUpByHeroIdAlias,
  Red.MainHeroStarUpByHeroIdAlias,
  Red.MainHeroEquipByHeroIdAlias,
  Red.MainHeroChipByHeroIdAlias,
  Red.MainHeroPibroByHeroIdAlias,
  Red.mainHeroRemainsByHeroIdAlias,
  Red.ONEKEYFORGEREDPOINT,
  Red.PILOTDNEWREDPOINSINGLE,
  Red.PILOTDRESS,
  Red.PILOTUPGRADEANDSTUDY,
  Red.VARKONHEROREFITCANUPGRADEITEM,
];
