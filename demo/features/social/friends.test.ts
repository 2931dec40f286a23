import { afterEach, expect, test, vi } from 'vitest';
import '@/core/ConfigManager';
import type { FriendInfo } from '@/social/friends/friendData';
import { answer } from '../../args';
import { DAY } from '../../durations';
import { type Body, Refusal } from '../../feature';
import { OTHERS } from '../../others';
import { enter, routes, settle, turnDay, World } from '../../world';

afterEach(() => void vi.useRealTimers());

test('whoever is asked becomes a friend, also a former one, and only once', () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const player = new World().player('demo');
  const ask = (route: string, body: Body = {}) => answer(routes.get(`game.friendHandler.${route}`)!, player, body);
  const friends = () => (ask('getFriendList') as FriendInfo).friendList!.map(({ userId }) => userId);
  const before = friends();
  const userIds = before.slice(0, 1);
  ask('delFriend', { userIds });
  expect(friends()).not.toContain(userIds[0]);
  for (let times = 0; times < 2; times++) ask('addFriend', { userIds });
  vi.runAllTimers();
  expect(friends().sort()).toEqual(before.sort());
});

test('others ask, send, come and go while the player is there, and turn away from him when he blocks them', () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval'] });
  const player = new World().player('demo');
  const told: [route: string, body: { userId?: number; fromUserId?: number; data?: { userId: number } }][] = [];
  player.session = { push: (...push) => void told.push(push), kick: () => {} };
  const next = (...routes: string[]): number => {
    for (let minutes = 0; minutes < 60; minutes++) {
      const [, body] = told.find(([route]) => routes.includes(route)) ?? [];
      if (body) return (body.data?.userId ?? body.fromUserId ?? body.userId)!;
      vi.advanceTimersByTime(60_000);
    }
    throw new Error(`never told: ${routes}`);
  };
  const ask = (route: string, body: Body = {}) => answer(routes.get(`game.friendHandler.${route}`)!, player, body);
  const lists = () => ask('getFriendList') as Required<FriendInfo>;
  const stateOf = (userId: number) => lists().friendList.find((friend) => friend.userId === userId)?.online;
  const before = new Map(lists().friendList.map(({ userId, online }) => [userId, online]));

  enter(player);
  const moved = next('friend_online_state', 'friend_leave_state');
  expect(stateOf(moved)).toBe(!before.get(moved));
  const { friendList } = answer(
    routes.get('game.friendHandler.getFriendList')!,
    new World().player('demo'),
    {},
  ) as FriendInfo;
  expect(friendList!.find(({ userId }) => userId === moved)!.online).toBe(before.get(moved));
  const asking = next('add_req_friend');
  expect(lists().requestFriendList.map(({ userId }) => userId)).toContain(asking);
  const { giveNum, friendGive, presentedList } = lists();
  const busy = [...presentedList, ...friendGive.map(({ fromUserId }) => fromUserId)];
  const generous = lists().friendList.find(({ userId }) => !busy.includes(userId))!;
  generous.online = true;
  ask('give', { userIds: [generous.userId] });
  expect([next('send_friend_give'), lists().giveNum]).toEqual([generous.userId, giveNum + 1]);

  ask('addBlack', { userIds: [generous.userId, asking] });
  expect([next('del_friend'), next('del_req_friend')]).toEqual([generous.userId, asking]);
  expect(stateOf(generous.userId)).toBeUndefined();
});

test('friends have been there lately, also after days', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  const { friendList } = answer(routes.get('game.friendHandler.getFriendList')!, player, {}) as Required<FriendInfo>;
  vi.setSystemTime(Date.now() + 9 * DAY);
  turnDay(player);
  expect(friendList.filter(({ logoutTime = 0 }) => logoutTime < Date.now() - DAY)).toEqual([]);
});

