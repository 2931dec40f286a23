import { sumBy } from 'es-toolkit';
import { beforeAll, expect, test } from 'vitest';
import { ConfigManager } from '@/core/ConfigManager';
import { answer } from '../args';
import { random } from '../art/draw/random';
import { config, routes, World } from '../world';
import { runningBattles } from './battles';
import type { Effect } from './effects';
import { fight, type Team } from './fight';
import { withHalos } from './halos';
import { groupCombat, npcGroup } from './monsters';
import { weakTo, withEffects } from './rules';
import { npcTeam, playerTeams, powerOf } from './teams';

beforeAll(() => ConfigManager.getInstance().useArchive(config().archive));

const LEVELS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 110, 120, 140, 160, 180, 200];
const FIGHTS = 12;

/** A player's main team as it is, or as it is after it has grown to so many times its strength. */
function teamOf(uid: string, times = 1): Team {
  const [team] = playerTeams(new World().player(uid), 1);
  const heroes = team.heroes.map(({ data, atk, def, speed, ...unit }) => {
    const hpMax = Math.round(data.hpMax * times);
    return { ...unit, atk: atk * times, def: def * times, speed: speed * times, data: { ...data, hp: hpMax, hpMax } };
  });
  return { ...team, heroes, helpers: team.helpers.map((helper) => ({ ...helper, atk: helper.atk * times })) };
}

/** In how many of its fights against the groups of a level a team wins, as a fraction. */
function winsAgainst(team: Team, level: number, prepare = (enemies: Team): Team => enemies): number {
  const fights = Array.from({ length: FIGHTS }, (_, i) => {
    const enemies = prepare(npcTeam(npcGroup(level, i % 3)));
    return fight(team, enemies, '', random(`${level}/${i}`));
  });
  return sumBy(fights, ({ winTeamId }) => Number(winTeamId === 1)) / FIGHTS;
}

test.each([
  ['newcomer', 1],
  ['newcomer', 2],
  ['captain', 0.2],
  ['captain', 0.5],
  ['captain', 1],
  ['captain', 2],
])('the power of a team against the advised one says how its fights end: %s × %d', (uid, times) => {
  const team = teamOf(uid, times);
  const power = sumBy(team.heroes, powerOf);
  const unexpected = LEVELS.map((level) => {
    const ratio = power / groupCombat(npcGroup(level));
    return { level, ratio, wins: winsAgainst(team, level) };
  }).filter(({ ratio, wins }) => (ratio <= 0.5 && wins > 0) || (ratio >= 1 && wins <= 0.5) || (ratio >= 2 && wins < 1));
  expect(unexpected).toEqual([]);
});

/** The campaign's next battle lies behind supplies. */
const stage = new World().player('captain').data.userData.threadData.threadId! + 1;

test.each([
  ['threadHandler.joinEngagement', { id: 1, mapId: `1_${stage}_1_0` }],
  ['cracksHandler.battle', { chapterId: 4, lev: 6 }],
  ['virtualDrillHandler.battleStart', { pveType: 1, pveLayer: 118 }],
  ['wizardTrialHandler.battleStart', { type: 1, floor: 12 }],
  ['snowSecretHandler.battleStart', { floorId: 110 }],
])('the sample player finds his match where he stands: %s', (route, sent) => {
  const player = new World().player('captain');
  player.data.userData.threadData.threadId = stage;
  answer(routes.get(`game.${route}`)!, player, sent);
  const [running] = runningBattles(player).values();
  const { winTeamId, result } = running.battleData;
  expect([winTeamId, result[0].round > 2]).toEqual([1, true]);
});

test('a team begins each fight anew', () => {
  const team = teamOf('captain');
  const totals = [1, 2].map(() => fight(team, npcTeam(npcGroup(100)), '', random('again')).heroDataArr1);
  expect(totals[1]).toEqual(totals[0]);
});

test.each(['speed', 'hitMagic'] as const)('enemies keep up with players, so that more %s changes fights', (what) => {
  const weakens: Effect = { when: 'hit', what: 'atk', lowers: true, whom: 'target', by: 20, lasts: 1 };
  const [before, after] = [0, 20].map((by) => {
    const team = withEffects(teamOf('captain'), [weakens, { what, by }]);
    return [0, 1, 2].map((lineUp) => fight(team, npcTeam(npcGroup(130, lineUp)), '', random('more')).heroDataArr1);
  });
  expect(after).not.toEqual(before);
});

test('the right races make up for some tenths of power', () => {
  const team = teamOf('captain', 0.5);
  const chosen = withHalos({ ...team, heroes: team.heroes.map((unit) => ({ ...unit, race: 4 })) });
  const fearing = (enemies: Team): Team => withEffects(enemies, [weakTo({ race: 4 })]);
  expect(winsAgainst(team, 100)).toBeLessThan(0.2);
  expect(winsAgainst(chosen, 100, fearing)).toBeGreaterThan(0.5);
});
