/*
 * Keeps a registry of shops, builds their tables and texts from it, and serves the visits of
 * players. Calls of shop fill the registry while modules load, and the getters read it afterwards.
 * For listing, refreshing and buying in a shop, visitOf finds or makes the player's Visit, which
 * holds counts, drawn goods and the refresh clock in memory. Rows count from 1 by position in
 * goods, so the order of an article list is part of what a request means.
 */
import { sumBy } from 'es-toolkit';
import { count, int, takes } from '../../args';
import { Deed, tell } from '../../deeds';
import { feature, type Row, refuse } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount, of, type Player } from '../../player';
import { givenAt } from '../../sources';
import { needsNoPledge } from '../modes/knightExpedition';
import { REFORM_CELL, REFORM_CHIP } from '../units/reform';
import { STAND_INS } from '../units/unitGrowth';
import { WISHING_COINS } from './wishing';

/*
 * The shops that sell for the game's currencies. Each has its goods in a table of its own; features add theirs:
 *
 *     shop(33, { table: 'shopMilitaryCollege', name: ['学院商店', 'College'], goods: [[1021, 5, DIAMOND, 80, 10]] });
 */

const SOLD_OUT = 18120;

type Names = readonly [cn: string, en: string];

/** Sold item and count, price item and count, and how many can be bought: 0 for as many as the player likes. */
type Article = readonly [
  item: number,
  num: number,
  coin: number,
  price: number,
  limit?: number,
  more?: { level?: number; discount?: string; isEnough?(player: Player, item: number): boolean },
];

/** For those who have none: nobody can have it twice. */
const ONCE = { isEnough: (player: Player, item: number) => player.has(item) };

interface Shop {
  table: string;
  goods: readonly Article[];
  /** Shops without a name are no part of the shop screen. */
  name?: Names;
  coins?: readonly number[];
  /** How many of the goods are drawn at a time; without it all are sold. */
  draws?: number;
  /** Seconds for a free refresh, and how many add up. */
  delay?: number;
  chances?: number;
  /** Refreshes for money. */
  paid?: number;
}

const shops = new Map<number, Shop>();
/** The ways to those of the shop screen, as rows of table `jump`, follow this. */
const WAYS = 10_000;

/**
 * A second call with the same id replaces the first shop. A shop with a name also reports its
 * goods to givenAt under its way, 10,001 for shop 1, which is the id of its row in jump.
 */
export function shop(id: number, sold: Shop): void {
  shops.set(id, sold);
  if (sold.name)
    givenAt(
      WAYS + id,
      sold.goods.map(([item]) => item),
    );
}

const ARENA_MARK = 7;
const SALVAGE = 1071;
const MERIT = 5;
const CONTRIBUTION = 6;
const ELEMENT_TICKETS = [1111, 1112, 1113, 1114, 1115];
const REFRESH = { id: DIAMOND, num: 20 };

