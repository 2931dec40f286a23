import { afterEach, expect, test, vi } from 'vitest';
import '@/core/ConfigManager';
import type { GuildLogEntry } from '@/guild/core/guildHelper';
import { answer } from '../../args';
import { DAY } from '../../durations';
import type { Body } from '../../feature';
import { enter, routes, World } from '../../world';

afterEach(() => void vi.useRealTimers());

test('the log tells what the player has done, and of a new guild only what has happened since', () => {
  const player = new World().player('demo');
  const { nickname } = player.data.userData;
  const ask = (route: string, body: Body = {}) => answer(routes.get(`game.guildHandler.${route}`)!, player, body);
  const log = () => (ask('getGuildLog') as { guildLog: GuildLogEntry[] }).guildLog;
  const before = log().length;
  ask('setGuild', { params: [{ cmd: 1, param: { toUserId: 7005, position: 3 } }] });
  ask('kickGuildUser', { toUserId: 7005 });
  expect(log().slice(0, -before)).toMatchObject([
    { type: 4, data: { operationNickName: nickname, kickNickname: 'Altair' } },
    { type: 5, data: { nickname, changeNickname: 'Altair', nowPosition: 3, position: 4 } },
  ]);
  ask('exitGuildList');
  player.changeUser({ exitGuildTime: 0 });
  ask('applyGuild', { guildId: 1002 });
  expect(log()).toMatchObject([{ type: 1, data: { nickname } }]);
});

test('what was before the player came isn’t told as news of the day on which he looks', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const [player, came] = [new World().player('demo'), Date.now()];
  enter(player);
  vi.setSystemTime(came + 5 * DAY);
  const { guildLog } = answer(routes.get('game.guildHandler.getGuildLog')!, player, {}) as {
    guildLog: GuildLogEntry[];
  };
  expect(guildLog.filter(({ createTime }) => createTime > came)).toEqual([]);
});
