import { sumBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { noteUse } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import type { EquipRecord } from '@/units/gear/equipData';
import type { EquipReformRow } from '@/units/gear/strengthening';
import { isFree } from '@/units/gear/wearable';

/** The row of a reform level, for the place where the piece is worn. */
export function reformRow({ id }: Pick<EquipRecord, 'id'>, level: number): EquipReformRow | null {
  const query = { key: 'reformLv', value: level, key2: 'pos', value2: Invoke.Bag.GetEquipPosById(id) ?? 0 } as const;
  return Invoke.Config.getRow('equip_reform', { ...query, isAllowRowNull: true })?.getInfo() ?? null;
}

/** The star that a piece needs for a reform level; 0 for any. */
export const starForReform = (level: number): number =>
  Invoke.Config.getRowAttr('equip_star', 'reformLvLimit', level, 'lev', true, true) ?? 0;

/** How many pieces of a kind no unit wears. */
export function countFree(id: number): number {
  noteUse('equipMap');
  const free = Invoke.equipData.getDatas(true).filter((piece) => piece.id === id && isFree(piece));
  return sumBy(free, ({ num }) => num);
}
