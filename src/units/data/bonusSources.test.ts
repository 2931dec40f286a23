/*
 * Checks that a pushed change alone brings a unit's combat up to date, whichever bonus it touches.
 * Each case pushes one change to the logged-in demo player, looks at the total combat before and
 * after, and then compares the stored combat of `h_1` with one reckoned from scratch. Login
 * happens once for all cases, so each starts from what the earlier ones have pushed.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, it, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { login, push } from '@/testing/login';
import { CombatChange } from '@/ui/overlays/CombatChange';
import { totalCombat, watchCombat } from '@/units/growth/combat';
import { mergeAttrAdded } from './attributes';
import { bonusParts } from './bonusSources';

const demo = await useDemo();
const player = demo.player('tester', 1);

beforeAll(() => login());

/**
 * The bag route carries units and what they wear or use, the user route the player's own record;
 * the guild has a route of its own.
 */
const [BAG, USER] = ['on_bag_change', 'on_user_change'];

/** As if nothing had been reckoned before. */
function freshCombat(idAlias: string): number {
  // `bonusParts` reads every source directly and not through the shared sums, so a sum that was
  // kept too long shows up as a difference.
  const unit = Invoke.heroData.getDataByIdAlias(idAlias)!;
  // Scores a copy with its own `attr`, so that the stored record keeps the figures that are under
  // test.
  return Invoke.heroData.getHeroAttrCombat({ ...unit, attr: mergeAttrAdded(...Object.values(bonusParts(unit))) });
}

// Each row holds a label, a route and the change. A new row needs a value that differs from what
// the player has by then, or the total stays the same and the case fails. Awakening goes by unit
// id, as in `heroAwokeMap: { 23401: … }`, and not by `h_1`, because all copies of a unit share it.
it.each<[string, string, object]>([
  ['its level', BAG, { heroMap: { h_1: { level: 125 } } }],
  ['its skin', BAG, { heroMap: { h_1: { skin: 234011 } } }],
  ['its refit', BAG, { heroMap: { h_1: { repackMap: { 1: { 1: 3 } } } } }],
  ['its reform level', BAG, { heroMap: { h_1: { reformLev: 3 } } }],
  ['what it inherits', BAG, { heroMap: { h_1: { inheritSkillId: 83014 } } }],
  ['a core of its equipment', BAG, { heroMap: { h_1: { exclusiveMap: { 1: { type: 1, exclusiveId: 1 } } } } }],
  ['the level of the core', USER, { heroAwokeMap: { 23401: { exclusiveMap: { 1: { strongLevel: 9 } } } } }],
  ['a worn piece', BAG, { equipMap: { e_5004: { attr: [{ id: 'addAtk', value: 2500 }] } } }],
  ['a worn chip', BAG, { chipMap: { c_6002: { id: 6003 } } }],
  ['a driver', BAG, { driverMap: { d_9: { id: 7002, idAlias: 'd_9', level: 1 } } }],
  ['a relic', BAG, { pilotMap: { js_8105: { star: 5 } } }],
  ['the relics of its job', USER, { pilotJobMap: { 2: 30 } }],
  ['an artifact', BAG, { artifactMap: { af_8611: { star: 5 } } }],
  ['a reinforcement robot', BAG, { reinforceMap: { r_7101: { level: 20 } } }],
  ['the reinforcement base', USER, { reinforceCultivateData: { baseLevel: 40 } }],
  ['a bond of robots', USER, { reinforceCultivateData: { teamDataMap: { 1: { level: 4 } } } }],
  ['the commander', USER, { commandKnowledgeData: { commandTypeMap: { 4: { 1: 5 } } } }],
  ['the player', USER, { level: 99 }],
  ['the captain', USER, { userStep: 14 }],
  ['a skill of the captain', USER, { skillLevel: 20 }],
  ['the skin of the captain', USER, { playerSkinData: { skinId: 4 } }],
  ['the ship', USER, { shipData: { level: 90 } }],
  ['a skill of the ship', USER, { shipData: { techMap: { 3: { skillList: [312, 323, 332] } } } }],
  ['the merit', USER, { meritoriousData: { level: 30 } }],
  ['a title', USER, { titleMap: { 5: 0 } }],
  ['recovery', USER, { newWorldData: { recoveryLevel: 4 } }],
  ['sync links', USER, { heroSyncData: { syncLevel: 8 } }],
  ['the club of collectors', USER, { collectData: { clubMap: { 1: { level: 9 } } } }],
  ['cloud sync', USER, { cloudSyncData: { syncLevel: 12 } }],
  ['bonds between units', USER, { heroFettersData: { starActiveCountMap: { 1: 3 } } }],
  ['the academy', USER, { militaryCollegeData: { instructorMap: { 1: { skillMap: { 1: { skill: 83010 } } } } } }],
  ['gifts of the atlas', USER, { atlasData: { data: { 23401: { userProMap: { 2601: 1 } } } } }],
  ['the atlas', USER, { atlasData: { level: 6 } }],
  ['the collection', USER, { collectionData: { heroCollectionMap: { 20401: { lev: 5 } } } }],
  ['the guild', 'on_guild_change', { guildId: 0 }],
])('a unit follows %s by a push alone', async (_, route, change) => {
  // Keeps the overlay from opening and records what it would have been given.
  const shown = vi.spyOn(CombatChange, 'show').mockReturnValue();
  // Has to come before the push, since the old total is needed for the comparison.
  const showChange = watchCombat(totalCombat);
  await push(player, route, change);
  showChange();
  // Takes the latest call, so calls from earlier cases don't matter; without any call this line
  // throws and the case fails.
  const [{ combatOld, combatNew }] = shown.mock.lastCall!;
  // Needed beside the next check: if no source read the pushed field, the stored and the fresh
  // combat would still agree.
  expect(combatNew).not.toBe(combatOld);
  expect(Invoke.heroData.getMap(true).h_1.combat).toBe(freshCombat('h_1'));
});
