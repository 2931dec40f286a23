import { Invoke } from '@/core/services';
import type { RouteResponse } from '@/net/protocol/SocketClient';

/** The request that all task screens share. */
export class netTaskHelper {
  /** Takes the rewards of done tasks; calls back only when the server has given them. */
  static receive<T>(body: { taskIds: number[] }, callback: (reply: RouteResponse<T>) => void): void {
    Invoke.Net.request<T>('game.taskHandler.receive', body, (reply) => {
      if (reply.code === 200) callback(reply);
    });
  }
}
