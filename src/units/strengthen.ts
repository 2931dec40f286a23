import type { RouteResponse } from '@/net/protocol/SocketClient';
import { askForPower, totalCombat } from '@/units/growth/combat';

/** Asks for something that makes all units stronger, and shows the player by how much. */
export function strengthen<T = unknown>(route: string, data: object, done?: (reply: RouteResponse<T>) => void): void {
  askForPower<T>(totalCombat, route, data, (_, reply) => done?.(reply));
}
