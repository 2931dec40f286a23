import { provide } from '@/core/services';
import { getAttrCombat, mergeAttrAdded, toUnitAttr } from '../attributes';
import type { AttrMap } from '../HeroRecord';
import { GetHeroMaxLv, GetHeroStepMaxByStar, GetStarMaxById, getHeroBaseAttr } from '../heroGrowth';
import { getHeroSkillAttr } from '../heroSkills';

declare module '@/core/services' {
  interface Services {
    handbookData: handbookData;
  }
}

/** The atlas of all units, as `Invoke.handbookData`. */
export class handbookData {
  /** What a unit has by itself when it is raised as far as it goes. */
  getHeroProperty(id: number): AttrMap {
    const [star, level] = [GetStarMaxById(id), GetHeroMaxLv(id)];
    const base = getHeroBaseAttr(id, level, GetHeroStepMaxByStar(star), star);
    return mergeAttrAdded(toUnitAttr(base), toUnitAttr(getHeroSkillAttr(id, level, star)));
  }

  getHandBookHeroCombat(id: number): number {
    return getAttrCombat(this.getHeroProperty(id), true);
  }

  getHeroBaseCombat(id: number, level: number, step: number, star: number): number {
    return getAttrCombat(getHeroBaseAttr(id, level, step, star), true, true);
  }
}

provide('handbookData', () => new handbookData());
