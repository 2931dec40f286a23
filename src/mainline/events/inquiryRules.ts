/*
 * Works out the chance of a disguise from the config tables and the bag, and draws the question
 * for a profession.
 */
import { sample } from 'es-toolkit';
import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import { mainLineSetting } from '../core/MainLineRules';

declare module '@/core/tables' {
  interface Tables {
    /** What makes a disguise better, by profession. */
    principal_camouflage: Camouflage;
    principal_inquiry: Question;
  }
}

export interface Camouflage {
  /** The profession, 1 to 3. */
  type: number;
  type_name: string;
  itemid: number;
  /** In ten-thousandths, like all chances here. */
  add_pass_per: number;
}

export interface Question {
  type: number;
  desc: string;
  answer1: string;
  answer2: string;
  answer3: string;
  right_answer: number;
}

export interface Disguise {
  name: string;
  items: readonly Camouflage[];
  chance: number;
}

/**
 * 100% in ten-thousandths, the cap when the settings name none.
 */
const CERTAIN = 10_000;

export const isOwned = ({ itemid }: Camouflage): boolean => Invoke.Bag.getPropertyCount(itemid) > 0;

/** The disguise of a profession, as good as what the player owns. */
export function disguiseOf(type: number): Disguise {
  const rows = Invoke.Config.get('principal_camouflage')?.getRowsFromColName('type', type) ?? [];
  const items = rows.map((row) => row.getInfo());
  // An item counts once, however many of it the player has.
  const owned = items.filter(isOwned).reduce((sum, { add_pass_per }) => sum + add_pass_per, 0);
  const [base = 0, max = CERTAIN] = [mainLineSetting('camouflage_per_base'), mainLineSetting('camouflage_per_max')];
  // A base of 2,000 with owned items of 500 and 1,500 gives 4,000; a sum above the cap is cut to
  // it. Without any rows the name is empty and only the base counts.
  return { name: items[0]?.type_name ?? '', items, chance: Math.min(base + owned, max) };
}

export function drawQuestion(type: number): Question | undefined {
  const rows = Invoke.Config.get('principal_inquiry')?.getRowsFromColName('type', type) ?? [];
  // Without rows for the profession there is nothing to draw, and the caller gets undefined.
  return sample(rows)?.getInfo();
}
