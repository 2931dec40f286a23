import { sumAttr } from '@/units/data/attributes';
import { int, listOf, oneOf, shape, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { actsInFights } from '../../battle/effects';
import { NOT_ENOUGH } from '../../codes';
import { Deed, tell } from '../../deeds';
import { feature, type Row, refuse } from '../../feature';
import { DELETED } from '../../merge';
import { GOLD, type ItemAmount, type Player } from '../../player';
import { givenAt, Way } from '../../sources';
import { anySkill, chipSkill, primaryType } from './chipSkills';
import { byKey, itemOf, NOT_THERE, type Piece, wear, wornBy } from './gear';
import type { Worn } from './units';

/*
 * Tactics chips: those that are put together and recast for their skills, and one kind that grows by stars.
 */

declare module '../../player' {
  interface BagData {
    chipMap: Record<string, Chip>;
  }
}

interface Chip extends Piece {
  combat: number;
  skill: number[];
  skillLevArr: number[];
  reloadSkill: number[];
  reloadSkillLevArr: number[];
  primarySkill: number | '';
  primarySkill2: number | '';
  cpSkill: number | '';
}

/** What the player has done with chips so far. */
interface ChipCounts {
  chipGrade?: number;
  chipLuckMap?: Record<string, number>;
}

const CANNOT = 11_101;
const LOCKED = 11_102;
const [CIRCUIT, NERVES, QUANTUM] = [1031, 1032, 1033];

const CHIPS = [
  // id, quality, names, combat, what five of them can become
  [6001, 3, '突袭芯片', 'Raid chip', 820, 6003],
  [6002, 3, '壁垒芯片', 'Bulwark chip', 790, 6003],
  [6003, 4, '连锁芯片', 'Chain chip', 1_460, 6004],
  [6004, 5, '终局芯片', 'Endgame chip', 2_380, 0],
] as const;

/** The kinds that are also made to measure. */
export const MEASURED = [6003, 6004] as const;
const PER_QUALITY = { hp_max: 400, atk: 45, crit: 100 };
/** Such a chip has some attributes of the next quality; the first is like any other of its kind. */
const BETTER: readonly (readonly (keyof typeof PER_QUALITY)[])[] = [
  [],
  ['hp_max'],
  ['atk'],
  ['crit'],
  ['hp_max', 'atk'],
  ['hp_max', 'crit'],
  ['atk', 'crit'],
  ['hp_max', 'atk', 'crit'],
];

/** The kind that grows: its first row is the unformed chip, the others have a star each. */
const CORES = [6200, 6201, 6202, 6203, 6204, 6205] as const;
const TOP_STAR = CORES.length - 1;
const coreQuality = (star: number): number => (star < 3 ? 5 : 6);

const OWNED = [
  // key, id, skills, whether the first unit wears it
  ['c_6001', 6001, [6101], 0],
  ['c_6002', 6002, [6102], 1],
  ['c_6003', 6003, [6103, 6101], 0],
  ['c_6004', 6004, [6104, 6105], 0],
  ['c_6011', 6001, [6106], 0],
  ['c_6012', 6001, [6102], 0],
  ['c_6013', 6001, [6101], 0],
  ['c_6202', 6202, [], 1],
] as const;

const [FIRST_POOL, SECOND_POOL] = [
  [6301, 6302, 6304, 6305],
  [6302, 6303, 6305, 6306],
];
const PAIRS = [
  [1, 1],
  [2, 2],
  [1, 2],
];
const COMBINED = [
  [6321, 6322],
  [6323, 6324],
  [6325, 6326],
];

const chipOf = (idAlias: string, id: number, skill: readonly number[], isWorn: 0 | 1 = 0): Chip => ({
  id,
  idAlias,
  num: 1,
  ...wornBy(isWorn),
  combat: powerOf(id),
  skill: [...skill],
  skillLevArr: skill.map((_, i) => 2 + i),
  reloadSkill: [],
  reloadSkillLevArr: [],
  primarySkill: '',
  primarySkill2: '',
  cpSkill: '',
});

/** The combined skills that go with the types of both primary ones. */
function combinedFor({ primarySkill, primarySkill2 }: Chip): readonly number[] {
  const pair = `${[primaryType(primarySkill), primaryType(primarySkill2)].sort()}`;
  return COMBINED[PAIRS.findIndex((types) => `${types}` === pair)] ?? [];
}

const powerOf = (id: number): number => attrRows.find((row) => row.id === id)!.power;

/** What the player's first unit wears from the start. */
export const FIRST_CHIPS: Record<string, Worn> = Object.fromEntries(
  OWNED.filter(([, , , isWorn]) => isWorn).map(([idAlias, id], pos) => [idAlias, { idAlias, id, pos }]),
);

function attrRow([id, quality, , , power]: (typeof CHIPS)[number], nth = 0) {
  const better = BETTER[nth];
  const amount = (name: keyof typeof PER_QUALITY) => PER_QUALITY[name] * (quality + Number(better.includes(name)));
  return {
    id: nth ? 10 * id + nth : id,
    power: power + 300 * better.length,
    attr_fixed: { hp_max: amount('hp_max'), atk: amount('atk') },
    attr_per: { crit: amount('crit') },
  };
}

/** What chips of a kind can have that are made to measure. */
export const madeToMeasure = (kind: number) => BETTER.map((_, nth) => attrRow(CHIPS.find(([id]) => id === kind)!, nth));

/** Those that aren't like all others of their kind. */
const measured = MEASURED.flatMap((kind) => madeToMeasure(kind).flatMap((row, nth) => (nth ? [{ kind, row }] : [])));

const attrRows = [
  ...CHIPS.map((chip) => attrRow(chip)),
  ...measured.map(({ row }) => row),
  ...CORES.map((id, star) => ({
    id,
    power: 1_800 + star * 420,
    attr_fixed: { hp_max: 1_600 + star * 500, atk: 180 + star * 60, def: 60 + star * 20 },
    attr_per: { crit: 300 + star * 100 },
  })),
];

addsInFights('attrChip', ({ wearChipMap }, player) => {
  const worn = Object.values(wearChipMap).map(({ idAlias }) => player.data.bagData.chipMap[idAlias]?.id);
  const rows = worn.flatMap((id) => attrRows.find((row) => row.id === id) ?? []);
  return sumAttr(rows.flatMap(({ attr_fixed, attr_per }) => [attr_fixed, attr_per]));
});

/** What the skills of worn chips do. */
actsInFights(({ wearChipMap }, player) => {
  const worn = Object.values(wearChipMap).flatMap(({ idAlias }) => player.data.bagData.chipMap[idAlias] ?? []);
  return worn.flatMap(({ id, skill, skillLevArr, primarySkill, primarySkill2, cpSkill }) => [
    ...skill.flatMap((one, i) => chipSkill(one, skillLevArr[i])),
    ...[Number(rowOf(id).skill_start), primarySkill, primarySkill2, cpSkill].flatMap((one) => chipSkill(one || 0)),
  ]);
});

const coreRow = (id: number, star: number): Row => ({
  id,
  name: star ? 'item_6201' : 'item_6200',
  icon: `chip${coreQuality(star) - 1}`,
  quality: coreQuality(star),
  type: 2,
  next_chip: CORES[star + 1] ?? 0,
  lev_desc: '',
  star,
  star_max: TOP_STAR,
  star_need: star
    ? [
        { id: NERVES, num: star * 20 },
        { id: QUANTUM, num: star * 5 },
      ]
    : [],
  ref_expend: [],
  skill: star >= 1 ? FIRST_POOL : [],
  skill2: star >= 2 ? SECOND_POOL : [],
  skill_unlock_desc: star >= 1 ? '' : 'chip_opensAt1',
  skill_unlock_desc2: star >= 2 ? '' : 'chip_opensAt2',
  skill_start: star >= 4 ? 6312 : star >= 1 ? 6311 : '',
  skill_start_unlock_desc: star >= 1 ? '' : 'chip_opensAt1',
  skill_type: PAIRS,
  cp_skill: star >= 3 ? COMBINED : [],
  cp_skill_unlock_desc: star >= 3 ? '' : 'chip_opensAt3',
  resetting: [{ id: QUANTUM, num: 5 }],
  cp_skill_resetting: [{ id: QUANTUM, num: 10 }],
  lucky_ref_num: 0,
  lucky_skill_quality: 1,
});

const chipRow = ([id, quality, , , , next_chip]: (typeof CHIPS)[number]): Row => ({
  id,
  name: `item_${id}`,
  icon: `chip${quality - 1}`,
  quality,
  type: 1,
  next_chip,
  lev_desc: next_chip ? 'chip_becomes' : '',
  star: 0,
  star_max: '',
  star_need: [],
  ref_expend: [
    { id: CIRCUIT, num: quality * 10 },
    { id: GOLD, num: quality * 10_000 },
  ],
  skill: [],
  skill2: [],
  cp_skill: [],
  lucky_ref_num: 10,
  lucky_skill_quality: quality - 1,
});

const kinds = CHIPS.map(chipRow);
const chipRows: Row[] = [
  ...kinds,
  ...measured.map(({ kind, row }) => ({
    ...kinds.find(({ id }) => id === kind)!,
    id: row.id,
    next_chip: 0,
    lev_desc: '',
  })),
  ...CORES.map(coreRow),
];
givenAt(
  Way.units,
  chipRows.flatMap(({ next_chip }) => Number(next_chip) || []),
);
const rowOf = (id: number): Row => chipRows.find((row) => row.id === id)!;

const compoundRows = CHIPS.filter(([, , , , , next]) => next).flatMap(([chip_id, quality]) =>
  [2, 3, 4, 5].map((cost_num) => ({
    chip_id,
    cost_num,
    rate: [1_500, 3_333, 6_000, 10_000][cost_num - 2],
    other_expend: [{ id: GOLD, num: cost_num * quality * 5_000 }],
    award: [{ id: CIRCUIT, num: cost_num * 10 }],
  })),
);

const resolveRows = chipRows.map(({ id, quality }) => ({
  id: id as number,
  reward: [
    { id: CIRCUIT, num: Number(quality) * 15 },
    { id: GOLD, num: Number(quality) * 1_000 },
  ],
}));

const RESEARCH = { reward: [{ id: 6004, num: 1 }], score_max: 100 };

const countsOf = (player: Player): ChipCounts => (player.data.userData.commonCountData ?? {}) as ChipCounts;
const ownChip = (player: Player, idAlias: string): Chip => player.data.bagData.chipMap[idAlias] ?? refuse(NOT_THERE);
const change = (player: Player, idAlias: string, delta: Partial<Chip>): void =>
  player.changeBag({ chipMap: { [idAlias]: delta } });
const remove = (player: Player, keys: readonly string[]): void =>
  player.changeBag({ chipMap: Object.fromEntries(keys.map((key) => [key, DELETED as never])) });

const anyLevel = (): number => 1 + Math.floor(Math.random() * 4);

const chipItems = CHIPS.map(([id, color]) => itemOf(id, 4, 7, color, `chip${color - 1}`));

let made = 0;
function newChip(id: number): Record<string, Chip> {
  const idAlias = `c_new${++made}`;
  const isCore = CORES.some((core) => core === id);
  return { [idAlias]: chipOf(idAlias, id, isCore ? [] : [anySkill(), anySkill()]) };
}
const addChip = (player: Player, id: number): void => player.changeBag({ chipMap: newChip(id) });

/** With these skills, as they are described before they are raised. */
export function addMeasured(player: Player, id: number, skill: readonly number[]): void {
  const [chip] = Object.values(newChip(id));
  player.changeBag({ chipMap: { [chip.idAlias]: { ...chip, skill: [...skill], skillLevArr: skill.map(() => 1) } } });
}

/** Each failed attempt is worth something: so many make a chip. */
function research(player: Player, points: number): ItemAmount[] | undefined {
  const chipGrade = (countsOf(player).chipGrade ?? 0) + points;
  const isDone = chipGrade >= RESEARCH.score_max;
  player.changeUser({ commonCountData: { chipGrade: isDone ? chipGrade - RESEARCH.score_max : chipGrade } });
  if (isDone) addChip(player, RESEARCH.reward[0].id);
  return isDone ? RESEARCH.reward : undefined;
}

export const chipsWorn = ({ data }: Player): number =>
  Object.values(data.bagData.chipMap).filter(({ isWear }) => isWear).length;

export default feature({
  sample: () => ({
    userData: { commonCountData: { chipGrade: 65, chipLuckMap: { 6001: 4, 6004: 12 } } },
    bagData: { chipMap: byKey(OWNED.map(([idAlias, id, skill, isWorn]) => chipOf(idAlias, id, skill, isWorn))) },
  }),

  store: (_player, { id, num }) =>
    chipRows.some((row) => row.id === id)
      ? { chipMap: Object.assign({}, ...Array.from({ length: num }, () => newChip(id))) }
      : undefined,

  routes: {
    'game.heroHandler.wearChip': takes(
      { heroId: text, chipIds: listOf(shape({ chipId: text, pos: oneOf(0, 1) })), opType: oneOf(0, 1) },
      (player, body) => {
        for (const { chipId, pos } of body.chipIds) {
          const { id } = ownChip(player, chipId);
          wear(player, 'chipMap', { idAlias: chipId, id, pos }, body.heroId, body.opType === 0);
        }
      },
    ),

    'game.chipHandler.lockChip': takes({ chipId: text }, (player, { chipId }) => {
      change(player, chipId, { lock: ownChip(player, chipId).lock ? 0 : 1 });
    }),

    'game.chipHandler.chipMerge': takes({ chipIds: listOf(text) }, (player, { chipIds }) => {
      const chips = [...new Set(chipIds)].map((key) => ownChip(player, key));
      const id = chips[0]?.id;
      if (chips.some((chip) => chip.id !== id || chip.isWear || chip.lock)) refuse(CANNOT);
      const row = compoundRows.find(({ chip_id, cost_num }) => chip_id === id && cost_num === chips.length);
      if (!row) refuse(CANNOT);
      player.spend(row.other_expend);
      remove(player, chipIds);
      const isWin = Math.random() * 10_000 < row.rate;
      tell(player, Deed.mergeChip);
      if (isWin) addChip(player, Number(rowOf(row.chip_id).next_chip));
      else player.gain(row.award);
      return { isWin, sendFailReward: isWin ? undefined : research(player, chips.length * 5) };
    }),

    'game.chipHandler.chipResolve': takes({ chipIds: listOf(text) }, (player, { chipIds }) => {
      const chips = chipIds.map((key) => ownChip(player, key));
      if (chips.some(({ lock }) => lock)) refuse(LOCKED);
      if (chips.some(({ isWear }) => isWear)) refuse(CANNOT);
      remove(player, chipIds);
      player.gain(chips.flatMap(({ id }) => resolveRows.find((row) => row.id === id)!.reward));
    }),

    'game.chipHandler.reloadChip': takes({ aliasId: text }, (player, { aliasId }) => {
      const { id, skill } = ownChip(player, aliasId);
      player.spend(rowOf(id).ref_expend as unknown as ItemAmount[]);
      const luck = countsOf(player).chipLuckMap?.[id] ?? 0;
      player.changeUser({ commonCountData: { chipLuckMap: { [id]: luck + 1 } } });
      change(player, aliasId, { reloadSkill: skill.map(anySkill), reloadSkillLevArr: skill.map(anyLevel) });
      return { chipInfo: ownChip(player, aliasId) };
    }),

    'game.chipHandler.reloadChipSave': takes({ aliasId: text }, (player, { aliasId }) => {
      const { reloadSkill, reloadSkillLevArr } = ownChip(player, aliasId);
      if (reloadSkill.length === 0) refuse(CANNOT);
      change(player, aliasId, {
        skill: reloadSkill,
        skillLevArr: reloadSkillLevArr,
        reloadSkill: [],
        reloadSkillLevArr: [],
      });
      return { chipInfo: ownChip(player, aliasId) };
    }),

    'game.chipHandler.luckReloadChip': takes(
      { aliasId: text, skills: listOf(int), selIndex: oneOf(0, 1) },
      (player, body) => {
        const { id, skill, skillLevArr } = ownChip(player, body.aliasId);
        const row = rowOf(id);
        const luck = (countsOf(player).chipLuckMap?.[id] ?? 0) - Number(row.lucky_ref_num);
        if (luck < 0) refuse(NOT_ENOUGH);
        player.changeUser({ commonCountData: { chipLuckMap: { [id]: luck } } });
        change(player, body.aliasId, {
          skill: skill.with(body.selIndex, body.skills[0]),
          skillLevArr: skillLevArr.with(body.selIndex, Number(row.lucky_skill_quality)),
        });
        return { chipInfo: ownChip(player, body.aliasId) };
      },
    ),

    'game.chipHandler.starUpgrade': takes({ idAlias: text }, (player, { idAlias }) => {
      const { id, toHeroIdAlias } = ownChip(player, idAlias);
      const next = Number(rowOf(id).next_chip) || refuse(CANNOT);
      player.spend(rowOf(next).star_need as unknown as ItemAmount[]);
      change(player, idAlias, { id: next, combat: powerOf(next) });
      if (toHeroIdAlias)
        player.changeBag({ heroMap: { [toHeroIdAlias]: { wearChipMap: { [idAlias]: { id: next } } } } });
    }),

    'game.chipHandler.selectSkill': takes({ idAlias: text, skillId: int, pos: oneOf(1, 2, 3) }, (player, body) => {
      const chip = ownChip(player, body.idAlias);
      const place = (['primarySkill', 'primarySkill2', 'cpSkill'] as const)[body.pos - 1];
      const row = rowOf(chip.id);
      const cost = (body.pos === 3 ? row.cp_skill_resetting : row.resetting) as unknown as ItemAmount[];
      if (chip[place]) player.spend(cost);
      const chosen = { ...chip, [place]: body.skillId };
      const fits = combinedFor(chosen).some((skill) => skill === chosen.cpSkill);
      change(player, body.idAlias, { [place]: body.skillId, cpSkill: fits ? chosen.cpSkill : '' });
    }),
  },

  tables: {
    item: [
      ...chipItems,
      ...measured.map(({ kind, row }) => ({ ...chipItems.find(({ id }) => id === kind)!, id: row.id })),
      ...CORES.map((id, star) => ({
        ...itemOf(id, 4, 7, coreQuality(star), `chip${coreQuality(star) - 1}`),
        name: star ? 'item_6201' : 'item_6200',
      })),
    ],
    tactics_chip: chipRows,
    tactics_chip_attr: attrRows,
    tactics_chip_config: [{ id: 1, open_lev: [40, 4], open_lev2: [80, 6], ...RESEARCH }],
    tactics_chip_compound: compoundRows,
    tactics_chip_resolve: resolveRows,
  },

  codes: {
    [CANNOT]: ['该芯片无法如此使用', 'This chip can’t be used for that'],
    [LOCKED]: ['芯片已锁定，请先解锁', 'The chip is locked: unlock it first'],
  },

  texts: {
    chip_opensAt1: ['激活芯片后解锁', 'Opens when the chip is formed'],
    chip_opensAt2: ['芯片达到2星后解锁', 'Opens with the second star'],
    chip_opensAt3: ['芯片达到3星后解锁', 'Opens with the third star'],
    '5_chip_10': ['激活消耗', 'To form it takes'],
    '5_chip_11': ['激活', 'Form'],
    '5_chip_12': ['升星消耗', 'The next star takes'],
    '5_chip_13': ['升星', 'Add a star'],
    '5_chip_14': ['可选择一个主技能', 'Choose a primary skill'],
    '5_chip_16': ['解锁了新的主技能', 'A primary skill can be chosen'],
    '5_chip_17': ['初始技能已强化', 'The starting skill has improved'],
    '5_chip_18': ['确定选择组合技能{0}吗？', 'Choose the combined skill {0}?'],
    '5_chip_20': ['重新选择', 'Choose again'],
    '5_chip_21': ['组合技', 'Combined'],
    '5_chip_22': ['可选择一个组合技能', 'Choose a combined skill'],
    '5_chip_23': ['解锁了组合技能', 'Combined skills are unlocked'],
    '5_chip_24': [
      '确定选择主技能{0}吗？<br/>若组合技能不再匹配，可免费重新选择。',
      'Choose the primary skill {0}?<br/>A combined skill that no longer fits can be chosen anew for free.',
    ],
    '5_chip_25': ['选择两个主技能后解锁', 'Opens once both primary skills are chosen'],
    '5_chipSetSkill_1': ['保留新技能', 'Keep the new ones'],
    '3_commonAllParams': ['{0}{1}', '{0}{1}'],
    '3_embattle4': ['战力', 'Power'],
    chip_becomes: ['放入的芯片越多，合成成功率越高。', 'The more chips go in, the likelier it is to succeed.'],
    com_tips1: ['最多放入5枚芯片', 'No more than five chips fit'],
    com_tips2: ['只能放入相同的芯片', 'Only identical chips can be combined'],
    com_tips3: ['至少放入2枚芯片', 'It takes at least two chips'],
    com_tips_int: [
      '放入2至5枚相同的芯片，可合成为更高级的芯片。<br/>放入的芯片越多，成功率越高。<br/>失败时返还部分材料，并积累研究点数，点数集满可获得研究奖励。',
      'Two to five identical chips can become a better one.<br/>More chips succeed more often.<br/>A failed attempt returns some material and brings research points, which are worth a chip in the end.',
    ],
    scorerewardtips2: ['再获得{0}点研究点数即可领取', '{0} more points bring this chip'],
    '1_cardChipCompound_10001': ['冷却 {0} 回合', 'Recharge in rounds: {0}'],
    '1_cardChipCompound_10012': ['成功率：{0}', 'Chance: {0}'],
    '1_cardChipCompound_10021': ['没有可合成的芯片', 'No chips to combine'],
    '1_cardChipCompound_10022': ['资源不足', 'You can’t afford this'],
    '1_cardChipCompound_10025': ['芯片合成', 'Combine chips'],
    '1_cardChipCompound_10034': ['重铸前', 'Now'],
    '1_cardChipCompound_10035': ['重铸后', 'After the recast'],
    '1_cardChipCompound_10036': ['重铸', 'Recast'],
    '1_cardChipCompound_10037': ['重铸消耗', 'Takes'],
    '1_cardChipCompound_10042': ['技能预览', 'All skills'],
    '1_cardChipCompound_10050': ['芯片技能已更新', 'The chip has its new skills'],
    '1_cardChipCompound_10053': ['请选择一个技能', 'Choose a skill first'],
    lev_desc60005: ['该芯片无法重铸', 'This chip can’t be recast'],
    gear_chip_text: ['为机体带来战术技能。', 'Gives a unit a tactical skill.'],
    item_6200: ['原型战术核心', 'Prototype tactics core'],
    item_6201: ['战术核心', 'Tactics core'],
    ...Object.fromEntries(CHIPS.map(([id, , cn, en]) => [`item_${id}`, [cn, en]])),
  },
});
