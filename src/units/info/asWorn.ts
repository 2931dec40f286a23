import { Invoke } from '@/core/services';
import type { ChipRecord } from '../gear/chipData';
import type { EquipRecord } from '../gear/equipData';
import '../gear/chipData';
import '../gear/equipData';
import type { HeroRecord, WornPiece } from '../data/HeroRecord';

/** What a unit of somebody else wears, by the place of each piece. */
export interface WornGear {
  wearEquipMap: Record<string, EquipRecord>;
  wearChipMap: Record<string, ChipRecord & { pos: number }>;
}

/** Places what came as lists: the tens of an equipment's id tell where it is worn. */
export function asWorn(equipment: readonly EquipRecord[] = [], chips: readonly ChipRecord[] = []): WornGear {
  const places = equipment.map((piece) => ({ ...piece, pos: Math.floor((piece.id % 100) / 10) + 1 }));
  return {
    wearEquipMap: Object.fromEntries(places.map((piece) => [piece.idAlias, piece])),
    wearChipMap: Object.fromEntries(chips.map((chip, pos) => [chip.idAlias, { ...chip, pos }])),
  };
}

/** The same of one of the player's own units. */
export function ownGear({ wearEquipMap, wearChipMap }: Pick<HeroRecord, 'wearEquipMap' | 'wearChipMap'>): WornGear {
  const full = <T extends object>(worn: Record<string, WornPiece>, find: (idAlias: string) => T | null | undefined) =>
    Object.fromEntries(
      Object.values(worn).flatMap(({ idAlias, pos }) => {
        const piece = find(idAlias);
        return piece ? [[idAlias, { ...piece, pos }] as const] : [];
      }),
    );
  const { equipData, chipData } = Invoke;
  return {
    wearEquipMap: full(wearEquipMap, (idAlias) => equipData.getDataByIdAlias(idAlias)),
    wearChipMap: full(wearChipMap, (idAlias) => chipData.getDataByIdAlias(idAlias)),
  };
}
