import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { EquipRecord } from './equipData';

declare module '@/core/tables' {
  interface Tables {
    equip_config: EquipConfig;
  }
}

/** The one row of its table. A feature adds the columns that it reads. */
export interface EquipConfig {
  id: number | string;
  /** What forging costs for each point of experience. */
  equip_forge: readonly (readonly [item: number, count: number])[];
}

/** A piece, or so many of a stack, that is used up. */
export type Fodder = Pick<EquipRecord, 'idAlias' | 'id' | 'num'>;

export function equipConfig<C extends keyof EquipConfig & string>(column: C): EquipConfig[C] | undefined {
  const row = Invoke.Config.getRow('equip_config', { key: 'id', value: 1, isAllowRowNull: true });
  return row?.getValFromColName(column, true);
}

/** The price of so much experience. */
export function forgePrice(experience: number): ItemAmount {
  const [id, count] = equipConfig('equip_forge')?.[0] ?? [0, 0];
  return { id, num: count * experience };
}

const cellOf = (id: number | '' | undefined, column: 'exp' | 'upgrade_exp' | 'next'): number =>
  id ? Number(Invoke.Config.getRowAttr('itemEquip', 'id', id, column, true, true) ?? 0) : 0;

/** What a piece becomes when it is forged; 0 for the last. */
export const nextOf = (id: number): number => cellOf(id, 'next');
/** The experience that it takes to become this piece. */
export const expOf = (id: number): number => cellOf(id, 'exp');
/** The experience that the piece gives when it is used up. */
export const fodderExpOf = (id: number): number => cellOf(id, 'upgrade_exp');

/** What the piece still lacks to become the next one; 0 for the last. */
export const missingExp = ({ id, strongExp = 0 }: EquipRecord): number => Math.max(0, expOf(nextOf(id)) - strongExp);

/** The pieces that would be used up for so much experience, and what they give; maybe less than needed. */
export function gatherFodder(
  piece: EquipRecord,
  needed: number,
  isTaken: (idAlias: string) => boolean = () => false,
): { experience: number; fodder: Fodder[] } {
  const fodder: Fodder[] = [];
  let experience = 0;
  for (const { idAlias, id, num } of Invoke.equipData.getNormalEquipDatas(piece.idAlias)) {
    if (experience >= needed) break;
    const each = fodderExpOf(id);
    if (!each || isTaken(idAlias)) continue;
    const count = Math.min(num, Math.ceil((needed - experience) / each));
    experience += count * each;
    fodder.push({ idAlias, id, num: count });
  }
  return { experience, fodder };
}
