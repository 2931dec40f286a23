import type { TravelBlock, TravelGoods, TravelInfo } from '@/economy/travel/travelData';
import { between, count, int, oneOf, takes, text } from '../../args';
import { feature, type Row, refuse } from '../../feature';
import { materials } from '../../materials';
import { DELETED, EMPTIED } from '../../merge';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { midnight } from '../../refreshDay';
import { givenAt, wayTo } from '../../sources';

/*
 * Travels: dice take a token along a way that has no end, past traders, boxes and blessings.
 */

declare module '../../player' {
  interface UserData {
    travelData: TravelInfo;
  }
}

const [NOT_NOW, SEE_FIRST, SOLD] = [16301, 16302, 16303];
const [DIE, GOLDEN_DIE, EXPERIENCE] = [21, 16, 22];
const [DICE, CHOSEN, FORK] = [1, 2, 3];

const HALF_DAY = 43_200_000;
const FREE_DICE = 10;
const MOST_BOUGHT = 20;
const DIE_PRICE = { id: DIAMOND, num: 30 };

const STEPS_OF_LAMP = 6;
const LAMPS = 5;
const OF_PIT = STEPS_OF_LAMP * LAMPS;

const [AHEAD, BEHIND] = [45, 16];
const CHARGE = 1;
const CHARGED_STEPS = 8;
const TOP_LEVEL = 10;
const expOf = (level: number): number => (level < TOP_LEVEL ? 40 * level : 0);

enum Kind {
  none,
  unit4,
  unit5,
  experience,
  goods,
  chest,
  stranger,
  trader,
  lucky,
  blessing,
}

/** What waits on one square after another. */
const EVENTS = [
  Kind.experience,
  Kind.goods,
  Kind.none,
  Kind.chest,
  Kind.experience,
  Kind.blessing,
  Kind.trader,
  Kind.none,
  Kind.lucky,
  Kind.unit4,
  Kind.stranger,
  Kind.experience,
  Kind.blessing,
  Kind.goods,
  Kind.none,
  Kind.unit5,
  Kind.chest,
];

const PITS: readonly ItemAmount[] = [
  { id: DIAMOND, num: 200 },
  { id: 1101, num: 5 },
  { id: 1021, num: 20 },
  { id: GOLD, num: 300_000 },
  { id: GOLDEN_DIE, num: 2 },
  { id: 1061, num: 2 },
];

const BOXES = [
  // A box or a person, what it gives, what it says
  [1, { id: GOLD, num: 60_000 }, '路边的箱子里装着旅费。', 'Somebody has left a purse by the road.'],
  [1, { id: DIE, num: 2 }, '箱子里滚出两枚骰子。', 'Two dice roll out of the box.'],
  [2, { id: DIAMOND, num: 40 }, '“你帮过我，这个请收下。”', '“You helped me once. Take this.”'],
  [2, { id: 1021, num: 5 }, '“我用不上这些零件了。”', '“I have no more use for these parts.”'],
] as const;

const OFFERS: readonly (readonly [goods: ItemAmount, price: ItemAmount, discount: string])[] = [
  [{ id: 1101, num: 2 }, { id: DIAMOND, num: 96 }, '-20%'],
  [{ id: 1021, num: 10 }, { id: GOLD, num: 150_000 }, ''],
  [{ id: GOLDEN_DIE, num: 1 }, { id: DIAMOND, num: 80 }, '-50%'],
  [{ id: 1061, num: 1 }, { id: DIAMOND, num: 260 }, ''],
  [{ id: DIE, num: 3 }, { id: DIAMOND, num: 63 }, '-30%'],
];

/** Four rows a reel; the last reel may multiply what the others give. */
const REELS: readonly (readonly (ItemAmount | number)[])[] = [
  [
    { id: GOLD, num: 20_000 },
    { id: DIAMOND, num: 10 },
    { id: DIE, num: 1 },
    { id: 1021, num: 2 },
    { id: 1101, num: 1 },
  ],
  [
    { id: GOLD, num: 30_000 },
    { id: DIAMOND, num: 15 },
    { id: DIE, num: 1 },
    { id: 1021, num: 3 },
    { id: 1101, num: 1 },
  ],
  [{ id: GOLD, num: 50_000 }, { id: DIAMOND, num: 20 }, 2, 3, 5],
];
const luckOf = (reel: number, place: number): number => (reel + 1) * 10 + place;

