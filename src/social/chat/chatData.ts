import { Invoke } from '@/core/services';
import '@/player/serverRedData';

declare module '@/player/serverRedData' {
  interface ServerRedFlags {
    chatRedMap?: ChatMarks;
  }
}

/** The last message that the player has seen, by type; of private ones by sender. */
export type ChatMarks = Record<number, number | Record<string, number>>;

/** Whom a chat message reaches; the numbers are the server's. */
export enum ChatMessageType {
  private = 1,
  crossServer = 2,
  guild = 4,
  world = 5,
  system = 6,
}

export interface ChatMessage {
  type: number;
  id: number;
  content: string;
  /** Missing on what the system says. */
  senderInfo?: { userId?: number; nickname?: string };
}

/** The private channel of the chat screen. */
export const PRIVATE_CHANNEL = 0;

/** The newest message of its kind has been seen. */
export function noteChat({ type, id, senderInfo }: ChatMessage): void {
  const flags = Invoke.serverRedData.getServerRedData();
  flags.chatRedMap ??= {};
  const marks = flags.chatRedMap;
  if (type !== ChatMessageType.private) marks[type] = id;
  else marks[type] = { ...Object(marks[type]), [String(senderInfo?.userId)]: id };
}

/** What the chat screen shows. */
export class chatData {
  private static chatType = 1;

  /** The chosen channel. */
  static getChatType(): number {
    return chatData.chatType;
  }

  static setChatType(channel: number): void {
    chatData.chatType = channel;
  }
}
