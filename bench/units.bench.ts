/*
 * Times two ways of bringing unit attributes up to date and expresses each as a multiple of
 * reckoning some units directly. A run fills the tables and the bag, reckons everything once, then
 * alternates the measured work with the bare reckoning. Being a ratio of two times taken on the
 * same machine, the result depends less on how fast that machine is.
 */
import { Invoke } from '@/core/services';
import '@/features';
import { onBagChange } from '@/bag/bagChange';
import { useTables } from '@/testing/tables';
import type { HeroRecord } from '@/units/data/HeroRecord';

const UNITS = 500;
const TURNS = 1000;

const range = <T>(count: number, make: (index: number) => T): T[] => Array.from({ length: count }, (_, i) => make(i));

/**
 * Only for synchronous work: a promise would be timed up to its return, not to its end.
 */
function timeOf(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/** They add to units as well, but nothing here. */
const NOTHING = {
  captain_skill_lv: [],
  collect: [],
  collect_club: [],
  itemEquip: [],
  mothership_config: [],
  mothership_tech_lev: [{ lev: 0, attr: {} }],
  pilot_job: [],
  player_lv: [{ lv: 1, attr: {} }],
  player_skin: [],
  player_upgrade: [{ step: 1, attr: {} }],
};

/** A player with everything: worn gear, drivers, titles, skills. */
function ownAll(): void {
  const skills = { passiveSkill1: 1, passiveSkill2: 2, passiveSkill3: 3 };
  const attributes = { hp_max: 100, atk: 20, def: 5, hp_max_per: 300, crit: 200 };
  useTables({
    ...NOTHING,
    hero: range(100, (id) => ({ id, race: 1 + (id % 5), ...skills })),
    hero_star: range(100, (bid) => range(10, (star) => ({ bid, star, hp_max: 1000, atk: 100, hpGrow: 50 }))).flat(),
    heroPromotion: range(12, (break_lev) => ({ break_lev, max_lev: 20, add_hp: 100, add_atk: 10 })),
    heroSkillLv: range(10, (star) => ({ star, passiveSkill1_lev: 1, passiveSkill2_lev: 2, passiveSkill3_lev: 3 })),
    public: [{ name: 'hero_skill_unlock', value: [1, 1, 1, 1] }],
    skillPassive: range(4, (id) => ({ id, value: { atk_per: 'x*100+50', hp_max: 'x*20' } })),
    attrConfigBase: ['hp_max', 'atk', 'def', 'speed', 'crit', 'crit_damage'].map((name) => ({ name, scoreEquip: 1 })),
    tactics_chip_attr: [{ id: 1, attr_fixed: attributes, attr_per: attributes }],
    driver: [{ id: 1, lev: 1, score: 100, pram: [attributes], skill1: 1, skill2: 2, skill3: 3, skill4: '' }],
    honorConfig: range(50, (id) => ({ id, group: id % 10, time: 0, hp_max: 5, hp_max_per: 5, atk: 5, atk_per: 5 })),
    system_open: [115, 222, 1023].map((id) => ({ id, condition: 'level=0' })),
  });
  Invoke.userData.setUserInfo({ titleMap: Object.fromEntries(range(50, (id) => [id, 0])) }, false);
  const attr = [{ id: 'hpMax', value: 100 }];
  // Makes slots that point to gear by key. The keys start from 0 for every unit, so all units wear
  // the same pieces, and these must exist in the maps merged below.
  const worn = (kind: string, count: number) =>
    Object.fromEntries(range(count, (i) => [i, { idAlias: `${kind}_${i}` }]));
  // The remainders keep each unit within the tables: ids 0 to 99, steps 0 to 11 and stars 0 to 9
  // all have rows. Unit 250, for example, has id 50, level 51, step 10, star 0 and race 1, the
  // race that hero 50 has in its table.
  const heroMap = range(UNITS, (i) => ({
    id: i % 100,
    idAlias: `h_${i}`,
    num: 1,
    level: 1 + (i % 200),
    syncLevel: 0,
    steps: i % 12,
    star: i % 10,
    race: 1 + (i % 5),
    wearChipMap: worn('c', 2),
    wearEquipMap: worn('e', 6),
    driverIdAlias: `d_${i % 30}`,
  }));
  const mapOf = (kind: string, count: number, record: object) =>
    Object.fromEntries(range(count, (i) => [`${kind}_${i}`, { id: 1, idAlias: `${kind}_${i}`, ...record }]));
  Invoke.bagData.mergeBagData({
    heroMap: Object.fromEntries(heroMap.map((unit) => [unit.idAlias, unit as unknown as HeroRecord])),
    chipMap: mapOf('c', 2, {}) as never,
    equipMap: mapOf('e', 6, { attr, skill: [] }) as never,
    driverMap: mapOf('d', 30, { level: 1 }) as never,
  });
}

const { heroData } = Invoke;

/** How much longer something takes than reckoning so many units one by one. */
function toReckoning(count: number, work: () => void): number {
  ownAll();
  heroData.upateAllHeroAttr();
  // Taken after the full reckoning, so the units compared against are already complete when the
  // timing starts.
  const units = heroData.getDatas(true).slice(0, count);
  // `range` serves as a loop here. Each turn times both sides right after one another, so a slow
  // spell of the machine tends to hit both.
  const ratios = range(TURNS, () => {
    const whole = timeOf(work);
    const bare = timeOf(() => {
      for (const unit of units) heroData.updateSingleHeroAttr(unit, false);
    });
    return whole / bare;
  });
  heroData.stop();
  // The median, at index 500 of the 1000 sorted ratios, so that a few turns interrupted by other
  // work don't move the result.
  return ratios.sort((a, b) => a - b)[TURNS >> 1];
}

/**
 * Reading the units back belongs to the measured work, so anything put off until the next read is
 * counted as well.
 */
function push(): void {
  onBagChange({ heroMap: { h_1: { level: 5 } as HeroRecord } });
  heroData.getDatas(true);
}

export default [
  { name: 'a push of one unit among 500, to reckoning it', goal: 3, run: () => toReckoning(1, push) },
  {
    name: 'what adds to all 500 units changes, to reckoning the 20 that are done at once',
    goal: 3,
    // The work covers all units but is divided by the time for 20, so the goal of 3 allows as long
    // as about 60 single reckonings.
    run: () => toReckoning(20, () => heroData.upateAllHeroAttr()),
  },
];
