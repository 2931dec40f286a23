import { feature, type Row, refuse, table } from '../feature';
import { DELETED } from '../merge';
import { GOLD, type Player } from '../player';
import type { Worn } from './units';

/*
 * What units wear: equipment and tactics chips. Each piece is a record of its own.
 */

declare module '../player' {
  interface BagData {
    equipMap: Record<string, Equipment>;
    chipMap: Record<string, Chip>;
  }
}

interface Piece {
  id: number;
  idAlias: string;
  num: 1;
  isWear: 0 | 1;
  toHeroIdAlias: string;
  lock: 0 | 1;
}

interface Equipment extends Piece {
  strong: number;
  strongExp: number;
  star: number;
  equipStar: number;
  attr: { id: string; value: number }[];
  secondAttrArr: { id: string; value: number }[];
}

interface Chip extends Piece {
  combat: number;
  skill: number[];
  skillLevArr: number[];
}

const EQUIPMENT = [
  // id, quality, place, picture, names, strength, stars, whether the player's first unit wears it
  [5001, 2, 1, 'gun1', '轻型步枪', 'Light rifle', 0, 0, 0],
  [5002, 3, 1, 'gun2', '脉冲步枪', 'Pulse rifle', 3, 0, 0],
  [5003, 4, 1, 'gun3', '等离子炮', 'Plasma cannon', 8, 2, 0],
  [5004, 5, 1, 'gun4', '恒星长枪', 'Stellar lance', 12, 3, 1],
  [5011, 2, 2, 'armor1', '复合装甲', 'Composite armour', 0, 0, 1],
  [5012, 4, 2, 'armor3', '相位装甲', 'Phase armour', 5, 1, 0],
  [5013, 6, 2, 'armor5', '泰坦之壳', 'Titan shell', 15, 4, 0],
  [5021, 3, 3, 'module2', '瞄准模块', 'Targeting module', 2, 0, 1],
  [5022, 5, 3, 'module4', '先知模块', 'Oracle module', 10, 2, 0],
  [5031, 3, 4, 'gear2', '推进器', 'Thruster', 1, 0, 0],
  [5032, 4, 4, 'gear3', '矢量推进器', 'Vector thruster', 6, 1, 0],
] as const;

const CHIPS = [
  // id, quality, names, combat, skills, whether the first unit wears it
  [6001, 3, '突袭芯片', 'Raid chip', 820, [6101], 0],
  [6002, 3, '壁垒芯片', 'Bulwark chip', 790, [6102], 1],
  [6003, 4, '连锁芯片', 'Chain chip', 1_460, [6103, 6101], 0],
  [6004, 5, '终局芯片', 'Endgame chip', 2_380, [6104, 6105], 0],
] as const;

const CHIP_SKILLS = [
  // id, rare, score, names, descriptions, what those show
  [6101, 0, 120, '突袭', 'Raid', '首回合攻击提升{0}%。', 'Attack rises by {0}% in the first round.', 'x*4+6'],
  [
    6102,
    0,
    110,
    '壁垒',
    'Bulwark',
    '首回合受到的伤害降低{0}%。',
    'Takes {0}% less damage in the first round.',
    'x*3+5',
  ],
  [6103, 0, 180, '连锁', 'Chain', '击破敌人后速度提升{0}点。', 'Speed rises by {0} after a kill.', 'x*5+10'],
  [6104, 1, 320, '终局', 'Endgame', '第五回合起伤害提升{0}%。', 'Deals {0}% more damage from round five on.', 'x*5+10'],
  [6105, 1, 300, '过载', 'Overload', '暴击后能量恢复{0}点。', 'Critical hits restore {0} energy.', 'x*2+4'],
  [6106, 0, 100, '镇定', 'Composure', '效果抵抗提升{0}%。', 'Effect resistance rises by {0}%.', 'x*3+3'],
] as const;

/** What the pieces of each place give, for each point of their quality. */
const GIVES: Record<number, readonly [main: string, value: number, second: string, value: number]> = {
  1: ['atk', 180, 'crit', 40],
  2: ['hpMax', 1_600, 'def', 24],
  3: ['hitMagic', 90, 'atk', 60],
  4: ['speed', 3, 'hpMax', 500],
};

