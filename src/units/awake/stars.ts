import { Invoke } from '@/core/services';
import type { ExclusiveRow } from './HeroAwakeManager';

/** The text key of what a star of the unit's exclusive equipment does. */
export function starEffect(idAlias: string, star: number): string {
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  const row = unit && Invoke.HeroAwakeManager.exclusiveOf(unit.id);
  return row?.[`star${star}_des` as keyof Pick<ExclusiveRow, 'star1_des'>] ?? '';
}
