/*
 * Builds the record of a hunt unit from its id alone: the hunt's shared star, steps and level go
 * in first, then the attributes that follow from them. Max HP and attack are scaled by a hunt
 * ratio and by the camp bonus of the unit's race. The two getters look at who was recruited and
 * leave the building to the preview.
 */
import '@/units/data/monsterRow';
import { Invoke } from '@/core/services';
import '@/units/data/heroData';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { huntData, huntNumber } from './huntData';

const WHOLE = 10_000;

/** The units that were recruited for the hunt, as records like those of the player's own. Each call makes new ones. */
export class huntHeroData {
  static getHuntHero = (heroId: number): HeroRecord | null =>
    huntData.getHuntInfo()?.heroMap?.[heroId] ? huntHeroData.getHuntHeroPreview(heroId) : null;

  /** By their ids. */
  static getHuntHeros = (): HeroRecord[] =>
    Object.keys(huntData.getHuntInfo()?.heroMap ?? {}).map((id) => huntHeroData.getHuntHeroPreview(Number(id)));

  /** Also of one that the player doesn't have. */
  static getHuntHeroPreview(heroId: number): HeroRecord {
    const unit: HeroRecord = {
      id: heroId,
      idAlias: String(heroId),
      star: huntNumber('hero_pram', 0),
      steps: huntNumber('hero_pram', 1),
      level: huntNumber('hero_pram', 2),
      race: Invoke.Card.GetRaceById(heroId),
      job: Invoke.Card.GetJobById(heroId),
      syncLevel: 0,
      syncHeroSteps: 0,
      lock: 0,
      skin: 0,
      num: 1,
      wearEquipMap: {},
      wearChipMap: {},
      reformMap: {},
      exclusiveMap: {},
      driverIdAlias: '',
      pilotIdAlias: '',
      pibroIdAlias: '',
      exclusiveData: { active: 0, starExp: 0, starLevel: 0 },
    };
    const attr = Invoke.heroData.getHeroAllAttrAdded(unit);
    // Ratio and camp bonus are in ten-thousandths: 1000 at ratio 12000 and camp 500 gives 1200,
    // then 1260.
    const scaled = (value = 0, ratio: number, camp: number): number =>
      ((value * ratio) / WHOLE) * ((WHOLE + camp) / WHOLE);
    unit.attr = {
      ...attr,
      hpMax: scaled(attr.hpMax, huntNumber('hero_attr_pram', 0), huntData.getLevelUpHpMaxPer(unit.race)),
      atk: scaled(attr.atk, huntNumber('hero_attr_pram', 1), huntData.getLevelUpAtkPer(unit.race)),
    };
    // Comes after the scaled attributes are set, so that the unit handed over already carries
    // them.
    unit.combat = Invoke.heroData.getHeroAttrCombat(unit);
    return unit;
  }
}
