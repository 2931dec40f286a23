import { range, sumBy } from 'es-toolkit';
import { mergeAttr, sumAttr } from '@/units/data/attributes';
import { amounts, int, takes } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { isBeginner } from '../app/account';
import { copiesAtFirst, UNITS, whenGained } from './units';

/*
 * The atlas: rewards for new units, the data that they are given, and their levels in the collection.
 */

interface UnitData {
  level: number;
  totalProgress: number;
  userProMap: Record<string, number>;
}

declare module '../../player' {
  interface UserData {
    atlasData: {
      level: number;
      totalProgress: number;
      data: Record<string, UnitData>;
      completeHeroIdList: number[];
    };
    collectionData: { heroCollectionMap: Record<string, { lev: number; exp: number }>; reward: number[] };
  }
}

const NOT_POSSIBLE = 10_160;
const [TOP_DATA, TOP_LEVEL] = [12, 10];

const DATA = [
  // id, quality, picture, names, owned, what one adds, how many count
  [2601, 3, 'chip_data1', '火控数据', 'Fire control data', 46, { atk: 12 }, 20],
  [2602, 3, 'chip_data2', '装甲数据', 'Armour data', 38, { hp_max: 90 }, 20],
  [2603, 4, 'chip_data3', '王牌火控数据', 'Ace fire control data', 12, { atk: 40 }, 10],
  [2604, 4, 'chip_data4', '王牌装甲数据', 'Ace armour data', 9, { hp_max: 300 }, 10],
  [2605, 5, 'chip_data5', '原型机数据', 'Prototype data', 3, { atk: 110 }, 5],
  [2606, 5, 'chip_data6', '先驱者数据', 'Pioneer data', 0, { hp_max: 820 }, 5],
] as const;

const stuff = materials(
  ['可在图鉴中为机体录入，使其更强。', 'Given to a unit in the atlas, they make it stronger.'],
  DATA.map(([id, color, img, cn, en, owned]) => [id, color, img, cn, en, owned]),
);

const expOf = (id: number): number => 10 * (DATA.find(([item]) => item === id)?.[1] ?? 0);
const limitOf = (item: number): number => DATA.find(([id]) => id === item)?.[7] ?? 0;
const dataNeed = (level: number): number => 80 + level * 40;
const ATLAS_TOP = 20;
const atlasNeed = (level: number): number => 100 + level * 100;
/** How much more progress brings levels, up to the last one. */
const leftTo = (top: number, need: (level: number) => number, level: number, progress: number): number =>
  sumBy(range(level, top), need) - progress;
const albumNeed = (level: number): number => 20 * level * level;

/** What each copy of a unit brings to its collection. */
const pointsOf = (id: number): number => 10 * UNITS.find(([unit]) => unit === id)![3];
whenGained.push((player, id, num) => {
  const { lev = 0, exp = 0 } = player.data.userData.collectionData.heroCollectionMap[id] ?? {};
  player.changeUser({
    collectionData: { heroCollectionMap: { [id]: { lev, exp: exp + num * pointsOf(id) } } },
  });
});

/** The units that a player has met at first; the sample player has raised some as far as they go. */
const collectionOf = (player: Player) =>
  Object.fromEntries(
    Object.entries(copiesAtFirst(player)).map(([id, copies], i) => {
      const exp = copies * pointsOf(Number(id));
      const most = Math.floor(Math.sqrt(exp / albumNeed(1)));
      return [id, { lev: isBeginner(player) ? 0 : Math.max(0, most - (i % 3)), exp }];
    }),
  );

const POINTS = [50, 120, 250, 450, 700, 1_000, 1_400, 2_000];
const pointReward = (i: number): ItemAmount =>
  i % 2 ? { id: GOLD, num: 80_000 * i } : { id: DIAMOND, num: 60 + 20 * i };

/** The levels of a unit's data that bring something. */
const REWARDED = [3, 6, 9, TOP_DATA];
const dataReward = (level: number) => [{ id: DIAMOND, num: level * 20 }];

/** What the level of the atlas adds to all units. */
const atlasAt = (level: number) => ({
  add_stats: [{ hp_max: 200 * (level - 1), atk: 25 * (level - 1) }],
  add_hpper: [{ hp_max_per: 20 * (level - 1), atk_per: 20 * (level - 1) }],
});

