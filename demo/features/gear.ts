/*
 * Holds the list of equipment and lets units put it on, take it off and lock it. Who wears a piece
 * is stored twice, on the piece itself and in the unit's map of worn pieces, and `wear` keeps both
 * sides in step for equipment as well as chips. The sample, the tables and the texts are all
 * derived from `EQUIPMENT`, so a new row there reaches each of them.
 */
import { feature, type Row, refuse } from '../feature';
import { DELETED } from '../merge';
import { GOLD, type Player } from '../player';
import type { Worn } from './units';

/*
 * The equipment of units, and what it has in common with their chips. Each piece is a record of its own.
 */

declare module '../player' {
  interface BagData {
    equipMap: Record<string, Equipment>;
  }
}

/**
 * What equipment and chips share, and all that `wear` needs of them. `isWear` and `toHeroIdAlias`
 * change together: 1 goes with the key of a unit, 0 with an empty string.
 */
export interface Piece {
  id: number;
  idAlias: string;
  num: 1;
  isWear: 0 | 1;
  /**
   * The key of the wearer in `heroMap`, not the id of its kind.
   */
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

/**
 * Rows of one place have to stand in rising order of id, because `nextOf` takes the first match.
 * `FIRST_EQUIPMENT` reads the last column by its index, 8, so a new column in front of it would
 * shift that.
 */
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

/** What the pieces of each place give, for each point of their quality. */
const GIVES: Record<number, readonly [main: string, value: number, second: string, value: number]> = {
  1: ['atk', 180, 'crit', 40],
  2: ['hpMax', 1_600, 'def', 24],
  3: ['hitMagic', 90, 'atk', 60],
  4: ['speed', 3, 'hpMax', 500],
};

/**
 * Both values grow with quality: 5004 has quality 5 and place 1, which gives 180 × 5 = 900 `atk`
 * and 40 × 5 = 200 `crit`. Each place in `EQUIPMENT` needs its entry in `GIVES`, or taking it
 * apart fails.
 */
const givenBy = (quality: number, place: number): Pick<Equipment, 'attr' | 'secondAttrArr'> => {
  const [main, value, second, more] = GIVES[place]!;
  return { attr: [{ id: main, value: value * quality }], secondAttrArr: [{ id: second, value: more * quality }] };
};

const FIRST_UNIT = 'h_1';

/** What pieces without a suit are forged into: the next of their place. */
const nextOf = (id: number): number | '' => {
  // 5001 is of place 1 and leads to 5002. 5013 is the last of place 2, so it gets an empty string,
  // as does an id that isn't listed.
  const place = EQUIPMENT.find(([own]) => own === id)?.[2];
  return EQUIPMENT.find(([other, , pos]) => other > id && pos === place)?.[0] ?? '';
};

/**
 * The worn state of a piece in a sample: the wearer is filled in only together with the flag, and
 * nothing starts locked.
 */
export const wornBy = (isWorn: 0 | 1) =>
  ({ isWear: isWorn, toHeroIdAlias: isWorn ? FIRST_UNIT : '', lock: 0 }) as const;

/**
 * Builds a row of the item table for both kinds of gear; type 2 gets the text for equipment, any
 * other the one for chips. The name is only a key, so `item_${id}` must be among the texts.
 */
export const itemOf = (id: number, itemType: number, bagType: number, color: number, img: string): Row => ({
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

/**
 * Pieces with the same alias would overwrite each other, and the last one would stay.
 */
export const byKey = <T extends Piece>(pieces: readonly T[]): Record<string, T> =>
  Object.fromEntries(pieces.map((piece) => [piece.idAlias, piece]));

/** Takes a piece from whoever wears it, and gives it to a unit or lays it back. */
export function wear(player: Player, map: 'equipMap' | 'chipMap', slot: Worn, heroId: string, isOn: boolean): void {
  const { bagData } = player.data;
  const worn = map === 'equipMap' ? 'wearEquipMap' : 'wearChipMap';
  const piece = bagData[map][slot.idAlias];
  const unit = bagData.heroMap[heroId];
  // Both must exist before anything changes, even when a piece is only taken off.
  if (!piece || !unit) refuse(NOT_THERE);
  if (piece.toHeroIdAlias)
    player.changeBag({ heroMap: { [piece.toHeroIdAlias]: { [worn]: { [piece.idAlias]: DELETED as never } } } });
  // A place holds one piece, so whatever the unit has there must make room. When a piece is taken
  // off, `isOn` is false and nothing else is moved.
  const former = Object.values(unit[worn]).find(({ pos }) => isOn && pos === slot.pos);
  // If a unit with `e_5004` puts on `e_5003` of the same place, the former is marked as free and
  // leaves the unit's map, and the latter takes its slot. The entries for the new piece come last
  // on purpose: should it be the former one as well, its own entry wins over the removal.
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

export const NOT_THERE = 11001;

/** What the player's first unit wears from the start. */
export const FIRST_EQUIPMENT: Record<string, Worn> = Object.fromEntries(
  EQUIPMENT.filter((row) => row[8]).map(([id, , pos]) => [`e_${id}`, { idAlias: `e_${id}`, id, pos }]),
);

export default feature({
  // The last column sets the wearer on the pieces here and fills `FIRST_EQUIPMENT` for the unit,
  // so the two sides agree from the start.
  sample: () => ({
    bagData: {
      equipMap: byKey(
        EQUIPMENT.map(([id, color, pos, , , , strong, star, isWorn]) => {
          const growth = { strong, strongExp: 0, star, equipStar: color, ...givenBy(color, pos) };
          return { id, idAlias: `e_${id}`, num: 1, ...wornBy(isWorn), ...growth };
        }),
      ),
    },
  }),

  routes: {
    'game.heroHandler.wearEquip'(player, body: { heroId: string; opType: 0 | 1; equipIds: string[] }) {
      for (const idAlias of body.equipIds) {
        const id = player.data.bagData.equipMap[idAlias]?.id ?? refuse(NOT_THERE);
        // The place isn't part of the player's record, so it is looked up by id; this relies on
        // each owned piece having a row in `EQUIPMENT`.
        const pos = EQUIPMENT.find(([own]) => own === id)![2];
        // An `opType` of 0 puts the piece on, 1 takes it off.
        wear(player, 'equipMap', { idAlias, id, pos }, body.heroId, body.opType === 0);
      }
    },

    'game.equipHandler.lockEquip'(player, { idAlias }: { idAlias: string }) {
      // The lock is a switch: the client sends only the piece, and its present state decides the
      // new one.
      const piece = player.data.bagData.equipMap[idAlias] ?? refuse(NOT_THERE);
      player.changeBag({ equipMap: { [idAlias]: { lock: piece.lock ? 0 : 1 } } });
    },
  },

  tables: {
    item: EQUIPMENT.map(([id, color, , img]) => itemOf(id, 2, 1, color, img)),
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
  },

  codes: { [NOT_THERE]: ['该装备已不存在', 'This piece is no longer there'] },

  texts: {
    gear_equip_text: ['由机体装备，提升其属性。', 'Worn by a unit, whose attributes it raises.'],
    ...Object.fromEntries(EQUIPMENT.map(([id, , , , cn, en]) => [`item_${id}`, [cn, en]])),
  },
});
