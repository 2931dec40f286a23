import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';

/** The request that all task screens share. */
export class netTaskHelper {
  /** Takes the rewards of done tasks; `callback` runs only when the server has given them, otherwise `refused`. */
  static receive<T>(
    body: { taskIds: number[] },
    callback: (reply: RouteResponse<T>) => void,
    refused?: () => void,
  ): void {
    askOr<T>('game.taskHandler.receive', body, callback, refused);
  }
}
