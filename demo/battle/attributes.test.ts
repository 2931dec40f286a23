import { expect, test, vi } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { checkHeroAttr, checkHeroCombat } from '@/devtools/gm/compareUnit';
import { getHalosAdd, getHalosByRaceArr } from '@/formation/halos';
import { ask } from '@/net/ask';
import { login } from '@/testing/login';
import { allSources } from '@/units/data/bonusSources';
import type { AttrMap, HeroRecord } from '@/units/data/HeroRecord';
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

const worn = (id: number, pos: number) => ({ idAlias: `e_${id}`, id, pos });

/** One of everything: a unit with all that it can carry and become, and what strengthens a player's units together. */
function crew({ data: { bagData, userData } }: Player): void {
  const [driver, pilot, robot] = ['dr_7001', 'js_9701', 'pb_9801'] as const;
  Object.assign(bagData.heroMap.h_1, {
    driverIdAlias: driver,
    pilotIdAlias: pilot,
    pibroIdAlias: robot,
    skin: 234012,
    reformLev: 7,
    repackMap: { 2: { 1: 5, 2: 3, 4: 1 } },
    inheritSkillId: 83014,
    wearEquipMap: Object.fromEntries([5004, 5012, 5022, 5032].map((id, i) => [`e_${id}`, worn(id, i + 1)])),
    exclusiveMap: { 1: { type: 1, exclusiveId: 1 }, 2: { type: 2, exclusiveId: 1 } },
  });
  Object.assign(bagData.heroMap.h_4, { syncLevel: 140, syncHeroSteps: 6 });
  const heroIdAlias = 'h_1';
  Object.assign(bagData.driverMap[driver], { heroIdAlias, level: 5, learnAttr: [{ id: 'crit', value: 300 }] });
  Object.assign(bagData.pilotMap[pilot], { heroIdAlias, level: 12, star: 2 });
  Object.assign(bagData.pibroMap[robot], { heroIdAlias });
  Object.assign(userData.titleMap, { 56: 0 });
  // What a tactic adds is shown with the tactic. This one isn’t open, and adds nothing.
  Object.assign(userData.commonCountData!.atkAndDefMap!['1-1'][0]!, { tacticsType: 6 });
  Object.assign(userData.heroAwokeMap, {
    23401: { exclusiveMap: { 1: { strongLevel: 9 } }, exclusiveData: { starLevel: 0, starExp: 9 } },
  });
  Object.assign(userData.heroFettersData.starActiveCountMap, { 1: 3 });
  Object.assign(bagData.equipMap.e_5004, { skill: [8012, 8033] });
}

test.each([
  ['a beginner', 'newcomer', () => {}],
  // With relics, an academy, an atlas, synced units and all else that adds to units.
  ['a player in mid-game', 'tester', crew],
])('the units of %s fight with what their screens show', async (_, uid, prepare) => {
  const player = demo.player(uid);
  prepare(player);
  await login(uid);
  const { heroDataArr1 } = fightBattle(player, `${BATTLE_SCENE.PVE_SOLO_FORT}_1`, npcGroup(1)).result[0];
  const fighting = heroDataArr1!.map((unit) => ({ hull: unit!.hpMax, key: unit!.idAlias }));
  const shownOf = (key: string) => Invoke.heroData.getDataByIdAlias(key)!.attr;
  await expect
    .poll(() => fighting.map(({ key }) => plainly(shownOf(key))))
    .toEqual(fighting.map(({ key }) => plainly(attributesOf(player, player.data.bagData.heroMap[key]))));
  // Developers see no difference in any part either.
  const complain = vi.spyOn(console, 'error');
  for (const { key } of fighting) {
    for (const command of ['attr', 'combat'] as const) {
      const told = await new Promise<object>((done) =>
        ask('game.debugHandler.gmCmd', { cmd: `${command} ${key}` }, done),
      );
      (command === 'attr' ? checkHeroAttr : checkHeroCombat)(key, told);
    }
  }
  expect(complain).not.toHaveBeenCalled();
  expect(fighting.map(({ hull }) => hull)).toEqual(fighting.map(({ key }) => Math.round(shownOf(key)!.hpMax)));
});

test('that player owns something of whatever adds to units', async () => {
  const player = demo.player('owner');
  crew(player);
  await login('owner');
  const units = Invoke.heroData.getDatas(true);
  const isIdle = ({ read }: { read(unit: HeroRecord): Readonly<AttrMap> }) =>
    units.every((unit) => Object.values(read(unit)).every((value) => value === 0));
  expect(
    allSources()
      .filter(isIdle)
      .map(({ part, read }) => `${part}: ${read}`),
  ).toEqual([]);
});

test.each([
  ['four races', ['h_1', 'h_2', 'h_3', 'h_4', 'h_5']],
  ['two pairs of a race', ['h_1', 'h_4', 'h_2', 'h_9']],
])('a line-up with %s is as much stronger as the line-up screen says', async (_, heroIdAliasList) => {
  const player = demo.player('tester');
  await login();
  player.changeUser({ commonCountData: { atkAndDefMap: { '1-1': [{ heroIdAliasList }] } } });
  const hullIn = (scene: BATTLE_SCENE) =>
    fightBattle(player, `${scene}_1`, npcGroup(1)).result[0].heroDataArr1![0]!.hpMax;
  const races = heroIdAliasList.map((key) => player.data.bagData.heroMap[key].race);
  const { hpMaxPer } = getHalosAdd(getHalosByRaceArr(races));
  const gain = hullIn(BATTLE_SCENE.PVE_VIR) / hullIn(BATTLE_SCENE.PVE_SOLO_FORT) - 1;
  expect([hpMaxPer > 0, gain]).toEqual([true, expect.closeTo(hpMaxPer / 10_000, 3)]);
});

test('privileges of relics count in the battles that they are for, tactics in those of their line-ups', () => {
  const player = demo.player('collector');
  const hullIn = (battle?: { scene: number; tacticsType?: number }) =>
    attributesOf(player, player.data.bagData.heroMap.h_1, battle).hpMax;
  expect(hullIn({ scene: 1 })).toBeGreaterThan(hullIn());
  expect(hullIn({ scene: 11 })).toBe(hullIn());
  expect(hullIn({ scene: 11, tacticsType: 1 })).toBeGreaterThan(hullIn());
});
