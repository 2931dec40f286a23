/*
 * Checks that guild routes depend on membership and that battles don't outlast it. The first test
 * calls each matching route for a player without a guild; the second begins three battles, changes
 * guilds and then tries to end them. Both start from a World of their own.
 */
import { expect, test } from 'vitest';
import '@/core/ConfigManager';
import { onWednesday } from '@/testing/day';
import { answer } from './args';
import { type Body, Refusal } from './feature';
import { guildOf } from './features/guild/guild';
import { NO_GUILD } from './members';
import { enter, routes, World } from './world';

const OF_GUILDS = /^game\.(guild|adventure|newGVG|gvg)Handler\./;
const FOR_ALL = ['getMyGuildMsg', 'guildList', 'searchGuildByName', 'getGuildUserList', 'applyGuild', 'createGuild'];

// From Sunday evening to Monday morning the adventure is settled.
onWednesday();

test('without a guild players can only look for one', () => {
  const player = new World().player('newcomer');
  const open = [...routes].filter(([route, handler]) => {
    if (!OF_GUILDS.test(route)) return false;
    try {
      if (typeof handler === 'function') handler(player);
      else handler.handle(player, {} as never);
    } catch (error) {
      // Any other error counts as open, too: the handler then got past the membership check and
      // failed on something else, such as the empty body.
      return !(error instanceof Refusal && error.code === NO_GUILD);
    }
    return true;
  });
  expect(open.map(([route]) => route.split('.').at(-1)).sort()).toEqual([...FOR_ALL].sort());
});

test('battles begun in one guild bring nothing in the next', () => {
  const player = new World().player('demo');
  enter(player);
  const ask = (route: string, body: Body = {}) => answer(routes.get(`game.${route}`)!, player, body);
  const { bossId } = guildOf(player).guildBossMap!;
  ask('guildHandler.battle', { bossId });
  ask('adventureHandler.battle', { xy: '12-4', enemyId: 13, difficulty: 1 });
  ask('newGVGHandler.battle', { strEnemyKey: '7120', layer: 1, bSkip: true });
  ask('guildHandler.exitGuildList');
  player.changeUser({ exitGuildTime: 0 });
  ask('guildHandler.applyGuild', { guildId: 1004 });
  expect(() => ask('guildHandler.battleEnd', { uuid: '', mapId: `17_${bossId}` })).toThrow(Refusal);
  expect(() => ask('adventureHandler.battleEnd')).toThrow(Refusal);
  // Unlike the two above, this end isn't refused, but it must bring no points and no rewards;
  // toMatchObject accepts only an empty list here.
  expect(ask('newGVGHandler.battleEnd', { mapId: '29_7120' })).toMatchObject({
    userData1: { integral: 0 },
    rewards: [],
  });
});