/** What the level of a unit in the collection adds to all. */
const collected = (rarity: number, lev: number) => ({
  add_atk: 6 * rarity * lev,
  add_def: 2 * rarity * lev,
  add_hp: 50 * rarity * lev,
});

addsInFights('heroAttr', ({ id: unit }, { data: { userData } }) => {
  const given = userData.atlasData.data[unit]?.userProMap ?? {};
  return sumAttr([
    ...Object.values(atlasAt(userData.atlasData.level)).flat(),
    ...DATA.map(([id, , , , , , add, limit]) => mergeAttr({}, add, Math.min(given[id] ?? 0, limit))),
  ]);
});
addsInFights('attHandbook', (_unit, { data: { userData } }) =>
  sumAttr(UNITS.map(([id, , , rarity]) => collected(rarity, userData.collectionData.heroCollectionMap[id]?.lev ?? 0))),
);

export default feature({
  begin: (player) => ({
    userData: { atlasData: { level: 1 }, collectionData: { heroCollectionMap: collectionOf(player) } },
  }),
  sample: (player) => ({
    bagData: { propMap: stuff.bag.propMap },
    userData: {
      atlasData: {
        level: 4,
        totalProgress: 0,
        data: { 23401: { level: 4, totalProgress: 60, userProMap: { 2601: 20, 2603: 4 } } },
        // The last ones are still new.
        completeHeroIdList: Object.keys(copiesAtFirst(player)).map(Number).slice(0, -4),
      },
      collectionData: { reward: [1, 2] },
    },
  }),

  routes: {
    'game.atlasHandler.getList': ({ data }) => ({
      data: data.userData.atlasData,
      heroCountMap: data.bagData.heroCountMap,
    }),

    'game.atlasHandler.receive': takes({ heroId: int }, (player, { heroId }) => {
      const { completeHeroIdList: claimed } = player.data.userData.atlasData;
      if (!player.data.bagData.heroCountMap[heroId] || claimed.includes(heroId)) refuse(NOT_POSSIBLE);
      const completeHeroIdList = [...claimed, heroId];
      player.changeUser({ atlasData: { completeHeroIdList } });
      player.gain([{ id: DIAMOND, num: 50 }]);
      return { data: { completeHeroIdList } };
    }),

    'game.atlasHandler.usePro': takes({ heroId: int, cost: amounts }, (player, { heroId, cost }) => {
      const { atlasData } = player.data.userData;
      const unit = structuredClone(atlasData.data[heroId] ?? { level: 1, totalProgress: 0, userProMap: {} });
      let { level, totalProgress } = atlasData;
      const taken: ItemAmount[] = [];
      for (const { id, num } of cost) {
        const given = unit.userProMap[id] ?? 0;
        const left = Math.max(
          leftTo(TOP_DATA, dataNeed, unit.level, unit.totalProgress),
          leftTo(ATLAS_TOP, atlasNeed, level, totalProgress),
        );
        // What neither strengthens the unit nor raises a level stays with the player.
        const used = Math.min(num, Math.max(limitOf(id) - given, Math.ceil(left / expOf(id))));
        if (used <= 0) continue;
        taken.push({ id, num: used });
        unit.userProMap[id] = given + used;
        unit.totalProgress += used * expOf(id);
        totalProgress += used * expOf(id);
      }
      if (taken.length === 0) refuse(NOT_POSSIBLE);
      player.spend(taken);
      const before = unit.level;
      while (unit.level < TOP_DATA && unit.totalProgress >= dataNeed(unit.level)) {
        unit.totalProgress -= dataNeed(unit.level++);
      }
      while (level < ATLAS_TOP && totalProgress >= atlasNeed(level)) totalProgress -= atlasNeed(level++);
      player.changeUser({ atlasData: { level, totalProgress, data: { [heroId]: unit } } });
      const rewarded = REWARDED.filter((one) => one > before && one <= unit.level);
      if (rewarded.length > 0) player.gain(rewarded.flatMap((one) => dataReward(one)));
      return { data: player.data.userData.atlasData };
    }),

    'game.collectionHandler.levelUp': takes({ heroId: int }, (player, { heroId }) => {
      const { lev, exp } = player.data.userData.collectionData.heroCollectionMap[heroId] ?? refuse(NOT_POSSIBLE);
      if (lev >= TOP_LEVEL || exp < albumNeed(lev + 1)) refuse(NOT_POSSIBLE);
      player.changeUser({ collectionData: { heroCollectionMap: { [heroId]: { lev: lev + 1 } } } });
    }),

    'game.collectionHandler.receiveReward'(player) {
      const { heroCollectionMap, reward } = player.data.userData.collectionData;
      const points = Object.values(heroCollectionMap).reduce((sum, { exp }) => sum + exp, 0);
      const due = POINTS.flatMap((need, i) => (points >= need && !reward.includes(i + 1) ? [i + 1] : []));
      if (due.length === 0) refuse(NOT_POSSIBLE);
      player.changeUser({ collectionData: { reward: [...reward, ...due] } });
      return { rewardArr: player.gain(due.map((id) => pointReward(id - 1))) };
    },
  },

  tables: {
    item: stuff.tables.item,
    heroDataItem: DATA.map(([item_id, , , , , , add, add_limit]) => ({ item_id, add_stats: [add], add_limit })),
    heroDataLevelSingle: Array.from({ length: TOP_DATA }, (_, i) => ({ id: i + 1, level_up_need: dataNeed(i + 1) })),
    heroDataReward: UNITS.map(([id]) => ({ id, data_level: REWARDED, data_reward: REWARDED.map(dataReward) })),
    heroalbum: UNITS.flatMap(([hero_id, , , rarity]) =>
      Array.from({ length: TOP_LEVEL }, (_, i) => ({
        hero_id,
        lev: i + 1,
        lev_exp: albumNeed(i + 1),
        system_unlock: 0,
        ...collected(rarity, i + 1),
      })),
    ),
    heroDataLevel: Array.from({ length: ATLAS_TOP }, (_, i) => ({
      id: i + 1,
      ...atlasAt(i + 1),
      level_up_need: atlasNeed(i + 1),
      show: i % 5 === 4 ? '1' : '0',
    })),
    heroIndexReward: POINTS.map((lev_exp, i) => ({ id: i + 1, lev_exp, reward: [{ ...pointReward(i) }] })),
  },

  texts: {
    ...stuff.texts,
    '3_basePrefab16': ['机体收集', 'Collection'],
    '13_handbookMain_2': ['遗物', 'Relics'],
    '6_fetter_10007': ['羁绊', 'Bonds'],
    '11_handbook4': ['每获得一台该机体，收集点数 +{0}', 'Each copy brings {0} points'],
    '11_handbook5': ['下一台可提升的机体', 'To a unit that can rise'],
    '11_handbook6': ['激活', 'Activate'],
    '11_handbook7': ['尚未获得该机体', 'You do not have this unit yet'],
    '11_handbook9': ['激活成功', 'The unit is active now'],
    '11_handbook10': ['收集点数不足', 'There are not enough points yet'],
    '1_tactics_10007': ['提升', 'Raise'],
    '1_handbook_100029': ['请先选择数据', 'Choose data first'],
    '1_handbook_100034': ['数据数量不足', 'There are none left'],
    '1_handbook_100030': [
      '生命上限 <color=#5fcf7a>+{0}</color>，下一级 <color=#ffd27a>{1}</color>',
      'Hull <color=#5fcf7a>+{0}</color>, next <color=#ffd27a>{1}</color>',
    ],
    '1_handbook_100031': [
      '攻击 <color=#5fcf7a>+{0}</color>，下一级 <color=#ffd27a>{1}</color>',
      'Attack <color=#5fcf7a>+{0}</color>, next <color=#ffd27a>{1}</color>',
    ],
    '1_handbook_100032': ['已满级', 'Max'],
    '7_varkon_48': ['机体数据等级', 'The unit’s data'],
    '4_reinforce20': ['已达最高等级', 'Highest level'],
    '6_fetter_10012': ['达到 {0} 级奖励', 'Reward at level {0}'],
  },

  codes: { [NOT_POSSIBLE]: ['当前无法进行该操作', 'This is not possible now'] },
});
