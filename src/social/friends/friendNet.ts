import { uniqBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ask, askOr } from '@/net/ask';
import type { FriendInfo, FriendRecord } from './friendData';
import { store } from './friendLists';

interface Gifts {
  rewards: ItemAmount[];
}

type UserIds = readonly number[];

/** What servers may leave out, as when a new day has emptied it. */
const NOTHING: FriendInfo = {
  friendList: [],
  requestFriendList: [],
  blockList: [],
  friendGive: [],
  presentedList: [],
  giveNum: 0,
  receiveNum: 0,
};

const send = <T>(operation: string, data: object, done?: (result: T) => void): void =>
  ask<T>(`game.friendHandler.${operation}`, data, done);

const without = (list: readonly FriendRecord[] = [], gone: UserIds): FriendRecord[] =>
  list.filter(({ userId }) => !gone.includes(userId));

/** Two who accept each other's requests at the same moment are told of it twice. */
export const withFriends = (friends: readonly FriendRecord[], more: readonly FriendRecord[]): FriendRecord[] =>
  uniqBy([...friends, ...more], ({ userId }) => userId);

/** The requests among friends. What has changed is in the store by the time that they call back. */
export class friendNet {
  static friendList(done?: () => void): void {
    send<FriendInfo>('getFriendList', {}, (info) => {
      const { recommendList = [] } = Invoke.friendData.getFriendInfo(true);
      Invoke.friendData.setFriendInfo({ ...NOTHING, recommendList, ...info });
      done?.();
    });
  }

  static friendRecommend(done?: () => void): void {
    send<FriendRecord[]>('recommend', {}, (recommendList = []) => {
      store({ recommendList }, 'recommendList');
      done?.();
    });
  }

  /** Finds one player, or nobody. */
  static friendSearch(userId: number, done?: () => void): void {
    send<FriendRecord[]>('search', { userId }, (recommendList = []) => {
      store({ recommendList }, 'recommendList');
      done?.();
    });
  }

  /** Fights a battle without stakes; its report comes as a push. */
  static friendChallenge(friendId: number, failed: () => void): void {
    askOr('game.friendHandler.challenge', { friendId }, undefined, failed);
  }

  /** `blockList` are those whom a block keeps from being asked. */
  static friendAddFriend(userIds: UserIds, done: (result: { blockList?: UserIds }) => void): void {
    send('addFriend', { userIds }, done);
  }

  static friendAccept(userIds: UserIds, done?: () => void): void {
    send('accept', { userIds }, () => {
      const { requestFriendList = [], friendList = [] } = Invoke.friendData.getFriendInfo();
      const accepted = requestFriendList.filter(({ userId }) => userIds.includes(userId));
      store({ requestFriendList: without(requestFriendList, userIds), friendList: withFriends(friendList, accepted) });
      done?.();
    });
  }

  static friendRefuseFriend(userIds: UserIds, done?: () => void): void {
    send('refuse', { userIds }, () => {
      const { requestFriendList } = Invoke.friendData.getFriendInfo();
      store({ requestFriendList: without(requestFriendList, userIds) });
      done?.();
    });
  }

  static friendDelFriend(userIds: UserIds, done: (userId: number) => void): void {
    send('delFriend', { userIds }, () => done(userIds[0]));
  }

  static friendGive(userIds: UserIds, done: (gifts: Gifts) => void, refused?: () => void): void {
    const given = ({ result }: { result?: Gifts }) => {
      const { presentedList = [], giveNum = 0 } = Invoke.friendData.getFriendInfo();
      store({ presentedList: [...presentedList, ...userIds], giveNum: giveNum + userIds.length });
      done(result!);
    };
    askOr<Gifts>('game.friendHandler.give', { userIds }, given, refused);
  }

  static friendReceiveGive(ids: readonly number[], done: (gifts: Gifts) => void): void {
    send<Gifts>('receiveGive', { ids }, (gifts) => {
      const { friendGive = [], receiveNum = 0 } = Invoke.friendData.getFriendInfo();
      store({ friendGive: friendGive.filter(({ id }) => !ids.includes(id)), receiveNum: receiveNum + ids.length });
      done(gifts);
    });
  }

  /** Calls back with an empty list once the block is made. */
  static friendAddBlack(userIds: UserIds, done: (refused: UserIds) => void): void {
    send('addBlack', { userIds }, (refused: UserIds = []) => done(refused));
  }

  static friendDelBlack(userIds: UserIds, done?: () => void): void {
    send('delBlack', { userIds }, () => {
      const { blockList } = Invoke.friendData.getFriendInfo();
      store({ blockList: without(blockList, userIds) });
      done?.();
    });
  }
}
