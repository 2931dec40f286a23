import { EventManager } from '@/core/EventManager';
import { totalCombat, watchCombat } from '@/hero/develop/combat';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { PlayerEvent } from '@/player/PlayerEvent';

/** Asks for something that makes all units stronger; they are by the time the player sees the new combat power. */
export function strengthen<T = unknown>(route: string, data: object, done?: (reply: RouteResponse<T>) => void): void {
  const showChange = watchCombat(totalCombat);
  askOr<T>(route, data, (reply) => {
    done?.(reply);
    EventManager.Event.emit(PlayerEvent.unitBonus);
    showChange();
  });
}
