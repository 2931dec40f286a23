import { sample } from 'es-toolkit';
import { atLevel, type Effect, type NamedAbility, shown, skillTexts } from '../../battle/effects';
import { feature, type Row, table } from '../../feature';

/*
 * What chips teach: the skills that are recast with their levels, and those of tactics cores, which have none.
 */

interface Skill extends NamedAbility {
  id: number;
}

const RECAST: readonly (Skill & { rare?: true; score: number })[] = [
  {
    id: 6101,
    score: 120,
    names: ['突袭', 'Raid'],
    text: ['首回合攻击提升{0}%。', 'Attack rises by {0}% in the first round.'],
    does: { what: 'atk', by: 'x*4+6', rounds: [1, 1] },
  },
  {
    id: 6102,
    score: 110,
    names: ['壁垒', 'Bulwark'],
    text: ['首回合受到的伤害降低{0}%。', 'Takes {0}% less damage in the first round.'],
    does: { what: 'damageR', by: 'x*3+5', rounds: [1, 1] },
  },
  {
    id: 6103,
    score: 180,
    names: ['连锁', 'Chain'],
    text: ['击破敌人后速度提升{0}%。', 'Speed rises by {0}% after a kill.'],
    does: { when: 'kill', what: 'speed', by: 'x*5+10' },
  },
  {
    id: 6104,
    rare: true,
    score: 320,
    names: ['终局', 'Endgame'],
    text: ['第五回合起伤害提升{0}%。', 'Deals {0}% more damage from round five on.'],
    does: { what: 'damage', by: 'x*5+10', rounds: [5, 99] },
  },
  {
    id: 6105,
    rare: true,
    score: 300,
    names: ['过载', 'Overload'],
    text: ['暴击后能量恢复{0}点。', 'Critical hits restore {0} energy.'],
    does: { when: 'critical', what: 'energy', by: 'x*2+4' },
  },
  {
    id: 6106,
    score: 100,
    names: ['镇定', 'Composure'],
    text: ['效果抵抗提升{0}%。', 'Effect resistance rises by {0}%.'],
    does: { what: 'hitMagicR', by: 'x*3+3' },
  },
];

/** Of cores: primary skills of two types, what they begin with, and combinations. */
const OF_CORES: readonly (Skill & { type?: 1 | 2 })[] = [
  {
    id: 6301,
    type: 1,
    names: ['烈焰协议', 'Flame protocol'],
    text: [
      '攻击使目标燃烧两回合，每回合损失{0}%生命。',
      'Attacks set the target on fire: {0}% of its hull in each of two rounds.',
    ],
    does: { when: 'hit', what: 'burning', whom: 'target', by: 2, lasts: 2 },
  },
  {
    id: 6302,
    type: 1,
    names: ['穿甲协议', 'Piercing protocol'],
    text: ['攻击无视{0}%防御。', 'Attacks ignore {0}% of the armour.'],
    does: { what: 'pierce', by: 15 },
  },
  {
    id: 6303,
    type: 1,
    names: ['追猎协议', 'Hunter protocol'],
    text: ['对生命低于一半的目标伤害提升{0}%。', 'Deals {0}% more to targets below half their hull.'],
    does: { what: 'damage', by: 20, against: { isWeak: true } },
  },
  {
    id: 6304,
    type: 2,
    names: ['护盾协议', 'Shield protocol'],
    text: ['开场获得{0}%生命的护盾。', 'Enters the battle with a shield of {0}% of its hull.'],
    does: { what: 'shield', by: 15 },
  },
  {
    id: 6305,
    type: 2,
    names: ['修复协议', 'Repair protocol'],
    text: ['每回合恢复{0}%生命。', 'Restores {0}% of the hull each round.'],
    does: { when: 'round', what: 'repair', by: 3 },
  },
  {
    id: 6306,
    type: 2,
    names: ['规避协议', 'Evasion protocol'],
    text: ['受到的暴击率降低{0}%。', 'Is hit critically {0}% less often.'],
    does: { what: 'critR', by: 10 },
  },
  {
    id: 6311,
    names: ['核心启动', 'Core start'],
    text: ['开场拥有{0}点能量。', 'Begins with {0} energy.'],
    does: { what: 'energy', by: 10 },
  },
  {
    id: 6312,
    names: ['核心共鸣', 'Core resonance'],
    text: ['开场拥有{0}点能量。', 'Begins with {0} energy.'],
    does: { what: 'energy', by: 20 },
  },
  {
    id: 6321,
    names: ['双生烈阳', 'Twin suns'],
    text: ['有{0}%的概率再攻击一次。', 'Attacks once more with a chance of {0}%.'],
    does: { what: 'again', by: 30 },
  },
  {
    id: 6322,
    names: ['焚城', 'Firestorm'],
    text: [
      '每次攻击波及敌方前排，造成{0}%攻击的伤害。',
      'Each attack also hits the enemy’s front for {0}% of its attack.',
    ],
    does: { when: 'hit', what: 'harm', whom: 'front', by: 20 },
  },
  {
    id: 6323,
    names: ['不动堡垒', 'Fortress'],
    text: ['效果抵抗提升{0}%。', 'Effect resistance rises by {0}%.'],
    does: { what: 'hitMagicR', by: 40 },
  },
  {
    id: 6324,
    names: ['绝对防线', 'Last line'],
    text: ['生命低于一半时，获得{0}%生命的护盾。', 'Gets a shield of {0}% of its hull when half of that is gone.'],
    does: { when: 'weak', what: 'shield', by: 30 },
  },
  {
    id: 6325,
    names: ['攻守一体', 'Sword and shield'],
    text: ['每次攻击获得{0}%生命的护盾。', 'Each attack brings a shield of {0}% of its hull.'],
    does: { when: 'hit', what: 'shield', by: 4 },
  },
  {
    id: 6326,
    names: ['逆转时刻', 'Turning point'],
    text: ['生命低于一半后，攻击提升{0}%。', 'Once half its hull is gone, attack rises by {0}%.'],
    does: { when: 'weak', what: 'atk', by: 30 },
  },
];

const all: readonly Skill[] = [...RECAST, ...OF_CORES];

/** What a skill does at a level. */
export function chipSkill(id: number | '', level = 1): Effect[] {
  const skill = all.find((one) => one.id === id);
  return skill ? atLevel([skill.does], level) : [];
}

/** The type of a core's primary skill. */
export const primaryType = (id: number | ''): number => OF_CORES.find((skill) => skill.id === id)?.type ?? 0;

const oneOf = (skills: readonly Skill[]): number => sample(skills).id;
export const anySkill = (): number => oneOf(RECAST);
export const anyCommonSkill = (): number => oneOf(RECAST.filter(({ rare }) => !rare));

export default feature({
  tables: {
    tactics_chip_skill: RECAST.map(({ id, rare, score }) => ({
      skill: id,
      rare: rare ? 1 : 0,
      score,
      quality: rare ? 5 : 3,
      ability_type: rare ? 2 : 1,
      desc: `skill_${id}_text`,
      cd: 0,
      icon: `${id}_`,
    })),
    tactics_skill_type: table(
      ['skill', 'type'],
      OF_CORES.flatMap(({ id, type }) => (type ? [[id, type] as const] : [])),
    ),
    skill_desc: all.map(
      ({ id, does }): Row => ({
        id,
        name: `skill_${id}`,
        icon: `${id}_`,
        label: '',
        base_desc: `skill_${id}_text`,
        value_desc: shown([does]),
        affix_id: '',
        cd: 0,
      }),
    ),
  },

  texts: skillTexts(all),
});
