import { useDemo } from '@demo/testing';
import { turnDay } from '@demo/world';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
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
  expect(Invoke.friendData.getFriendInfo()).toEqual({});
  expect(Invoke.serverRedData.getServerRedData().friendRedMap).toEqual({ reqFriendRed: true });

  Invoke.friendData.setFriendInfo({ friendList: [], requestFriendList: [], recommendList: [] });
  await push(player, 'add_req_friend', { userId: 5 });
  await push(player, 'add_req_friend', { userId: 6 });
  await push(player, 'req_ok_friend', { userId: 5, nickname: '<b>Ann' });
  await push(player, 'friend_online_state', { data: { userId: 6 } });
  expect(Invoke.friendData.getFriendInfo()).toMatchObject({
    friendList: [{ userId: 5 }],
    requestFriendList: [{ userId: 6, online: true }],
  });
  expect(lists).toEqual([
    'update_requestFriendList',
    'update_requestFriendList',
    'update_friendList',
    'update_friendList',
    'update_requestFriendList',
    'update_recommendList',
  ]);
  expect(toast.mock.calls.at(-1)).toEqual(['friend_request_success', [asWritten('<b>Ann')]]);
});

test('on a new day friends can be given something again', async () => {
  await new Promise<void>((done) => friendNet.friendList(done));
  const presented = () => Invoke.friendData.getFriendInfo().presentedList;
  expect(presented()).toHaveLength(1);
  player.day--;
  turnDay(player);
  void Invoke.Net.askAnew();
  await vi.waitFor(() => expect(presented()).toEqual([]));
});
