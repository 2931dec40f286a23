/*
 * Keeps the friend data in step with what the server pushes, and tells the player of some changes
 * by a toast. Loading the module registers the handlers and a fetch after login. Handlers that
 * know the exact change derive new lists from the shared friend info and pass them to `store` with
 * the names of the lists to report; where a push doesn't tell enough, all lists are fetched again.
 * A list that hasn't been fetched stays absent, so that a partial one doesn't pass for the whole.
 */
import { Invoke } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import { afterLogin } from '@/net/loginSteps';
import { asName } from '@/player/playerName';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { FriendGiftRecord, FriendRecord } from './friendData';
import { store, withoutFriend } from './friendLists';
import { friendNet, withFriends } from './friendNet';

/**
 * The online and leave pushes wrap the id in `data`; the other handlers that read their push find
 * its fields at the top level.
 */
interface StatePush {
  data: { userId: number };
}

/** Somebody wants to be the player's friend. */
function onAddReqFriend(friend: FriendRecord): void {
  const flags = Invoke.serverRedData.getServerRedData();
  // This happens even if no list is there yet, so the mark doesn't depend on a fetch. The spread
  // keeps the other flags of the map.
  flags.friendRedMap = { ...flags.friendRedMap, reqFriendRed: true };
  ReminderProxy.changeValue(ReminderProfessionType.FriendServer);
  const { requestFriendList } = Invoke.friendData.getFriendInfo();
  if (requestFriendList) store({ requestFriendList: withFriends(requestFriendList, [friend]) }, 'requestFriendList');
  TooltipText.i18nShow('friend_request_notice');
}

/** Somebody has become the player's friend; a request of his own is settled by that. */
function onReqOkFriend(friend: FriendRecord): void {
  const info = Invoke.friendData.getFriendInfo();
  if (info.friendList) {
    // The answer to the player's own accept may have added this friend already. `withFriends`
    // keeps him from standing there twice, which a plain append wouldn't.
    info.friendList = withFriends(info.friendList, [friend]);
    const friends = new Set(info.friendList.map(({ userId }) => userId));
    // All who are friends by now leave the requests, not just the one of this push: with friend 5
    // and requests 5 and 6, only 6 remains. Requests that were not fetched stay undefined.
    info.requestFriendList = info.requestFriendList?.filter(({ userId }) => !friends.has(userId));
    store(info, 'friendList');
  }
  // Outside the condition, so the player hears of it even before the lists are there.
  TooltipText.i18nShow('friend_request_success', [asName(friend.nickname)]);
}

function updateFriendState({ data }: StatePush, state: 'OnlineState' | 'LeaveState'): void {
  const info = Invoke.friendData.getFriendInfo();
  const { friendList, requestFriendList, recommendList } = info;
  if (!friendList || !requestFriendList || !recommendList) return;
  // The records are changed in place, and the loop goes on after a hit because the same player can
  // stand in more than one list.
  for (const friend of [...friendList, ...requestFriendList, ...recommendList]) {
    if (friend.userId !== data.userId) continue;
    friend.online = state === 'OnlineState';
    // Set on both pushes; for somebody who leaves, it is the server's time at which the push was
    // handled.
    friend.logoutTime = Invoke.userData.getServerTime();
  }
  store(info, 'friendList', 'requestFriendList', 'recommendList');
}

/** Somebody has taken back a request. */
function onRequestGone({ userId }: { userId: number }): void {
  const { requestFriendList } = Invoke.friendData.getFriendInfo();
  if (!requestFriendList) return;
  store({ requestFriendList: requestFriendList.filter((one) => one.userId !== userId) }, 'requestFriendList');
}

/** Somebody has ended the friendship. */
function onFriendGone({ userId }: { userId: number }): void {
  if (Invoke.friendData.getFriendInfo().friendList) store(withoutFriend(userId), 'friendList');
}

function onGift(gift: FriendGiftRecord): void {
  const { friendGive } = Invoke.friendData.getFriendInfo();
  // One friend can have several gifts waiting, so the gift is appended without a check for its
  // giver. Gifts show on the friends' rows, which is why the friend list is reported.
  if (friendGive) store({ friendGive: [...friendGive, gift] }, 'friendList');
}

/** Requests and gifts wait, blocks may end friendships, and gifts can be sent anew every day: only the lists tell. */
const fetchAnew = (): void => friendNet.friendList(() => store({}, 'friendList', 'requestFriendList', 'blockList'));

/** A list of one of the two is full. */
const onFull = (): void => TooltipText.i18nShow('1_friend_100025');

connectorHelper.on('add_req_friend', onAddReqFriend);
connectorHelper.on('del_req_friend', onRequestGone);
connectorHelper.on('del_friend', onFriendGone);
connectorHelper.on('send_friend_give', onGift);
connectorHelper.on('req_ok_friend', onReqOkFriend);
connectorHelper.on('send_req_is_max', onFull);
connectorHelper.on('send_friend_is_max', onFull);
connectorHelper.on('add_black_friend', fetchAnew);
connectorHelper.on('back_black_friend', fetchAnew);
afterLogin(7, fetchAnew);
connectorHelper.on('friend_online_state', (push: StatePush) => updateFriendState(push, 'OnlineState'));
connectorHelper.on('friend_leave_state', (push: StatePush) => updateFriendState(push, 'LeaveState'));
