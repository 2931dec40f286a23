/*
 * Checks the attribute bonuses that drivers, relics, guild studies, honour titles, merits, robots
 * and the academy give. The tables are loaded once with a few small rows, while the player's state
 * is set inside the tests through own and is, then read by the bonus functions from the shared
 * services. Results are in unit form, where crit 100 becomes 0.01 and hp_max becomes hpMax, except
 * those of the relic functions, which keep raw table values.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import '@/bag/bagData';
import type { BagRecord } from '@/bag/bagData';
import { Invoke } from '@/core/services';
import { clearPlayer } from '@/net/loginData';
import type { UserInfo } from '@/player/userInfo';
import { useTables } from '@/testing/tables';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { calcMilitaryCollegeAdded, getMilitaryCollegeInheritAdded } from './academy/academyBonuses';
import './artifacts/revStudyData';
import { getStudyProAdded } from './commander/studyBonuses';
import { getAllDriverAdded, getDressDriverAdded } from './driver/driverBonuses';
import { getHonorAdded, getHonorCarrierAdded } from './merit/honourBonuses';
import { getMeritoriousAttrAdded } from './merit/meritBonuses';
import './pilot/pilotData';
import { getReinforceHeroAttrAdded } from './reinforce/reinforceBonuses';
import { getPilotFetterInfos, getSinglePilotAttr } from './relic/relicAttributes';

const { userData, bagData } = Invoke;
/**
 * About eleven and a half days ahead, so a title that ends then is still running.
 */
const LATER = Date.now() + 1e9;

beforeAll(() =>
  useTables({
    system_open: [178, 222, 248, 1023].map((id) => ({ id, condition: 'level=0' })),
    skillPassive: [
      { id: 60, value: { hp_max: 'x*10', crit: 300 } },
      { id: 61, value: { atk: 'x*10+7' } },
    ],
    driver: [
      { id: 4, lev: 1, pram: [{ atk: 1 }, { crit: 100 }], skill1: 61, skill2: '', skill3: '', skill4: 60 },
      { id: 4, lev: 2, pram: [{ atk: 50 }] },
    ],
    pilot: [{ id: 1, step_type: 10, lev_type: 20, fetterid: 30, fetter_pilot_id: [1, 2] }],
    pilot_star: [
      { id: 1, star: 1, pram: [{ atk: 100 }, { hp_max: 1000 }] },
      { id: 1, star: 3, pram: [{ atk: 300 }] },
    ],
    pilot_lev_step: [
      { id: 10, lev: 10, percent: 500 },
      { id: 10, lev: 20, percent: 700 },
      { id: 10, lev: 30, percent: 900 },
    ],
    pilot_lev: [{ type: 20, lev: 25, base_attr: [{ atk: 11 }, { crit: 50 }] }],
    pilot_fetter: [
      { id: 30, star: 1, attr_up: 'atk,1000', desc: 'first' },
      { id: 30, star: 2, attr_up: 'atk,2000', desc: 'second' },
    ],
    command_knowledge: [
      { type: 1, lev: 1, atr: [{ atk: 5, atk_per: 100 }] },
      { type: 2, lev: 3, atr: [{ atk: 8 }] },
    ],
    command_upgrade: [{ camp: 2, type: 6, lev: '4', atr: [{ atk: 10 }] }],
    honorConfig: [
      { id: 1, group: 1, time: 0, hp_max: 10, hp_max_per: 100, atk: '', atk_per: '', speed: 1, is_add_leader_attr: 1 },
      { id: 2, group: 1, time: 5, hp_max: 20, hp_max_per: 0, atk: 0, atk_per: 0, speed: 0, is_add_leader_attr: 0 },
      { id: 3, group: 2, time: 5, hp_max: 40, hp_max_per: 0, atk: 0, atk_per: 0, speed: 0, is_add_leader_attr: 0 },
    ],
    meritorious_lev: [{ lev: 5, skill_id: [60, 61, 62] }],
    meritorious_skill: [
      { skill_id: 60, skill_pos: 1, unlock_lev: 5 },
      { skill_id: 61, skill_pos: 4, unlock_lev: 1 },
      { skill_id: 62, skill_pos: 2, unlock_lev: 6 },
    ],
    reinforce_robot_lev: [{ id: 1, lev: 2, value: [{ atk_per: 10 }] }],
    militaryCollegeInherit: [{ skillid: 70, attribute: { crit: 100 } }],
    militaryCollegeSkill: [
      { id: 1, type: 1, attribute: [{ atk: 2, atk_per: 100 }] },
      { id: 2, type: 3, attribute: [{ atk: 99 }] },
    ],
  }),
);

const unit = (state: Partial<HeroRecord> = {}): HeroRecord =>
  ({ id: 7, idAlias: 'h_1', race: 2, ...state }) as HeroRecord;
const own = (data: object): void => bagData.mergeBagData(data as Partial<BagRecord>, true);
const is = (info: object): void => userData.setUserInfo(info as Partial<UserInfo>, false);

