import { sum } from 'es-toolkit';
import { int, optional, picks, takes } from '../../args';
import type { Effect, Whom } from '../../battle/effects';
import type { Helper } from '../../battle/fight';
import { lookOf, type Skill } from '../../battle/skills';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import type { Player } from '../../player';
import { giveUp } from './units';

/*
 * Extra skills: who casts them, and what the sample player has learnt.
 */

declare module '../../player' {
  interface UserData {
    exSkillData: { exMap: Record<string, { level: number; process: number }> };
  }
}

const NOT_POSSIBLE = 10_122;
const [STEPS, SHARD] = [5, 10_125];
const TOP_LEVEL = 10;
const stuff = materials(
  ['用于提升EX技能。', 'For raising EX skills.'],
  [[SHARD, 5, 'shard_ex', '战术残页', 'Tactics fragment', 940]],
);
const priceOf = (level: number, step: number) => [{ id: SHARD, num: 20 + level * 12 + step * 4 }];

const LEVELS = Array.from({ length: TOP_LEVEL }, (_, i) => i + 1);

const SKILLS = [
  // id, race, its caster's skeleton, names, what it is for; the sample player's level
  [1, 1, '20405', '天穹审判', 'Judgement of the Sky', '群体伤害', 'Hits all enemies', 6],
  [2, 2, '21401', '极寒领域', 'Frozen Realm', '群体减速', 'Slows the enemy', 4],
  [3, 3, '22406', '潮汐裂斩', 'Tidal Cleave', '单体爆发', 'Breaks one enemy', 2],
  [4, 4, '23401', '永夜降临', 'Nightfall', '削弱敌军', 'Weakens the enemy', 0],
  [5, 4, '23406', '星河协奏', 'Star Concerto', '全队强化', 'Strengthens the team', 1],
  [6, 1, '20402', '赤焰突袭', 'Crimson Raid', '前排打击', 'Hits the front row', 0],
] as const;

const scoreOf = (level: number, race: number): number => 1_800 * level + 400 * race;
/** What the skills that go into battle add to the player's power. */
export function exPower({ data }: Player): number {
  const { exMap } = data.userData.exSkillData;
  const scores = SKILLS.flatMap(([id, race]) => (exMap[id]?.level ? [scoreOf(exMap[id].level, race)] : []));
  return sum(scores.sort((a, b) => b - a).slice(0, 2));
}

/** Whom each of them hits, how hard, and what else it does. */
const STRIKES: Record<number, readonly [whom: Whom, share: number, more?: Effect, cn?: string, en?: string]> = {
  1: ['enemies', 1],
  2: [
    'enemies',
    0.7,
    { what: 'speed', whom: 'enemies', by: 20, lowers: true, lasts: 2 },
    '敌方速度降低',
    'Slows the enemy by',
  ],
  3: ['weakestEnemy', 3],
  4: [
    'enemies',
    0.7,
    { what: 'atk', whom: 'enemies', by: 15, lowers: true, lasts: 2 },
    '敌方攻击降低',
    'Lowers the enemy’s attack by',
  ],
  5: ['first', 1, { what: 'atk', whom: 'team', by: 15, lasts: 2 }, '全队攻击提升', 'Raises the team’s attack by'],
  6: ['front', 1.5],
};
const TARGETS: Partial<Record<Whom, readonly [string, string]>> = {
  enemies: ['所有敌人', 'all enemies'],
  weakestEnemy: ['最虚弱的敌人', 'the weakest enemy'],
  first: ['最前方的敌人', 'the first enemy'],
  front: ['敌方前排', 'the front row'],
};

/** What it deals and repairs at a level. */
const growth = (level: number): number => level * (level + 4);
const strike = (exId: number, level: number): number => Math.round(150 * STRIKES[exId][1] * growth(level));
const repairs = (level: number): number => 120 * growth(level);

const FIRST_ROUND = 3;
/** The steps towards the next level have brought their share of it. */
const between = (at: (level: number) => number, level: number, steps: number): number =>
  at(level) + Math.floor(((at(level + 1) - at(level)) * steps) / STEPS);
const skillAt = (exId: number, level: number, steps = 0): Skill => {
  const [whom, , more] = STRIKES[exId];
  const does: Effect[] = [
    { what: 'harm', whom, of: 'points', by: between((one) => strike(exId, one), level, steps) },
    { what: 'repair', whom: 'team', of: 'points', by: between(repairs, level, steps) },
  ];
  return { id: 1100 + exId, action: 'exSkill', does: more ? [...does, more] : does };
};

/** What a skill does in fights, once each; nothing as long as the player hasn't learnt it. */
export function exSkillOf({ data }: Player, exId: number): Omit<Helper, 'id'>[] {
  const { level = 0, process = 0 } = data.userData.exSkillData.exMap[exId] ?? {};
  return level ? [{ kind: 'exSkill', atk: 0, skill: skillAt(exId, level, process), first: FIRST_ROUND, every: 0 }] : [];
}

