/*
 * Repeats the requests that strengthen a player and checks that each step alters something a
 * battle is computed from. A player with everything in use is built first; then ship, hunt teams,
 * helpers and units are computed before and after a step and compared by value. Steps that changed
 * nothing come back as labels, and the tests expect none. One test goes through the routes in
 * `RAISES`, the other takes a unit of each kind through its levels and stars.
 */
import { isEqual, mapValues } from 'es-toolkit';
import { beforeEach, expect, test } from 'vitest';
import { ConfigManager } from '@/core/ConfigManager';
import { answer } from '../args';
import type { Body } from '../feature';
import { huntTeams } from '../features/modes/hunt';
import { standInFor, starRows } from '../features/units/unitGrowth';
import { topStar, UNITS } from '../features/units/units';
import type { ItemAmount, Player } from '../player';
import { own, RAISES, sentBy, untilRefused } from '../raises';
import { config, routes, World } from '../world';
import { attributesOf } from './attributes';
import { effectsOf } from './effects';
import { shipCombat } from './ship';
import { helpersOf } from './teams';

/** Somebody with a unit of each kind and all that can strengthen them, each thing in use somewhere. */
function wellEquipped(): Player {
  const player = new World().player('captain');
  own(player, 1e9);
  player.gain(UNITS.map(([id]) => ({ id, num: 1 })));
  const { bagData } = player.data;
  const units = Object.keys(bagData.heroMap);
  for (const [map, field] of [
    ['driverMap', 'driverIdAlias'],
    ['pibroMap', 'pibroIdAlias'],
  ]) {
    // The i-th companion goes to the i-th unit. There must be at least as many units as
    // companions, since `Object.assign` throws on an undefined target.
    const companions = Object.keys(bagData[map] as object);
    for (const [i, key] of companions.entries()) Object.assign(bagData.heroMap[units[i]], { [field]: key });
  }
  const worn = (map: 'equipMap' | 'chipMap') => mapValues(bagData[map], ({ id, idAlias }) => ({ id, idAlias, pos: 0 }));
  const groups = mapValues(player.data.userData.reformData as object, (_, groupId) => ({ groupId: Number(groupId) }));
  const cores = Object.fromEntries([1, 2, 3].map((type) => [type, { type, exclusiveId: type }]));
  // All units get the same two objects, not copies: a write into one unit's `reformMap` would show
  // in the others.
  for (const unit of Object.values(bagData.heroMap)) Object.assign(unit, { reformMap: groups, exclusiveMap: cores });
  const heroIdAliasList = UNITS.map(([id]) => `${id}`);
  const heroMap = Object.fromEntries(UNITS.map(([heroId]) => [heroId, { heroId }]));
  player.changeUser({ pveHuntData: { heroMap }, commonCountData: { atkAndDefMap: { '21-1': [{ heroIdAliasList }] } } });
  Object.assign(bagData.heroMap.h_1, { wearEquipMap: worn('equipMap'), wearChipMap: worn('chipMap') });
  return player;
}

/** Everything that a fight is made of, each part by itself. */
function partsOf(player: Player, { tacticsId = 1 }: Body): Record<string, () => unknown> {
  // The tactic is taken from the request under test, so raising tactic 2 is measured with
  // `tacticsType` 2. A request without one is measured with 1.
  const queue = {
    techId: 1,
    tacticsType: Number(tacticsId),
    reinforceIdList: Object.values(player.data.bagData.reinforceMap).map(({ reinforceId }) => reinforceId),
    exSkillList: [1, 2, 3, 4, 5, 6],
  };
  const battle = { scene: 1, ...queue };
  return {
    ship: () => shipCombat(player),
    hunt: () => huntTeams(player),
    helpers: () => helpersOf(player, queue),
    ...mapValues(player.data.bagData.heroMap, ({ idAlias }) => () => {
      // Looked up at each call rather than captured, so that a unit object which a step has
      // replaced in the map is still seen.
      const unit = player.data.bagData.heroMap[idAlias];
      return [attributesOf(player, unit, battle), effectsOf(player, unit, battle)];
    }),
  };
}

