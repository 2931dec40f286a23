import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { CombatChange } from '@/ui/overlays/CombatChange';
import '../data/heroData';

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

/** Asks for what changes a combat, and shows how after `done`. */
export function askForPower<T = unknown>(
  what: string | (() => number),
  route: string,
  data: object,
  done?: (result: T, reply: RouteResponse<T>) => void,
): void {
  const showChange = watchCombat(what);
  askOr<T>(route, data, (reply) => {
    done?.(reply.result as T, reply);
    showChange();
  });
}
