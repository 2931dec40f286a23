/*
 * Hands out free gifts for levels and weekend days, and sells level packs for diamonds and weekly
 * packs through the pay products. The reward lists at the top serve both the routes and the
 * tables, so what is shown is what is given. Claims are kept as marks in the user data, which the
 * routes check before giving anything; the new day clears the weekend and weekly ones, while those
 * for levels stay for good.
 */
import { int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { EMPTIED } from '../../merge';
import { diamonds, gold, of, type Player } from '../../player';
import { refreshWeek, weekday } from '../../refreshDay';
import { product } from './pay';

/*
 * Gifts for levels and for the weekend, packs for levels, and those of the week.
 */

const NOT_NOW = 18163;

/**
 * Level gifts and level packs are keyed by the level, not by the row's id; weekend gifts by the
 * weekday, and weekly counts by the pay id. A missing key means not claimed, or none bought.
 */
declare module '@demo/player' {
  interface UserData {
    levelGiftData: Record<string, boolean>;
    weekendGiftData: Record<string, boolean>;
    levelPackData: Record<string, boolean>;
    weeklyGiftData: Record<'heroCountMap' | 'growCountMap', Record<string, number>>;
  }
}

/**
 * Every second gift adds some of item 1102. Level 20 has i = 3, so it gives 120 diamonds, 40,000
 * gold and 1 + Math.floor(3 / 3) = 2 of that item.
 */
const levelGifts = [5, 10, 15, 20, 30, 40, 50, 60].map((level, i) => ({
  id: i + 1,
  level,
  reward_item: [diamonds(20 + 5 * level), gold(2_000 * level), ...(i % 2 ? [of(1102, 1 + Math.floor(i / 3))] : [])],
}));

/**
 * The ids are compared with weekday(), so they must keep to its numbering.
 */
const weekend = [
  { id: 6, value: [diamonds(100), of(1102, 1), gold(50_000)] },
  { id: 7, value: [diamonds(100), of(1022, 1), gold(50_000)] },
  { id: 1, value: [diamonds(150), of(1102, 2), of(1002, 10), gold(80_000)] },
];

/**
 * Level 30 has i = 2: it costs 140 diamonds and gives 3 of item 1102, 20 of 1002 and 150,000 gold.
 */
const levelPacks = [10, 20, 30, 40, 50, 60].map((level, i) => ({
  id: i + 1,
  level,
  cost: [diamonds(60 + 40 * i)],
  reward_item: [of(1102, 1 + i), of(1002, 10 + 5 * i), gold(5_000 * level)],
}));

/** The packs of the week: for new units, and for those that the player has. */
const weekly = (
  [
    [0, 1, [of(1101, 3), gold(20_000)], [of(1001, 10), gold(20_000)]],
    [600, 2, [diamonds(60), of(1102, 1)], [diamonds(60), of(1002, 10)]],
    [3_000, 2, [diamonds(300), of(1102, 4), of(1022, 1)], [diamonds(300), of(1003, 10), of(1021, 10)]],
    [9_800, 1, [diamonds(980), of(1103, 2), of(1023, 1)], [diamonds(980), of(1004, 10), of(1022, 10)]],
  ] as const
).map(([price, limit_buy, heroCountMap, growCountMap], i) => ({
  id: i + 1,
  price,
  limit_buy,
  drops: { heroCountMap, growCountMap },
}));

/**
 * Runs once for each of the two kinds, and registers a separate product for each row. The purchase
 * is counted by the bought callback, under the pay id it is handed and within its own kind, so the
 * two kinds never share a count.
 */
const weeklyRows = (key: 'heroCountMap' | 'growCountMap', name: string) =>
  weekly.map(({ id, price, limit_buy, drops }) => {
    const drop = drops[key];
    const bought = (player: Player, payId: number): void => {
      const count = player.data.userData.weeklyGiftData[key][payId] ?? 0;
      player.changeUser({ weeklyGiftData: { [key]: { [payId]: count + 1 } } });
    };
    return { id, pay: product({ price, rewards: drop, bought }), info: `${name}_${id}`, drop, limit_buy };
  });

/**
 * Matched to the weekly packs by position: the texts are keyed by i + 1, which must equal the
 * pack's id in info. A new pack needs a title at the same place.
 */
const TITLES = [
  ['补给', 'Supplies'],
  ['精选', 'Selection'],
  ['豪华', 'Deluxe'],
  ['至尊', 'Supreme'],
];

export default feature({
  sample: () => ({
    userData: {
      levelGiftData: { 5: true },
      weekendGiftData: {},
      levelPackData: { 10: true },
      weeklyGiftData: { heroCountMap: {}, growCountMap: {} },
    },
  }),

  newDay(player) {
    // Changes are merged into the user data, so an empty object would leave the old marks
    // standing; EMPTIED is what clears them.
    player.changeUser({ weekendGiftData: EMPTIED });
    // This needs player.day to hold still the day the player was last on; were it already today,
    // the weeks would always match and the counts would never be cleared.
    if (refreshWeek(player.day) === refreshWeek()) return;
    player.changeUser({ weeklyGiftData: { heroCountMap: EMPTIED, growCountMap: EMPTIED } });
  },

  routes: {
    'game.userHandler.levelGiftReceive'(player) {
      const { level, levelGiftData } = player.data.userData;
      // One request claims all that is due. At level 17 with only 5 claimed, that is the gifts of
      // 10 and 15, both marked and paid out together.
      const due = levelGifts.filter((gift) => gift.level <= level && !levelGiftData[gift.level]);
      if (due.length === 0) refuse(NOT_NOW);
      player.changeUser({ levelGiftData: Object.fromEntries(due.map((gift) => [gift.level, true])) });
      return { rewardArr: player.gain(due.flatMap((gift) => gift.reward_item)) };
    },
    'game.userHandler.weekendGiftReceive'(player) {
      const today = weekday();
      const gift = weekend.find(({ id }) => id === today) ?? refuse(NOT_NOW);
      if (player.data.userData.weekendGiftData[today]) refuse(NOT_NOW);
      player.changeUser({ weekendGiftData: { [today]: true } });
      return { rewardArr: player.gain(gift.value) };
    },
    'game.userHandler.levelPackBuy': takes({ buyLevel: int }, (player, { buyLevel }) => {
      const pack = levelPacks.find(({ level }) => level === buyLevel) ?? refuse(NOT_NOW);
      const { level, levelPackData } = player.data.userData;
      if (buyLevel > level || levelPackData[buyLevel]) refuse(NOT_NOW);
      // Paying comes before the mark, so a spend that throws leaves the pack open to buy later.
      player.spend(pack.cost);
      player.changeUser({ levelPackData: { [buyLevel]: true } });
      return { rewardArr: player.gain(pack.reward_item) };
    }),
  },

  tables: {
    level_gift_reward: levelGifts,
    weekend_gift_reward: weekend,
    level_pack_reward: levelPacks,
    rechargeWeeklyHero: weeklyRows('heroCountMap', 'weeklyHero'),
    rechargeWeeklyGrow: weeklyRows('growCountMap', 'weeklyGrow'),
  },

  codes: { [NOT_NOW]: ['现在无法领取', 'You cannot claim this now'] },

  texts: {
    ...Object.fromEntries(
      TITLES.flatMap(([cn, en], i) => [
        [`weeklyHero_${i + 1}`, [`机体${cn}`, `Unit ${en}`] as const],
        [`weeklyGrow_${i + 1}`, [`成长${cn}`, `Growth ${en}`] as const],
      ]),
    ),
    '11_activity118': ['指挥官达到{0}级后开放', 'For commanders of level {0}'],
    '11_activity119': ['{0}级礼包', 'Level {0}'],
    '11_activity126': ['继续升级后揭晓奖励', 'Rise further to see what is in it'],
    '11_activity35': ['周六礼包', 'Saturday'],
    '11_activity36': ['周日礼包', 'Sunday'],
    '11_activity37': ['周一礼包', 'Monday'],
    '11_activity160': ['周六可领取', 'On Saturday'],
    '11_activity161': ['周日可领取', 'On Sunday'],
    '11_activity162': ['周一可领取', 'On Monday'],
  },
});