const givenBy = (quality: number, place: number): Pick<Equipment, 'attr' | 'secondAttrArr'> => {
  const [main, value, second, more] = GIVES[place]!;
  return { attr: [{ id: main, value: value * quality }], secondAttrArr: [{ id: second, value: more * quality }] };
};

const FIRST_UNIT = 'h_1';

/** What pieces without a suit are forged into: the next of their place. */
const nextOf = (id: number): number | '' => {
  const place = EQUIPMENT.find(([own]) => own === id)?.[2];
  return EQUIPMENT.find(([other, , pos]) => other > id && pos === place)?.[0] ?? '';
};

const wornBy = (isWorn: 0 | 1) => ({ isWear: isWorn, toHeroIdAlias: isWorn ? FIRST_UNIT : '', lock: 0 }) as const;

const itemOf = (id: number, itemType: number, bagType: number, color: number, img: string): Row => ({
  id,
  name: `item_${id}`,
  text: itemType === 2 ? 'gear_equip_text' : 'gear_chip_text',
  img,
  itemType,
  color,
  useType: 0,
  bagType,
  maxLimit: 0,
  sales: [],
  obtain: [2, 3],
});

const byKey = <T extends Piece>(pieces: readonly T[]): Record<string, T> =>
  Object.fromEntries(pieces.map((piece) => [piece.idAlias, piece]));

/** Takes a piece from whoever wears it, and gives it to a unit or lays it back. */
function wear(player: Player, map: 'equipMap' | 'chipMap', slot: Worn, heroId: string, isOn: boolean): void {
  const { bagData } = player.data;
  const worn = map === 'equipMap' ? 'wearEquipMap' : 'wearChipMap';
  const piece = bagData[map][slot.idAlias];
  const unit = bagData.heroMap[heroId];
  if (!piece || !unit) refuse(NOT_THERE);
  if (piece.toHeroIdAlias)
    player.changeBag({ heroMap: { [piece.toHeroIdAlias]: { [worn]: { [piece.idAlias]: DELETED as never } } } });
  const former = Object.values(unit[worn]).find(({ pos }) => isOn && pos === slot.pos);
  player.changeBag({
    [map]: {
      ...(former && { [former.idAlias]: { isWear: 0, toHeroIdAlias: '' } }),
      [piece.idAlias]: { isWear: isOn ? 1 : 0, toHeroIdAlias: isOn ? heroId : '' },
    },
    heroMap: {
      [heroId]: {
        [worn]: {
          ...(former && { [former.idAlias]: DELETED as never }),
          ...(isOn && { [piece.idAlias]: slot }),
        },
      },
    },
  });
}

const NOT_THERE = 11001;

/** What the player's first unit wears from the start. */
export const FIRST_GEAR = {
  wearEquipMap: Object.fromEntries(
    EQUIPMENT.filter((row) => row[8]).map(([id, , pos]) => [`e_${id}`, { idAlias: `e_${id}`, id, pos }]),
  ),
  wearChipMap: { c_6002: { idAlias: 'c_6002', id: 6002, pos: 0 } },
};

