/*
 * Fights a team against its equal two hundred times, then an improved team against that same
 * equal, and demands that the ends differ and that the wins haven't dropped beyond chance.
 * teamWith builds both from a fresh sample player, fightsOf plays the series, usual keeps the
 * result of the unimproved one, and expectGain compares the two. The archive has to be in place
 * first, since the tests look up table rows.
 */
import { memoize } from 'es-toolkit';
import { beforeAll, expect, test } from 'vitest';
import { ConfigManager } from '@/core/ConfigManager';
import type { TableName } from '@/core/tables';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { random } from '../art/draw/random';
import { MAX_STAR, ROBOTS } from '../features/fleet/reinforce';
import type { BagData, UserData } from '../player';
import { config, World } from '../world';
import { statsOf } from './attributes';
import type { Effect } from './effects';
import { fight, type Team } from './fight';
import { withEffects } from './rules';
import { opposite, playerTeams } from './teams';

/*
 * Whatever makes a team stronger decides fights against its equals, and never against it.
 */

beforeAll(() => ConfigManager.getInstance().useArchive(config().archive));

const FIGHTS = 200;
/** So many of them may go the other way by chance. */
const LUCK = 10;

type More = { queue?: Partial<SavedQueue>; user?: object; unit?: object; bag?: object };

/** The sample player's best units with nobody beside them, but for what is said. Each attribute finds what it is against. */
function teamWith({ queue, user, unit, bag }: More = {}): Team {
  const player = new World().player('captain');
  const { heroIdAliasList } = player.data.userData.commonCountData!.atkAndDefMap!['1-1'][0]!;
  // The queue starts from the units alone, so the ship, robots and EX skills that the player has
  // saved stay out unless `queue` names them.
  const atkAndDefMap = { '1-1': [{ heroIdAliasList, ...queue }] };
  player.changeUser({ ...user, commonCountData: { atkAndDefMap } } as Partial<UserData>);
  const heroMap = unit && Object.fromEntries(heroIdAliasList.map((key) => [key, unit]));
  player.changeBag({ ...bag, ...(heroMap && { heroMap }) } as Partial<BagData>);
  return withEffects(playerTeams(player, 1)[0], [
    { what: 'hitMagicR', by: 50 },
    { what: 'sacredAtk', by: 200_000 },
  ]);
}

function fightsOf(team: Team, equal: Team): { wins: number; ends: string[] } {
  const enemies = opposite(equal);
  // The seed is the number of the fight, so two series differ by their teams and not by their
  // dice.
  const fights = Array.from({ length: FIGHTS }, (_, i) => fight(team, enemies, '', random(`${i}`)));
  return {
    wins: fights.filter(({ winTeamId }) => winTeamId === 1).length,
    ends: fights.map(({ round, heroDataArr1 }) => [round, ...heroDataArr1!.map((unit) => unit!._hp)].join()),
  };
}

/**
 * memoize goes by the identity of its argument: ALONE and WITH_SHIP are constants so that their
 * 200 fights are fought once, while a new literal costs another series.
 */
const usual = memoize((more: More) => {
  const team = teamWith(more);
  return { team, ...fightsOf(team, team) };
});
const ALONE = {};
/** What the ship does is what some skills go by. */
const WITH_SHIP = { queue: { techId: 1 } };

function expectGain(stronger: Team, than: More = ALONE): void {
  const { team, wins, ends } = usual(than);
  const after = fightsOf(stronger, team);
  expect(after.ends).not.toEqual(ends);
  // If equals win 100 of 200, 91 wins are enough here and 90 fail. That the gain acts at all is
  // shown by the line before.
  expect(after.wins).toBeGreaterThan(wins - LUCK);
}

const AMOUNTS = ['sacredAtk', 'sacredDef'];
test.each(['hull', ...Object.keys(statsOf({}))] as Effect['what'][])('an attribute: %s', (what) => {
  const by = AMOUNTS.includes(what) ? 200_000 : 20;
  expectGain(withEffects(teamWith(), [{ what, by }]));
});

test('each reform that acts', () => {
  const rows = ConfigManager.getInstance().getRowInfos('reform' as TableName) as unknown as Reform[];
  // Keeps the top level of a reform: the row after it has `lev` 0 or doesn't exist. Levels 0, 1,
  // 2, 0, 1 leave the 2 and the last 1, so the rows must stay in the table's order.
  for (const { group: groupId, type, lev: level } of rows.filter((row, i) => row.type > 1 && !rows[i + 1]?.lev)) {
    const unit = { reformMap: { [type]: { groupId } } };
    const user = { reformData: { [groupId]: { groupId, level } } };
    expectGain(teamWith({ ...WITH_SHIP, unit, user }), WITH_SHIP);
  }
});
interface Reform {
  group: number;
  type: number;
  lev: number;
}

test.each([1, 2, 3, 4, 5])('the ship with tech %d', (techId) => {
  const tech = { skillList: [], useSkillMap: {}, mode: 1 };
  const { techMap } = new World().player('captain').data.userData.shipData;
  const skillSort = [1, 2, 3, 4, 5, 6, 7, 8, 9];
  const shipData = { techMap: { [techId]: { ...tech, ...techMap[techId], skillSort } } };
  expectGain(teamWith({ queue: { techId }, user: { shipData } }));
});

test.each(ROBOTS.map(([id]) => id))('robot %d, and its last star', (reinforceId) => {
  const idAlias = `r_${reinforceId}`;
  const withStars = (star: number): More => ({
    queue: { reinforceIdList: [reinforceId] },
    bag: { reinforceMap: { [idAlias]: { idAlias, reinforceId, star, level: 1 } } },
  });
  const best = teamWith(withStars(MAX_STAR));
  expectGain(best);
  // The first comparison would pass even if the last star did nothing; here both sides have the
  // robot, one star apart.
  expectGain(best, withStars(MAX_STAR - 1));
});

test.each([1, 2, 3, 4, 5, 6])('EX skill %d', (exId) => {
  const exMap = { [exId]: { level: 5, process: 0 } };
  expectGain(teamWith({ queue: { exSkillList: [exId] }, user: { exSkillData: { exMap } } }));
});
