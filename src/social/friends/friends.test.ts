/*
 * Checks the rules for sorting and gifts on plain records, then the friend screen by opening its
 * prefab, tapping nodes and reading the shared friend data, and last a friendly battle. Login
 * happens once and the friend data lives on from test to test, so the order matters: later tests
 * need the friends and gifts that earlier ones have fetched or left. A test that bends this data
 * for its own purpose puts it back at its end.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { PlayerEvent } from '@/net/PlayerEvent';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { FriendInfo, FriendRecord } from './friendData';
import { giftsAtOnce, sortFriends } from './friendLists';
import { goFriendlyBattle } from './friendlyBattle';
import { friendNet } from './friendNet';

const SCREEN = 'mainScene/prefabs/friendPrefab/friendPrefab';
const REWARDS = 'public/prefabs/getItems';

await useDemo();
beforeAll(() => login());

/**
 * The cast allows a record with just the fields that these rules need.
 */
const friend = (userId: number, online = false, logoutTime = 0) => ({ userId, online, logoutTime }) as FriendRecord;
/**
 * The id is ten times the giver's, so an expected claim tells whose gift it is: 20 comes from
 * player 2.
 */
const giftOf = (fromUserId: number) => ({ id: fromUserId * 10, fromUserId, rewards: [] });

test('friends with something to do stand first, those who are here before the others', () => {
  const info: FriendInfo = { friendGive: [giftOf(3), giftOf(6)], presentedList: [1, 4] };
  const friends = [friend(1, true), friend(2, true), friend(3, true), friend(4, false, 50), friend(5, false, 10)];
  const all = [...friends, friend(6, false, 1), friend(7, false, 30)];
  // Online come 3 with a waiting gift, 2 who can still be given one, and 1 who has been given one.
  // The others follow by the same ranks: 6 has a gift, 7 and 5 can be given one, with the later
  // logout first (30 before 10), and 4 is last despite his logout at 50.
  expect(sortFriends(all, info).map(({ userId }) => userId)).toEqual([3, 2, 1, 6, 7, 5, 4]);
});

test('one touch claims and sends as much as the day allows', () => {
  const friendGive = [giftOf(1), giftOf(2), giftOf(3), { ...giftOf(1), id: 11 }];
  const info: FriendInfo = { friendGive, receiveNum: 17, giveNum: 19 };
  const friends = [friend(1), friend(2), friend(3)];
  // The limit is 20 a day for both. With 17 received, three claims are left, and they go friend by
  // friend: both gifts of player 1, then the one of player 2. With 19 given, one can be sent;
  // player 1 has had his, so it goes to player 2.
  expect(giftsAtOnce(friends, { ...info, presentedList: [1] })).toEqual({ claims: [10, 11, 20], sends: [2] });
  expect(giftsAtOnce(friends, { ...info, receiveNum: 20, giveNum: 20 })).toEqual({ claims: [], sends: [] });
});

test('a gift is claimed, then one can be sent back; a request makes a friend', async () => {
  await stage(SCREEN, REWARDS);
  const screen = await open(SCREEN);
  await vi.waitUntil(() => Invoke.friendData.getFriendInfo().friendList);
  run(0.1);
  // Looked up anew on each call, so that a check after a redraw sees the node that is at the top
  // by then.
  const row = (): Node => screen.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(0)!;
  const shown = () => ['_btn_getRw', '_btn_sendRw', '_btn_noGetRw'].map((name) => row().getChildByName(name)!.active);
  // Just one of the three buttons is active at a time: claiming comes first, and sending takes its
  // place once the gift is claimed.
  expect(shown()).toEqual([true, false, false]);
  tap(row().getChildByName('_btn_getRw')!);
  (await opened(REWARDS)).destroy();
  run(0.1);
  expect(shown()).toEqual([false, true, false]);

  tap(screen.findDescendant('_toggle2')!);
  run(0.1);
  // Kept to compare lengths after the tap, which works only as long as accepting stores a new
  // array instead of growing this one.
  const { friendList } = Invoke.friendData.getFriendInfo();
  tap(row().getChildByName('_btn_sq_agree')!);
  await vi.waitUntil(() => Invoke.friendData.getFriendInfo().friendList!.length > friendList!.length);
  expect(Invoke.friendData.getFriendInfo().requestFriendList).toHaveLength(1);
});

