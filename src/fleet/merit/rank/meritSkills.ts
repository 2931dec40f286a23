import { sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { meritoriousHelper } from '../meritoriousHelper';
import type { MeritSkill } from './meritoriousEffectPrefab';

/** One skill for each slot: that of the merit level, or before there is any the first one to come. */
export function meritSkills(): MeritSkill[] {
  const rows = Invoke.Config.getRowInfos('meritorious_skill');
  const slots = new Map<number, MeritSkill>();
  // The table's last row opens no slot.
  for (const row of rows.slice(0, -1)) {
    if (!slots.has(row.skill_pos)) slots.set(row.skill_pos, { ...row, isActive: false });
  }
  for (const id of meritoriousHelper.getLevelRow()?.skill_id || []) {
    const row = rows.find(({ skill_id }) => skill_id === id);
    if (row) slots.set(row.skill_pos, { ...row, isActive: true });
  }
  return sortBy([...slots.values()], ['skill_pos']);
}
