import '@/core/ConfigManager';
import { Invoke, provide } from '@/core/services';
import { isExpendable } from '@/hero/develop/materials';
import type { HeroRecord } from '@/hero/HeroRecord';
import '@/hero/heroData';

declare module '@/core/services' {
  interface Services {
    HeroAwakeManager: HeroAwakeManager;
  }
}

declare module '@/core/tables' {
  interface Tables {
    exclusive: ExclusiveRow;
    exclusiveCore: ExclusiveCoreRow;
  }
}

/** A unit's exclusive equipment. A feature adds the columns that it reads, to this and the next one. */
export interface ExclusiveRow {
  id: number;
  hero_id: number;
}

/** What activating one of its cores takes. */
export interface ExclusiveCoreRow extends Record<'need1' | 'need2' | 'need3', readonly AwakeNeed[]> {
  exclusiveId: number;
  type: number;
}

/** Units of a race, 0 for any, or with a star copies of one unit, or else items. */
export interface AwakeNeed {
  camp?: number;
  id?: number;
  star?: number;
  num: number;
}

/** The rules of awakening, as `Invoke.HeroAwakeManager`. */
export class HeroAwakeManager {
  /** The owned units that can be given for a need. */
  GetHeroAwakeNeedHeros({ camp, id, star }: AwakeNeed): HeroRecord[] {
    const isWanted = (unit: HeroRecord): boolean =>
      typeof camp === 'number' ? !camp || unit.race === camp : unit.id === id;
    return Invoke.heroData.getDatas(true).filter((unit) => unit.star === star && isWanted(unit) && isExpendable(unit));
  }
}

provide('HeroAwakeManager', () => new HeroAwakeManager());
