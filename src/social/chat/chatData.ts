import { isNumber } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { StorageEx } from '@/core/StorageEx';
import { Invoke, provide } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import type { Written } from '@/core/written';
import { ofPlayer } from '@/net/loginData';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/player/serverRedData';
import '../friends/friendData';
import type { PrivateChatPartner } from './privateChat';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.CHATTYPEDATA_UPDATE]:
      | [what: 'getChatTypeData' | 'addSortChatInfo', lines: readonly ChatMessage[]]
      | [what: 'updatePrivateChat' | 'delPrivateChat', index: number]
      | [what: 'privateChatJump', partner: PrivateChatPartner]
      | [what: 'friendAddBlack' | 'pchatScrollViewRedPoint'];
  }
}

declare module '@/core/services' {
  interface Services {
    chatData: typeof chatData;
  }
}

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
  ownServer = 2,
  guild = 4,
  crossServer = 5,
  system = 6,
  camp = 7,
  battlefield = 8,
}

/** The channels of the chat screen. */
export enum ChatChannel {
  private = 0,
  ownServer = 1,
  crossServer = 3,
  guild = 4,
  system = 5,
  camp = 6,
  battlefield = 7,
}

export interface ChatSender {
  userId?: number;
  nickname?: Written;
  flag?: string | number;
  headFrame?: string | number;
  level?: number;
  title?: number;
}

/** How a line looks, if not like a player's message. */
export const SYSTEM_CELL = 2;

export interface ChatMessage {
  type: number;
  /** 0 for lines that the client adds. */
  id: number;
  content: Written;
  /** Missing on what the system says. */
  senderInfo?: ChatSender;
  /** Whom a private message is for. */
  toUserId?: number;
  /** On the server's clock, in milliseconds. */
  createTime?: number;
  cellType?: number;
  height?: number;
}

/** The private channel of the chat screen. */
export const PRIVATE_CHANNEL = ChatChannel.private;

const CHANNEL_OF: Record<number, ChatChannel> = {
  [ChatMessageType.private]: ChatChannel.private,
  [ChatMessageType.ownServer]: ChatChannel.ownServer,
  [ChatMessageType.guild]: ChatChannel.guild,
  [ChatMessageType.crossServer]: ChatChannel.crossServer,
  [ChatMessageType.system]: ChatChannel.system,
  [ChatMessageType.camp]: ChatChannel.camp,
  [ChatMessageType.battlefield]: ChatChannel.battlefield,
};
/** So many lines of each talk are kept. */
const KEPT = 100;

/** The newest message of its kind has been seen. */
export function noteChat({ type, id, senderInfo }: ChatMessage): void {
  const flags = Invoke.serverRedData.getServerRedData();
  flags.chatRedMap ??= {};
  const marks = flags.chatRedMap;
  if (type !== ChatMessageType.private) marks[type] = id;
  else marks[type] = { ...Object(marks[type]), [String(senderInfo?.userId)]: id };
}

const talkOf = (channel: number, partner = 0): string =>
  channel === PRIVATE_CHANNEL ? `private ${partner}` : `${channel}`;

/** Each month has another star-map war, with other camps. */
const isOfPastWar = ({ type, createTime = Number.POSITIVE_INFINITY }: ChatMessage): boolean =>
  (type === ChatMessageType.camp || type === ChatMessageType.battlefield) &&
  createTime < TimeTool.getLastMonthServerRefreshTime();

/** All that was said, and what the chat screen shows of it; the screen hears of changes by `CHATTYPEDATA_UPDATE`. */
@ofPlayer
export class chatData {
  private static chatType: number = ChatChannel.ownServer;
  private static partner: PrivateChatPartner | null = null;
  private static privateChatList: PrivateChatPartner[] = [];
  private static blackUserIdList: number[] = [];
  private static readonly talks = new Map<string, ChatMessage[]>();
  /** When the player last spoke, by channel. */
  private static readonly refreshTimes = new Map<number, number>();
  /** How many private messages the player hasn't seen, by sender. */
  private static readonly unseen = new Map<number, number>();

  /** The chosen channel. */
  static getChatType(): number {
    return chatData.chatType;
  }

  static setChatType(channel: number): void {
    chatData.chatType = channel;
  }

  static getChatPrivateSingleData(): PrivateChatPartner | null {
    return chatData.partner;
  }

  static setChatPrivateSingleData(partner: PrivateChatPartner | null): void {
    chatData.partner = partner;
  }

  /** The server's list of private partners. */
  static getPrivateChatList(): PrivateChatPartner[] {
    return chatData.privateChatList;
  }

  static setPrivateChatList(partners: PrivateChatPartner[]): void {
    chatData.privateChatList = partners;
  }

  /** Whom the player doesn't want to hear: what the login said of it holds until his lists are fetched. */
  static getBlackUserIdList(): number[] {
    const { blockList } = Invoke.friendData.getFriendInfo(true);
    return blockList?.map(({ userId }) => userId) ?? chatData.blackUserIdList;
  }

