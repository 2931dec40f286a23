import { i18nMgr } from '@/core/i18nMgr';
import { asWritten, type Written, type WrittenText } from '@/core/written';
import type { ChatMessage, ChatSender } from './chatData';
import type { ChatShareType } from './chatHelper';
import { readShare, type ShareInfo } from './privateChat';

/** What chat lines do that share something; text "chat_share" with the kind's number says it. */
interface ShareKind {
  /** What the text has to name. */
  names(info: ShareInfo): (Written | undefined)[];
  open(info: ShareInfo, sender: ChatSender): void;
  /** The node of the chat's lines that shows it, for those that show more than a text. */
  cell?: string;
}

const kinds = new Map<ChatShareType, ShareKind>();

/**
 * Lets the chat show a kind of links, and answer taps on them:
 *
 *     shareKind(ChatShareType.BATTLE_VIDEO, { names: ({ nickL, nickR }) => [nickL, nickR], open: ({ uuid }) => play(uuid) });
 */
export const shareKind = (type: ChatShareType, kind: ShareKind): void => void kinds.set(type, kind);

type Line = Pick<ChatMessage, 'content' | 'senderInfo'>;

/** A line as players read it. The system, which has no sender, may speak in keys: in each player's language. */
export function wordsOf(line: Line): WrittenText {
  const { content, senderInfo } = line;
  const share = readShare(content, senderInfo?.userId);
  const kind = share && kinds.get(share.type);
  if (!kind) return asWritten(() => (senderInfo ? line.content : i18nMgr._getLabel(content as string)));
  return asWritten(() => i18nMgr._getLabel(`chat_share${share.type}`, kind.names(share.info).map(asWritten)));
}

export function openShare({ content, senderInfo }: Line): void {
  const share = readShare(content, senderInfo?.userId);
  if (share) kinds.get(share.type)?.open(share.info, senderInfo!);
}

/** The nodes of a line that stand for whole kinds, with what the one of this line shows. */
export function cellsOf({ content, senderInfo }: Line): [name: string, info: ShareInfo | null][] {
  const share = readShare(content, senderInfo?.userId);
  return [...kinds].flatMap(([type, { cell }]) => (cell ? [[cell, share?.type === type ? share.info : null]] : []));
}