const BLESSINGS = [
  // What it does, and by how much
  [CHARGE, 0, '冲锋', 'Charge', '立即向前冲刺，收集沿途的奖励！', 'Dash ahead at once, and take what lies on the way!'],
  [2, 20, '学识', 'Learning', '旅行经验增加{0}%', '{0}% more travel EXP'],
  [3, 30, '财运', 'Fortune', '旅途中获得的金币增加{0}%', 'Finds on the way hold {0}% more gold'],
] as const;

const stuff = materials(
  ['在旅行中使用。', 'For travels.'],
  [
    [DIE, 3, 'die_white', '旅行骰子', 'Travel die', 12],
    [GOLDEN_DIE, 5, 'die_gold', '黄金骰子', 'Golden die', 3],
    [EXPERIENCE, 4, 'badge_travel', '旅行经验', 'Travel EXP', 0],
  ],
);
const TRAVELS = 9105;
givenAt(TRAVELS, [DIE, GOLDEN_DIE, EXPERIENCE, ...PITS]);

const random = (below: number): number => Math.floor(Math.random() * below);
const pickOf = <T>(list: readonly T[]): T => list[random(list.length)]!;

// ---- The way

const START: TravelBlock = { blockId: 1, pos_x: 0, pos_y: 0, eventType: 0, isFork: false, lineId: 1 };

/** A stretch that begins behind a square: some steps up, some down, and a field with two ways around it. */
function stretch({ blockId, pos_x, pos_y, lineId }: TravelBlock): TravelBlock[] {
  const blocks: TravelBlock[] = [];
  let [x, y] = [pos_x, pos_y];
  const add = (dx: number, dy: number, line = lineId, isFork = false): void => {
    x += dx;
    y += dy;
    const id = blockId + blocks.length + 1;
    const eventType = isFork ? Kind.none : EVENTS[id % EVENTS.length];
    blocks.push({ blockId: id, pos_x: x, pos_y: y, eventType, isFork, lineId: line });
  };
  const go = (steps: number, dx: number, dy: number, line?: number): void => {
    for (let i = 0; i < steps; i++) add(dx, dy, line);
  };
  go(4, 1, 0);
  go(5, 0, 1);
  add(1, 0, lineId, true);
  const fork = [x, y] as const;
  go(3, 1, 0);
  go(2, 0, 1);
  const end = [x, y] as const;
  [x, y] = fork;
  go(3, 0, 1, lineId + 1);
  go(2, 1, 0, lineId + 1);
  [x, y] = end;
  add(0, 1);
  return blocks;
}

function firstWay(): TravelBlock[] {
  const way = [START];
  while (way.length <= AHEAD) way.push(...stretch(way.at(-1)!));
  return way;
}

const nextOf = (blocks: readonly TravelBlock[], { pos_x, pos_y, lineId, isFork }: TravelBlock, change = false) => {
  const near = blocks.filter(
    (block) => block.pos_x >= pos_x && block.pos_y >= pos_y && block.pos_x + block.pos_y === pos_x + pos_y + 1,
  );
  const same = near.find((block) => block.lineId === lineId);
  return (isFork && change ? near.find((block) => block !== same) : (same ?? near[0])) ?? refuse(NOT_NOW);
};

const stateOf = (player: Player): TravelInfo => player.data.userData.travelData;
const change = (player: Player, travelData: object): void => player.changeUser({ travelData });

/** Steps on, at most up to the next fork. */
function walk(player: Player, steps: number, isChange = false): { steps: number; event: number } {
  const state = stateOf(player);
  const blocks = Object.values(state.blockMap);
  let here = state.blockMap[state.curBlockId];
  let done = 0;
  do {
    here = nextOf(blocks, here, isChange && done === 0);
    done++;
  } while (done < steps && !here.isFork);
  const last = blocks.reduce((a, b) => (b.blockId > a.blockId ? b : a));
  const more = last.blockId - here.blockId < AHEAD ? stretch(last) : [];
  const gone = blocks.filter(({ blockId }) => blockId < here.blockId - BEHIND);
  const news = [
    ...more.map((block) => [block.blockId, block] as const),
    ...gone.map(({ blockId }) => [blockId, DELETED] as const),
  ];
  change(player, {
    curBlockId: here.blockId,
    // Whoever ends on a fork has a step to choose the way with.
    reserveStep: here.isFork ? Math.max(1, steps - done) : 0,
    point: state.point + done,
    // An empty map would take the whole way away.
    ...(news.length > 0 && { blockMap: Object.fromEntries(news) }),
  });
  return { steps: done, event: here.eventType ? here.blockId : 0 };
}

