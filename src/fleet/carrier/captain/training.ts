import type { ItemAmount } from '@/bag/ItemAmount';
import type { JsonTable } from '@/core/JsonTable';
import { Invoke } from '@/core/services';
import type { ShipLevelRow } from '../core/carrierTables';

/** How far the ship's training has come. */
export interface TrainingState {
  /** The displayed level. */
  big: number;
  isTop: boolean;
  /** The steps made of those that the displayed level has. */
  step: number;
  steps: number;
}

const levels = (): JsonTable<ShipLevelRow> => Invoke.Config.get('mothership_tech_lev')!;
const levelAt = (level: number): ShipLevelRow => levels().getRow(level)!.getInfo();

export const bigLevelOf = (level: number): number => levelAt(level).big_lev;

export function trainingAt(level: number): TrainingState {
  const { big_lev: big, small_lev: step } = levelAt(level);
  const last = levels().getRowsFromColName('big_lev', big).at(-1)!;
  return { big, step, steps: last.getValFromColName('small_lev') + 1, isTop: level >= levels().size() - 1 };
}

/** What the next training takes; nothing at the top. */
export const trainingPrice = (level: number): ItemAmount[] => levelAt(level).cost || [];

/** How many trainings in a row the player can pay for. */
export function affordableTrainings(level: number): number {
  const spent = new Map<number, number>();
  let reached = level;
  for (let at = level; at < levels().size(); at++) {
    const price = trainingPrice(at);
    if (price.length === 0) continue;
    for (const { id, num } of price) spent.set(id, (spent.get(id) ?? 0) + num);
    if (!Invoke.Bag.isHaveNeed([...spent].map(([id, num]) => ({ id, num })))) break;
    reached = at + 1;
  }
  return reached - level;
}