  static setBlackUserIdList(userIds: number[]): void {
    chatData.blackUserIdList = userIds;
  }

  /** What the blocked say is kept for reports alone, and so is what was said in a war that is over. */
  static isHeard(message: ChatMessage): boolean {
    return !chatData.getBlackUserIdList().includes(message.senderInfo?.userId ?? 0) && !isOfPastWar(message);
  }

  static getChatRefreshTime(channel: number): number | undefined {
    return chatData.refreshTimes.get(channel);
  }

  static setChatRefreshTime(channel: number, time = 0): void {
    chatData.refreshTimes.set(channel, time);
  }

  /** Hands the channel's lines to the screen, which thereby have been seen. */
  static getChatByTypeInfo(channel: number, partner = 0): void {
    const lines = chatData.talks.get(talkOf(channel, partner)) ?? [];
    if (channel === PRIVATE_CHANNEL && chatData.unseen.delete(partner)) {
      StorageEx.set(seenKey(), { ...seenTimes(), [partner]: lines.at(-1)?.createTime });
      refreshReds();
    }
    Invoke.Event.emit(EventKeyEnum.CHATTYPEDATA_UPDATE, 'getChatTypeData', lines.filter(chatData.isHeard));
  }

  static getAll(): ChatMessage[] {
    return [...chatData.talks.values()].flat();
  }

  static getDataByChatUserId(userId: number): ChatMessage[] {
    return chatData.getAll().filter(({ senderInfo }) => senderInfo?.userId === userId);
  }

  /** Files a line by its time; false for one that is there already. */
  static addSortChatInfo(message: ChatMessage): boolean {
    const channel = CHANNEL_OF[message.type];
    if (channel === undefined) return false;
    const sender = message.senderInfo?.userId ?? 0;
    const isOwn = sender === Invoke.userData.getUserInfo().userId;
    const talk = talkOf(channel, isOwn ? message.toUserId : sender);
    const lines = chatData.talks.get(talk) ?? [];
    if (message.id && lines.some(({ id }) => id === message.id)) return false;
    const time = message.createTime ?? 0;
    lines.splice(lines.findLastIndex(({ createTime = 0 }) => createTime <= time) + 1, 0, message);
    chatData.talks.set(talk, lines.slice(-KEPT));
    if (channel === PRIVATE_CHANNEL && !isOwn && !wasSeen(message)) {
      chatData.unseen.set(sender, chatData.countUnseen(sender) + 1);
      refreshReds();
    }
    if (talk === talkOf(chatData.chatType, chatData.partner?.userId)) {
      const heard = chatData.talks.get(talk)!.filter(chatData.isHeard);
      Invoke.Event.emit(EventKeyEnum.CHATTYPEDATA_UPDATE, 'addSortChatInfo', heard);
    }
    return true;
  }

  /** What was said in a guild stays with its members. */
  static forgetGuild(): void {
    chatData.talks.delete(talkOf(ChatChannel.guild));
    if (chatData.chatType === ChatChannel.guild) chatData.getChatByTypeInfo(ChatChannel.guild);
  }

  static countUnseen(userId: number): number {
    return chatData.unseen.get(userId) ?? 0;
  }
}

/** How far the player has read each private talk: nobody else knows at the next login. */
const seenKey = (): string => `user_${Invoke.userData.getUserInfo().userId}_privateSeen`;
const seenTimes = (): Record<string, number> => StorageEx.getMap(seenKey(), isNumber);

function wasSeen({ type, id, senderInfo, createTime = Number.POSITIVE_INFINITY }: ChatMessage): boolean {
  if (createTime <= (seenTimes()[String(senderInfo?.userId)] ?? 0)) return true;
  const marks = Object(Invoke.serverRedData.getServerRedData().chatRedMap?.[type]) as Record<string, number>;
  return id <= (marks[String(senderInfo?.userId)] ?? 0);
}

export function refreshReds(): void {
  ReminderProxy.changeValue(Red.CHATSINGLECHATREDPOINT);
  ReminderProxy.changeValue(Red.CHATSINGLECHATPEOREDPOINT);
}

ReminderProxy.registerCommand(Red.CHATSINGLECHATPEOREDPOINT, (userId) => chatData.countUnseen(Number(userId)));
provide('chatData', () => chatData);
EventManager.Event.on(PlayerEvent.changed, (change) => {
  if ('guildId' in change && !Invoke.userData.getUserInfo().guildId) chatData.forgetGuild();
});
EventManager.Event.on(EventKeyEnum.switch_friend, (list) => {
  if (list !== 'update_blackFriendList') return;
  refreshReds();
  Invoke.Event.emit(EventKeyEnum.CHATTYPEDATA_UPDATE, 'friendAddBlack');
});
