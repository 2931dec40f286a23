import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    /** How skills look. */
    C_skillActive: SkillRow;
    skillBuff: BuffRow;
    skillBuffType: BuffTypeRow;
    missile: MissileRow;
  }
}

/**
 * A cell that names effect skeletons: "burst" plays its animation "skill0" above the units, "burst:hit2:1" its
 * animation "hit2" below them. Commas part effects that play together, semicolons the hits of a skill.
 */
export type EffectCell = string;

export interface SkillRow {
  id: number;
  /** The animation of the one who acts. */
  action: 'normalSkill' | 'activeSkill' | 'uniqueSkill' | 'exSkill' | (string & {});
  /** The effects of the action and of its hits, and where they play (`EffectPos`). */
  ani: EffectCell;
  ani_pos: number;
  hitAni: EffectCell;
  hitAni_pos: number;
  /** Where the actor goes for it. */
  moveTo: number;
  offsetXY: number[];
  /** Of table `missile`; empty for none. */
  missile: number | string;
  /** Effects behind everything and over everything; empty or "0" for none. */
  skillBG: string;
  skillLight: string;
}

export interface BuffRow {
  id: number;
  /** Of table `skillBuffType`. */
  bufftype: number;
  /** A text key. */
  desc: string;
  /** 99: it lasts as long as the battle. */
  turn: number;
  /** 1: the whole side carries it. */
  area: number;
  icon: string;
  special: number[];
  /** While it lasts, and at its beginning and end. */
  effect: EffectCell;
  effect_start: EffectCell;
  effect_end: EffectCell;
  /** 0 the body, 1 the head, 2 the ground that the unit stands on. */
  effect_pos: number;
}

export interface BuffTypeRow {
  id: number;
  /** A text key. */
  name: string;
  /** The colour class of the name. */
  attribute: number;
  /** 2: buffs of one id are shown as one. */
  add: number;
  /** When in a round it loses a turn. */
  stage: number;
  /** Empty or "0": it isn't listed. */
  icon: string;
  isClear: number;
  /** Who carries it is seen through, 0 to 255; 0 or missing for the usual look. */
  opacity?: number;
  /** 1: who carries it stands there grey. */
  gray?: number;
}

export interface MissileRow {
  id: number;
  res: string;
  /** 0 a skeleton, 1 a model. */
  type: number;
  /** When each shot leaves, in milliseconds, and its share of the damage in percent. */
  showtime: number[];
  damage: number[];
  /** How many milliseconds the damage of each shot comes after its hit. */
  delay: number[];
  /** The bone that fires, and "x,y" aside from it. */
  muzzle: string;
  offset?: string;
  attackType: number;
  parabolic: number;
  flySpeed: number;
  flyType: number;
  hitEffect: string;
  /** 1: it flies on through its target. */
  across: number;
}

export const buffRow = (buffId: number) =>
  Invoke.Config.getRow('skillBuff', { key: 'id', value: buffId, isAllowRowNull: true });

/** What is known about the buff's type; nothing for unknown buffs. */
export function buffTypeRow(buffId: number) {
  const type = buffRow(buffId)?.getValFromColName('bufftype', true);
  if (!type) return null;
  return Invoke.Config.getRow('skillBuffType', { key: 'id', value: type, isAllowRowNull: true });
}

/** Whether it is the skill for which a unit needs all its rage. */
export const isUniqueSkill = (skillId: number): boolean =>
  Invoke.Config.getRowAttr('C_skillActive', 'id', skillId, 'action', true) === 'uniqueSkill';

/** The picture by which the buff is listed; null if it isn't. */
export function buffIcon(buffId: number): string | null {
  const icon = buffTypeRow(buffId)?.getValFromColName('icon');
  return icon && icon !== '0' ? icon : null;
}

/** Whether a whole side carries the buff. */
export const isAreaBuffByBuffId = (buffId: number): boolean => buffRow(buffId)?.getValFromColName('area', true) === 1;
