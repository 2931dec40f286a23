/*
 * Checks what the bonus getters return against small tables and player data set by hand. The
 * tables are installed once for all tests, while clearPlayer runs before each of them, so a test
 * sets the player state that it needs by itself. Expected values are in the keys of units with
 * rates as fractions: a table rate of 100 comes out as 0.01.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import type { BagRecord } from '@/bag/bagData';
import { Invoke } from '@/core/services';
import { clearPlayer } from '@/net/loginData';
import type { UserInfo } from '@/player/userInfo';
import { useTables } from '@/testing/tables';
import type { HeroRecord } from '../data/HeroRecord';
import '../data/heroData';

const { heroData, userData, bagData, syncData, cloudSyncData, fetterData } = Invoke;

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
  }),
);

/**
 * Unit 7 is the one that the reform and collection rows name. `state` is spread last, so a test
 * can replace even the id.
 */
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
  // e_2 is in the bag but has no `attr`, so it is passed over whole, its skill included; e_gone is
  // not in the bag at all.
  const wearEquipMap = {
    e_1: { idAlias: 'e_1', pos: 1 },
    e_2: { idAlias: 'e_2', pos: 2 },
    e_gone: { idAlias: 'e_gone', pos: 3 },
  };
  expect(heroData.getHeroChipAdded(unit({ wearChipMap }))).toEqual({ atk: 5, atkPer: 0.01 });
  // hpMax is 5 from e_1 itself plus 20 from skill 60, whose 'x*10' is taken at the level 2 that
  // equip_skill_group names. crit is 100 + 300 = 400 ten-thousandths.
  expect(heroData.getHeroEquipAdded(unit({ wearEquipMap }))).toEqual({ hpMax: 25, crit: 0.04 });
});

test('reform, refit and skin', () => {
  expect(heroData.getHeroReMakeAdded(unit({ reformLev: 2 }))).toMatchObject({ addAtk: 20, addHp: 30 });
  // No row of `reform` has the id 8, so there is no group to look a level up in.
  expect(heroData.getHeroReMakeAdded(unit({ id: 8, reformLev: 2 }))).toEqual({});
  // Skill 1 counts at level 1, with 10 hp and 300 crit. Skill 2 is at level 0 and has to be
  // skipped, since its 'x*10+7' would give 7 atk even there.
  expect(heroData.getHeroRefitAttr(unit({ repackMap: { 5: { 1: 1, 2: 0 } } }))).toEqual({ hpMax: 10, crit: 0.03 });
  expect(heroData.getHeroRefitAttr(unit({ repackMap: {} }))).toEqual({});
  const skin = { skinPercentAttr: { atkPer: 0.05 }, skinFixValueAttr: { atk: 9 } };
  expect(heroData.getSkinAttrAdded(unit({ skin: 8 }))).toEqual(skin);
});

test('what the atlas adds', () => {
  is({
    atlasData: { level: 2, data: { 7: { userProMap: { 9: 6 } } } },
    collectionData: { heroCollectionMap: { 7: { lev: 1 }, 8: { lev: 0 } } },
  });
  // Six gifts were given, but add_limit stops at 4, so atk is 4 * 3 = 12.
  expect(heroData.getAtlasGiftAdded(unit())).toEqual({ atk: 12 });
  expect(heroData.getDataCollectAdded()).toEqual({ atk: 4, atkPer: 0.02 });
  expect(heroData.getCollectionLvAttrAdded()).toEqual({ addAtk: 6, addDef: 1, addHp: 2 });
});

test('sync links raise their own amounts', () => {
  expect(heroData.getSyncAdded()).toEqual({});
  syncData.initData({ syncLevel: 1, bonusMaxLevel: 2 });
  // Two extra levels make the percentage 600 + 2 * 50 = 700, and 300 * 1.07 = 321. speed is 2 * 2
  // and, like def, has no percentage of its own.
  expect(heroData.getSyncAdded()).toEqual({ atk: 321, def: 50, speed: 4 });
});

test('cloud sync counts by the last link level, and what is active of the next', () => {
  cloudSyncData.initData({ syncLevel: 3, linkLevel: 2, linkActiveMap: { add_atk: 1 }, syncStepMap: { 2: 5 } });
  // Sync level 3 gives 1 hp, 2 atk and 3 def. Link level 1 adds 10 to each but atk, which is
  // active and so already takes the 20 of level 2.
  expect(heroData.getHeroCloudAdded()).toEqual({ addHp: 11, addAtk: 22, addDef: 13, atkPer: 0.01 });
  cloudSyncData.initData({ linkLevel: 3, linkActiveMap: {} });
  // All three now take the 20 of link level 2. The sync level was not passed again, yet its 1, 2
  // and 3 are still in the sums.
  expect(heroData.getHeroCloudAdded()).toMatchObject({ addHp: 21, addAtk: 22, addDef: 23 });
});

test('bonds count as often as they are active', () => {
  fetterData.setFetterInfo({ starActiveCountMap: { 1: 3 } });
  expect(heroData.getFetterAdded()).toEqual({ hpMax: 30, atk: 15, speed: 0, def: 3 });
});
