import { cloneDeep } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke, provide } from '@/core/services';
import type { Written } from '@/core/written';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/player/serverRedData';

declare module '@/core/services' {
  interface Services {
    friendData: friendData;
  }
}

/** Another player as the friend lists show him. */
export interface FriendRecord {
  userId: number;
  nickname: Written;
  level: number;
  flag: number;
  headFrame: number;
  title: number;
  gender: number;
  combat: number;
  online: boolean;
  /** On the server's clock, in milliseconds. */
  logoutTime?: number;
  /** The player's game server; 1 when missing. */
  gameId?: number;
  /** Set for recommended players who were asked. */
  sel?: 0 | 1;
}

/** A gift that waits to be claimed. */
export interface FriendGiftRecord {
  id: number;
  fromUserId: number;
  rewards: readonly ItemAmount[];
}

/** Each list is missing until it was fetched. */
export interface FriendInfo {
  friendList?: FriendRecord[];
  /** Requests that wait for an answer. */
  requestFriendList?: FriendRecord[];
  /** Recommended players, or what a search has found. */
  recommendList?: FriendRecord[];
  blockList?: FriendRecord[];
  friendGive?: FriendGiftRecord[];
  /** The friends who got a gift today. */
  presentedList?: number[];
  giveNum?: number;
  receiveNum?: number;
}

/** The player's friends, as `Invoke.friendData`. Callers edit the copy that they get and hand it back; who only looks takes the live record. */
export class friendData {
  private static instance: friendData | undefined;
  private friendInfo: FriendInfo = {};
  private friendRefreshTime = 0;

  static getInstance(): friendData {
    friendData.instance ??= ofPlayer(new friendData());
    return friendData.instance;
  }

  getFriendInfo(live = false): FriendInfo {
    return live ? this.friendInfo : cloneDeep(this.friendInfo);
  }

  /** Replaces the lists that are given; the others stay. */
  setFriendInfo(part: FriendInfo): void {
    Object.assign(this.friendInfo, part);
    Invoke.serverRedData.getCTakeoverSRedMap().friendRedMap = true;
    for (const type of [Red.FriendServer, Red.FriendReq, Red.friendGive, Red.friendSendGift]) {
      ReminderProxy.changeValue(type);
    }
  }

  /** When players were last recommended, in milliseconds. */
  getFriendRefreshTime(): number {
    return this.friendRefreshTime;
  }

  setFriendRefreshTime(time: number): void {
    this.friendRefreshTime = time;
  }
}

provide('friendData', () => friendData.getInstance());