/** Adds experience, more of it with the blessing of learning, and tells how much. */
function learn(player: Player, amount: number): number {
  let { lv, exp, blessMap } = stateOf(player);
  const learnt = Math.round(amount * (1 + (blessMap[2]?.value1 ?? 0) / 100));
  exp += learnt;
  while (expOf(lv) && exp >= expOf(lv)) exp -= expOf(lv++);
  change(player, { lv, exp: expOf(lv) ? exp : 0 });
  return learnt;
}

/** Gold is more with the blessing of fortune. */
function find(player: Player, items: readonly ItemAmount[]): ItemAmount[] {
  const more = 1 + (stateOf(player).blessMap[3]?.value1 ?? 0) / 100;
  const found = items.map(({ id, num }) => ({ id, num: id === GOLD ? Math.round(num * more) : num }));
  player.gain(found);
  return found;
}

// ---- What waits on the squares

/** The event that a player has yet to see. */
const pending = new WeakMap<Player, number>();

interface Met {
  rewards?: ItemAmount[];
  extraData?: Record<string, number>;
}

const MET: { [kind in Kind]?: (player: Player, eventId: number) => Met } = {
  [Kind.unit4]: (player) => ({ rewards: find(player, [{ id: 1102, num: 1 }]) }),
  [Kind.unit5]: (player) => ({ rewards: find(player, [{ id: 1103, num: 1 }]) }),
  [Kind.experience]: (player) => ({ rewards: [{ id: EXPERIENCE, num: learn(player, 10) }] }),
  [Kind.goods]: (player) => ({
    rewards: find(player, [
      { id: GOLD, num: 40_000 },
      { id: DIAMOND, num: 15 },
    ]),
  }),
  [Kind.chest](player) {
    const row = random(2);
    return { rewards: find(player, [BOXES[row][1]]), extraData: { boxRowId: row + 1 } };
  },
  [Kind.stranger](player) {
    const row = 2 + random(2);
    return { rewards: find(player, [BOXES[row][1]]), extraData: { pandoraRowId: row + 1 } };
  },
  [Kind.trader](player, eventId) {
    const first = random(OFFERS.length);
    const goods = [0, 1, 2, 3].map((i): [string, TravelGoods] => {
      const id = ((first + i) % OFFERS.length) + 1;
      return [`${eventId}_${i}`, { id, goodsId: `${eventId}_${i}`, isBuy: 0 }];
    });
    change(player, { storeMap: Object.fromEntries(goods) });
    return {};
  },
  [Kind.lucky](player) {
    const places = REELS.map((reel) => random(reel.length));
    const [first, second, third] = REELS.map((reel, i) => reel[places[i]]) as [ItemAmount, ItemAmount, never];
    const won =
      typeof third === 'number'
        ? [first, second].map(({ id, num }) => ({ id, num: num * third }))
        : [first, second, third];
    const [fisrt, ...others] = places.map((place, reel) => luckOf(reel, place));
    return { rewards: find(player, won), extraData: { fisrt: fisrt, second: others[0], third: others[1] } };
  },
  [Kind.blessing](player) {
    // Those that last bring nothing a second time.
    const { blessMap } = stateOf(player);
    const [blessId, value1] = pickOf(BLESSINGS.filter(([id]) => !blessMap[id]));
    change(player, { blessMap: { [blessId]: { blessId, value1 } } });
    return { extraData: { blessId } };
  },
};