test('who got nothing isn’t said to have a gift once none are left to send', async () => {
  const { friendList, ...before } = Invoke.friendData.getFriendInfo();
  const [first, second] = friendList!;
  // With `giveNum` far above the limit nothing can be sent to either of the two, but only the
  // second was given something today.
  Invoke.friendData.setFriendInfo({ friendGive: [], presentedList: [second.userId], giveNum: 99 });
  await stage(SCREEN);
  const screen = await open(SCREEN);
  run(0.1);
  const rows = screen.findDescendant('_scrollview')!.$ScrollViewE;
  const said = ({ userId }: FriendRecord) => {
    // The screen sorts its rows, so the place is found by id and not by the order of `friendList`.
    const place = rows.getScrollviewDatas<FriendRecord>().findIndex((one) => one.userId === userId);
    return rows.getNodeItemByIndex(place)!.getChildByName('_btn_noGetRw')!.$i18nLabel.string;
  };
  expect([first, second].map(said)).toEqual(['friend_noneLeft', 'friend_given']);
  Invoke.friendData.setFriendInfo(before);
});

test('what one touch has claimed is shown, even if nothing can be sent', async () => {
  await stage(SCREEN, REWARDS);
  const screen = await open(SCREEN);
  run(0.1);
  const waiting = () => Invoke.friendData.getFriendInfo().friendGive!.length;
  expect(waiting()).toBeGreaterThan(0);
  // The player has sent one from another device.
  const [friend] = Invoke.friendData.getFriendInfo().friendList!;
  // Sent past `friendNet`, so the client's own lists don't learn that this friend has been given
  // something, and the touch below tries to send to him again.
  await new Promise((done) => Invoke.Net.request('game.friendHandler.give', { userIds: [friend.userId] }, done));
  tap(screen.findDescendant('_btn_onKeySS')!);
  await opened(REWARDS);
  expect(waiting()).toBe(0);
});

test('nobody is missing among the recommended players before there are any', async () => {
  // The mock doesn't answer by itself, so the test decides when the answer arrives.
  const ask = vi.spyOn(friendNet, 'friendRecommend').mockImplementation(() => {});
  await stage(SCREEN);
  const screen = await open(SCREEN);
  await new Promise<void>((done) => friendNet.friendList(done));
  const isEmpty = () => screen.findDescendant('_img_noBag')!.active;
  tap(screen.findDescendant('_toggle3')!);
  const before = isEmpty();
  // The answer got lost with the line.
  Invoke.Event.emit(PlayerEvent.missed, []);
  // Once for opening the tab and once more because the event says that answers were missed.
  expect(ask).toHaveBeenCalledTimes(2);
  // Plays the answer to the second question. As it brings no players, the picture for an empty
  // list may show from here on, but not before.
  ask.mock.lastCall![0]!();
  expect([before, isEmpty()]).toEqual([false, true]);
  // The refresh time is shared data too, so it is reset for the tests that follow.
  Invoke.friendData.setFriendRefreshTime(0);
  ask.mockRestore();
});

test('a search wants the number of somebody else', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  await stage(SCREEN);
  const screen = await open(SCREEN);
  tap(screen.findDescendant('_toggle3')!);
  const search = (text: string): void => {
    screen.findDescendant('_editbox')!.$EditBox.string = text;
    tap(screen.findDescendant('_btn_serch2')!);
  };
  search('Vega');
  search(`${Invoke.userData.getUserInfo().userId}`);
  // A text that is no number and the player's own number are each turned down with a message of
  // their own.
  expect(toast.mock.calls.map(([key]) => key)).toEqual(['1_friend_100018', '1_friend_100024']);
  search('930012');
  // The player who was found takes the first place in the list of recommended ones.
  await vi.waitUntil(() => Invoke.friendData.getFriendInfo().recommendList?.[0]?.userId === 930_012);
  toast.mockRestore();
});

test('a friend can be fought without stakes', async () => {
  goFriendlyBattle(Invoke.friendData.getFriendInfo().friendList![0].userId);
  BattleSceneStartMgr.goBattle(true);
  await vi.waitFor(() => expect(BattleSceneStartMgr.isNotifyBattle()).toBe(true));
  // A start can also be reported as failed, so the empty tip is checked besides the notification.
  expect(BattleSceneStartMgr.getNotifyFailTip()).toBe('');
});
