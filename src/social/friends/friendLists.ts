import { partition, sortBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { FriendGiftRecord, FriendInfo, FriendRecord } from './friendData';
import './friendData';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.switch_friend]: [list: string];
  }
}

declare module '@/core/tables' {
  interface Tables {
    /** The first value counts. */
    friendConfig: { id: FriendSetting; value: readonly number[] };
  }
}

type FriendSetting =
  | 'send_gift_limit'
  | 'receive_gift_limit'
  /** Seconds. */
  | 'refresh_recommend'
  | 'friend_max_limit'
  | 'blacklist_limit';

export type FriendList = 'friendList' | 'requestFriendList' | 'recommendList' | 'blockList';

export const friendSetting = (id: FriendSetting): number =>
  Invoke.Config.getRowAttr('friendConfig', 'id', id, 'value')?.[0] ?? 0;

/** Keeps what has changed, and has the screens draw the lists anew. */
export function store(info: FriendInfo, ...changed: FriendList[]): void {
  Invoke.friendData.setFriendInfo(info);
  for (const list of changed) {
    const name = list === 'blockList' ? 'blackFriendList' : list;
    EventManager.Event.emit(EventKeyEnum.switch_friend, `update_${name}`);
  }
}

/** What is left once a friendship has ended: gifts that waited can't be claimed in the list any more. */
export function withoutFriend(gone: number): FriendInfo {
  const { friendList, friendGive } = Invoke.friendData.getFriendInfo();
  return {
    friendList: friendList?.filter(({ userId }) => userId !== gone),
    friendGive: friendGive?.filter(({ fromUserId }) => fromUserId !== gone),
  };
}

/** What there is still to do today between the player and a friend. */
export interface GiftState {
  /** Waits for the player; there may be one that can't be claimed any more today. */
  gift?: FriendGiftRecord;
  canClaim: boolean;
  canSend: boolean;
}

export const sendsLeft = ({ giveNum = 0 }: FriendInfo): number =>
  Math.max(0, friendSetting('send_gift_limit') - giveNum);
export const claimsLeft = ({ receiveNum = 0 }: FriendInfo): number =>
  Math.max(0, friendSetting('receive_gift_limit') - receiveNum);

export function giftState(info: FriendInfo, userId: number): GiftState {
  const gift = info.friendGive?.find(({ fromUserId }) => fromUserId === userId);
  return {
    gift,
    canClaim: gift !== undefined && claimsLeft(info) > 0,
    canSend: sendsLeft(info) > 0 && !info.presentedList?.includes(userId),
  };
}

/** Whether the player could still ask somebody to become a friend. */
export function canAsk({ userId, sel }: FriendRecord, { friendList = [], blockList = [] }: FriendInfo): boolean {
  return !sel && ![...friendList, ...blockList].some((known) => known.userId === userId);
}

/** Those who are online first, and among them those with something to do; the others by their last visit. */
export function sortFriends(friends: readonly FriendRecord[], info: FriendInfo): FriendRecord[] {
  const bucket = ({ userId }: FriendRecord): number => {
    const { gift, canSend } = giftState(info, userId);
    return gift ? 0 : canSend ? 1 : 2;
  };
  const [online, offline] = partition([...friends], (friend) => friend.online);
  return [...sortBy(online, [bucket]), ...sortBy(offline, [bucket, ({ logoutTime = 0 }) => -logoutTime])];
}

/** What one touch claims and sends, as far as the day allows. */
export function giftsAtOnce(friends: readonly FriendRecord[], info: FriendInfo): { claims: number[]; sends: number[] } {
  const userIds = friends.map(({ userId }) => userId);
  // Gifts of several days may wait.
  const gifts = userIds.flatMap((userId) => info.friendGive?.filter(({ fromUserId }) => fromUserId === userId) ?? []);
  return {
    claims: gifts.map(({ id }) => id).slice(0, claimsLeft(info)),
    sends: userIds.filter((userId) => giftState(info, userId).canSend).slice(0, sendsLeft(info)),
  };
}

const ofFriends =
  (count: (info: FriendInfo) => boolean): (() => number) =>
  () =>
    Number(count(Invoke.friendData.getFriendInfo(true)));

ReminderProxy.registerCommand(Red.FriendServer, () => {
  const { serverRedData } = Invoke;
  const isCounted = serverRedData.getCTakeoverSRedMap().friendRedMap;
  return Number(!isCounted && Boolean(serverRedData.getServerRedData().friendRedMap?.reqFriendRed));
});
ReminderProxy.registerCommand(
  Red.FriendReq,
  ofFriends(({ requestFriendList = [] }) => requestFriendList.length > 0),
);
ReminderProxy.registerCommand(
  Red.friendGive,
  ofFriends((info) => Boolean(info.friendList?.some(({ userId }) => giftState(info, userId).canClaim))),
);
ReminderProxy.registerCommand(
  Red.friendSendGift,
  ofFriends((info) => Boolean(info.friendList?.some(({ userId }) => giftState(info, userId).canSend))),
);
