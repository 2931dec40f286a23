import { expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import type { AttrMap } from '@/units/data/HeroRecord';
import type { Player } from '../player';
import { useDemo } from '../testing';
import { attributesOf } from './attributes';
import { fightBattle } from './battles';
import { npcGroup } from './monsters';

const demo = await useDemo({ log: () => {} });

/** What counts, without the last digits of fractions. */
const plainly = (attributes: Readonly<AttrMap> = {}) =>
  Object.fromEntries(
    Object.entries(attributes).flatMap(([key, value]) => (value ? [[key, Number(value.toFixed(6))]] : [])),
  );

/** A unit with everybody whom it can carry and a blessed weapon, under a captain with a title. */
function crew({ data: { bagData, userData } }: Player): void {
  const [driver, pilot, robot] = ['dr_7001', 'js_9701', 'pb_9801'] as const;
  Object.assign(bagData.heroMap.h_1!, { driverIdAlias: driver, pilotIdAlias: pilot, pibroIdAlias: robot });
  const heroIdAlias = 'h_1';
  Object.assign(bagData.driverMap[driver]!, { heroIdAlias, level: 5, learnAttr: [{ id: 'crit', value: 300 }] });
  Object.assign(bagData.pilotMap[pilot]!, { heroIdAlias, level: 12, star: 2 });
  Object.assign(bagData.pibroMap[robot]!, { heroIdAlias });
  Object.assign(userData.titleMap, { 56: 0 });
  Object.assign(bagData.equipMap.e_5004!, { skill: [8012, 8033] });
}

test.each([
  ['a beginner', 'newcomer', () => {}],
  // With relics, an academy, an atlas, synced units and all else that adds to units.
  ['a player in mid-game', 'tester', crew],
])('the units of %s fight with what their screens show', async (_, uid, prepare) => {
  const player = demo.player(uid);
  prepare(player);
  await login(uid);
  const { heroDataArr1 } = fightBattle(player, '11_1_1', npcGroup(1)).result[0]!;
  const fighting = heroDataArr1!.map((unit) => ({ hull: unit!.hpMax, key: unit!.idAlias! }));
  const shownOf = (key: string) => Invoke.heroData.getDataByIdAlias(key)!.attr;
  await expect
    .poll(() => fighting.map(({ key }) => plainly(shownOf(key))))
    .toEqual(fighting.map(({ key }) => plainly(attributesOf(player, player.data.bagData.heroMap[key]!))));
  expect(fighting.map(({ hull }) => hull)).toEqual(fighting.map(({ key }) => Math.round(shownOf(key)!.hpMax!)));
});

test('privileges of relics count in the battles that they are for', () => {
  const player = demo.player('collector');
  const hullIn = (scene?: number) => attributesOf(player, player.data.bagData.heroMap.h_1!, scene).hpMax!;
  expect(hullIn(1)).toBeGreaterThan(hullIn());
  expect(hullIn(11)).toBe(hullIn());
});