export default feature({
  begin: () => ({
    userData: {
      travelData: {
        curBlockId: 1,
        blockMap: Object.fromEntries(firstWay().map((block) => [block.blockId, block])),
        lv: 1,
        exp: 0,
        lvRewardArr: [],
        point: 0,
        treasureArr: [],
        blessMap: {},
        storeMap: {},
        buyCount: 0,
        flushTime: 0,
        reserveStep: 0,
      },
    },
  }),
  sample: () => ({
    bagData: { propMap: { [DIE]: stuff.bag.propMap![DIE], [GOLDEN_DIE]: stuff.bag.propMap![GOLDEN_DIE] } },
  }),

  /** Traders and the limit of dice go by the daily reset, free dice by the calendar. */
  newDay: (player) => change(player, { buyCount: 0, storeMap: EMPTIED }),

  routes: {
    'game.travelHandler.enter'(player) {
      const { flushTime } = stateOf(player);
      const now = Date.now();
      const today = midnight(now);
      // Whoever comes only in the afternoon gets those of midnight, too.
      const due = [today, today + HALF_DAY].filter((time) => flushTime < time && time <= now);
      if (due.length > 0) {
        player.gain([{ id: DIE, num: FREE_DICE * due.length }]);
        change(player, { flushTime: now });
      }
      return { eventId: pending.get(player) ?? 0 };
    },

    'game.travelHandler.go': takes(
      { type: oneOf(DICE, CHOSEN, FORK), num: between(0, 6), isChange: oneOf(0, 1) },
      (player, { type, num, isChange }) => {
        const { blockMap, curBlockId, reserveStep } = stateOf(player);
        if (pending.get(player)) refuse(SEE_FIRST);
        if (Boolean(blockMap[curBlockId].isFork) !== (type === FORK) || (type === CHOSEN && num < 1)) refuse(NOT_NOW);
        if (type !== FORK) player.spend([{ id: type === DICE ? DIE : GOLDEN_DIE, num: 1 }]);
        const thrown = 1 + random(6);
        const steps = { [DICE]: thrown, [CHOSEN]: num, [FORK]: reserveStep }[type];
        const { event } = walk(player, steps, isChange === 1);
        pending.set(player, event);
        return { eventId: event, ...(type === DICE && { diceNum: thrown }) };
      },
    ),

    'game.travelHandler.getEventReward': takes({ eventId: int }, (player, { eventId }) => {
      if (!eventId || pending.get(player) !== eventId) refuse(NOT_NOW);
      const { eventType } = stateOf(player).blockMap[eventId];
      const eventData = { eventId, eventType };
      // The charge is still to be done; whoever comes back for it sees it again.
      if (stateOf(player).blessMap[CHARGE]) return { eventData, rewards: [], extraData: { blessId: CHARGE } };
      const { rewards = [], extraData = {} } = MET[eventType as Kind]!(player, eventId);
      if (extraData.blessId !== CHARGE) pending.set(player, 0);
      return { eventData, rewards, extraData };
    }),

    'game.travelHandler.doBlessEvent': takes({ blessId: oneOf(CHARGE) }, (player) => {
      if (!stateOf(player).blessMap[CHARGE]) refuse(NOT_NOW);
      const { steps } = walk(player, CHARGED_STEPS);
      pending.set(player, 0);
      learn(player, steps);
      change(player, { blessMap: { [CHARGE]: DELETED } });
      return {
        rewards: find(player, [
          { id: GOLD, num: 15_000 * steps },
          { id: DIAMOND, num: 5 * steps },
        ]),
      };
    }),

    'game.travelHandler.getPitRewardList'(player) {
      const { point, treasureArr } = stateOf(player);
      if (point < OF_PIT || treasureArr.length > 0) refuse(NOT_NOW);
      const first = random(PITS.length);
      const offers = [0, 1, 2].map((i) => ((first + i) % PITS.length) + 1);
      change(player, { point: point - OF_PIT, treasureArr: offers });
    },

    'game.travelHandler.getPitReward': takes({ index: between(0, 2) }, (player, { index }) => {
      const row = stateOf(player).treasureArr[index] ?? refuse(NOT_NOW);
      const rewards = player.gain([PITS[row - 1]]);
      change(player, { treasureArr: [] });
      return { rewards };
    }),

    'game.travelHandler.buyDice': takes({ num: count }, (player, { num }) => {
      const buyCount = stateOf(player).buyCount + num;
      if (buyCount > MOST_BOUGHT) refuse(NOT_NOW);
      player.spend([{ id: DIE_PRICE.id, num: DIE_PRICE.num * num }]);
      player.gain([{ id: DIE, num }]);
      change(player, { buyCount });
    }),

    'game.travelHandler.buyStoreGoods': takes({ goodsId: text }, (player, { goodsId }) => {
      const goods = stateOf(player).storeMap[goodsId];
      if (!goods || goods.isBuy) return refuse(SOLD);
      const [item, price] = OFFERS[goods.id - 1];
      player.spend([price]);
      const rewards = player.gain([item]);
      change(player, { storeMap: { [goodsId]: { isBuy: 1 } } });
      return { rewards };
    }),

    'game.travelHandler.receiveLvReward'(player) {
      const { lv, lvRewardArr } = stateOf(player);
      const due = Array.from({ length: lv - 1 }, (_, i) => i + 2).filter((level) => !lvRewardArr.includes(level));
      if (due.length === 0) refuse(NOT_NOW);
      change(player, { lvRewardArr: [...lvRewardArr, ...due] });
      return {
        rewards: player.gain([
          { id: DIAMOND, num: 100 * due.length },
          { id: GOLDEN_DIE, num: due.length },
        ]),
      };
    },
  },

  tables: {
    ...stuff.tables,
    jump: [wayTo(TRAVELS, 'travelPrefab/travelPrefab', 'pve', '14_travel_1', 1061)],
    kingdom_travel_config: [
      { name: 'dice_buy_num', value: [MOST_BOUGHT] },
      { name: 'dice_buy', value: [DIE_PRICE] },
      { name: 'pit_dice_count', value: [1] },
      { name: 'pit_dice_count_num', value: [STEPS_OF_LAMP] },
      { name: 'pit_open_count', value: [LAMPS] },
    ],
    kingdom_travel_grade: Array.from({ length: TOP_LEVEL }, (_, i) => ({
      lv: i + 1,
      exp: expOf(i + 1),
      desc: i === 0 ? 'travel_grade_auto' : 'travel_grade',
      automatic: i > 0 ? 1 : 0,
    })),
    kingdom_travel_pit: PITS.map((reward, i) => ({ id: i + 1, reward: [reward] })),
    kingdom_travel_chest: BOXES.map(([type], i) => ({ id: i + 1, type, desc: `travel_box_${i + 1}` })),
    kingdom_travel_trader: OFFERS.map(([goods, price, discount], i) => ({
      id: i + 1,
      commodity: [goods],
      price: [price],
      discount,
    })),
    kingdom_travel_luck: REELS.flatMap((reel, group) =>
      reel.map((cell, place): Row => {
        const [reward, multiple] = typeof cell === 'number' ? [[], cell] : [[cell], ''];
        return { id: luckOf(group, place), group: group + 1, reward, multiple };
      }),
    ),
  },

  codes: {
    [NOT_NOW]: ['当前无法进行该操作', 'This is not possible now'],
    [SEE_FIRST]: ['请先处理当前事件', 'Deal with the current event first'],
    [SOLD]: ['该商品已售出', 'This is sold'],
  },

  texts: {
    ...stuff.texts,
    ...Object.fromEntries(BOXES.map(([, , cn, en], i) => [`travel_box_${i + 1}`, [cn, en]])),
    ...Object.fromEntries(BLESSINGS.map(([id, , cn, en]) => [`travel_bless_${id}`, [cn, en]])),
    ...Object.fromEntries(BLESSINGS.map(([id, , , , cn, en]) => [`travel_bless_${id}_text`, [cn, en]])),
    '14_travel_2': ['等级{0}', 'Level {0}'],
    '14_travel_9': ['已达最高等级', 'Highest level reached'],
    '14_travel_23': ['已拥有：{0}', 'You have {0}'],
    '14_travel_28': ['发现宝箱', 'A chest'],
    '14_travel_29': ['神秘来客', 'A stranger'],
    kingdom_travel_tips2: ['自动旅行中，请先停止', 'Stop automatic travel first'],
    kingdom_travel_pit_tips1: [
      '每前进{0}步点亮一盏灯，{1}盏灯开启一个宝坑',
      'Every {0} steps light a lamp; {1} lamps open a pit',
    ],
    kingdom_travel_pit_tips2: ['再前进{0}步点亮下一盏灯', 'Steps to the next lamp: {0}'],
    travel_grade: ['升级可获得星钻和黄金骰子', 'The next level brings diamonds and a golden die'],
    travel_grade_auto: [
      '升级后可自动旅行，并获得星钻和黄金骰子',
      'The next level brings automatic travel, diamonds and a golden die',
    ],
    travel_go: ['投掷', 'Roll'],
  },
});
