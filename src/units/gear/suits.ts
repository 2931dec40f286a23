import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { HeroRecord } from '../data/HeroRecord';
import './equipData';

declare module '@/core/tables' {
  interface Tables {
    /** What wearing several pieces of a suit brings; `pos` names the suit. */
    equip_suit: SuitRow;
  }
}

interface SuitRow {
  pos: number;
  skill: number;
  /** How many pieces it takes. */
  condition: number;
}

export type WornPieces = HeroRecord['wearEquipMap'];

/** 0 without one. */
const suitOf = (id: number): number => Invoke.Config.getRowAttr('itemEquip', 'id', id, 'suit', true, true) || 0;

const rowsOf = (suit: number): SuitRow[] => (suit ? Invoke.Config.getRowInfos('equip_suit', 'pos', suit) : []);

/** The skills of the suit that a kind belongs to. */
export const suitSkills = (id: number): { skillId: number; condition: number }[] =>
  rowsOf(suitOf(id)).map(({ skill: skillId, condition }) => ({ skillId, condition }));

const suitsOf = (worn: WornPieces): number[] =>
  Object.values(worn).map(({ id, idAlias }) => suitOf(id ?? Invoke.equipData.getDataByIdAlias(idAlias, true)?.id ?? 0));

/** How many of the worn pieces are of the same suit as a kind. */
export const countSuit = (worn: WornPieces, id: number): number =>
  suitsOf(worn).filter((suit) => suit === suitOf(id)).length;

/** The skills for which enough pieces are worn. */
export function activeSuitSkills(worn: WornPieces): number[] {
  const suits = suitsOf(worn);
  const isActive = ({ pos, condition }: SuitRow): boolean => suits.filter((suit) => suit === pos).length >= condition;
  return [...new Set(suits)]
    .flatMap(rowsOf)
    .filter(isActive)
    .map(({ skill }) => skill);
}
