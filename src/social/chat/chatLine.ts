import { sortBy } from 'es-toolkit';
import type { WrittenText } from '@/core/written';
import { asNow } from '@/player/asNow';
import { asName } from '@/player/playerName';
import { type ChatMessage, ChatMessageType, chatData, SYSTEM_CELL } from './chatData';
import { wordsOf } from './shares';

const CHANNELS: Record<number, string> = {
  [ChatMessageType.private]: '6_chatBase_10004',
  [ChatMessageType.ownServer]: '6_chatBase_10002',
  [ChatMessageType.guild]: '6_chatBase_10005',
  [ChatMessageType.crossServer]: '6_chatBase_10003',
  [ChatMessageType.system]: '1_chatBase_10008',
};

/** A message for screens that show the newest ones in a line: its channel, who says it, and what. */
export function chatLine(
  message: ChatMessage,
): [channel: string, sender: string | WrittenText, words: WrittenText] | null {
  const { type, senderInfo, cellType } = message;
  if (!CHANNELS[type]) return null;
  // News that nobody has written are told by the port command.
  const isWritten = senderInfo && (senderInfo.nickname || cellType !== SYSTEM_CELL);
  const sender = isWritten ? asName(asNow(senderInfo).nickname) : '<LAN>nickname</LAN>';
  return [`<LAN>${CHANNELS[type]}</LAN>`, sender, wordsOf(message)];
}

/** What such a screen begins with: the last messages that it would have shown. */
export const lastMessages = (count: number): ChatMessage[] =>
  sortBy(
    chatData.getAll().filter((one) => one.id && CHANNELS[one.type] && chatData.isHeard(one)),
    [({ createTime = 0 }) => createTime],
  ).slice(-count);