export default feature({
  sample: () => ({
    bagData: {
      equipMap: byKey(
        EQUIPMENT.map(([id, color, pos, , , , strong, star, isWorn]) => {
          const growth = { strong, strongExp: 0, star, equipStar: color, ...givenBy(color, pos) };
          return { id, idAlias: `e_${id}`, num: 1, ...wornBy(isWorn), ...growth };
        }),
      ),
      chipMap: byKey(
        CHIPS.map(([id, , , , combat, skill, isWorn]) => {
          const skillLevArr = skill.map((_, i) => 2 + i);
          return { id, idAlias: `c_${id}`, num: 1, ...wornBy(isWorn), combat, skill: [...skill], skillLevArr };
        }),
      ),
    },
  }),

  routes: {
    'game.heroHandler.wearEquip'(player, body: { heroId: string; opType: 0 | 1; equipIds: string[] }) {
      for (const idAlias of body.equipIds) {
        const id = player.data.bagData.equipMap[idAlias]?.id ?? refuse(NOT_THERE);
        const pos = EQUIPMENT.find(([own]) => own === id)![2];
        wear(player, 'equipMap', { idAlias, id, pos }, body.heroId, body.opType === 0);
      }
    },

    'game.heroHandler.wearChip'(
      player,
      body: { heroId: string; opType: 0 | 1; chipIds: { chipId: string; pos: number }[] },
    ) {
      for (const { chipId, pos } of body.chipIds) {
        const id = player.data.bagData.chipMap[chipId]?.id ?? refuse(NOT_THERE);
        wear(player, 'chipMap', { idAlias: chipId, id, pos }, body.heroId, body.opType === 0);
      }
    },

    'game.equipHandler.lockEquip'(player, { idAlias }: { idAlias: string }) {
      const piece = player.data.bagData.equipMap[idAlias] ?? refuse(NOT_THERE);
      player.changeBag({ equipMap: { [idAlias]: { lock: piece.lock ? 0 : 1 } } });
    },
  },

  tables: {
    item: [
      ...EQUIPMENT.map(([id, color, , img]) => itemOf(id, 2, 1, color, img)),
      ...CHIPS.map(([id, color]) => itemOf(id, 4, 7, color, `chip${color - 1}`)),
    ],
    itemEquip: EQUIPMENT.map(([id, color, pos]) => ({
      id,
      pos,
      color,
      star: color,
      job: 0,
      first_num: 1,
      second_num: 1,
      skill_group: [],
      suit: color > 3 ? 1 : '',
      next: color > 3 ? '' : nextOf(id),
      exp: (color - 2) * 100,
      upgrade_exp: (color - 1) * 50,
    })),
    equip_config: [
      {
        id: 1,
        equip_forge: [[GOLD, 20]],
        equip_upgrade: [[1021, 100]],
        equip_upgrade_gold: [[GOLD, 500]],
        recast_openlev3: 4,
        recast_openlev4: 3,
      },
    ],
    equip_upgrade: [0, 1, 2, 3, 4, 5].flatMap((star) =>
      [1, 2, 3, 4, 5].map((step) => ({ star, lev: star * 5 + step, need_exp: (star * 5 + step) * 60 })),
    ),
    equip_star: [0, 1, 2, 3, 4, 5].map((lev) => ({
      lev,
      expend: lev ? [{ id: 1022, num: lev * 2 }] : [],
      equipLvlimit: (lev + 1) * 5,
      reformLvLimit: Math.max(0, lev - 3),
    })),
    equip_reform: [],
    tactics_chip: CHIPS.map(([id, quality]) => ({
      id,
      name: `item_${id}`,
      icon: `chip${quality - 1}`,
      quality,
      type: 1,
      next_chip: 0,
      star_need: [],
      cp_skill: [],
    })),
    tactics_chip_attr: CHIPS.map(([id, quality, , , combat]) => ({
      id,
      power: combat,
      attr_fixed: { hp_max: quality * 400, atk: quality * 45 },
      attr_per: { crit: quality * 100 },
    })),
    tactics_chip_config: table(['id', 'open_lev', 'open_lev2'], [[1, [40, 4], [80, 6]]]),
    tactics_chip_skill: CHIP_SKILLS.map(([skill, rare, score]) => ({
      skill,
      rare,
      score,
      quality: rare ? 5 : 3,
      desc: `skill_${skill}_text`,
      cd: 0,
    })),
    skill_desc: CHIP_SKILLS.map(([id, , , , , , , shown]) => ({
      id,
      name: `skill_${id}`,
      icon: `${id}_`,
      label: '',
      base_desc: `skill_${id}_text`,
      value_desc: [{ value: shown }],
      affix_id: '',
    })),
  },

  codes: { [NOT_THERE]: ['该装备已不存在', 'This piece is no longer there'] },

  texts: {
    gear_equip_text: ['由机体装备，提升其属性。', 'Worn by a unit, whose attributes it raises.'],
    gear_chip_text: ['为机体带来战术技能。', 'Gives a unit a tactical skill.'],
    ...Object.fromEntries(EQUIPMENT.map(([id, , , , cn, en]) => [`item_${id}`, [cn, en]])),
    ...Object.fromEntries(CHIPS.map(([id, , cn, en]) => [`item_${id}`, [cn, en]])),
    ...Object.fromEntries(
      CHIP_SKILLS.flatMap(([id, , , cn, en, cnText, enText]) => [
        [`skill_${id}`, [cn, en]],
        [`skill_${id}_text`, [cnText, enText]],
      ]),
    ),
  },
});
