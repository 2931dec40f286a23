import { sumAttr } from '@/units/data/attributes';
import { listOf, oneOf, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { feature, type Row, refuse } from '../../feature';
import { DELETED } from '../../merge';
import type { Player } from '../../player';
import { givenAt, Way } from '../../sources';
import type { Worn } from './units';

/*
 * The equipment of units, and what it has in common with their chips. Each piece is a record of its own.
 */

declare module '../../player' {
  interface BagData {
    equipMap: Record<string, Equipment>;
  }
}

export interface Piece {
  id: number;
  idAlias: string;
  num: number;
  isWear: 0 | 1;
  toHeroIdAlias: string;
  lock: 0 | 1;
}

export interface Equipment extends Piece {
  strong: number;
  strongExp: number;
  star: number;
  equipStar: number;
  attr: { id: string; value: number }[];
  secondAttrArr: { id: string; value: number }[];
  soulLev: number;
  bPack?: 1;
  // Once a slot has been blessed:
  skill?: number[];
  skill1SelArr?: number[];
  skill2SelArr?: number[];
  blessing1Lev?: number;
  blessing2Lev?: number;
}

/** Pieces without a suit are forged into the next one of their place. */
const EQUIPMENT = [
  // id, quality, place, picture, names, strength, stars, whether the player's first unit wears it, suit
  [5001, 2, 1, 'gun1', '轻型步枪', 'Light rifle', 0, 0, 0, 0],
  [5002, 3, 1, 'gun2', '脉冲步枪', 'Pulse rifle', 0, 0, 0, 0],
  [5005, 4, 1, 'gun5', '线圈步枪', 'Coil rifle', 0, 0, 0, 0],
  [5003, 4, 1, 'gun3', '等离子炮', 'Plasma cannon', 8, 2, 0, 1],
  [5004, 5, 1, 'gun4', '恒星长枪', 'Stellar lance', 12, 3, 1, 1],
  [5011, 2, 2, 'armor1', '复合装甲', 'Composite armour', 0, 0, 1, 0],
  [5014, 3, 2, 'armor2', '叠层装甲', 'Layered armour', 0, 0, 0, 0],
  [5015, 4, 2, 'armor4', '晶格装甲', 'Lattice armour', 0, 0, 0, 0],
  [5012, 4, 2, 'armor3', '相位装甲', 'Phase armour', 5, 0, 0, 1],
  [5013, 6, 2, 'armor5', '泰坦之壳', 'Titan shell', 15, 4, 0, 2],
  [5021, 3, 3, 'module2', '瞄准模块', 'Targeting module', 0, 0, 1, 0],
  [5023, 4, 3, 'module3', '火控模块', 'Fire control module', 0, 0, 0, 0],
  [5022, 5, 3, 'module4', '先知模块', 'Oracle module', 10, 2, 0, 1],
  [5031, 3, 4, 'gear2', '推进器', 'Thruster', 0, 0, 0, 0],
  [5033, 4, 4, 'gear4', '离子推进器', 'Ion thruster', 0, 0, 0, 0],
  [5032, 4, 4, 'gear3', '矢量推进器', 'Vector thruster', 6, 1, 0, 1],
] as const;

/** Spare pieces that lie in one record, and how many. */
const STACKS = [
  [5001, 12],
  [5011, 15],
  [5021, 6],
  [5031, 8],
] as const;

const FLAT = ['add_atk', 'add_hp', 'add_def'] as const;
/** What the pieces of each place give by themselves, for the square of their quality. */
const GIVES: Record<number, readonly [atk: number, hp: number, def: number]> = {
  1: [45, 0, 0],
  2: [0, 500, 8],
  3: [30, 0, 0],
  4: [0, 300, 6],
};
/** What a level adds, and ten times of that a star. */
const GROWS = [18, 220, 4] as const;
export const gainsOf = (level: number): Row => Object.fromEntries(FLAT.map((name, i) => [name, GROWS[i] * level]));
export const reformGain = (level: number, place: number): number => level * (place % 2 ? 1_000 : 1_250);

const isAttack = (place: number): boolean => place % 2 === 1;

/** The attributes that the client shows for the piece. */
export function givenBy(
  piece: Pick<Equipment, 'id' | 'strong' | 'star' | 'soulLev'>,
): Pick<Equipment, 'attr' | 'secondAttrArr'> {
  const [, quality, place, , , , , , , suit] = kindOf(piece.id);
  const growth = piece.strong + (suit ? piece.star * 10 : 0);
  const attr = FLAT.flatMap((name, i) => {
    const base = GIVES[place][i] * quality ** 2;
    const sum = base + (base ? GROWS[i] * growth : 0);
    const value = Math.floor((sum * (10_000 + reformGain(piece.soulLev, place))) / 10_000);
    return value ? [{ id: name.replace(/_([a-z])/, (_, letter: string) => letter.toUpperCase()), value }] : [];
  });
  return { attr, secondAttrArr: [{ id: isAttack(place) ? 'atkPer' : 'hpMaxPer', value: quality * 60 }] };
}

export const kindOf = (id: number) => EQUIPMENT.find(([own]) => own === id) ?? refuse(NOT_THERE);

const FIRST_UNIT = 'h_1';

/** What pieces without a suit are forged into. */
export const nextOf = (id: number): number | '' => {
  const [, quality, place] = kindOf(id);
  return (
    EQUIPMENT.find(([, color, pos, , , , , , , suit]) => !suit && pos === place && color === quality + 1)?.[0] ?? ''
  );
};
givenAt(
  Way.units,
  EQUIPMENT.flatMap(([id]) => nextOf(id) || []),
);
/** The experience that it takes to become this piece, and what it gives when it is used up. */
export const forgeExp = (id: number): number => (kindOf(id)[1] - 2) * 100;
export const fodderExp = (id: number): number => (kindOf(id)[1] - 1) * 50;

export const wornBy = (isWorn: 0 | 1) =>
  ({ isWear: isWorn, toHeroIdAlias: isWorn ? FIRST_UNIT : '', lock: 0 }) as const;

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
});

