/*
 * Checks the advice given about equipment and chips: what is best to wear, what can be forged or
 * merged, and whether a worn piece can be improved. One small set of tables is loaded for all
 * tests, and the expected numbers follow from it. Each test then fills the bag and gives the
 * player the single unit `h_1`, mostly through `have`, before it asks `cardHelper` or
 * `cardRedManager`.
 */
import { beforeAll, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import { ownUnits } from '@/testing/units';
import { cardHelper } from '../data/cardHelper';
import { cardRedManager } from '../data/cardRedManager';
import type { ChipRecord } from '../gear/chipData';
import type { EquipRecord } from '../gear/equipData';

/**
 * `METAL + 1` and `METAL + 2` serve as item ids too, so 51 and 52 must not be given to anything
 * else.
 */
const [GOLD, METAL] = [2, 50];
/** Three kinds that are forged one into the next, and two that belong to suits. */
const [PLAIN, BETTER, BEST, SUIT, OTHER_SUIT] = [11, 12, 13, 21, 22];

// Prices in the tests come from here. Forging takes 2 gold for each point of experience, so a
// plain piece worth 10 points costs 20. One METAL brings 10 points for 3 gold, and `METAL + 1`
// brings 100 for 30. The second chip slot opens at level 50.
beforeAll(() =>
  useTables({
    item: [
      [PLAIN, 2],
      [BETTER, 3],
      [BEST, 4],
      [SUIT, 5],
      [OTHER_SUIT, 5],
    ].map(([id, color]) => ({ id, color })),
    itemEquip: [
      { id: PLAIN, pos: 1, color: 2, star: 1, suit: 0, next: BETTER, exp: 0, upgrade_exp: 10 },
      { id: BETTER, pos: 1, color: 3, star: 1, suit: '', next: BEST, exp: 20, upgrade_exp: 20 },
      { id: BEST, pos: 1, color: 4, star: 1, suit: 0, next: '', exp: 40, upgrade_exp: 40 },
      { id: SUIT, pos: 1, color: 5, star: 1, suit: 1, next: '', exp: 0, upgrade_exp: 0 },
      { id: OTHER_SUIT, pos: 1, color: 5, star: 1, suit: 2, next: '', exp: 0, upgrade_exp: 0 },
    ],
    equip_config: [
      {
        id: 1,
        equip_forge: [[GOLD, 2]],
        equip_upgrade: [
          [METAL, 10],
          [METAL + 1, 100],
        ],
        equip_upgrade_gold: [
          [GOLD, 3],
          [GOLD, 30],
        ],
        recast_openlev4: 3,
        recast_openlev3: 4,
      },
    ],
    equip_upgrade: [{ star: 1, lev: 1, need_exp: 25 }],
    equip_star: [
      { lev: 2, expend: [{ id: METAL + 2, num: 1 }], equipLvlimit: 9, reformLvLimit: 0 },
      { lev: 4, expend: [], equipLvlimit: 9, reformLvLimit: 1 },
    ],
    equip_reform: [{ reformLv: 1, pos: 1, expend: [{ id: OTHER_SUIT, num: 2 }] }],
    equip_skill_group: [
      { skill_id: 60, skill_lv: 1 },
      { skill_id: 61, skill_lv: 2 },
    ],
    tactics_chip_skill: [{ skill: 70, score: 20.7 }],
    tactics_chip_config: [{ id: 1, open_lev: [1, 0], open_lev2: [50, 0] }],
  }),
);

/**
 * A single unimproved piece. `star` and `equipStar` are separate fields: the choice of the best
 * piece is tested with `equipStar`, the improvements with `star`.
 */
const piece = (id: number, more: Partial<EquipRecord> = {}): Partial<EquipRecord> => ({
  id,
  num: 1,
  isWear: 0,
  strong: 0,
  strongExp: 0,
  star: 0,
  equipStar: 1,
  ...more,
});

/** `h_1` wears the piece "worn"; the others lie in the bag. */
function have(pieces: Record<string, Partial<EquipRecord>>, items: Record<number, number> = {}): void {
  // The prefix "worn" decides who wears a piece, so "worn1" and "worn2" are worn as well. The
  // wearer is set last and overrides whatever the piece brings along.
  const equipMap = Object.entries(pieces).map(([idAlias, one]) => [
    idAlias,
    { idAlias, ...one, toHeroIdAlias: idAlias.startsWith('worn') ? 'h_1' : '' },
  ]);
  const propMap = Object.entries(items).map(([id, num]) => [id, { id: Number(id), idAlias: id, num }]);
  Invoke.bagData.mergeBagData({ equipMap: Object.fromEntries(equipMap), propMap: Object.fromEntries(propMap) });
  const worn = Object.keys(pieces).filter((key) => key.startsWith('worn'));
  // Keyed by piece and not by place, so that two worn pieces can both be at place 1, as the test
  // of forging in turn needs.
  const wearEquipMap = Object.fromEntries(worn.map((idAlias) => [idAlias, { idAlias, pos: 1 }]));
  ownUnits({ h_1: { wearEquipMap } });
}

// Each row names the piece that should be advised; undefined means that nothing in the bag is
// better than what is worn.
test.each([
  ['the strongest of a suit', { a: piece(BEST), b: piece(SUIT, { strong: 1 }), c: piece(OTHER_SUIT) }, 'b'],
  ['else the rarest', { a: piece(PLAIN), b: piece(BETTER) }, 'b'],
  ['nothing of equal rank', { worn: piece(BETTER), b: piece(BETTER) }, undefined],
  ['one of more stars', { worn: piece(BETTER), b: piece(BETTER, { equipStar: 2 }) }, 'b'],
  ['a suit for a piece without one, even a weaker one', { worn: piece(PLAIN, { strong: 5 }), b: piece(SUIT) }, 'b'],
  ['no other suit', { worn: piece(SUIT), b: piece(OTHER_SUIT, { strong: 9 }) }, undefined],
  ['a stronger piece of the same suit', { worn: piece(SUIT), b: piece(SUIT, { strong: 1 }) }, 'b'],
])('the best equipment is %s', (_, pieces, expected) => {
  have(pieces);
  expect(cardHelper.getHeroBestEquip(Invoke.heroData.getDataByIdAlias('h_1')!, 1)?.idAlias).toBe(expected);
  // The check over all places has to agree with the advice for place 1, the only one for which
  // there are pieces.
  expect(cardHelper.getHeroEquipAllPosWear('h_1', true)).toBe(expected !== undefined);
});

// At level 50, the chip of 130 goes into the empty slot 1, and that of 120 replaces the worn one
// of 100 in slot 0. At level 49 only slot 0 is open, so the 130 goes there.
test('the best two free chips fill the empty slot first, and only open ones', () => {
  const chip = (combat: number, more: Partial<ChipRecord> = {}) => ({ id: 1, num: 1, isWear: 0, combat, ...more });
  const chips = { worn: chip(100, { isWear: 1 }), a: chip(130, { skill: [70] }), b: chip(120), c: chip(90) };
  const chipMap = Object.fromEntries(Object.entries(chips).map(([idAlias, one]) => [idAlias, { idAlias, ...one }]));
  Invoke.bagData.mergeBagData({ chipMap });
  const bestAt = (level: number) => {
    ownUnits({ h_1: { level, wearChipMap: { worn: { idAlias: 'worn', pos: 0 } } } });
    return cardHelper.getHeroBestChip(Invoke.heroData.getDataByIdAlias('h_1')!);
  };
  expect(bestAt(50)).toEqual([
    { chipId: 'a', pos: 1 },
    { chipId: 'b', pos: 0 },
  ]);
  expect(bestAt(49)).toEqual([{ chipId: 'a', pos: 0 }]);
  // Chip "a" has a skill with a score of 20.7, but its stored combat must still be the plain 130
  // after the comparison.
  expect(Invoke.chipData.getDataByIdAlias('a')!.combat).toBe(130);
});

test('pieces are forged in turn, as far as spare ones and gold go', () => {
  const forged = () => {
    const plan = cardHelper.getHeroEquipCanForge('h_1', true);
    return [plan.forgeEquipArr.map(({ idAlias }) => idAlias), plan.forgeResCost];
  };
  // "worn1" misses 20 points and takes both plain pieces of "a", for 40 gold. "worn2" has 10
  // points already and misses 10, but no fodder is left for it.
  const pieces = { worn1: piece(PLAIN), worn2: piece(PLAIN, { strongExp: 10 }), a: piece(PLAIN, { num: 2 }) };
  have(pieces, { [GOLD]: 100 });
  expect(forged()).toEqual([['worn1'], { [GOLD]: 40 }]);
  // Piece "b" now feeds "worn2" for another 20 gold. With 59 only 19 remain after the first piece,
  // with 60 it is just enough.
  have({ ...pieces, b: piece(PLAIN) }, { [GOLD]: 59 });
  expect(forged()).toEqual([['worn1'], { [GOLD]: 40 }]);
  have({ ...pieces, b: piece(PLAIN) }, { [GOLD]: 60 });
  expect(forged()).toEqual([['worn1', 'worn2'], { [GOLD]: 60 }]);
  // Without `anyUnit` the same bag gives nothing, because `h_1` is not in the main team here.
  expect(cardHelper.getHeroEquipCanForge('h_1').forgeEquipArr).toEqual([]);
});

test('spare pieces are merged two into one, and what comes of them again', () => {
  // Six plain pieces are spare, as the worn one does not count. They make three better ones for 60
  // gold, two of which make one best for 40, so one better and one best remain. The pack is listed
  // under its kind instead of its own alias.
  have({ a: piece(PLAIN, { num: 5, bPack: 1 }), b: piece(PLAIN), worn: piece(PLAIN) }, { [GOLD]: 1000 });
  expect(cardHelper.getAllEquipQuickUpInfo()).toEqual({
    pos: undefined,
    costEquipMap: {
      [PLAIN]: [
        { idAlias: `${PLAIN}`, id: PLAIN, num: 5 },
        { idAlias: 'b', id: PLAIN, num: 1 },
      ],
    },
    upList: [
      { id: BETTER, num: 1 },
      { id: BEST, num: 1 },
    ],
    upCostItem: { id: GOLD, num: 3 * 20 + 40 },
  });
  expect(cardHelper.getEquipUpInfoByToId(BETTER)).toMatchObject({ fromId: PLAIN, equipCount: 6, maxUpCount: 3 });
  // Three pieces hold one pair only, and the odd one stays. Nothing can become the best kind,
  // since no better piece is spare.
  have({ a: piece(PLAIN, { num: 3 }) }, { [GOLD]: 40 });
  expect(cardHelper.getEquipUpInfoByToId(BETTER)).toMatchObject({ minUpCount: 1, maxUpCount: 1 });
  expect([cardHelper.isExistUpEquip(), cardHelper.isExistUpEquip({ toId: BEST })]).toEqual([true, false]);
  // A single piece makes no pair, so even the minimum is 0, however much gold there is.
  have({ a: piece(PLAIN) }, { [GOLD]: 1000 });
  expect(cardHelper.getEquipUpInfoByToId(BETTER)).toMatchObject({ minUpCount: 0, maxUpCount: 0 });
});

// At star 1 the next level takes 25 points: three METAL bring 30 and cost 9 gold, so 8 gold fail
// even with better material in the bag. In the rows about skills, 61 beats 60 because its level is
// 2 against 1. Forging the plain piece takes 20 points, hence 40 gold and not 39.
test.each([
  ['the material and the gold', piece(SUIT, { star: 1 }), { [METAL]: 3, [GOLD]: 9 }, true],
  [
    'too little gold, though more material follows',
    piece(SUIT, { star: 1 }),
    { [METAL]: 3, [METAL + 1]: 9, [GOLD]: 8 },
    false,
  ],
  ['the next star, when its levels are full', piece(SUIT, { star: 1, strong: 1 }), { [METAL + 2]: 1 }, true],
  ['no material for the next star', piece(SUIT, { star: 1, strong: 1 }), {}, false],
  ['a better skill waiting', piece(SUIT, { star: 3, strong: 9, skill: [60], skill1SelArr: [61] }), {}, true],
  ['a worse skill waiting', piece(SUIT, { star: 3, strong: 9, skill: [61], skill1SelArr: [60] }), {}, false],
  ['pieces to reform it', piece(SUIT, { star: 4, strong: 9 }), {}, true],
  ['pieces to forge it', piece(PLAIN), { [GOLD]: 40 }, true],
  ['pieces, but no gold to forge it', piece(PLAIN), { [GOLD]: 39 }, false],
])('a worn piece can be improved with %s', (_, worn, items, expected) => {
  // The spare pieces are there in every row, so the rows expected to fail must do so despite them.
  // The two of the other suit are what a reform takes, which the tables allow from star 4.
  have({ worn, a: piece(PLAIN, { num: 2 }), b: piece(OTHER_SUIT, { num: 2 }) }, items);
  expect(cardRedManager.isEnableStrongEquip('h_1', 1)).toBe(expected);
  // `h_1` wears nothing at place 2, so there is never anything to improve there.
  expect(cardRedManager.isEnableStrongEquip('h_1', 2)).toBe(false);
});
