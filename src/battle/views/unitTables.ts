import '@/units/data/monsterRow';
import '@/units/data/CardManager';
import '@/units/data/exSkillRow';
import '@/formation/EmbattleHeroInfo';
import '@/formation/enemyLineUp';
import { BD_HeroType } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { BattleHeroData, BattleResultData, BattleUnitData } from '../BattleInfo';

type Point = readonly [x: number, y: number];

declare module '@/core/tables' {
  interface Tables {
    /** The measures of figures, by the names of their skeletons. */
    spineAnimetor: FigureRow;
    /** Effects that are drawn larger or smaller than they are. */
    C_skillEffectSpine: { name: string; spine_scale: number };
  }
}

declare module '@/units/data/monsterRow' {
  interface MonsterRow {
    /** 1: the HUD shows its hit points. */
    isboss: number;
    /** In how many bars; 0 for none. */
    hp_pow: number;
  }
}

declare module '@/units/data/exSkillRow' {
  interface ExSkillRow {
    spine: string;
  }
}

export interface FigureRow {
  id: string;
  model_height: number;
  /** Where it is hit, where its head bar lies, and where buffs show. */
  hit_pos: Point;
  hpbar_move: Point;
  buff_head_pos: Point;
  buff_body_pos: Point;
  /** The bones that it aims with, parted by commas: attack, active, unique and EX skill. */
  bones0: string;
  bones1: string;
  bones2: string;
  bones3: string;
}

/** Nothing for figures or columns that the table lacks. */
export function figureCell<C extends keyof FigureRow>(spineName: string, column: C): FigureRow[C] | null {
  return Invoke.Config.getRowAttr('spineAnimetor', 'id', spineName, column, true, true);
}

export const effectScale = (spineName: string): number =>
  Invoke.Config.getRowAttr('C_skillEffectSpine', 'name', spineName, 'spine_scale', true, true) || 1;

export const exSkillSpine = (exId: number): string =>
  Invoke.Config.getRowAttr('ex_skill', 'ex_id', exId, 'spine') ?? '';

const isHero = ({ c_heroType }: BattleUnitData): boolean =>
  c_heroType === BD_HeroType.hero || c_heroType === BD_HeroType.summon_hero;

const isMonster = ({ c_heroType }: BattleUnitData): boolean =>
  c_heroType === BD_HeroType.monster || c_heroType === BD_HeroType.summon_monster;

/** The name of its skeleton; '' for units without one. */
export function spineNameOf(unit: BattleUnitData): string {
  const { Config } = Invoke;
  if (unit.c_exSkillHero) return exSkillSpine(unit.heroId);
  if (isHero(unit)) return Config.getRowAttr('hero', 'id', unit.heroId, 'spineBones') ?? '';
  if (isMonster(unit)) return Config.getRowAttr('monster', 'bid', unit.heroId, 'spine') ?? '';
  return '';
}

export function modelScaleOf(unit: BattleUnitData): number {
  return attrOf(unit, 'model_scale') || 1;
}

/** 0 for units without a race. */
export function raceOf(unit: BattleUnitData): number {
  return unit.c_modifyRace || attrOf(unit, 'race');
}

function attrOf(unit: BattleUnitData, column: 'race' | 'model_scale'): number {
  const { Config } = Invoke;
  if (isHero(unit)) return Config.getRowAttr('hero', 'id', unit.heroId, column) ?? 0;
  if (isMonster(unit)) return Config.getRowAttr('monster', 'bid', unit.heroId, column) ?? 0;
  return 0;
}

/** The first monster of the other side that its table calls one. */
export function bossOf({ heroDataArr2 }: BattleResultData): BattleHeroData | null {
  const isBoss = ({ type, heroId }: BattleHeroData) =>
    type === 3 && Boolean(Invoke.Config.getRowAttr('monster', 'bid', heroId, 'isboss', true, true));
  return heroDataArr2?.find((unit) => unit && isBoss(unit)) ?? null;
}
