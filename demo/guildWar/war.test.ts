import { afterEach, expect, test, vi } from 'vitest';
import type { GuildRecord } from '@/guild/core/GuildRecord';
import type { GuildWarRecord } from '@/guild/war/GuildWarMap';
import { mergeData } from '@/net/mergeData';
import { random } from '../art/draw/random';
import { change, stateOf } from '../features/guild/guild';
import { World } from '../world';
import { goOn, signUp, skipTo, warOf } from './war';

const HOUR = 3_600_000;

afterEach(() => void vi.useRealTimers());

test('guilds fight each other from the first battle on, and the client always knows what the server does', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.spyOn(Math, 'random').mockImplementation(random('a season'));
  const player = new World().player('demo');
  const guild = () => stateOf(player).guild;
  const told: { gvgData: GuildWarRecord; guild: GuildRecord } = structuredClone({ gvgData: {}, guild: guild() });
  player.session = {
    push(route, body) {
      const record = JSON.parse(JSON.stringify(body));
      if (route === 'on_gvg_data') Object.assign(told, record);
      if (route === 'on_gvg_change') mergeData(told.gvgData, record);
      if (route === 'on_guild_change') mergeData(told.guild, record);
    },
    kick() {},
  };
  skipTo(player, 11);
  signUp(player);
  change(player, { guildGVGData: { commanderMap: { [player.userId]: 1 } } });
  const fights = () =>
    Object.values(warOf(player).record.recordBattleMap ?? {}).filter(({ atkGuildId, defGuildId }) => {
      return defGuildId && [atkGuildId, defGuildId].includes(guild().guildId);
    });
  const { season } = warOf(player);
  const sides = new Set<boolean>();
  for (let first = true; warOf(player).season === season; ) {
    vi.setSystemTime(Date.now() + HOUR);
    goOn(player);
    for (const { atkGuildId } of fights()) sides.add(atkGuildId === guild().guildId);
    if (warOf(player).record.status === 22 && first) expect(fights()).not.toEqual([]);
    if (warOf(player).record.status === 22) first = false;
    expect(told.gvgData).toEqual(JSON.parse(JSON.stringify(warOf(player).record)));
    expect(told.guild.guildGVGData).toEqual(guild().guildGVGData);
  }
  expect(sides.size).toBe(2);
});
