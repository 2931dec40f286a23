import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { chatData } from './chatData';
import type { PrivateChatPartner } from './privateChat';

/** What players can share into the chat as a link. */
export enum ChatShareType {
  /** An invitation to inherit merit. */
  MERITORIOUS = 1,
  /** A battle to watch. */
  BATTLE_VIDEO = 2,
  /** A team for the abyss that looks for members. */
  ABYSS = 3,
  /** A boss against which a guild's member needs help. */
  FANTASY = 4,
}

type Done = () => void;

function send(operation: string, body: object, done?: Done, failed?: Done): void {
  askOr(`game.chatHandler.${operation}`, body, done, failed);
}

/** The requests of the chat. What is sent comes back as a push, also to the sender. */
export class chatHelper {
  static sendMsgByPrivate(userId: number, content: string, done?: Done, failed?: Done): void {
    send('sendPrivateMsg', { userId, content }, done, failed);
  }

  static sendMsgByPublic(content: string, done?: Done, failed?: Done): void {
    send('sendPublicMsg', { content }, done, failed);
  }

  static sendMsgByCross(content: string, done?: Done, failed?: Done): void {
    send('sendCrossMsg', { content }, done, failed);
  }

  static sendMsgByGuild(content: string, done?: Done, failed?: Done): void {
    send('sendGuildMsg', { content }, done, failed);
  }

  static sendMsgByColstarCampId(content: string, done?: Done, failed?: Done): void {
    send('sendColstarCampMsg', { content }, done, failed);
  }

  static sendMsgByColstarMapUUID(content: string, done?: Done, failed?: Done): void {
    send('sendColstarMapMsg', { content }, done, failed);
  }

  /** Fetches the server's list of private partners. */
  static getPrivateList(done?: Done): void {
    const route = 'game.chatHandler.getPrivateList';
    Invoke.Net.request<{ users: PrivateChatPartner[] }>(route, {}, ({ code, result }) => {
      if (code !== 200) return;
      chatData.setPrivateChatList(result?.users ?? []);
      done?.();
    });
  }

  static removeChatUser(userId: number): void {
    send('removeChatUser', { userId });
  }
}
