import { Invoke, provide } from '@/core/services';
import '@/player/bag/bagData';
import '@/player/userData';
import { getAttrCombat, mergeAttrAdded, toUnitAttr } from '../attributes';
import type { AttrMap } from '../HeroRecord';
import { GetHeroMaxLv, GetHeroStepMaxByStar, GetStarMaxById, getHeroBaseAttr } from '../heroGrowth';
import { getHeroSkillAttr } from '../heroSkills';

declare module '@/core/services' {
  interface Services {
    handbookData: handbookData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    heroIndex: HeroIndexRow;
  }
}

/** A unit in the atlas. A feature adds the columns that it reads. */
export interface HeroIndexRow {
  id: number;
  /** The name of its maker's logo. */
  icon: string;
  /** Text keys, with commas between them. */
  desctext: string;
}

declare module '../bonuses/atlas' {
  interface AtlasData {
    /** The units whose reward was claimed. */
    completeHeroIdList?: readonly (number | string)[];
  }
}

/** What the atlas says of a unit: never owned, owned with its reward waiting, or claimed. */
export type AtlasState = 0 | 1 | 2;

/** The atlas of all units, as `Invoke.handbookData`. */
export class handbookData {
  getHandBookState(id: number): AtlasState {
    if (!Invoke.bagData.getBagData().heroCountMap?.[id]) return 0;
    const claimed = Invoke.userData.getUserInfo().atlasData?.completeHeroIdList ?? [];
    return claimed.some((other) => Number(other) === Number(id)) ? 2 : 1;
  }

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
