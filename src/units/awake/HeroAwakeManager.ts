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
    /** One value a row: the star and the level that awakening takes, and the star from which a unit is awakened. */
    heroAwokeconfig: { id: number; data: number | string };
  }
}

/** A unit's exclusive equipment. A feature adds the columns that it reads, to this and the next one. */
export interface ExclusiveRow {
  id: number;
  hero_id: number;
  /** 1 while nobody can have it yet; `des` then says so. */
  unlock: number;
  des: string;
  /** The name of its picture. */
  icon: string;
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

const [NEEDED_STAR, NEEDED_LEVEL, AWAKENED_STAR] = [0, 1, 2];

const settingOf = (row: number): number =>
  Number(Invoke.Config.get('heroAwokeconfig')?.getRow(row)?.getValFromColName('data') ?? 0);

/** The rules of awakening, as `Invoke.HeroAwakeManager`. */
export class HeroAwakeManager {
  /** From this star on a unit is awakened. */
  getAwakeLimitMaxStar(): number {
    return settingOf(AWAKENED_STAR);
  }

  /** The star of the unit's exclusive equipment; 0 before the first. */
  getHeroAwakeStrongStar(idAlias: string): number {
    const unit = Invoke.heroData.getDataByIdAlias(idAlias);
    if (unit) Invoke.heroData.setDefineProperty(unit);
    return unit?.exclusiveData?.starLevel ?? 0;
  }

  /** Whether the unit is on its way to be awakened. */
  isAwakening({ id, star, level, syncLevel }: HeroRecord): boolean {
    const exclusive = Invoke.Config.getRow('exclusive', { key: 'hero_id', value: id, isAllowRowNull: true });
    return (
      exclusive !== null &&
      Math.max(level, syncLevel) >= settingOf(NEEDED_LEVEL) &&
      star >= settingOf(NEEDED_STAR) &&
      star < this.getAwakeLimitMaxStar()
    );
  }

  /** The owned units that can be given for a need. */
  GetHeroAwakeNeedHeros({ camp, id, star }: AwakeNeed): HeroRecord[] {
    const isWanted = (unit: HeroRecord): boolean =>
      typeof camp === 'number' ? !camp || unit.race === camp : unit.id === id;
    return Invoke.heroData.getDatas(true).filter((unit) => unit.star === star && isWanted(unit) && isExpendable(unit));
  }
}

provide('HeroAwakeManager', () => new HeroAwakeManager());
