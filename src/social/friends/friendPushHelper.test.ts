/*
 * Plays server pushes against a demo player and checks what they leave in the shared friend data,
 * the reminders and the list events. The player logs in once for the whole run, so the tests build
 * on each other: the first sets its own small lists, the next two fetch them again, and the last
 * starts from the gifts that are there by then. Listeners bound to the demo and mocks are removed
 * after each test, but the friend data stays.
 */
import { useDemo } from '@demo/testing';
import { turnDay } from '@demo/world';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { friendNet } from './friendNet';

const demo = await useDemo({ log: () => {} });
const player = demo.player('tester', 1);

beforeAll(() => login());
afterEach(() => {
  EventManager.Event.removeAll(demo);
  vi.restoreAllMocks();
});

test('the player hears of a request for friendship, also before his friends were fetched', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const lists: string[] = [];
  EventManager.Event.on(EventKeyEnum.switch_friend, (list) => lists.push(list), demo);
  await push(player, 'add_req_friend', { userId: 5 });
  // Without a fetched list the request only raises the red flag. A list made of this one entry
  // would look like the complete one.
  expect(Invoke.friendData.getFriendInfo()).toEqual({});
  expect(Invoke.serverRedData.getServerRedData().friendRedMap).toEqual({ reqFriendRed: true });

  Invoke.friendData.setFriendInfo({ friendList: [], requestFriendList: [], recommendList: [] });
  await push(player, 'add_req_friend', { userId: 5 });
  await push(player, 'add_req_friend', { userId: 6 });
  // Player 5 moves from the requests to the friends here, while 6 stays a request and is then
  // marked online there.
  await push(player, 'req_ok_friend', { userId: 5, nickname: '<b>Ann' });
  await push(player, 'friend_online_state', { data: { userId: 6 } });
  expect(Invoke.friendData.getFriendInfo()).toMatchObject({
    friendList: [{ userId: 5 }],
    requestFriendList: [{ userId: 6, online: true }],
  });
  // The very first push finds no list and so reports none. The next two requests report one list
  // each, the new friendship reports the friends, and the online state reports all three lists:
  // six names in this order.
  expect(lists).toEqual([
    'update_requestFriendList',
    'update_requestFriendList',
    'update_friendList',
    'update_friendList',
    'update_requestFriendList',
    'update_recommendList',
  ]);
  // The nickname is another player's text, so the toast must get it in its `asWritten` form and
  // not raw.
  expect(toast.mock.calls.at(-1)).toEqual(['friend_request_success', [asWritten('<b>Ann')]]);
});

test('on a new day friends can be given something again', async () => {
  await new Promise<void>((done) => friendNet.friendList(done));
  const presented = () => Invoke.friendData.getFriendInfo().presentedList;
  expect(presented()).toHaveLength(1);
  player.day--;
  turnDay(player);
  void Invoke.Net.askAnew();
  // The answer to `askAnew` isn't awaited above, so the check is repeated until the emptied list
  // has arrived.
  await vi.waitFor(() => expect(presented()).toEqual([]));
});

test('two who accept each other at the same moment become friends once, whoever is told first', async () => {
  await new Promise<void>((done) => friendNet.friendList(done));
  const info = () => Invoke.friendData.getFriendInfo();
  const [first, second] = info().requestFriendList!;
  // Filtering instead of finding makes a double entry visible: it would give two records where one
  // is expected.
  const isListed = ({ userId }: typeof first & object) => info().friendList!.filter((one) => one.userId === userId);
  // For the first player the push goes out before the answer to the accept is awaited; for the
  // second the answer is complete before the push comes. Both orders must end with one entry.
  const accepted = new Promise<void>((done) => friendNet.friendAccept([first.userId], done));
  player.push('req_ok_friend', first);
  await accepted;
  await new Promise<void>((done) => friendNet.friendAccept([second.userId], done));
  await push(player, 'req_ok_friend', second);
  expect([isListed(first), isListed(second)]).toEqual([[first], [second]]);
});

test('who is no friend any more neither gives nor lends, and his gift no longer waits', async () => {
  const waits = () => ReminderProxy.getReminderCount(Red.friendGive);
  const lenders = () => Object.keys(Invoke.userData.getUserInfo().friendHelpData!.enableRentHeroMap!).map(Number);
  const { friendGive } = Invoke.friendData.getFriendInfo();
  const givers = friendGive!.map(({ fromUserId }) => fromUserId);
  expect([waits(), lenders()]).toEqual([1, expect.arrayContaining(givers)]);
  await new Promise((done) => friendNet.friendDelFriend(givers, done));
  // These pushes name friends whom the player has just removed himself, so the handler also has to
  // cope with an id it no longer needs to remove.
  for (const userId of givers) await push(player, 'del_friend', { userId });
  expect(waits()).toBe(0);
  player.day--;
  turnDay(player);
  // A new day and a fresh fetch show that the server side has forgotten the givers too, and not
  // just the local lists.
  await new Promise<void>((done) => friendNet.friendList(done));
  expect([waits(), lenders().filter((userId) => givers.includes(userId))]).toEqual([0, []]);
});