// Ten of the 14 goods are on sale at a time. The free one is always among them because it stands
// first, so it has to stay there. A free refresh takes 14,400 seconds, 4 hours, and two add up.
shop(1, {
  table: 'shopGrocery',
  name: ['杂货商店', 'General store'],
  coins: [DIAMOND, GOLD],
  draws: 10,
  delay: 14_400,
  chances: 2,
  paid: 5,
  goods: [
    [1001, 10, GOLD, 0, 1],
    [1002, 10, GOLD, 20_000, 2],
    [1011, 20, GOLD, 36_000, 1, { discount: '-20%' }],
    [1012, 10, DIAMOND, 50, 1],
    [1021, 5, DIAMOND, 30, 1, { discount: '-40%' }],
    [1022, 1, DIAMOND, 80, 1],
    [1031, 20, GOLD, 48_000, 2],
    [1032, 5, DIAMOND, 40, 1],
    [10020, 20, GOLD, 30_000, 1],
    [25, 10, GOLD, 25_000, 1],
    [1101, 1, DIAMOND, 60, 3],
    [1102, 1, DIAMOND, 252, 1, { discount: '-10%' }],
    [2003, 1, DIAMOND, 100, 1],
    [3007, 5, DIAMOND, 50, 1],
  ],
});
shop(2, {
  table: 'shopDiamond',
  name: ['星钻商店', 'Diamonds'],
  coins: [DIAMOND],
  goods: [
    [1102, 1, DIAMOND, 280, 20],
    [1103, 1, DIAMOND, 300, 5],
    [1104, 1, DIAMOND, 300],
    [WISHING_COINS[0], 1, DIAMOND, 50, 30],
    [WISHING_COINS[1], 1, DIAMOND, 150, 10],
    [2102, 1, DIAMOND, 100, 10],
    [2101, 1, DIAMOND, 320, 5],
    [2007, 1, DIAMOND, 20, 30],
    [MERIT, 100, DIAMOND, 20, 50],
    [1105, 1, DIAMOND, 100, 10],
    [1109, 1, DIAMOND, 40, 10],
    [1935, 1, DIAMOND, 20, 10],
    [2111, 1, DIAMOND, 80, 5],
    [2702, 1, DIAMOND, 40, 10],
    [8951, 1, DIAMOND, 300, 1, { isEnough: (player) => needsNoPledge(player) }],
  ],
});
shop(8, {
  table: 'shopScience',
  name: ['科技商店', 'Carrier tech'],
  coins: [DIAMOND, GOLD],
  goods: [
    [2019, 1, DIAMOND, 30],
    [2018, 1, GOLD, 2_000, 500],
    [2031, 1, DIAMOND, 50, 10],
    [2032, 20, GOLD, 20_000, 20],
    [2033, 10, DIAMOND, 40, 20],
    [8601, 20, DIAMOND, 40, 20],
    [8602, 1, DIAMOND, 60, 10],
    [8710, 1, DIAMOND, 60, 5],
  ],
});
shop(13, {
  table: 'shopGuild',
  name: ['公会商店', 'Guild'],
  coins: [DIAMOND, CONTRIBUTION],
  goods: [
    [REFORM_CELL, 1, DIAMOND, 5, 200, { level: 2 }],
    [REFORM_CHIP, 1, DIAMOND, 40, 20, { level: 6 }],
    [42, 50, CONTRIBUTION, 150, 20],
    [10131, 20, CONTRIBUTION, 200, 10],
    [10133, 20, CONTRIBUTION, 200, 10],
  ],
});
// Without draws, a refresh brings no other goods here: it empties the counts, so the limits start
// anew. The free one takes 28,800 seconds, 8 hours.
shop(9, {
  table: 'shopDuel',
  name: ['竞技商店', 'Arena'],
  coins: [ARENA_MARK],
  delay: 28_800,
  chances: 1,
  paid: 3,
  goods: [
    [3001, 5, ARENA_MARK, 200, 4],
    [3003, 5, ARENA_MARK, 200, 4],
    [1023, 1, ARENA_MARK, 600, 1],
    [1013, 5, ARENA_MARK, 120, 10],
    [3002, 5, ARENA_MARK, 200, 4],
    [3004, 5, ARENA_MARK, 200, 4],
    [3005, 5, ARENA_MARK, 120, 4],
    [3006, 5, ARENA_MARK, 120, 4],
    [3008, 5, ARENA_MARK, 60, 4],
    [3009, 5, ARENA_MARK, 60, 4],
    [3010, 5, ARENA_MARK, 60, 4],
  ],
});
shop(105, {
  table: 'shopArena',
  name: ['巅峰商店', 'Summit arena'],
  coins: [ARENA_MARK],
  goods: [
    [1102, 1, ARENA_MARK, 400, 5],
    [1103, 1, ARENA_MARK, 900, 1],
    [1033, 2, ARENA_MARK, 300, 4],
    [2605, 1, ARENA_MARK, 300, 2],
    [2606, 1, ARENA_MARK, 300, 2],
    [6200, 1, ARENA_MARK, 2_400, 1],
    [10024, 1, ARENA_MARK, 100, 5],
  ],
});
shop(110, {
  table: 'shopWarp',
  name: ['跃迁商店', 'Warp'],
  coins: [DIAMOND],
  goods: [
    [1022, 1, DIAMOND, 80, 5],
    [1012, 10, DIAMOND, 50, 10],
    [1003, 10, DIAMOND, 60, 10],
    [1004, 5, DIAMOND, 100, 5],
    [1024, 1, DIAMOND, 600, 2],
    [1511, 50, DIAMOND, 50, 10],
    [1512, 1, DIAMOND, 200, 2],
    [1521, 50, DIAMOND, 50, 10],
    [1522, 2, DIAMOND, 80, 10],
    [10121, 20, DIAMOND, 60, 10],
    [10122, 1, DIAMOND, 120, 5],
    [10125, 50, DIAMOND, 80, 10],
    ...ELEMENT_TICKETS.map((ticket): Article => [ticket, 1, DIAMOND, 500, 2]),
    [3101, 5, DIAMOND, 50, 6],
    [3102, 5, DIAMOND, 65, 6],
    [3103, 1, DIAMOND, 40, 5],
  ],
});
// Articles with ONCE need their limit of 1, since visitOf marks an owned one by setting its count
// to the limit.
shop(7, {
  table: 'shopMerit',
  name: ['功勋商店', 'Merit'],
  coins: [MERIT],
  goods: [
    [2041, 5, MERIT, 60, 50],
    [2042, 1, MERIT, 120, 20],
    [1014, 1, MERIT, 1_500, 2],
    [1003, 10, MERIT, 300, 20],
    [1033, 2, MERIT, 480, 5],
    [7051, 10, MERIT, 150, 20],
    [7052, 1, MERIT, 200, 10],
    [7001, 1, MERIT, 600, 1, ONCE],
    [7002, 1, MERIT, 1_200, 1, ONCE],
    [7004, 1, MERIT, 1_200, 1, ONCE],
    [7003, 1, MERIT, 2_800, 1, ONCE],
    [7005, 1, MERIT, 2_800, 1, ONCE],
  ],
});

