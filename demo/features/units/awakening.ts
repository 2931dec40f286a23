import { sumAttr } from '@/units/data/attributes';
import { int, picks, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { type Ability, actsInFights, filled } from '../../battle/effects';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import type { ItemAmount, Player } from '../../player';
import { Way } from '../../sources';
import { reachStar } from './cloudSync';
import { ownAttributes } from './unitGrowth';
import { developments, giveUp, UNITS } from './units';

/*
 * Awakening: the goals on the way, and the exclusive equipment whose cores grow with the unit.
 */

declare module '../../player' {
  interface UserData {
    heroAwokeMap: Record<string, Awakening>;
  }
}

declare module './units' {
  interface UnitRecord {
    exclusiveMap?: Record<string, { type: number; exclusiveId: number }>;
  }
}

interface Awakening {
  exclusiveData: { starLevel: number; starExp: number };
  exclusiveMap: Record<string, { strongLevel: number }>;
}

const NOT_POSSIBLE = 10_121;
const [CRYSTAL, MATRIX] = [10_121, 10_122];
const [AWAKENED, TOP_LEVEL, STAR_EXP] = [16, 30, 10];
const CORES = [1, 2, 3];
const OWNERS = [23401, 20405, 21401];

const stuff = materials(
  ['用于激活和强化专属装备的核心。', 'For the cores of exclusive equipment.'],
  [
    [CRYSTAL, 5, 'crystal_awake', '共鸣晶体', 'Resonance crystal', 860],
    [MATRIX, 6, 'core_awake', '觉醒矩阵', 'Awakening matrix', 42],
  ],
);

const priceOf = (type: number, grade: number): ItemAmount[] => [
  { id: CRYSTAL, num: 4 + grade * 2 },
  ...(type === 3 ? [{ id: MATRIX, num: 1 + Math.floor(grade / 10) }] : []),
];
const needsOf = (heroId: number, type: number) => ({
  need1:
    type === 1
      ? [{ id: heroId, star: 5, num: 1 }]
      : [{ camp: UNITS.find(([id]) => id === heroId)![1], star: 3, num: type }],
  need2: [{ ...crystalsFor(type) }],
  need3: '',
});
const crystalsFor = (type: number): ItemAmount => ({ id: CRYSTAL, num: 40 * type });
// The levels of the cores belong to all units of a kind.
developments.push({
  cost: ({ exclusiveMap = {} }) => Object.values(exclusiveMap).map(({ type }) => crystalsFor(type)),
});

/** What a core lets grow, and by how much once it is active and with its level: in ten-thousandths of what units have by themselves. */
const attrOf = (type: number): string => (type === 2 ? 'hpGrow' : 'atkGrow');
const whenActive = (type: number): number => 300 + type * 100;
const atGrade = (grade: number): number => grade * 50;

addsInFights('heroAttr', (unit, player) => {
  const own = ownAttributes(unit);
  const grown = player.data.userData.heroAwokeMap[unit.id]?.exclusiveMap;
  const cores = Object.values(unit.exclusiveMap ?? {}).map(({ type }) => {
    const key = attrOf(type) === 'hpGrow' ? 'hp_max' : 'atk';
    return { [key]: (own[key] * (whenActive(type) + atGrade(grown?.[type]?.strongLevel ?? 0))) / 10_000 };
  });
  return sumAttr(cores);
});

/** What each star of the equipment brings. */
const STARS: readonly Ability[] = [
  {
    text: ['开战时获得{0}%生命的护盾', 'Enters battle with a shield of {0}% of its hull'],
    does: { what: 'shield', by: 15 },
  },
  { text: ['技能伤害提升{0}%', 'Skills deal {0}% more damage'], does: { what: 'skillDamage', by: 15 } },
  {
    text: ['生命低于一半时，恢复{0}%生命', 'Restores {0}% of its hull when half of that is gone'],
    does: { when: 'weak', what: 'repair', by: 20 },
  },
];

actsInFights(({ id, exclusiveMap }, player) => {
  const star = player.data.userData.heroAwokeMap[id]?.exclusiveData.starLevel ?? 0;
  return exclusiveMap ? STARS.slice(0, star).map(({ does }) => does) : [];
});

const unitOf = (player: Player, idAlias: string) => player.data.bagData.heroMap[idAlias] ?? refuse(NOT_POSSIBLE);

/** Raises a core by so many levels as there is material for, and with them the star of the equipment. */
function strengthen(player: Player, idAlias: string, type: number, most: number): void {
  const unit = unitOf(player, idAlias);
  const own = player.data.userData.heroAwokeMap[unit.id];
  let level = own?.exclusiveMap[type]?.strongLevel ?? 0;
  if (unit.star < AWAKENED || level >= TOP_LEVEL) refuse(NOT_POSSIBLE);
  const first = level;
  while (level < TOP_LEVEL && level - first < most) {
    const price = priceOf(type, level + 1);
    if (level > first && price.some(({ id, num }) => player.count(id) < num)) break;
    player.spend(price);
    level++;
  }
  setLevel(player, unit.id, type, level);
}

function setLevel(player: Player, heroId: number, type: number, strongLevel: number): void {
  const levels: Awakening['exclusiveMap'] = {
    ...player.data.userData.heroAwokeMap[heroId]?.exclusiveMap,
    [type]: { strongLevel },
  };
  const sum = Object.values(levels).reduce((total, one) => total + one.strongLevel, 0);
  const starLevel = Math.min(STARS.length, Math.floor(sum / STAR_EXP));
  // The last star is full.
  const exclusiveData = { starLevel, starExp: starLevel < STARS.length ? sum % STAR_EXP : STAR_EXP };
  player.changeUser({ heroAwokeMap: { [heroId]: { exclusiveMap: { [type]: { strongLevel } }, exclusiveData } } });
}

export default feature({
  sample: () => ({ userData: { heroAwokeMap: {} }, bagData: stuff.bag }),

  routes: {
    'game.heroHandler.heroAwoke': takes({ idAlias: text }, (player, { idAlias }) => {
      const { id, star } = unitOf(player, idAlias);
      if (star >= AWAKENED) refuse(NOT_POSSIBLE);
      player.changeBag({ heroMap: { [idAlias]: { star: AWAKENED } } });
      reachStar(player, id, AWAKENED);
    }),

    'game.heroHandler.heroExclusiveActive': takes(
      { idAlias: text, cost1: picks, cost2: picks, exclusiveId: int, type: int },
      (player, { idAlias, type, exclusiveId, cost1, cost2 }) => {
        unitOf(player, idAlias);
        giveUp(player, [...cost1, ...cost2], [crystalsFor(type)]);
        player.changeBag({ heroMap: { [idAlias]: { exclusiveMap: { [type]: { type, exclusiveId } } } } });
      },
    ),

    'game.heroHandler.heroExclusiveStrong': takes({ idAlias: text, type: int }, (player, { idAlias, type }) => {
      strengthen(player, idAlias, type, 1);
    }),

    'game.heroHandler.heroExclusiveOneKeyStrong': takes({ idAlias: text, type: int }, (player, { idAlias, type }) => {
      strengthen(player, idAlias, type, TOP_LEVEL);
    }),

    'game.heroHandler.heroExclusiveReset': takes({ idAlias: text, type: int }, (player, { idAlias, type }) => {
      const { id } = unitOf(player, idAlias);
      const level = player.data.userData.heroAwokeMap[id]?.exclusiveMap[type]?.strongLevel ?? refuse(NOT_POSSIBLE);
      player.gain(Array.from({ length: level }, (_, i) => priceOf(type, i + 1)).flat());
      setLevel(player, id, type, 0);
    }),
  },

  codes: { [NOT_POSSIBLE]: ['尚未满足觉醒条件', 'The unit is not ready for that'] },

  tables: {
    ...stuff.tables,
    heroAwokeconfig: [9, 100, AWAKENED].map((data, i) => ({ id: i + 1, data })),
    heroAwoke: [
      ['core', 'exclusive_id', 3, 0, 0],
      ['star', 'star_hero', 15, 0, 0],
      ['partner', 'star_partner', 2, 4, 0],
      ['level', 'level_player', 60, 0, Way.station],
    ].map(([icon, condition, value, star, jump]) => ({
      icon: `task_${icon}`,
      name: `varkonAwake_${icon}`,
      des: `varkonAwake_${icon}Text`,
      condition: condition,
      value: value,
      star: star,
      jump: jump,
    })),
    exclusive: OWNERS.map((hero_id, i) => ({
      id: i + 1,
      hero_id,
      name: `varkonAwake_equip${i + 1}`,
      unlock: 0,
      des: '',
      icon: `ring${i}`,
      ...Object.fromEntries(CORES.map((star) => [`star${star}_des`, `varkonAwake_effect${star}`])),
      maxUpgrade: TOP_LEVEL,
    })),
    exclusiveCore: OWNERS.flatMap((heroId, i) =>
      CORES.map((type) => ({
        exclusiveId: i + 1,
        type,
        des: `varkonAwake_core${type}Text`,
        activationAtt: [{ [attrOf(type)]: whenActive(type) }],
        upgradeAtt: type,
        ...needsOf(heroId, type),
      })),
    ),
    exclusiveUpgrade: CORES.flatMap((type) =>
      Array.from({ length: TOP_LEVEL }, (_, i) => ({
        type,
        grade: i + 1,
        need: priceOf(type, i + 1),
      })),
    ),
    exclusiveUpgradeAtt: CORES.flatMap((group) =>
      Array.from({ length: TOP_LEVEL }, (_, i) => ({
        group,
        grade: i + 1,
        gradeAtt: [{ [attrOf(group)]: atGrade(i + 1) }],
      })),
    ),
    exclusiveStar: CORES.map((star) => ({ star, exp: STAR_EXP })),
  },

  texts: {
    ...stuff.texts,
    '6_varkon_10055': ['已完成 {0}/{1} 个觉醒目标', '{0} of {1} goals reached'],
    '6_varkon_10057': ['觉醒目标', 'Goals of awakening'],
    heroAwoke_tips1: [
      '完成全部目标后，机体可以觉醒，突破自身的星级极限，并开始强化专属装备。',
      'A unit that has reached all goals can awaken: it outgrows its stars, and its exclusive equipment can be strengthened.',
    ],
    '6_varkon_10064': ['{0}专属', 'Made for {0}'],
    '6_varkon_10067': ['专属 {0} 星', 'Star {0}'],
    '6_varkon_10068': ['激活：{0}', 'Activates: {0}'],
    '6_varkon_10087': ['生命成长', 'Hull growth'],
    '6_varkon_10088': ['攻击成长', 'Attack growth'],
    '6_varkon_10089': ['强化等级 {0}/{1}', 'Level {0}/{1}'],
    '6_varkon_10090': ['{0}', '{0}'],
    '6_varkon_10091': ['强化材料不足', 'There is not enough material'],
    '6_varkon_10096': ['攻势核心已激活', 'Assault core activated'],
    '6_varkon_10097': ['守护核心已激活', 'Guard core activated'],
    '6_varkon_10098': ['觉醒核心已激活', 'Awakening core activated'],
    '6_varkon_10101': ['没有可重置的核心', 'No core has been strengthened yet'],
    '6_varkon_10102': ['请先选择激活材料', 'Choose the materials first'],
    varkonAwake_core: ['共鸣', 'Resonance'],
    varkonAwake_coreText: ['激活专属装备的全部核心', 'Activate all cores of its equipment'],
    varkonAwake_star: ['极限', 'Limits'],
    varkonAwake_starText: ['机体达到15星', 'Raise the unit to 15 stars'],
    varkonAwake_partner: ['战友', 'Comrades'],
    varkonAwake_partnerText: ['拥有2台同阵营4星机体', 'Two units of its race with 4 stars'],
    varkonAwake_level: ['指挥', 'Command'],
    varkonAwake_levelText: ['指挥官达到60级', 'Reach commander level 60'],
    varkonAwake_equip1: ['夜幕之环', 'Ring of Dusk'],
    varkonAwake_equip2: ['天穹之环', 'Ring of the Sky'],
    varkonAwake_equip3: ['极寒之环', 'Ring of Frost'],
    varkonAwake_core1Text: ['让机体的攻击随等级更快成长。', 'Attack grows faster with each level.'],
    varkonAwake_core2Text: ['让机体的生命随等级更快成长。', 'Hull grows faster with each level.'],
    varkonAwake_core3Text: ['让机体的攻击更进一步成长。', 'Attack grows faster still.'],
    ...Object.fromEntries(STARS.map(({ text, does }, i) => [`varkonAwake_effect${i + 1}`, filled(text, [does])])),
  },
});
