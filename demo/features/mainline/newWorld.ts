/*
 * Takes items, units and robots from players in exchange for gold and recovery experience. The
 * experience adds up to a level, and that level strengthens units in fights as well as the ship.
 * ROWS holds the prices and serves both the route and the table for the client, so what is shown
 * and what is paid come from the same place. A request is priced completely before anything is
 * taken, and the gains follow last.
 */
import { amounts, listOf, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { addsToShip } from '../../battle/ship';
import { feature, type Row, refuse } from '../../feature';
import { GOLD, type ItemAmount, type Player } from '../../player';
import { giveUpRobots } from '../fleet/reinforce';
import { PLENTY } from '../player/items';
import { giveUp } from '../units/units';

/*
 * The new world: the map of all chapters, and the recovery of what players no longer need.
 */

declare module '../../player' {
  interface UserData {
    /**
     * The level follows from the experience, which is a running total that levelling up doesn't
     * reduce. Whoever changes one has to set the other to match.
     */
    newWorldData: { recoveryLevel: number; recoveryExp: number };
  }
}

const NOTHING_GIVEN = 9401;
const LEVELS = Array.from({ length: 30 }, (_, i) => i + 1);
/**
 * What a single level costs on top of the one before: 1200 for the first, 1600 for the second,
 * 2000 for the third.
 */
const expOf = (lv: number): number => 800 + lv * 400;
/**
 * Finds the highest level whose summed costs are covered. Level 2 needs 1200 + 1600 = 2800 and
 * level 3 needs 4800, so 4000 gives 2; below 1200 it is 0. Experience beyond the last level is
 * kept but stays at 30.
 */
const levelFor = (exp: number): number =>
  LEVELS.filter((lv) => LEVELS.slice(0, lv).reduce((sum, one) => sum + expOf(one), 0) <= exp).at(-1) ?? 0;

const gift = (id: number, num: number): ItemAmount[] => [{ id, num }];
const UNITS = [20401, 20402, 20405, 21401, 21403, 22406, 23401, 23406];
const ROBOTS = [7101, 7102, 7103, 7104, 7105, 7106, 7107, 7108];

/** The last ones are for sale, and no shop asks for less gold. */
const ITEMS = [
  // id, experience, gold
  [1001, 1, PLENTY[1001]],
  [1002, 2, PLENTY[1002]],
  [1011, 1, PLENTY[1011]],
  [1021, 80, 1_000],
  [1031, 100, 1_000],
] as const;

/**
 * A row is found by paging and id together, as ids repeat between pages: on page 1 the id is an
 * item, on pages 2 and 3 a number of stars.
 */
const ROWS = [
  ...ITEMS.map(([id, exp, gold]) => ({ paging: 1, id, units: [], exp, gift: gift(GOLD, gold) })),
  ...[1, 2, 3, 4, 5, 6].map((star) => ({
    paging: 2,
    id: star,
    units: UNITS,
    exp: 160 * star,
    gift: gift(GOLD, 1_000 * star),
  })),
  ...[0, 1, 2].map((star) => ({
    paging: 3,
    id: star,
    units: ROBOTS,
    exp: 120 * (star + 1),
    gift: gift(GOLD, 1_000 * (star + 1)),
  })),
];

/** What each level of recovery adds to a unit, and to the ship. */
const UNIT_GAIN = { hp: 300, atk: 25 };
const SHIP_GAIN = { hp: 900, atk: 60 };
/**
 * Worked out from the stored level at each call, so no bonus has to be updated when the level
 * rises. At level 2 a unit gets 600 hp and 50 atk, the ship 1800 and 120.
 */
const recovered = ({ data }: Player, { hp, atk }: typeof UNIT_GAIN) => {
  const { recoveryLevel } = data.userData.newWorldData;
  return { hp_max: hp * recoveryLevel, atk: atk * recoveryLevel };
};
addsInFights('heroAttr', (_unit, player) => recovered(player, UNIT_GAIN));
addsToShip((player) => recovered(player, SHIP_GAIN));

export default feature({
  // The two numbers have to agree: 4000 lies between 2800 and 4800, which is level 2.
  sample: () => ({ userData: { newWorldData: { recoveryLevel: 2, recoveryExp: 4_000 } } }),

  routes: {
    'game.newWorldHandler.recovery': takes(
      { itemArr: amounts, heroIdAliasArr: listOf(text), reinforceIdAliasArr: listOf(text) },
      (player, { itemArr, heroIdAliasArr, reinforceIdAliasArr }) => {
        const { heroMap, reinforceMap } = player.data.bagData;
        // Undefined for an item without a price, and also for an alias that isn't in the bag,
        // since its star is undefined then.
        const rowOf = (paging: number, id: number | undefined) =>
          ROWS.find((row) => row.paging === paging && row.id === id);
        const given = [
          ...itemArr.map(({ id, num }) => ({ row: rowOf(1, id), num })),
          ...heroIdAliasArr.map((alias) => ({ row: rowOf(2, heroMap[alias]?.star), num: 1 })),
          ...reinforceIdAliasArr.map((alias) => ({ row: rowOf(3, reinforceMap[alias]?.star), num: 1 })),
        ];
        // One entry without a row turns down the whole request, as does an empty one. The code
        // below relies on this when it reads each row without checking.
        if (given.length === 0 || given.some(({ row }) => !row)) refuse(NOTHING_GIVEN);
        // Should one of these three calls throw, neither experience nor gold is granted, as both
        // come after them.
        player.spend(itemArr);
        giveUp(player, heroIdAliasArr);
        giveUpRobots(player, reinforceIdAliasArr);
        // Three of item 1021 and a unit with 4 stars bring 3 * 80 + 640 = 880. A total of 4000
        // becomes 4880, and the level goes from 2 to 3.
        const recoveryExp =
          player.data.userData.newWorldData.recoveryExp + given.reduce((sum, { row, num }) => sum + row!.exp * num, 0);
        player.changeUser({ newWorldData: { recoveryExp, recoveryLevel: levelFor(recoveryExp) } });
        // Gold is multiplied by the amount handed over, and only the first entry of a row's gift
        // is paid.
        return {
          rewardArr: player.gain(given.flatMap(({ row, num }) => gift(row!.gift[0].id, row!.gift[0].num * num))),
        };
      },
    ),
  },

  tables: {
    recovery_lv: LEVELS.map((lv) => ({
      lv,
      exp: expOf(lv),
      hero_hp: UNIT_GAIN.hp * lv,
      hero_atk: UNIT_GAIN.atk * lv,
      captain_hp: SHIP_GAIN.hp * lv,
      captain_atk: SHIP_GAIN.atk * lv,
    })),
    recovery_item: ROWS.map(
      ({ paging, id, units, exp, gift: [item] }): Row => ({
        paging,
        recovery_id: id,
        hero_id: units,
        get_exp: exp,
        get_item: [{ id: item.id, num: item.num }],
      }),
    ),
  },

  codes: { [NOTHING_GIVEN]: ['这些物品无法回收', 'These items can’t be recycled'] },

  texts: {
    '7_newWorld1': ['前往章节', 'To the chapter'],
    '7_newWorld2': ['新世界', 'The new world'],
    '7_newWorld26': ['请先选择要回收的物品', 'Choose what to recycle first'],
    '7_newWorld28': ['回收等级 {0}（已满级）', 'Recycling level {0} (max)'],
    '7_newWorld30': ['第{0}章 {1}', 'Chapter {0}: {1}'],
    '7_abyss1': ['深渊', 'The abyss'],
    '11_newWorld2': ['回收成功', 'Recycled'],
    new_inlet_name1: ['第{0}章', 'Chapter {0}'],
    new_desc2: ['{0}级开启', 'Level {0}'],
    new_desc3: ['已完成', 'Complete'],
    recovery_04: ['回收等级 {0}', 'Recycling level {0}'],
    recovery_10: ['生命 +{0}', 'Hull +{0}'],
    recovery_11: ['攻击 +{0}', 'Attack +{0}'],
    recovery_13: ['回收', 'Recycle'],
  },
});