shop(103, {
  table: 'shopAssembly',
  name: ['重构商店', 'Salvage'],
  coins: [SALVAGE],
  goods: [
    [STAND_INS[0], 1, SALVAGE, 20, 10],
    [STAND_INS[1], 1, SALVAGE, 60, 5],
    [STAND_INS[2], 1, SALVAGE, 160, 2],
    [10020, 20, SALVAGE, 20, 10],
    [29905, 20, SALVAGE, 30, 10],
    [1014, 1, SALVAGE, 80, 5],
    [1061, 1, SALVAGE, 80, 5],
    [1012, 10, SALVAGE, 15],
    [1021, 5, SALVAGE, 30],
  ],
});

/** About what a diamond brings at the gold exchange. */
const GOLD_FOR_DIAMOND = 1_500;

/**
 * Diamonds for one piece, by the highest unit price asked in diamonds or gold, so that discounts
 * do not pull it down: item 1102 costs 252 in the general store and 280 in the diamond shop, and
 * of these 280 counts.
 */
function priceOf(id: number): number {
  if (id === DIAMOND) return 1;
  if (id === GOLD) return 1 / GOLD_FOR_DIAMOND;
  const articles = [...shops.values()].flatMap(({ goods }) => goods.filter(([item]) => item === id));
  // Prices in other currencies are left out, which also keeps the recursion to one step: it ends
  // at diamonds or gold.
  const sold = articles.filter(([, , coin]) => coin === DIAMOND || coin === GOLD);
  // 10 of item 1002 for 20,000 gold make 2,000 gold a piece, or about 1.33 diamonds. The 0 is for
  // items sold for neither; without it the result would be -Infinity.
  return Math.max(0, ...sold.map(([, num, coin, price]) => (price / num) * priceOf(coin)));
}

/** What the shops take for it without a discount, in diamonds. They are all there once tables are built: use a getter. */
export const priceInShops = (items: readonly ItemAmount[]): number =>
  Math.round(sumBy(items, ({ id, num }) => num * priceOf(id)));

/** Shops that are in no other tab stand in the one without a list. */
const TABS: readonly (readonly [Names, (readonly number[])?])[] = [
  [
    ['常规商店', 'General'],
    [1, 2, 103],
  ],
  [['荣誉商店', 'Honours']],
  [['科技商店', 'Carrier tech'], [8]],
  [['公会商店', 'Guild'], [13]],
];

/**
 * Sorted by id, as the registry is in load order. Of the shops above, it finds 7, 9, 105 and 110.
 */
function othersThanListed(): number[] {
  const listed = TABS.flatMap(([, group = []]) => group);
  const named = [...shops].filter(([id, { name }]) => name && !listed.includes(id));
  return named.map(([id]) => id).sort((a, b) => a - b);
}

/** What is sold anywhere. */
const SYSTEM = [[1102, 1, DIAMOND, 280]] as const;

interface Visit {
  shopId: number;
  /**
   * Counted under the goodsId of the request: the id of a drawn entry in shops with draws, the row
   * in others.
   */
  buyMap: Record<number, number>;
  /**
   * id is that of the drawn entry, goodsId the row in the shop's table.
   */
  randomShopList: { id: number; goodsId: number }[];
  /**
   * The time in milliseconds from which the next free refresh is counted.
   */
  shopFreeResTime: number;
  refNum: number;
}

const visits = new WeakMap<Player, Map<number, Visit>>();
/**
 * Runs on over all players and shops, so a later draw never reuses the id of an earlier entry.
 */
let draws = 0;