function inWords(exId: number): [string, string] {
  const [whom, , more, cn, en] = STRIKES[exId];
  const [cnWhom, enWhom] = TARGETS[whom]!;
  return [
    `召唤支援机体攻击${cnWhom}，造成{0}点伤害，并为全队恢复{1}点生命。${more ? `${cn}${more.by}%，持续${more.lasts}回合。` : ''}`,
    `Calls in a unit that deals {0} damage to ${enWhom} and repairs the team by {1}.${more ? ` ${en} ${more.by}% for ${more.lasts} rounds.` : ''}`,
  ];
}

export default feature({
  sample: () => ({
    bagData: stuff.bag,
    userData: {
      exSkillData: {
        exMap: Object.fromEntries(
          SKILLS.flatMap(([id, , , , , , , level]) => (level ? [[id, { level, process: 0 }]] : [])),
        ),
      },
    },
  }),

  routes: {
    'game.heroHandler.exSkillUp': takes(
      { exId: int, race: int, heroCost: optional(picks), campCost: optional(picks) },
      (player, { exId, heroCost = [], campCost = [] }) => {
        const { level, process } = player.data.userData.exSkillData.exMap[exId] ?? { level: 0, process: 0 };
        if (level >= TOP_LEVEL) refuse(NOT_POSSIBLE);
        giveUp(player, [...heroCost, ...campCost], priceOf(level, process + 1));
        const isDone = process + 1 === STEPS;
        const now = isDone ? { level: level + 1, process: 0 } : { level, process: process + 1 };
        player.changeUser({ exSkillData: { exMap: { [exId]: now } } });
      },
    ),
  },

  codes: { [NOT_POSSIBLE]: ['该技能已达最高等级', 'The skill is at its highest level'] },

  tables: {
    ...stuff.tables,
    C_skillActive: SKILLS.map(([id]) => lookOf(skillAt(id, 1))),
    ex_skill_lev: SKILLS.flatMap(([ex_id, race]) =>
      Array.from({ length: TOP_LEVEL * STEPS }, (_, i) => {
        const [lev, m_lev] = [Math.floor(i / STEPS), (i % STEPS) + 1];
        return {
          ex_id,
          lev,
          m_lev,
          cost: priceOf(lev, m_lev),
          hero_cost: [],
          camp_cost: m_lev === STEPS ? [{ camp: race, star: 3, num: 1 }] : [],
        };
      }),
    ),
    ex_skill: SKILLS.flatMap(([ex_id, race, spine]) =>
      LEVELS.map((skill_lev) => ({
        ex_id,
        skill_lev,
        race,
        spine,
        ui_effect: '',
        skill_name: `exSkill_${ex_id}`,
        skill_icon: `skill_icon${ex_id}`,
        ex_avatar: spine,
        ex_location: `exSkill_${ex_id}_use`,
        skill_label: `exSkill_label${ex_id}`,
        skill_desc: 'exSkill_desc',
        atk: strike(ex_id, skill_lev),
        hp_max: repairs(skill_lev),
        unlock: [1 + Math.floor(skill_lev / 5), Math.min(9, 3 + Math.floor(skill_lev / 2))],
        skill_score: scoreOf(skill_lev, race),
      })),
    ),
  },

  texts: {
    ...stuff.texts,
    ...Object.fromEntries(SKILLS.map(([id]) => [`exSkill_label${id}`, inWords(id)])),
    exSkill_desc: ['伤害 {0}，恢复 {1}', 'Deals {0}, repairs {1}'],
    '6_exskill_10004': ['需要{0}台{2}星以上的{1}机体（{3}/{4}）', '{1} units of {2} stars or more: {3}/{4}'],
    '6_exskill_10037': ['需要{0}台觉醒的{1}机体（{2}/{3}）', 'Awakened {1} units: {2}/{3}'],
    '6_exskill_10006': ['{0}/{1}', '{0}/{1}'],
    '6_exskill_10019': ['{0}（+{1}）', '{0} (+{1})'],
    '6_exskill_10020': ['{0}', '{0}'],
    '6_exskill_10021': ['{0}', '{0}'],
    '6_exskill_10022': ['材料不足', 'There is not enough material'],
    '6_exskill_10023': ['提升成功', 'One step further'],
    '6_exskill_10026': ['机体条件尚未满足', 'You need more units of its race'],
    ...Object.fromEntries(SKILLS.map(([id, , , cn, en]) => [`exSkill_${id}`, [cn, en]])),
    ...Object.fromEntries(SKILLS.map(([id, , , , , cn, en]) => [`exSkill_${id}_use`, [cn, en]])),
    '6_exskill_10007': ['{0}级', 'Lv.{0}'],
  },
});
