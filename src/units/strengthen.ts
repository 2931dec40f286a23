import { totalCombat, watchCombat } from '@/hero/develop/combat';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';

/** Asks for something that makes all units stronger, and shows the player by how much. */
export function strengthen<T = unknown>(route: string, data: object, done?: (reply: RouteResponse<T>) => void): void {
  const showChange = watchCombat(totalCombat);
  askOr<T>(route, data, (reply) => {
    done?.(reply);
    showChange();
  });
}