test('gifts of friends wait for the player, also after days', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  const gifts = () => (answer(routes.get('game.friendHandler.getFriendList')!, player, {}) as FriendInfo).friendGive!;
  const before = gifts();
  expect(before.length).toBeGreaterThan(0);
  vi.setSystemTime(Date.now() + DAY);
  turnDay(player);
  expect(gifts()).toEqual(expect.arrayContaining(before));
});

test('neither friends nor those who were blocked or removed ask for friendship', () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval'] });
  const player = new World().player('demo');
  const asking: string[] = [];
  player.session = { push: (route) => route === 'add_req_friend' && void asking.push(route), kick: () => {} };
  const ask = (route: string, userIds: readonly number[]) =>
    answer(routes.get(`game.friendHandler.${route}`)!, player, { userIds });
  const [blocked, removed, ...friends] = OTHERS.map(({ userId }) => userId);
  ask('delFriend', [blocked, removed]);
  ask('addFriend', friends);
  ask('addBlack', [blocked]);
  enter(player);
  vi.advanceTimersByTime(5 * 3_600_000);
  expect(asking).toEqual([]);
});

test('news of others’ luck tell whole stars and grades', () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval'] });
  const player = new World().player('demo');
  const told: number[] = [];
  const hear = ({ args }: { args: { star?: number; quality?: number } }) =>
    void told.push(...[args.star, args.quality].filter((number) => number !== undefined));
  player.session = { push: (route, body) => route === 'on_wandering' && hear(body as never), kick: () => {} };
  enter(player);
  vi.advanceTimersByTime(10 * 3_600_000);
  expect(told.length).toBeGreaterThan(0);
  expect(told.filter((number) => !Number.isInteger(number))).toEqual([]);
});

test('gifts that wait come by mail when the friendship ends', () => {
  const player = new World().player('demo');
  const ask = (route: string, body: Body = {}) => answer(routes.get(`game.friendHandler.${route}`)!, player, body);
  const gifts = () => (ask('getFriendList') as FriendInfo).friendGive!;
  const [{ fromUserId, rewards }, ...others] = gifts();
  const ended = Date.now();
  ask('delFriend', { userIds: [fromUserId] });
  settle(player);
  const [{ reward, createTime }] = player.data.mails;
  expect([reward, createTime >= ended]).toEqual([rewards, true]);
  expect(gifts()).toEqual(others);
});

test('newcomers begin without friends, and those they make lend them units at once', () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const player = new World().player('new');
  const ask = (route: string, body: Body = {}) => answer(routes.get(`game.friendHandler.${route}`)!, player, body);
  const friends = () => (ask('getFriendList') as Required<FriendInfo>).friendList.map(({ userId }) => userId);
  const lenders = () => Object.keys(player.data.userData.friendHelpData.enableRentHeroMap ?? {}).map(Number);
  expect([friends(), lenders()]).toEqual([[], []]);
  const userIds = OTHERS.slice(0, 1).map(({ userId }) => userId);
  ask('addFriend', { userIds });
  vi.runAllTimers();
  expect([friends(), lenders()]).toEqual([userIds, userIds]);
});

test('nobody gets more friends than there is room for, and requests that are too many stay', () => {
  const player = new World().player('demo');
  const ask = (route: string, body: Body = {}) => answer(routes.get(`game.friendHandler.${route}`)!, player, body);
  const lists = () => ask('getFriendList') as Required<FriendInfo>;
  const { friendList, requestFriendList } = lists();
  friendList.push(...Array.from({ length: 39 - friendList.length }, (_, i) => ({ ...OTHERS[0], userId: -i })));
  const [one, another] = requestFriendList.map(({ userId }) => userId);
  expect(() => ask('accept', { userIds: [one, another] })).toThrow(Refusal);
  ask('accept', { userIds: [one] });
  expect(() => ask('addFriend', { userIds: [another] })).toThrow(Refusal);
  expect([lists().friendList.length, lists().requestFriendList.map(({ userId }) => userId)]).toEqual([40, [another]]);
});