export const byKey = <T extends Piece>(pieces: readonly T[]): Record<string, T> =>
  Object.fromEntries(pieces.map((piece) => [piece.idAlias, piece]));

/** Takes a piece from whoever wears it, and gives it to a unit or lays it back. */
export function wear(player: Player, map: 'equipMap' | 'chipMap', slot: Worn, heroId: string, isOn: boolean): void {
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

export const NOT_THERE = 11001;

let split = 0;
/** One piece of a stack is worn or grows; the others go on in a record of their own. */
export function takeFromStack(player: Player, piece: Equipment): void {
  const { idAlias, num, bPack } = piece;
  if (!bPack) return;
  const others = `${idAlias}_${++split}`;
  player.changeBag({
    equipMap: {
      ...(num > 1 && { [others]: { ...piece, idAlias: others, num: num - 1 } }),
      [idAlias]: { num: 1, bPack: DELETED as never },
    },
  });
}

/** What the player's first unit wears from the start. */
export const FIRST_EQUIPMENT: Record<string, Worn> = Object.fromEntries(
  EQUIPMENT.filter((row) => row[8]).map(([id, , pos]) => [`e_${id}`, { idAlias: `e_${id}`, id, pos }]),
);

function record(id: number, more: Partial<Equipment> = {}): Equipment {
  const growth = { strong: 0, strongExp: 0, star: 0, soulLev: 0, ...more };
  const equipStar = starOf(kindOf(id)[1]);
  return {
    id,
    idAlias: `e_${id}`,
    num: 1,
    ...wornBy(0),
    equipStar,
    ...givenBy({ id, ...growth }),
    ...growth,
  };
}

addsInFights('equipAttr', ({ wearEquipMap }, player) => {
  const worn = Object.values(wearEquipMap).flatMap(({ idAlias }) => player.data.bagData.equipMap[idAlias] ?? []);
  const given = worn.flatMap(({ attr, secondAttrArr }) => [...attr, ...secondAttrArr]);
  return sumAttr(given.map(({ id, value }) => ({ [id]: value })));
});

/** The star of a kind. */
export const starOf = (quality: number): number => quality - 1;

/** How many pieces of equipment have so many stars. */
export const piecesWith =
  (star: number) =>
  ({ data }: Player): number =>
    Object.values(data.bagData.equipMap).filter((piece) => piece.star >= star).length;

export default feature({
  sample: () => ({
    bagData: {
      equipMap: byKey([
        ...EQUIPMENT.map(([id, , , , , , strong, star, isWorn]) => record(id, { strong, star, ...wornBy(isWorn) })),
        ...STACKS.map(([id, num]) => record(id, { idAlias: `e_${id}_spare`, num, bPack: 1 })),
      ]),
    },
  }),

  /** Like pieces lie in one record. */
  store({ data }, { id, num }) {
    if (!EQUIPMENT.some(([own]) => own === id)) return undefined;
    const stack = Object.values(data.bagData.equipMap).find((piece) => piece.id === id && piece.bPack);
    if (stack) return { equipMap: { [stack.idAlias]: { num: stack.num + num } } };
    const idAlias = `e_${id}_${++split}`;
    return { equipMap: { [idAlias]: record(id, { idAlias, num, bPack: 1 }) } };
  },

  routes: {
    'game.heroHandler.wearEquip': takes(
      { heroId: text, opType: oneOf(0, 1), equipIds: listOf(text) },
      (player, body) => {
        for (const idAlias of body.equipIds) {
          const piece = player.data.bagData.equipMap[idAlias] ?? refuse(NOT_THERE);
          const { id } = piece;
          const pos = kindOf(id)[2];
          takeFromStack(player, piece);
          wear(player, 'equipMap', { idAlias, id, pos }, body.heroId, body.opType === 0);
        }
      },
    ),

    'game.equipHandler.lockEquip': takes({ idAlias: text }, (player, { idAlias }) => {
      const piece = player.data.bagData.equipMap[idAlias] ?? refuse(NOT_THERE);
      player.changeBag({ equipMap: { [idAlias]: { lock: piece.lock ? 0 : 1 } } });
    }),
  },

  tables: {
    item: EQUIPMENT.map(([id, color, , img]) => itemOf(id, 2, 1, color, img)),
    itemEquip: EQUIPMENT.map(([id, color, pos, , , , , , , suit]) => ({
      id,
      name: `item_${id}`,
      pos,
      color,
      star: starOf(color),
      job: 0,
      first_num: 1,
      second_num: 1,
      // Pairs of a group of skills and its weight.
      skill_group: suit ? [1, 40, 2, 30, isAttack(pos) ? 3 : 4, 20, 5, 10] : [],
      suit: suit || '',
      next: suit ? '' : nextOf(id),
      exp: forgeExp(id),
      upgrade_exp: fodderExp(id),
      score: color ** 2 * 60,
      ...Object.fromEntries(FLAT.map((name, i) => [name, GIVES[pos][i] * color ** 2 || ''])),
      atk_per: isAttack(pos) ? color * 60 : '',
      hp_max_per: isAttack(pos) ? '' : color * 60,
    })),
  },

  codes: { [NOT_THERE]: ['该装备已不存在', 'This piece is no longer there'] },

  texts: {
    gear_equip_text: ['由机体装备，提升其属性。', 'Worn by a unit, whose attributes it raises.'],
    ...Object.fromEntries(EQUIPMENT.map(([id, , , , cn, en]) => [`item_${id}`, [cn, en]])),
  },
});
