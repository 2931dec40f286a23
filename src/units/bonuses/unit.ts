import { toUnitAttr } from '../data/attributes';
import { bonusSource } from '../data/bonusSources';
import type { AttrMap, HeroRecord } from '../data/HeroRecord';
import { getHeroBaseAttr, levelOf, stepOf } from '../data/heroGrowth';
import { getHeroSkillAttr } from '../data/heroSkills';

/** What a unit has by itself; a synced one by the level that it shares. */
export const getHeroPropertyAdded = (unit: HeroRecord): AttrMap =>
  toUnitAttr(getHeroBaseAttr(unit.id, levelOf(unit), stepOf(unit), unit.star));

export const getHeroSkillAttrAdded = (unit: HeroRecord): AttrMap =>
  toUnitAttr(getHeroSkillAttr(unit.id, levelOf(unit), unit.star));

bonusSource('heroAttr', getHeroPropertyAdded);
bonusSource('heroSkillAttr', getHeroSkillAttrAdded);