// The player's state is shared and merged into, so a title or relic of one test would count in the
// next without this reset.
beforeEach(clearPlayer);

test('a driver has his last skill from his highest level on', () => {
  const learnAttr = [{ id: 'def', value: 2 }];
  own({ driverMap: { d_1: { id: 4, level: 1, learnAttr }, d_2: { id: 4, level: 2 } } });
  // Both drivers bring the level 1 row, 1 + 1 and 100 + 100; the 50 of level 2 is left out.
  expect(getAllDriverAdded()).toEqual({ atk: 2, crit: 0.02 });
  expect(getDressDriverAdded(unit({ driverIdAlias: 'd_1' }))).toEqual({ atk: 7, def: 2 });
  // Skill 60 joins at level 2 with x at 0, hence hpMax 0 and crit 300 as 0.03.
  expect(getDressDriverAdded(unit({ driverIdAlias: 'd_2' }))).toEqual({ atk: 7, hpMax: 0, crit: 0.03 });
  expect(getDressDriverAdded(unit({ driverIdAlias: 'd_gone' }))).toEqual({});
});

test('a relic counts by its star, its level and its active bonds', () => {
  expect(getSinglePilotAttr({ id: 1 })).toEqual({ atk: 100, hp_max: 1000 });
  // Level 25 has reached the step at 20 but not that at 30, so the star's 300 grows by 7% to 321;
  // the level row adds 11 and crit 50.
  expect(getSinglePilotAttr({ id: 1, star: 3, level: 25 })).toEqual({ atk: 321 + 11, crit: 50 });
  own({ pilotMap: { js_1: { id: 1, star: 3 }, js_2: { id: 2, star: 1 } } });
  // No level step is reached at 5, but the bond of relics 1 and 2 now adds 10%: 300 becomes 330.
  // Its second stage stays off, as relic 2 has only star 1.
  expect(getSinglePilotAttr({ id: 1, star: 3, level: 5 })).toEqual({ atk: 330 });
  const fetterDescArr = [
    { desc: 'first', isFetterUp: true },
    { desc: 'second', isFetterUp: false },
  ];
  expect(getPilotFetterInfos(1)).toEqual({ fetterAttr: { atk: 1000 }, fetterDescArr });
});

test('studies count in a guild, the later one of each attribute', () => {
  is({ commandKnowledgeData: { knowledgeTypeMap: { 1: 1, 2: 3 }, commandTypeMap: { 2: { 6: 4, 5: 0 } } } });
  expect(getStudyProAdded(unit())).toEqual({});
  is({ guildId: 1 });
  // The 8 of type 2 replaces the 5 of type 1 and the camp's 10 comes on top, while atk_per, set
  // only by type 1, stays. Race 1 has no camp row and misses the 10.
  expect(getStudyProAdded(unit())).toEqual({ atk: 18, atkPer: 0.01 });
  expect(getStudyProAdded(unit({ race: 1 }))).toEqual({ atk: 8, atkPer: 0.01 });
});

// Title 2 outranks title 1 in their group while it runs. Of the three only title 1 counts for the
// carrier, so being outranked takes its 10 away there too.
test.each([
  ['the highest of a group', { 1: 0, 2: LATER }, 20, 0],
  ['the next one when that is over', { 1: 0, 2: 1 }, 10, 10],
  ['one of each group', { 1: 0, 3: LATER }, 50, 10],
])('honour titles: %s', (_, titleMap, hpMax, ofCarrier) => {
  is({ titleMap });
  expect(getHonorAdded().hpMax).toBe(hpMax);
  expect(getHonorCarrierAdded().hpMax).toBe(ofCarrier);
});

test('merits, robots and the academy, whose skills count without a missing one', () => {
  is({
    meritoriousData: { level: 5 },
    militaryCollegeData: {
      instructorMap: { 1: { skillMap: { 1: { skill: 1 }, 2: { skill: 2 }, 3: { skill: 99 } } }, 2: {} },
    },
  });
  own({ reinforceMap: { 1: { reinforceId: 1, level: 2 }, 2: { reinforceId: 1, level: 9 } } });
  // At level 5 skill 60 counts with x at 1; skill 62 opens at 6, and skill 61 in position 4 is
  // left out although its level is reached.
  expect(getMeritoriousAttrAdded()).toEqual({ hpMax: 10, crit: 0.03 });
  expect(getReinforceHeroAttrAdded()).toEqual({ atkPer: 0.001 });
  const college = userData.getUserInfo().militaryCollegeData!;
  const sums = [undefined, 1, 2].map((only) => calcMilitaryCollegeAdded(college, 'attribute', only));
  // Skill 2 is of another type and skill 99 has no row, so only skill 1 counts: as a whole, then
  // its percentage alone, then its flat part alone.
  expect(sums).toEqual([{ atk: 2, atkPer: 0.01 }, { atkPer: 0.01 }, { atk: 2 }]);
  expect(getMilitaryCollegeInheritAdded(unit({ inheritSkillId: 70 }))).toEqual({ crit: 0.01 });
});
