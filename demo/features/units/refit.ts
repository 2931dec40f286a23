import { sumBy } from 'es-toolkit';
import { evaluate } from '@/core/formula';
import { sumAttr } from '@/units/data/attributes';
import { int, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { type Ability, actsInFights, atLevel, shown } from '../../battle/effects';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import { EMPTIED } from '../../merge';
import { DIAMOND, type ItemAmount } from '../../player';
import { ATTRIBUTES } from '../player/attributes';
import { developments, handBack, UNITS, type UnitRecord } from './units';

/*
 * The refit of strong units: a map of skills in each of two directions.
 */

declare module './units' {
  interface UnitRecord {
    repackMap?: Record<string, Record<string, number>>;
  }
}

const NOT_POSSIBLE = 10_131;
const PART = 10_131;
const RESET: ItemAmount = { id: DIAMOND, num: 200 };

const stuff = materials(
  ['用于机体改装。', 'For the refit of units.'],
  [[PART, 5, 'module_refit', '改装组件', 'Refit part', 620]],
);

/** id, levels, price, what comes before, whether it acts in battle; names; what each level gives, in attack and in defence */
const SKILLS = [
  [1, 5, 10, '', 0, '核心校准', 'Core tuning', 'atk_per', 'hp_max_per'],
  [2, 5, 15, '1,3', 0, '火控链路', 'Fire control', 'crit', 'def_per'],
  [3, 5, 15, '1,3', 0, '推进改装', 'Thrusters', 'crit_damage', 'damage_r'],
  [4, 1, 60, '2,3,3,3,or', 1, '极限突破', 'Beyond limits', '', ''],
  [5, 5, 25, '4,1', 0, '高能弹药', 'Hot rounds', 'skill_damage', 'crit_r'],
  [6, 5, 25, '4,1', 0, '超频回路', 'Overclocking', 'damage', 'skill_damage_r'],
  [7, 3, 90, '5,3,6,3,or', 1, '终末协议', 'Final protocol', '', ''],
] as const;

/** What the others do in battle, by direction and skill. */
const ACTS: Record<string, Ability> = {
  14: {
    text: ['首回合伤害提升{0}%。', 'Deals {0}% more damage in the first round.'],
    does: { what: 'damage', by: 'x*10+10', rounds: [1, 1] },
  },
  17: {
    text: ['击破敌人后，攻击提升{0}%。', 'After a kill, attack rises by {0}%.'],
    does: { when: 'kill', what: 'atk', by: 'x*10+10' },
  },
  24: {
    text: ['生命低于一半后，受到的伤害降低{0}%。', 'Takes {0}% less damage once half its hull is gone.'],
    does: { when: 'weak', what: 'damageR', by: 'x*10+10' },
  },
  27: {
    text: ['生命低于一半时，恢复{0}%生命。', 'Restores {0}% of its hull when half of that is gone.'],
    does: { when: 'weak', what: 'repair', by: 'x*10+10' },
  },
};

const passiveOf = (type: number, id: number): number => 9_000 + type * 100 + id;
/** What a level of a skill adds in a direction. */
const GAIN = 'x*200';
const gainOf = (type: number, id: number): string => SKILLS[id - 1][6 + type] as string;

addsInFights('repackAttr', ({ repackMap = {} }) => {
  const levels = Object.entries(repackMap).flatMap(([type, skills]) =>
    Object.entries(skills).map(([id, level]) => [gainOf(Number(type), Number(id)), level] as const),
  );
  return sumAttr(levels.map(([attribute, level]) => (attribute ? { [attribute]: evaluate(GAIN, level) } : {})));
});

actsInFights(({ repackMap = {} }) =>
  Object.entries(repackMap).flatMap(([type, skills]) =>
    Object.entries(skills).flatMap(([id, level]) => {
      const skill = ACTS[`${type}${id}`];
      return skill && level ? atLevel([skill.does], level) : [];
    }),
  ),
);

const costOf = (id: number): ItemAmount => ({ id: PART, num: SKILLS[id - 1][2] });

function spentOn({ repackMap = {} }: UnitRecord): ItemAmount[] {
  const levels = Object.values(repackMap).flatMap((one) => Object.entries(one));
  const num = sumBy(levels, ([id, level]) => costOf(Number(id)).num * level);
  return num > 0 ? [{ id: PART, num }] : [];
}
const undone = { repackMap: EMPTIED };
developments.push({ cost: spentOn, undone });

export default feature({
  sample: () => ({ bagData: stuff.bag }),

  routes: {
    'game.heroHandler.repackLevelUp': takes({ idAlias: text, type: int, id: int }, (player, { idAlias, type, id }) => {
      const { repackMap = {} } = player.data.bagData.heroMap[idAlias] ?? refuse(NOT_POSSIBLE);
      const level = repackMap[type]?.[id] ?? 0;
      const [direction = String(type)] = Object.keys(repackMap);
      if (direction !== String(type) || level >= SKILLS[id - 1][1]) refuse(NOT_POSSIBLE);
      player.spend([costOf(id)]);
      player.changeBag({ heroMap: { [idAlias]: { repackMap: { [type]: { [id]: level + 1 } } } } });
    }),

    'game.heroHandler.repackReset': takes({ idAlias: text }, (player, { idAlias }) => {
      const spent = spentOn(player.data.bagData.heroMap[idAlias] ?? refuse(NOT_POSSIBLE));
      if (spent.length === 0) refuse(NOT_POSSIBLE);
      player.spend([RESET]);
      handBack(player, spent);
      player.changeBag({ heroMap: { [idAlias]: undone } });
    }),
  },

  codes: { [NOT_POSSIBLE]: ['该改装无法进行', 'This refit is not possible'] },

  tables: {
    ...stuff.tables,
    awaken: UNITS.filter(([, , , rarity]) => rarity === 5).map(([id]) => ({ id })),
    awaken_config: [{ id: 'reset_need_item', value: [RESET] }],
    awaken_skill: [1, 2].flatMap((type) =>
      SKILLS.map(([id, lv_max, num, preconditions, show, , , ...attributes]) => ({
        id,
        type,
        skillId: passiveOf(type, id),
        lv_max,
        need_item: [{ id: PART, num }],
        preconditions,
        show,
        icon: `refit_${type}${id}`,
        skill_name: `varkonRefit_${id}`,
        skill_desc: `varkonRefit_${show ? `special${type}${id}` : attributes[type - 1]}`,
        value: show ? shown([ACTS[`${type}${id}`].does]) : [{ value: 'x*2' }],
      })),
    ),
    skillPassive: [1, 2].flatMap((type) =>
      SKILLS.map(([id]) => {
        const attribute = gainOf(type, id);
        return { id: passiveOf(type, id), value: attribute ? { [attribute]: GAIN } : {} };
      }),
    ),
  },

  texts: {
    ...stuff.texts,
    ...Object.fromEntries(SKILLS.map(([id, , , , , cn, en]) => [`varkonRefit_${id}`, [cn, en]])),
    ...Object.fromEntries(
      SKILLS.flatMap(([, , , , , , , ...attributes]) =>
        attributes.map((key) => {
          const [cn, en] = key ? ATTRIBUTES[key] : ['', ''];
          return [`varkonRefit_${key}`, [`${cn}提升{0}%。`, `${en} +{0}%`]];
        }),
      ),
    ),
    ...Object.fromEntries(Object.entries(ACTS).map(([key, { text }]) => [`varkonRefit_special${key}`, text])),
    '6_varkon_10120': ['机体改装', 'Refit'],
    '6_varkon_10125': ['进攻', 'Attack'],
    '6_varkon_10126': ['防御', 'Defence'],
    '6_varkon_10130': [
      '重置后将清空全部改装等级，并返还消耗的材料。',
      'All levels go, and what they have cost comes back.',
    ],
    '6_varkon_10131': ['重置改装', 'Reset the refit'],
    '4_wish87': ['返还材料', 'You get back'],
    '6_varkon_10134': ['需要{0}达到{1}级', 'Needs {0} at level {1}'],
    '6_varkon_10135': ['需要{0}达到{1}级，或{2}达到{3}级', 'Needs {0} at level {1}, or {2} at level {3}'],
    '6_varkon_10137': ['改装已重置', 'The refit is reset'],
    '6_varkon_10138': ['已选择另一改装方向', 'The unit has taken the other direction'],
    '6_varkon_10139': [
      '首次改装将确定该机体的改装方向，是否继续？',
      'The first skill decides the direction of the refit. Go on?',
    ],
  },
});
