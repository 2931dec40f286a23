import { sumBy } from 'es-toolkit';
import { beforeAll, expect, test } from 'vitest';
import { ConfigManager } from '@/core/ConfigManager';
import { random } from '../art/draw/random';
import { config, World } from '../world';
import type { Effect } from './effects';
import { fight, type Team } from './fight';
import { npcGroup } from './monsters';
import { npcTeam, playerTeams } from './teams';

beforeAll(() => ConfigManager.getInstance().useArchive(config().archive));

const withEffects = (team: Team, effects: readonly Effect[]): Team => ({
  ...team,
  heroes: team.heroes.map((unit) => ({ ...unit, effects })),
});

/** What the units of the player's side did in some fights, all of whose units had these effects. */
function didWith(effects: readonly Effect[]) {
  const team = withEffects(playerTeams(new World().player('captain'), 1)[0]!, effects);
  const fights = Array.from({ length: 12 }, (_, i) => fight(team, npcTeam(npcGroup(200)), '', random(`${i}`)));
  const units = fights.flatMap(({ heroDataArr1 }) => heroDataArr1!.map((unit) => unit!));
  const rounds = sumBy(fights, ({ round }) => round);
  return {
    hull: sumBy(units, ({ hpMax }) => hpMax),
    dealt: sumBy(units, ({ atkHurt }) => atkHurt) / rounds,
    taken: sumBy(units, ({ defHurt }) => defHurt) / rounds,
    repaired: sumBy(units, ({ defAddHp }) => defAddHp),
    left: sumBy(units, ({ _hp }) => _hp ?? 0),
  };
}

test.each<[string, Effect, keyof ReturnType<typeof didWith>, 'more' | 'less' | 'same']>([
  ['an attribute', { what: 'atk', by: 50 }, 'dealt', 'more'],
  ['one that is lowered', { what: 'atk', by: 50, lowers: true }, 'dealt', 'less'],
  ['a rate', { what: 'damageR', by: 30 }, 'taken', 'less'],
  ['the hull', { what: 'hull', by: 20 }, 'hull', 'more'],
  ['rounds that never come', { what: 'atk', by: 50, rounds: [16, 20] }, 'dealt', 'same'],
  ['a race that nobody has', { what: 'damage', by: 50, against: { race: 6 } }, 'dealt', 'same'],
  ['a race that some have', { what: 'damage', by: 50, against: { race: 1 } }, 'dealt', 'more'],
  ['a shield at first', { what: 'shield', by: 30 }, 'left', 'more'],
  ['repairs in each round', { when: 'round', what: 'repair', by: 5 }, 'repaired', 'more'],
  ['harm after a hit', { when: 'hit', whom: 'target', what: 'harm', by: 50 }, 'dealt', 'more'],
  ['a change in the enemy', { when: 'hit', whom: 'target', what: 'atk', by: 40, lowers: true }, 'taken', 'less'],
  ['another attack', { what: 'again', by: 80 }, 'dealt', 'more'],
])('effects come true in fights: %s', (_, effect, figure, change) => {
  const [before, after] = [didWith([])[figure], didWith([effect])[figure]];
  expect(after > before * 1.05 ? 'more' : after < before * 0.95 ? 'less' : 'same').toBe(change);
});