/** Some of the goods in the order of their table, always with the first one; none in shops that sell all. */
function draw({ goods, draws: count = 0 }: Shop): Visit['randomShopList'] {
  if (!count) return [];
  const others = goods.map((_, i) => i + 2).slice(0, -1);
  // Of 14 goods, others starts with rows 2 to 14. Random ones are taken out until 9 are left for a
  // count of 10, which makes room for row 1. Taking out instead of picking keeps the order.
  while (others.length >= count) others.splice(Math.floor(Math.random() * others.length), 1);
  return [1, ...others].map((goodsId) => ({ id: 10_000 + ++draws, goodsId }));
}

function visitOf(player: Player, shopId: number): Visit {
  const known = visits.get(player) ?? new Map<number, Visit>();
  visits.set(player, known);
  // Refuses before a visit is stored, so the shop of a stored visit can be looked up without a
  // check.
  const sold = shops.get(shopId) ?? refuse(SOLD_OUT);
  // The delay is in seconds, so 1,250 makes it 1.25 delays in milliseconds. Shop 1 begins with one
  // free refresh and one hour of the 4 towards the next.
  const visit = known.get(shopId) ?? {
    shopId,
    buyMap: {},
    randomShopList: draw(sold),
    shopFreeResTime: Date.now() - (sold.delay ?? 0) * 1_250,
    refNum: 0,
  };
  // Runs on each call and not just the first, since a player may get the item elsewhere in
  // between. buy comes through here as well, so the count is up to date before it is checked.
  for (const [i, [item, , , , limit, more]] of sold.goods.entries()) {
    // A count equal to the limit makes the article sold out. It is set by row, as in shops without
    // draws, and needs a limit: buy checks none if it is missing.
    if (more?.isEnough?.(player, item)) visit.buyMap[i + 1] = limit!;
  }
  known.set(shopId, visit);
  return visit;
}

const textOf = (table: string): string => `shop_${table}`;
/** Ways to other places have the same short names. */
const wayTextOf = (table: string): string => `shop_${table}_way`;

