import type { LatticeReward, TradeRecord, TradeSquare } from '@/economy/trade/tradeHelper';
import { RankType } from '@/rankings/rankTypes';
import { count, int, takes, text } from '../../args';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import { DELETED } from '../../merge';
import { keptFor, weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { topUpRight } from '../../privileges';
import { prizes } from '../../prizes';
import { during, players, ranking } from '../../rankings';
import { Way } from '../../sources';
import { shop } from './shops';

/*
 * The trade game: a ring of squares with three cities, whose prices change with each period.
 */

declare module '../../player' {
  interface UserData {
    tradeData: TradeRecord;
  }
}

const [NO_LAP, NO_ROOM, NO_GOODS] = [16201, 16202, 16203];
const COIN = 46;
const SQUARES = 24;
const CITIES = [7, 13, 19];
const LAPS = 5;
const CAPACITY = 50;
const PERIOD = 8;
/** As many moves counts one that ends on a clock square. */
const BY_CLOCK = 3;
const HAND = [3, 6, 2, 4, 5, 1];
const [START, BONUS, CITY] = [1, 2, 3];
const [COINS, CHEST, CLOCK] = [1, 2, 3];

const GOODS = [
  // id, quality, picture, names, usual price
  [2801, 2, 'crystal_ore', '矿晶', 'Ore crystals', 80],
  [2802, 3, 'battery_cell', '储能块', 'Power cells', 130],
  [2803, 3, 'gear_ship', '舰用零件', 'Ship parts', 170],
  [2804, 4, 'potion_med', '急救药剂', 'Medicine', 240],
  [2805, 5, 'badge_relic', '古代遗物', 'Antiques', 420],
] as const;

const stuff = materials(
  ['星港贸易中流通的货物。', 'Traded between the ports.'],
  [
    [COIN, 4, 'coin_trade', '贸易币', 'Trade coins', 3_200],
    ...GOODS.map(([id, color, img, cn, en]) => [id, color, img, cn, en, 0] as const),
  ],
  [Way.station],
);

/** What makes goods dearer or cheaper in a city: the goods' place in the list, and the change in 1/10000. */
const EVENTS = [
  [
    1,
    '工业繁荣',
    'Boom',
    '{0}工业繁荣，零件需求大增',
    'Industry booms in {0}: parts are wanted',
    1,
    { 2: 3_000, 1: 1_200 },
  ],
  [
    2,
    '货物积压',
    'Glut',
    '{0}仓库积压，商品降价出售',
    'The stores of {0} are full: goods are cheap',
    2,
    { 0: -2_500, 3: -1_500 },
  ],
  [3, '收藏热潮', 'Craze', '{0}掀起收藏热潮，遗物价格飞涨', 'Collectors flock to {0}: antiques soar', 1, { 4: 4_000 }],
  [
    4,
    '疫情解除',
    'All clear',
    '{0}疫情解除，药剂滞销',
    '{0} is healthy again: nobody wants medicine',
    2,
    { 3: -3_500 },
  ],
] as const;

/** They buy nothing outside of this game. */
shop(4, {
  table: 'shopTrade',
  goods: [
    [COIN, 1_000, GOLD, 20_000, 5],
    [COIN, 100, GOLD, 2_400],
  ],
});

const CITY_NAMES = [
  ['曙光港', 'Dawn Port'],
  ['环海城', 'Ringsea'],
  ['深空集市', 'Deep Bazaar'],
] as const;

/** The bonus squares of a lap lie elsewhere each time. */
function board(lap: number): Record<string, TradeSquare> {
  const squareOf = (id: number): TradeSquare => {
    if (id === 1) return { type: START, subType: 0 };
    if (CITIES.includes(id)) return { type: CITY, subType: 0 };
    const kind = (id * 5 + lap * 3) % 7;
    if (kind < 3) return { type: BONUS, subType: COINS };
    if (kind < 5) return { type: BONUS, subType: CHEST };
    return kind === 5 ? { type: BONUS, subType: CLOCK } : { type: 4, subType: 0 };
  };
  return Object.fromEntries(Array.from({ length: SQUARES }, (_, i) => [i + 1, squareOf(i + 1)]));
}

/** What was going on in the cities is over once a new period begins. */
const OVER = Object.fromEntries(CITIES.map((square) => [square, DELETED as never]));

/** What goes on in two of the cities, and the prices in all of them. */
function market(period: number): Pick<TradeRecord, 'eventMap' | 'priceMap'> {
  const eventOf = (city: number) => (city === period % 3 ? undefined : EVENTS[(period + city) % EVENTS.length]);
  const priceMap = CITIES.map((square, city) => {
    const changes: Record<number, number> = eventOf(city)?.[6] ?? {};
    const offers = GOODS.map(([goodsId, , , , , price], i) => {
      const percent = changes[i] ?? 0;
      return { goodsId, curPrice: Math.round(price * (1 + percent / 10_000) * (0.95 + city * 0.05)), percent };
    });
    return [square, offers];
  });
  const events = CITIES.flatMap((square, city) => {
    const event = eventOf(city);
    return event ? [[square, { eventId: event[0] }] as const] : [];
  });
  return { eventMap: Object.fromEntries(events), priceMap: Object.fromEntries(priceMap) };
}

const dealHand = () => HAND.map((type) => ({ type }));
const periods = new WeakMap<Player, number>();

const stateOf = (player: Player): TradeRecord => player.data.userData.tradeData;
const change = (player: Player, delta: Partial<TradeRecord>): void => player.changeUser({ tradeData: delta });

const rewardOf = ({ subType }: TradeSquare, id: number): Pick<LatticeReward, 'rewardType' | 'rewardArr'> => {
  if (subType === COINS) return { rewardType: 0, rewardArr: [{ id: COIN, num: 60 + id * 5 }] };
  if (subType !== CHEST) return { rewardType: 0, rewardArr: [] };
  const found: ItemAmount = id % 2 ? { id: GOLD, num: 20_000 } : { id: 1002, num: 5 };
  return { rewardType: 1, rewardArr: [found] };
};

const earned = keptFor(weekly, () => ({ profit: 0 }));
ranking(
  RankType.trade,
  players((player) => earned(player).profit, during(weekly, 24_000)),
);

const BANDS = [
  { min_rank: 1, max_rank: 1, local_items: [{ id: DIAMOND, num: 500 }] },
  { min_rank: 2, max_rank: 10, local_items: [{ id: DIAMOND, num: 200 }] },
];
prizes(RankType.trade, 'rank_trade', weekly, BANDS, 'local_items');

/** More laps than everybody has, for this day. */
export const addLaps = (player: Player, laps: number): void =>
  change(player, { rewardRound: stateOf(player).rewardRound + laps });

export default feature({
  begin: () => ({
    userData: {
      tradeData: { curLattice: 1, curRound: 1, latticeMap: board(1), diceList: dealHand(), ...market(1) },
    },
  }),
  sample: () => ({
    bagData: stuff.bag,
    userData: {
      tradeData: {
        // The six has led into the first city.
        curLattice: 7,
        curRound: 2,
        rewardRound: 0,
        curActionCount: 3,
        latticeMap: board(2),
        diceList: dealHand().filter(({ type }) => type !== 6),
        goodsMap: { g1: { goodsId: 2801, num: 12, price: 76 }, g2: { goodsId: 2804, num: 6, price: 251 } },
      },
    },
  }),

  /** Each day has its own laps; goods and prices stay. */
  newDay(player) {
    const rewardRound = topUpRight(player, 'extra_trade_refresh');
    change(player, { curRound: 1, rewardRound, curLattice: 1, latticeMap: board(1), diceList: dealHand() });
  },

  routes: {
    'game.tradeHandler.enter': () => ({}),

    'game.tradeHandler.move': takes({ diceType: int }, (player, { diceType }) => {
      const { curLattice, curRound, rewardRound, curActionCount, diceList, latticeMap } = stateOf(player);
      const die = diceList.findIndex(({ type }) => type === diceType);
      if (die < 0 || curRound > LAPS + rewardRound) refuse(NO_LAP);
      const hand = diceList.filter((_, i) => i !== die);
      // The last die always takes the figure home.
      const isHome = curLattice + diceType > SQUARES || hand.length === 0;
      const square = isHome ? 1 : curLattice + diceType;
      const reward = rewardOf(latticeMap[square], square);
      const moves = latticeMap[square].subType === CLOCK ? BY_CLOCK : 1;
      const count = Math.min(PERIOD, (curActionCount % PERIOD) + moves);
      const period = (periods.get(player) ?? 1) + Number(count === PERIOD);
      periods.set(player, period);
      const { eventMap, priceMap } = market(period);
      player.gain(reward.rewardArr);
      change(player, {
        curActionCount: count,
        curLattice: square,
        diceList: isHome ? dealHand() : hand,
        ...(isHome && { curRound: curRound + 1, latticeMap: board(curRound + 1) }),
        ...(count === PERIOD && { eventMap: { ...OVER, ...eventMap }, priceMap }),
      });
      return { latticeRewardMap: { [square]: { ...reward, rewardStep: 0, lastLatticeId: curLattice } } };
    }),

    'game.tradeHandler.buy': takes({ goodsId: int, num: count }, (player, { goodsId, num }) => {
      const { goodsMap, priceMap, curLattice } = stateOf(player);
      const offer = priceMap[curLattice]?.find((each) => each.goodsId === goodsId) ?? refuse(NO_GOODS);
      const held = Object.values(goodsMap).reduce((sum, goods) => sum + goods.num, 0);
      if (!(num >= 1) || held + num > CAPACITY) refuse(NO_ROOM);
      player.spend([{ id: COIN, num: offer.curPrice * num }]);
      change(player, { goodsMap: { [`g${Date.now()}`]: { goodsId, num, price: offer.curPrice } } });
    }),

    'game.tradeHandler.sale': takes({ goodsDynamicId: text, num: count }, (player, { goodsDynamicId, num }) => {
      const { goodsMap, priceMap, curLattice } = stateOf(player);
      const goods = goodsMap[goodsDynamicId];
      const offer = priceMap[curLattice]?.find(({ goodsId }) => goodsId === goods?.goodsId);
      if (!goods || !offer || !(num >= 1) || num > goods.num) return refuse(NO_GOODS);
      const left = goods.num - num;
      change(player, {
        goodsMap: { [goodsDynamicId]: left > 0 ? { ...goods, num: left } : (DELETED as never) },
      });
      earned(player).profit += (offer.curPrice - goods.price) * num;
      player.gain([{ id: COIN, num: offer.curPrice * num }]);
    }),
  },

  tables: {
    ...stuff.tables,
    trade_config: [
      { name: 'coin_itemid', value: [COIN] },
      { name: 'dice_round', value: [LAPS] },
      { name: 'bag', value: [CAPACITY] },
    ],
    trade_city: CITIES.map((id, i) => ({ id, citySp: `city${i + 1}`, cityName: `trade_city_${i + 1}` })),
    trade_event: EVENTS.map(([id, , , , , sign]) => ({
      id,
      desc: `trade_event_${id}`,
      label_desc: `trade_news_${id}`,
      citySignType: sign,
    })),
    trade_rank_reward: BANDS,
  },

  texts: {
    ...stuff.texts,
    [`item_${COIN}_text`]: ['用于在星港贸易中购买货物。', 'Buys goods in the trade between the ports.'],
    ...Object.fromEntries(CITY_NAMES.map((name, i) => [`trade_city_${i + 1}`, name])),
    ...Object.fromEntries(
      EVENTS.flatMap(([id, short, shortEn, long, longEn]) => [
        [`trade_news_${id}`, [short, shortEn] as const],
        [`trade_event_${id}`, [long, longEn] as const],
      ]),
    ),
    '7_trade2': [
      '使用骰子在环形航线上前进，停留的格子会带来贸易币、宝箱或推动时钟。最后一枚骰子会直接回到起点。',
      'Dice take you around the ring. Where you stop, there may be trade coins, a chest or a clock. The last die takes you all the way home.',
    ],
    '7_trade3': [
      '在城市低价买入货物，再到价格更高的城市卖出。每8次行动行情更新一次，停在时钟格上的一次计为3次。',
      'Buy goods where they are cheap and sell them where they are expensive. Prices change after every 8 moves; one that ends on a clock counts three times.',
    ],
    '7_trade12': ['下一条', 'Next'],
    '7_trade13': ['上一条', 'Back'],
    '7_trade22': ['仓库 {0}', 'Warehouse {0}'],
    '7_trade25': ['无盈亏', 'No profit'],
    '7_trade26': ['盈利 {0} ({1})', 'Profit {0} ({1})'],
    '7_trade27': ['亏损 {0} ({1})', 'Loss {0} ({1})'],
    '7_trade28': ['出售', 'Sell'],
    '7_trade29': ['出售成功', 'Sold'],
    '7_trade33': ['仓库已满', 'Your warehouse is full'],
    '7_trade34': ['贸易收益', 'Trade profit'],
    '7_trade35': ['停留可获得贸易币', 'Pays trade coins'],
    '7_trade36': ['停留会推动贸易时钟', 'Moves the trade clock on'],
    '7_trade37': ['停留可获得宝箱奖励', 'Holds a chest'],
    '7_trade38': ['停留可买卖货物', 'Here you can buy and sell'],
    '7_trade39': ['每圈的起点与终点', 'Each lap begins and ends here'],
    '7_trade42': ['剩余圈数不足', 'No laps are left'],
  },

  codes: {
    [NO_LAP]: ['无法前进', 'You can’t move on'],
    [NO_ROOM]: ['仓库空间不足', 'The warehouse has no room for that'],
    [NO_GOODS]: ['该城市不交易此货物', 'This city doesn’t deal in that'],
  },
});
