import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { DELETED } from '@/net/mergeData';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { useTables } from '@/testing/tables';

const demo = await useDemo();
const player = demo.player('tester', 1);
const { userId } = player;

/** Notes the events that are raised from now on. */
function hear(...events: (Event | PlayerEvent)[]): unknown[] {
  const heard: unknown[] = [];
  for (const event of events) EventManager.Event.on(event, (...args) => heard.push([event, ...args]), demo);
  return heard;
}

beforeAll(async () => {
  await login();
  const need = [100, 300, 0];
  useTables({ guildLevel: need.map((level_up_need, i) => ({ id: i + 1, level_up_need, member_max: 10 * (i + 1) })) });
});
afterEach(() => EventManager.Event.removeAll(demo));

test('a guild is joined, grows, loses a member and is left', async () => {
  const heard = hear(Event.GUILD_REFRESH_MEMBER, Event.GUILD_UPDATE_FLAG, PlayerEvent.changed);
  const userMap = { [userId]: { userId, position: 2 }, 5: { userId: 5, position: 4 } };
  await push(player, 'on_guild_data', { guildId: 9, name: 'Aurora', level: 1, exp: 100, userMap });
  expect(Invoke.userData.getUserInfo().guildId).toBe(9);
  expect(Invoke.guildData.getData()).toMatchObject({ level_up_need: 300, member_max: 20, position: 2 });
  expect(heard.splice(0)).toEqual([[PlayerEvent.changed, { guildId: 9 }], [Event.GUILD_REFRESH_MEMBER]]);

  await push(player, 'on_guild_change', { exp: 900, userMap: { 5: DELETED } });
  expect(Invoke.guildData.getData()).toMatchObject({ level_up_need: 300, member_max: 30, name: 'Aurora' });
  expect([userId, 5].map((id) => Invoke.guildData.isMember(id))).toEqual([true, false]);
  expect(heard.splice(0)).toEqual([[Event.GUILD_UPDATE_FLAG]]);

  await push(player, 'on_guild_change', { guildId: 0 });
  expect([Invoke.userData.getUserInfo().guildId, Invoke.guildData.getGuildLevel()]).toEqual([0, 0]);
  expect(heard).toEqual([[PlayerEvent.changed, { guildId: 0 }], [Event.GUILD_UPDATE_FLAG]]);
});

test('an officer is told of an application until he has seen who waits, or nobody does', async () => {
  const count = () => ReminderProxy.getReminderCount(Red.Guild);
  const userMap = { [userId]: { userId, position: 2 } };
  await push(player, 'on_guild_data', { guildId: 9, userMap });
  expect(count()).toBe(0);
  for (const end of [
    () => Invoke.guildData.setApplicationRed(false),
    () => push(player, 'on_guild_change', { applyMap: { 5: DELETED } }),
    () => push(player, 'on_guild_data', { guildId: 8, userMap }),
  ]) {
    await push(player, 'new_member_req', {});
    expect(count()).toBe(1);
    await end();
    expect(count()).toBe(0);
  }
});

test.each([
  ['change', 'on_gvg_change'],
  ['record', 'on_gvg_data'],
])('the season war tells of changed cells and ends with an empty %s', async (_, route) => {
  await push(player, 'on_gvg_data', { gvgData: { status: 21, mapDataMap: { map: { '1-1': { guildId: 9 } } } } });
  const heard = hear(Event.GUILD_WAR_MAP, Event.GUILD_WAR_CLOSEUI);
  const map = { '1-2': { guildId: 4 } };
  await push(player, 'on_gvg_change', { mapDataMap: { map } });
  expect(Object.keys(Invoke.guildData.getGuildWarData()!.mapDataMap!.map!)).toEqual(['1-1', '1-2']);
  const recounted = vi.spyOn(ReminderProxy, 'changeValue');
  await push(player, route, {});
  expect(recounted).toHaveBeenCalledWith(Red.GuildWaring);
  recounted.mockRestore();
  expect(Invoke.guildData.getGuildWarData()).toEqual({});
  expect(heard).toEqual([[Event.GUILD_WAR_MAP, map], [Event.GUILD_WAR_CLOSEUI]]);
});

test('hits of the matched war are told by the side that they strike, of both only those on the enemy', async () => {
  await push(player, 'on_guild_data', { guildId: 9, userMap: {} });
  await push(player, 'on_new_gvg_data', { newGVGData: { matchDataMap: { 9: 4 } } });
  const heard = hear(Event.GUILD_NEW_WAR_HP, Event.GUILD_NEW_WAR_HP1, Event.GUILD_NEW_WAR_CLOSE);
  const pvpDataMap = { '9_4': { enemyMemberData: { 71: { hp: 3 } } }, '4_9': { enemyMemberData: { 5: { hp: 1 } } } };
  await push(player, 'on_new_gvg_change', { pvpDataMap });
  await push(player, 'on_new_gvg_change', { pvpDataMap: { '4_9': pvpDataMap['4_9'] } });
  await push(player, 'on_new_gvg_change', { status: 2 });
  expect(heard).toEqual([
    [Event.GUILD_NEW_WAR_HP, '71', { hp: 3 }],
    [Event.GUILD_NEW_WAR_HP1, '5', { hp: 1 }],
    [Event.GUILD_NEW_WAR_CLOSE, 1],
  ]);
});