/** The steps after which everything is as it was. */
function idleSteps(player: Player, name: string, body: Body, act: () => void): string[] {
  const idle: string[] = [];
  let parts = partsOf(player, body);
  let before = mapValues(parts, (look) => look());
  let step = 0;
  untilRefused(() => {
    act();
    step++;
    const after = mapValues(parts, (look) => look());
    const changed = Object.keys(parts).find((part) => !isEqual(before[part], after[part]));
    // The third idle step of `level` with an empty body is noted as `level {} 3`.
    if (!changed) idle.push(`${name} ${JSON.stringify(body)} ${step}`);
    // What a first step has changed the others do as well.
    else parts = { [changed]: parts[changed] };
    // Has to hold the same keys as `parts`, or the next comparison would set a value against
    // undefined. Until a first change is found, the whole set stays under watch.
    before = changed ? { [changed]: after[changed] } : after;
  });
  return idle;
}

/**
 * The body is copied because the same one is sent again for each step; a handler that sets fields
 * on it must not affect the next request.
 */
const send = (player: Player, route: string, body: Body): void =>
  void answer(routes.get(`game.${route}`)!, player, { ...body });

beforeEach(() => ConfigManager.getInstance().useArchive(config().archive));

/** What these bring is seen elsewhere. */
const OTHERWISE: Record<string, string> = {
  'workShopHandler.upGrade': 'more production',
  'shipHandler.openTechLock': 'a tech to learn skills of',
  'driverHandler.levelUp': 'lessons and a skill with the last level',
  'bagHandler.openSyncHeroLimit': 'a slot more',
};

test('each step of what players raise changes what their teams fight with', () => {
  const player = wellEquipped();
  const routesOf = RAISES.flatMap(([names, args = {}]) => names.split(' ').map((route) => [route, args] as const));
  // One player serves for all routes, so what earlier ones raised stays in place for later ones.
  // `sentBy` is asked when a route's turn comes, and lists its bodies before the first is sent.
  const idle = routesOf
    .filter(([route]) => !(route in OTHERWISE))
    .flatMap(([route, args]) =>
      sentBy(player, args).flatMap((body) => idleSteps(player, route, body, () => send(player, route, body))),
    );
  expect(idle).toEqual([]);
});

test.each(UNITS.map(([id, , , , , , name]) => [name, id] as const))('%s grows with each level and star', (_, id) => {
  const player = wellEquipped();
  const { idAlias: heroId } = Object.values(player.data.bagData.heroMap).findLast((unit) => unit.id === id)!;
  const unit = () => player.data.bagData.heroMap[heroId];
  const idle = idleSteps(player, 'level', {}, () => {
    const { level, steps } = unit();
    // With `steps` 0 the level rises up to 20; there 20 < 20 fails and the other route is sent.
    // Once `steps` is 1, levels go on to 40.
    if (level < 20 * (steps + 1)) send(player, 'heroHandler.heroUpLevel', { heroId, addLevel: 1 });
    else send(player, 'heroHandler.heroSteps', { heroId });
  });
  const [first] = starRows.filter(({ bid }) => bid === id);
  const stars = idleSteps(player, 'star', {}, () => {
    const { need1, need2 } = starRows.find((row) => row.bid === id && row.star === unit().star)!;
    const [copies] = need1 as unknown as ItemAmount[];
    const [others] = need2 as unknown as { star: number; num: number }[];
    if (copies) player.gain([copies]);
    const spare = Object.values(player.data.bagData.heroMap).filter(
      (one) => one.id === id && one.idAlias !== heroId && one.star === first.star,
    );
    // Taken from the end of the spare ones: a need of 2 gives the last two. The unit itself was
    // filtered out above, so it can't be spent on its own star.
    const cost1 = spare.slice(-(copies?.num ?? 1)).map((one) => one.idAlias);
    const cost2 = Array(others?.num ?? 0).fill(standInFor(others?.star ?? 3));
    send(player, 'heroHandler.heroUpStar', { costs: [{ heroId, cost1, cost2 }] });
  });
  expect([...idle, ...stars]).toEqual([]);
  // An empty list of idle steps would also result if no step had been taken at all, so the star
  // reached is checked, too.
  expect(unit().star).toBeGreaterThanOrEqual(topStar(UNITS.find(([own]) => own === id)![3]));
});
