import { toUnitAttr } from '../attributes';
import { bonusSource } from '../bonusSources';
import type { AttrMap, HeroRecord } from '../HeroRecord';
import { getHeroBaseAttr, levelOf, stepOf } from '../heroGrowth';
import { getHeroSkillAttr } from '../heroSkills';

/** What a unit has by itself; a synced one by the level that it shares. */
export const getHeroPropertyAdded = (unit: HeroRecord): AttrMap =>
  toUnitAttr(getHeroBaseAttr(unit.id, levelOf(unit), stepOf(unit), unit.star));

export const getHeroSkillAttrAdded = (unit: HeroRecord): AttrMap =>
  toUnitAttr(getHeroSkillAttr(unit.id, levelOf(unit), unit.star));

bonusSource('heroAttr', getHeroPropertyAdded);
bonusSource('heroSkillAttr', getHeroSkillAttrAdded);
