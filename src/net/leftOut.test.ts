/*
 * Logs a demo player in while the server's messages are rewritten on their way out, so that empty
 * maps and lists arrive as null or not at all, and checks that the client still takes them for
 * empty. `sendForEmpty` does this by spying on `Message.encode`, and `afterEach` takes the spy
 * off. Each test starts from a login with unaltered messages, then drives the demo by requests,
 * pushes or edits of its data and reads the client's helpers.
 */
import { duelOf } from '@demo/features/guild/matchedWar';
import { changeHunt, freshHunt } from '@demo/hunt';
import { OTHERS } from '@demo/others';
import { useDemo } from '@demo/testing';
import { turnDay } from '@demo/world';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { tradeHelper } from '@/economy/trade/tradeHelper';
import { loadLineUp } from '@/formation/loadLineUp';
import { guildWar2Helper } from '@/guild/matched/guildWar2Helper';
import { battleDataHelper } from '@/player/battleDataHelper';
import { newQueue } from '@/player/EmbattleQueueData';
import { phantomHalls, type VirtualDrillData } from '@/player/phantomHalls';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { shopHelper } from '@/shops/shopHelper';
import { giftState } from '@/social/friends/friendLists';
import { friendNet } from '@/social/friends/friendNet';
import { onWednesday } from '@/testing/day';
import { login, push } from '@/testing/login';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { userHeroInfo } from '@/units/info/userHeroInfo';
import { noteUnanswered } from './missed';
import { PlayerEvent } from './PlayerEvent';
import { Message, strencode } from './protocol/codec';

onWednesday();
const demo = await useDemo();
vi.spyOn(console, 'log').mockReturnValue();
// Without this the next login would be rewritten too, and the next `sendForEmpty` would bind the
// spy instead of the real encoder, which would then call itself without end.
afterEach(() => void vi.mocked(Message.encode).mockRestore());

const isEmpty = (value: unknown): boolean => typeof value === 'object' && Object.keys(value ?? {}).length === 0;

/** From here on the server sends this for empty maps and lists; a change has to name them. */
function sendForEmpty(nothing: null | undefined): void {
  const encode = Message.encode.bind(Message);
  vi.spyOn(Message, 'encode').mockImplementation((id, type, route, bytes) => {
    // Requests come from the client and pass unaltered. So do changes when empties are left out,
    // since a change without the key would say that nothing happened to it. With null they are
    // rewritten, as null still names the key.
    const isSaid = type === Message.TYPE_REQUEST || (nothing === undefined && String(route).endsWith('_change'));
    if (isSaid) return encode(id, type, route, bytes);
    // Not an arrow function, because `JSON.stringify` passes the holder of the key as `this`. The
    // root, whose key is "", and the elements of lists are kept. `{ a: {}, b: [{}], c: 0 }`
    // becomes `{ a: null, b: [{}], c: 0 }` or `{ b: [{}], c: 0 }`. A record is judged before its
    // contents, so `{ a: { b: {} } }` can shrink to `{ a: {} }`, but not to `{}`.
    const leaveOut = function (this: unknown, key: string, value: unknown): unknown {
      return key && !Array.isArray(this) && isEmpty(value) ? nothing : value;
    };
    return encode(id, type, route, strencode(JSON.stringify(JSON.parse(new TextDecoder().decode(bytes)), leaveOut)));
  });
}

const SERVERS = [
  ['sends null for what is empty', null],
  ['leaves out what is empty', undefined],
] as const;

