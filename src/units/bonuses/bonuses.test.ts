import { beforeAll, beforeEach, expect, test } from 'vitest';
import type { BagRecord } from '@/bag/bagData';
import { Invoke } from '@/core/services';
import { clearPlayer } from '@/net/loginData';
import type { UserInfo } from '@/player/userInfo';
import '@/fleet/artifacts/revStudyData';
import '@/fleet/pilot/pilotData';
import { useTables } from '@/testing/tables';
import type { HeroRecord } from '../data/HeroRecord';
import '../data/heroData';

const { heroData, userData, bagData, syncData, cloudSyncData, fetterData } = Invoke;
const LATER = Date.now() + 1e9;

beforeAll(() =>
  useTables({
    system_open: [178, 222, 248, 1023].map((id) => ({ id, condition: 'level=0' })),
    tactics_chip_attr: [{ id: 1, attr_fixed: { atk: 5 }, attr_per: { atk_per: 100 } }],
    equip_skill_group: [{ skill_id: 60, skill_lv: 2 }],
    skillPassive: [
      { id: 60, value: { hp_max: 'x*10', crit: 300 } },
      { id: 61, value: { atk: 'x*10+7' } },
    ],
    reform: [{ id: 7, group: 3 }],
    reform_inlay: [{ group: 3, lv: 2, add_atk: 20, add_hp: 30, add_def: '' }],
    awaken_skill: [
      { id: 1, type: 5, skillId: 60 },
      { id: 2, type: 5, skillId: 61 },
      { id: 3, type: 6, skillId: 61 },
    ],
    hero_skin: [{ id: 8, skin: 8, attr: { atk: 9, atk_per: 500 } }],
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
    heroDataItem: [{ item_id: 9, add_stats: [{ atk: 3 }], add_limit: 4 }],
    heroDataLevel: [{ id: 2, add_stats: [{ atk: 4 }], add_hpper: [{ atk_per: 200 }] }],
    heroalbum: [{ hero_id: 7, lev: 1, add_atk: 6, add_def: 1, add_hp: 2 }],
    syncBonus: [{ id: 1, add_stats: { atk: 300, def: 50 }, add_hpper: { atk_per: 600 } }],
    syncConfig: [
      { id: 'bonus_extra_attr_per', name: [{ atk_per: 50 }] },
      { id: 'bonus_extra_attr', name: [{ speed: 2 }] },
    ],
    sync_lev: [{ lev: 3, add_hp: 1, add_atk: 2, add_def: 3 }],
    sync_link: [
      { lev: 1, add_hp: 10, add_atk: 10, add_def: 10 },
      { lev: 2, add_hp: 20, add_atk: 20, add_def: 20 },
    ],
    sync_steps: [{ type: 2, steps_lev: 5, attr: { atk_per: 100 } }],
    heroFettersattr: [{ id: 1, hp_max: 10, atk: 5, speed: 0, def: 1 }],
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

beforeEach(clearPlayer);

test('gear that is gone adds nothing', () => {
  own({
    chipMap: { c_1: { id: 1 } },
    equipMap: {
      e_1: { id: 1, attr: [{ id: 'hpMax', value: 5 }], secondAttrArr: [{ id: 'crit', value: 100 }], skill: [60] },
      e_2: { id: 1, skill: [60] },
    },
  });
  const wearChipMap = { c_1: { idAlias: 'c_1', pos: 0 }, c_gone: { idAlias: 'c_gone', pos: 1 } };
  const wearEquipMap = {
    e_1: { idAlias: 'e_1', pos: 1 },
    e_2: { idAlias: 'e_2', pos: 2 },
    e_gone: { idAlias: 'e_gone', pos: 3 },
  };
  expect(heroData.getHeroChipAdded(unit({ wearChipMap }))).toEqual({ atk: 5, atkPer: 0.01 });
  expect(heroData.getHeroEquipAdded(unit({ wearEquipMap }))).toEqual({ hpMax: 25, crit: 0.04 });
});

test('reform, refit and skin', () => {
  expect(heroData.getHeroReMakeAdded(unit({ reformLev: 2 }))).toMatchObject({ addAtk: 20, addHp: 30 });
  expect(heroData.getHeroReMakeAdded(unit({ id: 8, reformLev: 2 }))).toEqual({});
  expect(heroData.getHeroRefitAttr(unit({ repackMap: { 5: { 1: 1, 2: 0 } } }))).toEqual({ hpMax: 10, crit: 0.03 });
  expect(heroData.getHeroRefitAttr(unit({ repackMap: {} }))).toEqual({});
  const skin = { skinPercentAttr: { atkPer: 0.05 }, skinFixValueAttr: { atk: 9 } };
  expect(heroData.getSkinAttrAdded(unit({ skin: 8 }))).toEqual(skin);
});

test('a driver has his last skill from his highest level on', () => {
  const learnAttr = [{ id: 'def', value: 2 }];
  own({ driverMap: { d_1: { id: 4, level: 1, learnAttr }, d_2: { id: 4, level: 2 } } });
  expect(heroData.getAllDriverAdded()).toEqual({ atk: 2, crit: 0.02 });
  expect(heroData.getDressDriverAdded(unit({ driverIdAlias: 'd_1' }))).toEqual({ atk: 7, def: 2 });
  expect(heroData.getDressDriverAdded(unit({ driverIdAlias: 'd_2' }))).toEqual({ atk: 7, hpMax: 0, crit: 0.03 });
  expect(heroData.getDressDriverAdded(unit({ driverIdAlias: 'd_gone' }))).toEqual({});
});

test('a relic counts by its star, its level and its active bonds', () => {
  expect(heroData.getSinglePilotAttr({ id: 1 })).toEqual({ atk: 100, hp_max: 1000 });
  expect(heroData.getSinglePilotAttr({ id: 1, star: 3, level: 25 })).toEqual({ atk: 321 + 11, crit: 50 });
  own({ pilotMap: { js_1: { id: 1, star: 3 }, js_2: { id: 2, star: 1 } } });
  expect(heroData.getSinglePilotAttr({ id: 1, star: 3, level: 5 })).toEqual({ atk: 330 });
  const fetterDescArr = [
    { desc: 'first', isFetterUp: true },
    { desc: 'second', isFetterUp: false },
  ];
  expect(heroData.getPilotFetterInfos(1)).toEqual({ fetterAttr: { atk: 1000 }, fetterDescArr });
});

test('studies count in a guild, the later one of each attribute', () => {
  is({ commandKnowledgeData: { knowledgeTypeMap: { 1: 1, 2: 3 }, commandTypeMap: { 2: { 6: 4, 5: 0 } } } });
  expect(heroData.getStudyProAdded(unit())).toEqual({});
  is({ guildId: 1 });
  expect(heroData.getStudyProAdded(unit())).toEqual({ atk: 18, atkPer: 0.01 });
  expect(heroData.getStudyProAdded(unit({ race: 1 }))).toEqual({ atk: 8, atkPer: 0.01 });
});

test.each([
  ['the highest of a group', { 1: 0, 2: LATER }, 20, 0],
  ['the next one when that is over', { 1: 0, 2: 1 }, 10, 10],
  ['one of each group', { 1: 0, 3: LATER }, 50, 10],
])('honour titles: %s', (_, titleMap, hpMax, ofCarrier) => {
  is({ titleMap });
  expect(heroData.getHonorAdded().hpMax).toBe(hpMax);
  expect(heroData.getHonorCarrierAdded().hpMax).toBe(ofCarrier);
});

test('what the atlas adds', () => {
  is({
    atlasData: { level: 2, data: { 7: { userProMap: { 9: 6 } } } },
    collectionData: { heroCollectionMap: { 7: { lev: 1 }, 8: { lev: 0 } } },
  });
  expect(heroData.getAtlasGiftAdded(unit())).toEqual({ atk: 12 });
  expect(heroData.getDataCollectAdded()).toEqual({ atk: 4, atkPer: 0.02 });
  expect(heroData.getCollectionLvAttrAdded()).toEqual({ addAtk: 6, addDef: 1, addHp: 2 });
});

test('sync links raise their own amounts', () => {
  expect(heroData.getSyncAdded()).toEqual({});
  syncData.initData({ syncLevel: 1, bonusMaxLevel: 2 });
  expect(heroData.getSyncAdded()).toEqual({ atk: 321, def: 50, speed: 4 });
});

test('cloud sync counts by the last link level, and what is active of the next', () => {
  cloudSyncData.initData({ syncLevel: 3, linkLevel: 2, linkActiveMap: { add_atk: 1 }, syncStepMap: { 2: 5 } });
  expect(heroData.getHeroCloudAdded()).toEqual({ addHp: 11, addAtk: 22, addDef: 13, atkPer: 0.01 });
  cloudSyncData.initData({ linkLevel: 3, linkActiveMap: {} });
  expect(heroData.getHeroCloudAdded()).toMatchObject({ addHp: 21, addAtk: 22, addDef: 23 });
});

test('bonds count as often as they are active', () => {
  fetterData.setFetterInfo({ starActiveCountMap: { 1: 3 } });
  expect(heroData.getFetterAdded()).toEqual({ hpMax: 30, atk: 15, speed: 0, def: 3 });
});

test('merits, robots and the academy, whose skills count without a missing one', () => {
  is({
    meritoriousData: { level: 5 },
    militaryCollegeData: {
      instructorMap: { 1: { skillMap: { 1: { skill: 1 }, 2: { skill: 2 }, 3: { skill: 99 } } }, 2: {} },
    },
  });
  own({ reinforceMap: { 1: { reinforceId: 1, level: 2 }, 2: { reinforceId: 1, level: 9 } } });
  expect(heroData.getMeritoriousAttrAdded()).toEqual({ hpMax: 10, crit: 0.03 });
  expect(heroData.getReinforceHeroAttrAdded()).toEqual({ atkPer: 0.001 });
  const college = userData.getUserInfo().militaryCollegeData!;
  const sums = [undefined, 1, 2].map((only) => heroData.calcMilitaryCollegeAdded(college, 'attribute', only));
  expect(sums).toEqual([{ atk: 2, atkPer: 0.01 }, { atkPer: 0.01 }, { atk: 2 }]);
  expect(heroData.getMilitaryCollegeInheritAdded(unit({ inheritSkillId: 70 }))).toEqual({ crit: 0.01 });
});
