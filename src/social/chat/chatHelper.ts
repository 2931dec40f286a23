import { Invoke } from '@/core/services';

/** What players can share into the chat as a link. */
export enum ChatShareType {
  /** An invitation to inherit merit. */
  MERITORIOUS = 1,
}

/** The requests of the chat. */
export class chatHelper {
  static sendMsgByPrivate(userId: number, content: string, done?: () => void): void {
    Invoke.Net.request('game.chatHandler.sendPrivateMsg', { userId, content }, ({ code }) => {
      if (code === 200) done?.();
    });
  }
}
