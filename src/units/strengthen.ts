import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { totalCombat, watchCombat } from '@/units/growth/combat';

/** Asks for something that makes all units stronger, and shows the player by how much. */
export function strengthen<T = unknown>(route: string, data: object, done?: (reply: RouteResponse<T>) => void): void {
  const showChange = watchCombat(totalCombat);
  askOr<T>(route, data, (reply) => {
    done?.(reply);
    showChange();
  });
}