test.each(SERVERS)('with a server that %s nothing is missing', async (_, nothing) => {
  await login();
  const activities = ActivityHelper.activityList;
  sendForEmpty(nothing);
  await login();
  expect(ActivityHelper.activityList).toEqual(activities);

  await new Promise<void>((done) => shopHelper.getshoplist(2, done));
  expect(shopHelper.getBuyNum(2, 1, null)).toBe(0);

  // What a change empties is gone.
  const player = demo.player('tester', 1);
  await push(player, 'on_user_change', { friendHelpData: { heroMap: { h_1: { num: 1 } } } });
  await push(player, 'on_user_change', { friendHelpData: { heroMap: {} } });
  expect(Invoke.userData.getUserInfo().friendHelpData?.heroMap ?? {}).toEqual({});

  await push(player, 'on_user_change', { virtualDrillData: { dayRewardMap: { 1: true } } });
  await push(player, 'on_user_change', { virtualDrillData: {} });
  expect(phantomHalls.dayRewardMap ?? {}).toEqual({});

  // So is what the next login leaves out.
  const halls = player.data.userData.virtualDrillData as VirtualDrillData;
  halls.dayRewardMap = { 1: true };
  await login();
  // Proves that a login brings the map; otherwise the check for emptiness below could pass without
  // anything having been removed.
  expect(phantomHalls.dayRewardMap).toEqual({ 1: true });
  halls.dayRewardMap = {};
  await login();
  expect(phantomHalls.dayRewardMap ?? {}).toEqual({});

  // After a lost connection nothing of that is news: what wasn't answered counts as not done.
  const missed = vi.fn();
  EventManager.Event.on(PlayerEvent.missed, missed);
  // One millisecond ahead, so that the pushes above don't count as its answer even if noted this
  // very moment: a change at 1000 is below an asking time of 1001.
  noteUnanswered(Date.now() + 1);
  await new Promise<void>((done) => void Invoke.Net.login({ uid: 'tester', gameId: 1 }, true, () => done()));
  expect(missed.mock.calls).toEqual([[[]]]);
});

describe.each(SERVERS)('where the server %s', (_, nothing) => {
  const player = demo.player('tester', 1);

  // The rewriting starts only after this login, so tests about login data log in once more.
  beforeEach(async () => {
    await login();
    sendForEmpty(nothing);
  });

  test('a line-up may begin with an unused team, and have a skill that sends for nobody', async () => {
    const main = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.MAIN };
    // The empty `idAliasList` is null or missing when the next login sends it, and has to be a
    // list again. The null beside it stands in a list and is sent as it is.
    const unused = { ...newQueue(), otherExSkillList: [{ type: 1, positionLevel: 1, idAliasList: [] }, null] };
    const list = [unused, ...battleDataHelper.getBattleData(main)];
    await new Promise<unknown>((done) => battleDataHelper.setBattleData({ ...main, list }, done));
    await login();
    expect(loadLineUp({ battleScene: main.scene }).param.battleData).toEqual([unused]);
  });

  test('friends can be given something again the next day, are seen to come and go, and can be blocked', async () => {
    const fetched = () => new Promise<void>((done) => friendNet.friendList(done));
    await fetched();
    player.day--;
    turnDay(player);
    await fetched();
    const info = Invoke.friendData.getFriendInfo();
    expect(info.friendList!.filter(({ userId }) => !giftState(info, userId).canSend)).toEqual([]);

    // Both values are taken out before the push, which may alter the entry in place. A friend who
    // is online is sent off and then expected with `online: false`, and the other way round.
    const { online, userId } = info.friendList![0];
    await push(player, online ? 'friend_leave_state' : 'friend_online_state', { data: { userId } });
    expect(Invoke.friendData.getFriendInfo().friendList![0]).toMatchObject({ userId, online: !online });
    expect(await new Promise((done) => friendNet.friendAddBlack([userId], done))).toEqual([]);
  });

  test('the guild match is closed without a season', async () => {
    duelOf(player).record.timeRangeArr = [];
    await login();
    expect(guildWar2Helper.isOpen()).toBe(false);
  });

  test('nothing is known of a unit that its owner no longer has', async () => {
    const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
    userHeroInfo.openUserHeroInfo(OTHERS[0].userId, 'gone', { id: 20401, star: 5, level: 1 });
    await vi.waitFor(() => expect(toast).toHaveBeenCalledWith('userHeroInfo_unknown'));
  });

  test('the free recruits of the hunt call whoever has none yet', async () => {
    changeHunt(player, { ...freshHunt(), gradeTime: Date.now() });
    await login();
    expect(ReminderProxy.getReminderCount(Red.HuntFreeCall)).toBe(1);
  });

  test('played dice and sold goods are gone', async () => {
    // One round delivers both as null, the other as they stand here; the getters have to give
    // lists either way.
    await push(player, 'on_user_change', { tradeData: { diceList: [], goodsMap: {} } });
    expect([tradeHelper.getTradeDice(), tradeHelper.getGoodsDatas()]).toEqual([[], []]);
  });
});
