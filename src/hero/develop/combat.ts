import { Invoke } from '@/core/services';
import { CombatChange } from '@/ui/CombatChange';
import '../heroData';

export const combatOf = (idAlias: string): number => Invoke.heroData.getDataByIdAlias(idAlias, true)?.combat ?? 0;
export const totalCombat = (): number => Invoke.userData.getPlayerTotalCombat();

/**
 * Notes a combat now and shows later how it has changed: a unit's, or that of whatever is read.
 *
 *     const showChange = watchCombat(totalCombat);
 *     ask(route, data, showChange);
 */
export function watchCombat(what: string | (() => number)): () => void {
  const read = typeof what === 'string' ? () => combatOf(what) : what;
  const combatOld = read();
  return () => CombatChange.show({ combatOld, combatNew: read() });
}
