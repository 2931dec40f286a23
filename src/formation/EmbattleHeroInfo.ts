import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/units/data/CardManager';
import { Invoke } from '@/core/services';

declare module '@/units/data/CardManager' {
  interface HeroRow {
    name: string;
    /** The skeleton. */
    spineBones: string;
    model_scale: number;
  }
}

/** One unit as the line-up screens show it. */
export interface EmbattleHeroInfo {
  /** Of table `hero`, or with `c_isMonster` of table `monster`. */
  id: number;
  /** Tells copies of one unit apart; empty for monsters. */
  idAlias: string;
  star: number;
  level: number;
  /** Shown instead of `level` unless 0. */
  syncLevel: number;
  head: string;
  spine: string;
  skin: number;
  model_scale: number;
  job: number;
  race: number;
  combat: number;
  /** What is left of its hit points; 1 is all. */
  hpRate: number;
  driverIdAlias?: string;
  /** Rented from a friend. */
  isFriendHelp?: boolean;
  /** Lent by the game for a while. */
  c_isTry?: boolean;
  c_isTryMemory?: boolean;
  /** Only to be looked at. */
  c_isShow?: boolean;
  c_isMonster?: boolean;
}

/** Numbers that a unit brings along; what is missing counts as for a new one. */
type HeroState = Pick<EmbattleHeroInfo, 'id' | 'idAlias'> & Partial<EmbattleHeroInfo>;

/** Completes a unit's numbers with what the tables say of it. */
export function heroInfo(state: HeroState): EmbattleHeroInfo {
  const row = Invoke.Config.getRow('hero', { key: 'id', value: state.id });
  return {
    star: 0,
    level: 1,
    syncLevel: 0,
    head: row?.getValFromColName('head') ?? '',
    spine: row?.getValFromColName('spineBones') ?? '',
    skin: 0,
    model_scale: row?.getValFromColName('model_scale') ?? 1,
    job: row?.getValFromColName('job') ?? 0,
    race: row?.getValFromColName('race') ?? 0,
    combat: 0,
    hpRate: 1,
    ...state,
  };
}

export function ownedHeroInfo(unit: HeroRecord): EmbattleHeroInfo {
  const { id, idAlias, star, level, syncLevel, skin, combat = 0, driverIdAlias } = unit;
  return heroInfo({ id, idAlias, star, level, syncLevel, skin, combat, driverIdAlias });
}
