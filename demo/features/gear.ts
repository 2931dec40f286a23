import { feature, type Row } from '../feature';

/*
 * What units wear: equipment and tactics chips. Each piece is a record of its own.
 */

declare module '../player' {
  interface BagData {
    equipMap: Record<string, Piece & { strong: number; star: number; equipStar: number }>;
    chipMap: Record<string, Piece & { combat: number }>;
  }
}

interface Piece {
  id: number;
  idAlias: string;
  num: 1;
  isWear: 0 | 1;
}

const EQUIPMENT = [
  // id, quality, place, picture, names, strength, stars, worn
  [5001, 2, 1, 'gun1', '轻型步枪', 'Light rifle', 0, 0, 0],
  [5002, 3, 1, 'gun2', '脉冲步枪', 'Pulse rifle', 3, 0, 0],
  [5003, 4, 1, 'gun3', '等离子炮', 'Plasma cannon', 8, 2, 0],
  [5004, 5, 1, 'gun4', '恒星长枪', 'Stellar lance', 12, 3, 1],
  [5011, 2, 2, 'armor1', '复合装甲', 'Composite armour', 0, 0, 0],
  [5012, 4, 2, 'armor3', '相位装甲', 'Phase armour', 5, 1, 0],
  [5013, 6, 2, 'armor5', '泰坦之壳', 'Titan shell', 15, 4, 0],
  [5021, 3, 3, 'module2', '瞄准模块', 'Targeting module', 2, 0, 0],
  [5022, 5, 3, 'module4', '先知模块', 'Oracle module', 10, 2, 0],
  [5031, 3, 4, 'gear2', '推进器', 'Thruster', 1, 0, 0],
  [5032, 4, 4, 'gear3', '矢量推进器', 'Vector thruster', 6, 1, 0],
] as const;

const CHIPS = [
  // id, quality, names, combat
  [6001, 3, '突袭芯片', 'Raid chip', 820],
  [6002, 3, '壁垒芯片', 'Bulwark chip', 790],
  [6003, 4, '连锁芯片', 'Chain chip', 1_460],
  [6004, 5, '终局芯片', 'Endgame chip', 2_380],
] as const;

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

export default feature({
  sample: () => ({
    bagData: {
      equipMap: byKey(
        EQUIPMENT.map(([id, color, , , , , strong, star, isWear]) => {
          return { id, idAlias: `e_${id}`, num: 1, isWear, strong, star, equipStar: color };
        }),
      ),
      chipMap: byKey(CHIPS.map(([id, , , , combat]) => ({ id, idAlias: `c_${id}`, num: 1, isWear: 0, combat }))),
    },
  }),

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
    })),
  },

  texts: {
    gear_equip_text: ['由机体装备，提升其属性。', 'Worn by a unit, whose attributes it raises.'],
    gear_chip_text: ['为机体带来战术技能。', 'Gives a unit a tactical skill.'],
    ...Object.fromEntries(EQUIPMENT.map(([id, , , , cn, en]) => [`item_${id}`, [cn, en]])),
    ...Object.fromEntries(CHIPS.map(([id, , cn, en]) => [`item_${id}`, [cn, en]])),
  },
});