export default feature({
  /** All limits are for a day, and so is what was drawn. */
  newDay(player) {
    for (const visit of visits.get(player)?.values() ?? []) {
      // shopFreeResTime is left as it is, so the time towards a free refresh runs on over the
      // change of day.
      Object.assign(visit, { buyMap: {}, refNum: 0, randomShopList: draw(shops.get(visit.shopId)!) });
    }
  },

  routes: {
    'game.shopHandler.getList': takes({ shopId: int }, (player, { shopId }) => visitOf(player, shopId)),

    'game.shopHandler.refresh': takes({ shopId: int }, (player, { shopId }) => {
      const visit = visitOf(player, shopId);
      const sold = shops.get(shopId)!;
      const delay = (sold.delay ?? 0) * 1000;
      // With all of them there, no time runs towards the next one.
      const since = Math.max(visit.shopFreeResTime, Date.now() - (sold.chances ?? 0) * delay);
      // For shop 1 with its time 9 hours back, since is cut to 8 hours back and then moves to 4,
      // which leaves one more free refresh. Shops without a delay go straight to the paid one.
      if (delay && since + delay <= Date.now()) visit.shopFreeResTime = since + delay;
      else {
        // Comes before the changes, so if spend throws, goods and counts stay as they were.
        player.spend([REFRESH]);
        visit.refNum++;
      }
      return Object.assign(visit, { buyMap: {}, randomShopList: draw(sold) });
    }),

    'game.shopHandler.buy': takes({ shopId: int, goodsId: int, num: count }, (player, { shopId, goodsId, num }) => {
      const { buyMap, randomShopList } = visitOf(player, shopId);
      // A drawn entry is turned into its row; in shops that sell all, the number is the row
      // already. An entry from before a refresh is no longer found, and as its number is above
      // 10,000 there is no article for it, so it is refused.
      const row = randomShopList.find(({ id }) => id === goodsId)?.goodsId ?? goodsId;
      const [item, each, coin, price, limit = 0] = shops.get(shopId)?.goods[row - 1] ?? refuse(SOLD_OUT);
      const after = (buyMap[goodsId] ?? 0) + num;
      // Written as a negation so that NaN is refused too. A limit of 0 means none; with a limit of
      // 20 and 15 bought, 6 more are refused.
      if (!(num >= 1) || (limit && after > limit)) refuse(SOLD_OUT);
      // num counts articles, not pieces: taking item 1002 twice at 20,000 gold for 10 costs 40,000
      // and brings 20.
      player.spend([of(coin, price * num)]);
      buyMap[goodsId] = after;
      tell(player, Deed.buy);
      return { rewards: player.gain([of(item, each * num)]) };
    }),

    'game.shopHandler.buySysShop': takes({ id: int, count: count }, (player, { id, count }) => {
      const [item, each, coin, price] = SYSTEM[id - 1] ?? refuse(SOLD_OUT);
      if (!(count >= 1)) refuse(SOLD_OUT);
      player.spend([of(coin, price * count)]);
      tell(player, Deed.buy);
      return { rewards: player.gain([of(item, each * count)]) };
    }),
  },

  // Getters: features add their shops while they load.
  get tables() {
    // limit_type is 4 for articles with isEnough even though they have a limit as well, 1 for
    // those with a limit alone and 0 for the rest. level is left out of rows that need none.
    const goodsTables = [...shops.values()].map(({ table, goods }) => [
      table,
      goods.map(
        ([item, num, coin, price, limit = 0, { level, discount = '', isEnough } = {}], i): Row => ({
          id: i + 1,
          goods: [of(item, num)],
          price: [of(coin, price)],
          limit_type: isEnough ? 4 : limit ? 1 : 0,
          limit_num: limit,
          sort: i + 1,
          discount,
          ...(level && { level: [level] }),
        }),
      ),
    ]);
    // othersThanListed runs as the default for a tab without a list, and so at a time when
    // features have added their shops.
    return {
      ...Object.fromEntries(goodsTables),
      jump: [...shops].flatMap(([id, { table, name }]) =>
        name
          ? [{ id: WAYS + id, unlock_id: 0, prefabPath: `cmdOpen://shop,${id}`, icon: 'shop', name: wayTextOf(table) }]
          : [],
      ),
      comShopPaging: TABS.map(([, group = othersThanListed()], i) => ({
        id: i + 1,
        name: `shop_tab_${i + 1}`,
        group: [...group],
      })),
      comShopConfig: [...shops].map(([id, { table, name, coins = [], delay = 0, chances = 0, paid = 0 }]) => ({
        id,
        name: table,
        title: textOf(table),
        showui: name ? 1 : '',
        unlock_id: '',
        show_coin: [...coins],
        shop_freerefreshchance: chances,
        shop_freerefreshdelay: delay,
        shop_refreshlimit: paid,
        shop_refreshcost: [REFRESH],
      })),
      shopSystem: SYSTEM.map(([item, num, coin, price], i) => ({
        id: i + 1,
        goods: [{ id: item, num }],
        price: [{ id: coin, num: price }],
      })),
    };
  },

  // A shop with a name gives two texts, such as "Guild" as its title and "Shop: Guild" for its
  // way. The keys come from the same functions as in tables, so that the two match.
  get texts(): Record<string, Names> {
    const titles = [...shops.values()].flatMap(({ table, name }) =>
      name
        ? [
            [textOf(table), name],
            [wayTextOf(table), [name[0], `Shop: ${name[1]}`]],
          ]
        : [],
    );
    return {
      ...(Object.fromEntries(titles) as Record<string, Names>),
      ...Object.fromEntries(TABS.map(([name], i) => [`shop_tab_${i + 1}`, name])),
      shop_title: ['商店', 'Shop'],
      shop_buy: ['购买', 'Buy'],
      shop_owned: ['已拥有：{0}', 'You have {0}'],
      shop_nextFree: ['下次免费刷新', 'Next free refresh'],
      shop_fixedRefresh: ['每日固定时间刷新商品', 'New goods at fixed times every day'],
      shop_freeRefresh: ['免费刷新', 'Refresh for free'],
      shop_refreshesLeft: ['剩余刷新次数', 'Refreshes left'],
      '3_shop1': ['今日剩余 {0}', 'Today: {0}'],
      '3_shop2': ['本周剩余 {0}', 'This week: {0}'],
      '3_shop3': ['本月剩余 {0}', 'This month: {0}'],
      '3_shop4': ['剩余 {0}', 'In all: {0}'],
      '3_shop5': ['需要公会达到 {0} 级', 'Needs a guild of level {0}'],
      '3_buySysShop2': ['已售罄', 'Sold out'],
      '3_buySysShop3': ['{0}不足，需要{1}', 'Not enough {0}: this takes {1}'],
      '3_common6': ['道具不足', 'Not enough items'],
      '3_common9': ['刷新次数不足', 'No refreshes are left'],
      '13_buy_1': ['单价 {0} {1}', '{0} {1} each'],
    };
  },

  codes: { [SOLD_OUT]: ['商品已售罄', 'This is sold out'] },
});
