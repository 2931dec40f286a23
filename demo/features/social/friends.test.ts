import { afterEach, expect, test, vi } from 'vitest';
import '@/core/ConfigManager';
import type { FriendInfo } from '@/social/friends/friendData';
import { answer } from '../../args';
import type { Body } from '../../feature';
import { routes, World } from '../../world';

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
