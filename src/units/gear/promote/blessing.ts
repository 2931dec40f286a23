import type { EquipRecord } from '@/units/gear/equipData';

export type BlessSlot = 1 | 2;
export const BLESS_SLOTS: readonly BlessSlot[] = [1, 2];

/** The slot of a piece that a blessing screen is about. */
export interface BlessContext {
  equipData: EquipRecord;
  blessPos: BlessSlot;
  /** The place at which the piece is worn. */
  pos?: number;
}

export const skillIn = ({ skill }: EquipRecord, slot: BlessSlot): number => skill?.[slot - 1] ?? 0;
export const blessLevel = (piece: EquipRecord, slot: BlessSlot): number => piece[`blessing${slot}Lev`] ?? 0;
export const candidatesIn = (piece: EquipRecord, slot: BlessSlot): readonly number[] =>
  piece[`skill${slot}SelArr`] ?? [];
