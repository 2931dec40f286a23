/*
 * Logs one demo player in and checks what the guild reports as waiting: gifts, applications, the
 * guild's button and the interior, besides the adventure's pause and the notices to members. Data
 * goes in through push, changeUser or setUserInfo, and the counts are read afterwards. The tests
 * share the player and the guild data, so what one of them changes can still be there for the
 * next.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { AREAS } from '@/guidance/navigation/areas';
import { routeUserData } from '@/net/loginData';
import { asToastPrefab } from '@/player/asToastPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { login, push } from '@/testing/login';
import { guildAdventureHelper } from '../adventure/guildAdventureHelper';
import type { GuildRecord } from './GuildRecord';
import { showNotices } from './hallNotices';

const demo = await useDemo();
const player = demo.player('tester', 1);
const { userId } = player;
const guild = () => Invoke.guildData;
const HOUR = 3_600_000;

beforeAll(() => login());
// Brings back the mocked clock, unlocks and toasts, but not the user or guild data that a test has
// changed.
afterEach(() => vi.restoreAllMocks());

/**
 * The offset is fixed, so the cases mean the same moments in whatever time zone the tests run.
 */
const at = (time: string) => vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(Date.parse(`${time}+08:00`));

// The pause has begun by 22:01 on Sunday and is over at 05:00:00 on Monday sharp: the end itself
// no longer belongs to it.
test.each([
  ['Sunday before the settlement', '2026-12-20T21:59:00', false],
  ['Sunday after it', '2026-12-20T22:01:00', true],
  ['Monday before the opening', '2026-12-21T04:59:00', true],
  ['Monday at the opening', '2026-12-21T05:00:00', false],
])('the adventure on %s', (_when, time, isPaused) => {
  at(time);
  expect(guildAdventureHelper.isCalculateTime()).toBe(isPaused);
});

test('a gift is hinted at until it or the day’s share is claimed', async () => {
  const now = Date.now();
  const gift = (createTime: number, expireTime: number) => ({ giftId: 1, createTime, expireTime, senderInfo: {} });
  // The gift `over` expired an hour ago and has to be missing from the list; `early` is a
  // millisecond older than `late` and has to precede it, though it is written second.
  const heartGiftMap = { late: gift(now, now + HOUR), early: gift(now - 1, now + HOUR), over: gift(now, now - HOUR) };
  const recordMap = { early: { 5: { giftId: 1 }, [userId]: { giftId: 2 } } };
  const giftData = { luckyGiftMap: { luck: gift(now, now + HOUR) }, heartGiftMap, recordMap };
  await push(player, 'on_guild_data', { ...guild().getData(), giftData });
  expect(
    guild()
      .getGuildAllGift()
      .map(({ uuid }) => uuid),
  ).toEqual(['early', 'late', 'luck']);
  expect(guild().getGiftsRed()).toBe(1);
  player.changeUser({ guildGiftRecordMap: { dailyReceiveHeartGiftCount: 20 } });
  await push(player, 'on_guild_change', {});
  expect(guild().getGiftsRed()).toBe(0);
});

test('only leaders are told of applications, and nobody outside the guild', async () => {
  expect(guild().getRed()).toBe(1);
  await push(player, 'on_guild_change', { userMap: { [userId]: { position: 3 } } });
  expect(guild().getRed()).toBe(0);
  // Position 1 comes together with guildId 0, so this zero is due to the missing guild and not to
  // position 3 of the step before.
  await push(player, 'on_guild_change', { userMap: { [userId]: { position: 1 } }, guildId: 0 });
  expect(guild().getRed()).toBe(0);
});

test('the guild’s button waits for nobody without a guild', async () => {
  const { reds } = AREAS.find(({ node }) => node === '_btnGuild')!;
  const { guildId } = Invoke.userData.getUserInfo();
  // With everything unlocked, an empty list further down can't be the work of a lock.
  vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(true);
  // A function, because the counts have to be read anew after either push.
  const waiting = () => reds.filter((red) => ReminderProxy.getReminderCount(red) > 0);
  await push(player, 'on_guild_data', { ...guild().getData(), guildId: 9 });
  expect(waiting()).toContain(Red.GUILDLABREFORMBYTYPEALL);
  await push(player, 'on_guild_change', { guildId: 0 });
  expect(waiting()).toEqual([]);
  // Gives the player the former guild back, as the tests after this one use the same data.
  await push(player, 'on_guild_change', { guildId });
});

test('what is locked in the guild waits for nobody', async () => {
  const { guildInteriorData } = player.data.userData;
  player.changeUser({ guildId: 9, guildInteriorData: guildInteriorData as object });
  await push(player, 'on_guild_data', { guildId: 9, exp: 0, userMap: {} });
  expect(guild().getInteriorGoRed()).toBe(1);
  // The data stays as it was when the count was 1, so the lock alone makes it 0.
  vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(false);
  expect(guild().getInteriorGoRed()).toBe(0);
});

test('a task that gets done lights its red dot without a word of the server', async () => {
  // Has to come before the tasks arrive: a timer set earlier would be a real one, which advancing
  // the clock doesn't fire.
  vi.useFakeTimers();
  const taskMap = { a: { taskId: 1, status: 1, finishTime: Invoke.userData.getServerTime() + 60_000 } };
  const recount = vi.spyOn(ReminderProxy, 'changeValue');
  Invoke.userData.setUserInfo({ guildInteriorData: { level: 1, exp: 0, taskMap } }, false);
  routeUserData({ guildInteriorData: Invoke.userData.getUserInfo().guildInteriorData }, true);
  // Forgets the recounts that the arrival of the data caused, so that the one expected below must
  // come from the passing minute.
  recount.mockClear();
  vi.advanceTimersByTime(60_000);
  expect(recount).toHaveBeenCalledWith(Red.GuildInterior);
  expect(guild().getInteriorRed()).toBe(1);
  vi.useRealTimers();
});

test('members hear once of each time that their guild may end', () => {
  const notice = vi.spyOn(asToastPrefab, 'show').mockReturnValue();
  const now = Invoke.userData.getServerTime();
  // With 10 exp against a daily cost of 50 the end is news. There is no kickWaitTime, so the
  // impeachment stays silent.
  const poor = { exp: 10, daily_cost: 50, userMap: {} } as GuildRecord;
  showNotices({ ...poor, exp: 50, dissolutionTime: now + HOUR });
  expect(notice).not.toHaveBeenCalled();
  // The first call tells and remembers it, the second finds it remembered, the third is past the
  // end and forgets it, and the fourth tells again: two toasts.
  for (const dissolutionTime of [now + HOUR, now + HOUR, now - 1, now + HOUR])
    showNotices({ ...poor, dissolutionTime });
  expect(notice.mock.calls.map(([key]) => key)).toEqual(['guild_dismiss_notice', 'guild_dismiss_notice']);
});
