import { range, sumBy } from 'es-toolkit';
import { joinEqual } from '@/bag/ItemAmount';
import type { DrawPoolRecord } from '@/economy/draws/drawTypes';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { count, int, listOf, oneOf, takes } from '../../args';
import { weighted } from '../../chance';
import { Deed, tell } from '../../deeds';
import { DAY } from '../../durations';
import { feature, type Row, refuse } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { isLucky } from '../../privileges';
import { byPlace } from '../../prizes';
import { refreshDay } from '../../refreshDay';
import { mailUnclaimed } from '../../unclaimed';
import { activity, runsOf } from '../activities/activities';
import { COMPANIONS } from '../fleet/companions';
import { luckyWith, REINFORCEMENTS } from '../fleet/reinforceDraws';
import { RELICS } from '../fleet/relics';
import { UNITS } from '../units/units';
import { buyInPool, POOL_SHOP, renewPool } from './poolShops';

/*
 * The recruitment: its pools, what they give, and what a player has gathered there.
 */

declare module '../../player' {
  interface UserData {
    drawData: Record<string, DrawPoolRecord>;
    pointSummonPoint: number;
    kDrawDay: number;
  }
}

const NOT_YET = 17001;
const [TICKET, SENIOR_TICKET, LIMITED_TICKET] = [1101, 1102, 1103];
const LIMITED = 902;
const SIGN_DAYS = 15;
/** The unit that the limited pool is about, and after how many draws it is certain. */
const [FEATURED, FEATURED_AT] = [23406, 50];
const SURE = 17_700;
const SENIOR = 1;
/** Whom the first draw of a new player brings. */
const FIRST_UNIT = 21401;

const ELEMENTS = [
  // pool, ticket, race, names
  [11, 1111, 1, '联邦密令', 'Federation order'],
  [12, 1112, 2, '极地密令', 'Polar Works order'],
  [13, 1113, 3, '环海密令', 'Ringsea order'],
  [14, 1114, 4, '深空密令', 'Deep Space order'],
  [15, 1115, 0, '通用密令', 'Universal order'],
] as const;

export const unitsOf = (races: readonly number[], stars: readonly number[]): number[] =>
  UNITS.filter(([, race, , , star]) => races.includes(race) && stars.includes(star)).map(([id]) => id);
const all = [1, 2, 3, 4, 5, 6];
const legends = unitsOf(all, [5]);

const one = (id: number, num: number): readonly ItemAmount[] => [{ id, num }];

const [STANDARD_RELICS, RARE_RELICS] = [9, 10];
/** Every tenth of the rare ones is one of these. */
const FAVOURED_RELICS = [8101, 8102];
const relicsUpTo = (most: number): number[] => RELICS.filter(([, quality]) => quality <= most).map(([id]) => id);
const relicWeight = (id: number): number => ({ 3: 10, 4: 4, 5: 1 })[RELICS.find(([own]) => own === id)![1]];

export interface PoolRow {
  id: number;
  type?: number;
  ticket: number;
  /** The price of one draw in diamonds; none if it is 0. */
  diamonds?: number;
  /** What the player doesn't pay of it, in ten-thousandths. */
  discount?(player: Player): number;
  drops: readonly number[];
  /** How likely one of them is beside the others; without it all are alike. */
  weightOf?(id: number): number;
  /** What every tenth draw is; without it the legendary units. */
  best?: readonly number[];
  /** How many come at a time; without it one does. */
  numOf?(id: number): number;
  more?: Row;
}

/** The pools in which players wish for a unit: each unit is certain after some draws. */
export const WISH_POOLS = [903, 904] as const;

export const POOLS: readonly PoolRow[] = [
  ...WISH_POOLS.map((id) => ({
    id,
    type: 7,
    ticket: LIMITED_TICKET,
    diamonds: 300,
    drops: unitsOf(all, [3, 4, 5]),
    more: {
      help_text: 'summon_help_7_desc',
      system_open: id,
      hero_show: legends[0],
      summon_affdrop: legends.flatMap((unit) => [80, 0, unit]),
      summon_freedelay: 86_400,
      summon_assdrop: [10, 17_003],
      costdiamond_limit: 50,
      summon_reward: 1,
      key_reward_show: [...legends.slice(0, 4), 1103].map((unit) => ({ id: unit, num: 1 })),
    },
  })),
  {
    id: SENIOR,
    type: 1,
    ticket: SENIOR_TICKET,
    diamonds: 280,
    drops: unitsOf(all, [3, 4, 5]),
    more: { freedelay: 1, summon_affdrop: [10, 17_001] },
  },
  { id: 2, type: 2, ticket: TICKET, drops: unitsOf(all, [2, 3, 4]), more: { freedelay: 1 } },
  { id: STANDARD_RELICS, ticket: 1109, diamonds: 40, drops: relicsUpTo(4), weightOf: relicWeight },
  {
    id: RARE_RELICS,
    ticket: 1105,
    diamonds: 100,
    drops: relicsUpTo(5),
    weightOf: relicWeight,
    best: FAVOURED_RELICS,
    more: { costdiamond_limit: 10 },
  },
  ...ELEMENTS.map(([id, ticket, race]) => ({ id, ticket, drops: race ? unitsOf([race], [5]) : legends })),
  REINFORCEMENTS,
  COMPANIONS,
  {
    id: LIMITED,
    type: 4,
    ticket: LIMITED_TICKET,
    diamonds: 300,
    drops: unitsOf(all, [3, 4, 5]),
    weightOf: (id) => (id === FEATURED ? 5 : 1),
    more: {
      hero_show: FEATURED,
      summon_affdrop: [FEATURED_AT, SURE],
      summon_assdrop: [10, 17_003],
      summon_freedelay: 86_400,
      costdiamond_limit: 50,
      summon_reward: 1,
      rank_reward: 1,
      key_reward_show: [FEATURED, 1103].map((best) => ({ id: best, num: 1 })),
    },
  },
];

export const groupOf = (pool: number): number => 17_000 + pool;
/** What the first, the second … blessing takes. */
const BLESSINGS_AT = [100, 200, 300];
const WISHES = 17_500;
const BLESSINGS = 17_600;
const STEPS = [10, 30, 50, 80, 120, 160];

const weightIn = ({ weightOf = () => 1 }: PoolRow) => weightOf;

/** What every tenth draw of a pool is one of. */
function bestOf({ best, drops }: PoolRow): readonly number[] {
  const rare = best ?? drops.filter((id) => legends.includes(id));
  return rare.length > 0 ? rare : drops;
}

/** How many of its draws bring one thing, of 1. */
function shareIn(pool: PoolRow, id: number): number {
  const among = (ids: readonly number[]) => (ids.includes(id) ? weightIn(pool)(id) / sumBy(ids, weightIn(pool)) : 0);
  return (9 * among(pool.drops) + among(bestOf(pool))) / 10;
}

export function draw(pool: PoolRow, first: number, num: number): ItemAmount[] {
  return Array.from({ length: num }, (_, i) => {
    const from = (first + i) % 10 === 9 ? bestOf(pool) : pool.drops;
    const id = weighted(from, weightIn(pool));
    return { id, num: pool.numOf?.(id) ?? 1 };
  });
}

/** One unit is certain once so many draws haven't brought it; they are counted anew whenever it comes. */
export function guarantee(
  drawn: readonly ItemAmount[],
  unit: number | undefined,
  need: number,
  count: number,
): { rewards: readonly ItemAmount[]; count: number } {
  let since = count;
  const rewards = drawn.map((entry) => {
    since++;
    const come = unit !== undefined && since >= need ? { id: unit, num: 1 } : entry;
    if (come.id === unit) since = 0;
    return come;
  });
  return { rewards, count: since };
}

/** Legendary units are those that the player wishes for, as long as one of them hasn't come. */
function grantWishes(drawn: readonly ItemAmount[], { wishList = [], hitWishList = [] }: DrawPoolRecord) {
  const open = wishList.filter((id) => legends.includes(id) && !hitWishList.includes(id));
  const rewards = drawn.map((entry) => {
    const wish = legends.includes(entry.id) ? open.shift() : undefined;
    return wish ? { ...entry, id: wish } : entry;
  });
  return { rewards, hitWishList: wishList.filter((id) => rewards.some((entry) => entry.id === id)) };
}

const ticketsOf = ({ ticket }: PoolRow, num: number) => one(ticket, num);

/** Tickets first, then diamonds. */
export function pay(player: Player, pool: PoolRow, num: number): 'tickets' | 'diamonds' {
  if (player.count(pool.ticket) >= num || !pool.diamonds) {
    player.spend(ticketsOf(pool, num));
    return 'tickets';
  }
  const share = 1 - (pool.discount?.(player) ?? 0) / 10_000;
  player.spend(one(DIAMOND, Math.round(pool.diamonds * num * share)));
  return 'diamonds';
}

/** Draws of all pools count for the tasks of the day and for what is given back. */
export function countDraws(player: Player, num: number): void {
  tell(player, Deed.recruit, num);
  const { count = 0 } = (player.data.userData.activityBuildData ?? {}) as { count?: number };
  player.changeUser({ activityBuildData: { count: count + num } });
}

/** How many draws the player has waited for a five-star unit. */
function sinceLegend(drawn: readonly ItemAmount[], before: number): number {
  const last = drawn.findLastIndex(({ id }) => legends.includes(id));
  return last < 0 ? before + drawn.length : drawn.length - 1 - last;
}

/** The luck of the duel's palace is for the premium draw. */
const withLuck = (player: Player, pool: PoolRow): PoolRow =>
  pool.id === SENIOR && isLucky(player) ? { ...pool, weightOf: (id) => (legends.includes(id) ? 2 : 1) } : pool;

const poolOf = (id: number): PoolRow => POOLS.find((pool) => pool.id === id) ?? refuse(NOT_YET);

function change(player: Player, id: number, delta: DrawPoolRecord): DrawPoolRecord {
  const record = { ...player.data.userData.drawData[id], ...delta };
  player.changeUser({ drawData: { [id]: record } });
  return record;
}

/** What the places of those who draw most bring. */
export const RANK_BANDS = byPlace([1, 2, 3, 4, 21], 0, (i) => ({ reward: [{ id: DIAMOND, num: 2_000 - 380 * i }] }));

const limited = activity(
  {
    type: ActivityType.limitBuild,
    tag: ActivityTag.limitTimeActivity,
    name: 'draws_limitPool',
    dataList: { sum: LIMITED },
    state: { totalCount: 34, count: 4, count2: 4, exchangeMap: { 10: 1 }, diamondCount: 12, freeTime: Date.now() },
    daily: renewPool,
    score: ({ totalCount = 0 }) => totalCount,
    best: 420,
    prizes: RANK_BANDS,
  },
  takes({ num: count, ...POOL_SHOP }, (player, sent, state) => {
    if (sent.order) return buyInPool(player, sent, state);
    const { num } = sent;
    const { totalCount = 0, count = 0, count2 = 0, diamondCount = 0, freeTime = 0 } = state;
    const pool = poolOf(LIMITED);
    const isFree = num === 1 && Date.now() > freeTime + DAY;
    const paid = isFree ? 'free' : pay(player, pool, num);
    const sure = guarantee(draw(pool, totalCount, num), FEATURED, FEATURED_AT, count);
    countDraws(player, num);
    return {
      rewards: player.gain(sure.rewards),
      state: {
        totalCount: totalCount + num,
        count: sure.count,
        count2: (count2 + num) % 10,
        diamondCount: diamondCount + (paid === 'diamonds' ? num : 0),
        ...(isFree && { freeTime: Date.now() }),
      },
    };
  }),
);
mailUnclaimed(runsOf(limited), 'game.activityHandler.receiveDrawReward', [{ id: LIMITED, activityId: limited }]);

const WISH_HELP = [
  '招募到的五星机体不一定是心愿机体，但达到保底次数时必得。剩余次数见招募界面。',
  'Other five-star units may come as well, but after enough draws the unit of your wish is certain. The pool shows how many are left.',
] as const;

export default feature({
  /** Wishes and blessings are told from the pool's record, also before its first draw. */
  begin: () => ({ userData: { drawData: { [SENIOR]: { totalCount: 0 } } } }),

  sample: () => ({
    bagData: {
      propMap: Object.fromEntries(
        ELEMENTS.slice(0, 3).map(([, id], i) => [id, { id, idAlias: String(id), num: 3 - i }]),
      ),
    },
    userData: {
      pointSummonPoint: 640,
      kDrawDay: 13,
      drawData: {
        1: {
          count: 8,
          totalCount: 168,
          blessingValue: 100,
          blessingCount: 0,
          wishList: [20405, 21401],
          hitWishList: [],
        },
        2: { count: 0, totalCount: 40, freeTime: Date.now() },
        10: { count: 6, totalCount: 26, diamondsCount: 0 },
      },
    },
  }),

  /** Diamonds pay for some draws of a day; wishes that have come true make room for others. */
  newDay(player) {
    for (const [id, { wishList = [], hitWishList = [] }] of Object.entries(player.data.userData.drawData)) {
      const open = wishList.filter((unit) => !hitWishList.includes(unit));
      change(player, Number(id), { diamondsCount: 0, wishList: open, hitWishList: [] });
    }
  },

  routes: {
    'game.luckyDrawHandler.getMsg': ({ data }) => ({ drawData: data.userData.drawData }),

    'game.luckyDrawHandler.operation': takes({ id: int, num: oneOf(1, 10, 100) }, (player, { id, num }) => {
      const pool = poolOf(id);
      const record = player.data.userData.drawData[id] ?? {};
      const { count = 0, totalCount = 0, diamondsCount = 0, freeTime = 0, blessingValue = 0 } = record;
      const isFree = num === 1 && Boolean(pool.more?.freedelay) && refreshDay(freeTime) !== refreshDay();
      const paid = isFree ? 'free' : pay(player, pool, num);
      const isFirst = id === SENIOR && totalCount === 0 && num === 1;
      const drawn = isFirst ? one(FIRST_UNIT, 1) : draw(withLuck(player, pool), totalCount, num);
      const wished = grantWishes(pool === REINFORCEMENTS ? luckyWith(player, drawn) : drawn, record);
      const come = player.gain(wished.rewards);
      // Its cards show all relics, also those that the player had.
      const rewards = id === STANDARD_RELICS || id === RARE_RELICS ? wished.rewards : come;
      if (id <= 2) player.changeUser({ pointSummonPoint: player.data.userData.pointSummonPoint + num * (3 - id) * 5 });
      countDraws(player, num);
      const data = change(player, id, {
        count: sinceLegend(rewards, count),
        totalCount: totalCount + num,
        diamondsCount: diamondsCount + (paid === 'diamonds' ? num : 0),
        ...(isFree && { freeTime: Date.now() }),
        ...(id === SENIOR && {
          blessingValue: blessingValue + num,
          hitWishList: [...new Set([...(record.hitWishList ?? []), ...wished.hitWishList])],
        }),
      });
      const extra = ELEMENTS.some(([element]) => element === id) ? player.gain(one(1061, 1)) : undefined;
      return { data, rewards, ...(extra && { rewards2: extra }) };
    }),

    'game.luckyDrawHandler.lucky': takes({ id: int, heroList: listOf(int) }, (player, { id, heroList }) => ({
      data: change(player, id, { wishList: heroList }),
    })),

    'game.luckyDrawHandler.blessing': takes({ id: int, heroId: int }, (player, { id, heroId }) => {
      const { blessingValue = 0, blessingCount = 0 } = player.data.userData.drawData[id] ?? {};
      const need = BLESSINGS_AT[Math.min(blessingCount, BLESSINGS_AT.length - 1)];
      if (blessingValue < need) refuse(NOT_YET);
      const rewards = player.gain(one(heroId, 1));
      const data = change(player, id, {
        blessingValue: blessingValue - need,
        blessingCount: blessingCount + 1,
        blessingHeroId: heroId,
      });
      return { data, rewards };
    }),

    'game.luckyDrawHandler.pointDraw': takes({ num: count }, (player, { num }) => {
      const left = player.data.userData.pointSummonPoint - num * 300;
      if (left < 0) refuse(NOT_YET);
      player.changeUser({ pointSummonPoint: left });
      countDraws(player, num);
      const units = Array.from({ length: num }, (_, i) => ({ id: legends[(left + i) % legends.length], num: 1 }));
      return { rewardArr: player.gain(units) };
    }),

    'game.userHandler.kDrawReceive'(player) {
      // All days that wait: a request names none, and whichever the player taps is among them.
      const { kDrawDay, loginDayCount } = player.data.userData;
      const due = range(kDrawDay + 1, Math.min(SIGN_DAYS, Number(loginDayCount)) + 1);
      if (due.length === 0) refuse(NOT_YET);
      player.changeUser({ kDrawDay: due.at(-1)! });
      return { rewardArr: player.gain(joinEqual(due.flatMap(signReward))) };
    },

    'game.activityHandler.receiveDrawReward': takes({ id: int, activityId: int }, (player, { id, activityId }) => {
      const states = player.data.userData.activityData as Record<string, { totalCount?: number; exchangeMap?: object }>;
      const key = Object.keys(states).find((one) => one.endsWith(`-${activityId}`)) ?? refuse(NOT_YET);
      const { totalCount = 0, exchangeMap = {} } = states[key];
      const open = STEPS.filter((step) => step <= totalCount && !(step in exchangeMap));
      if (!poolOf(id).more?.summon_reward || open.length === 0) refuse(NOT_YET);
      player.changeUser({
        activityData: { [key]: { exchangeMap: Object.fromEntries(open.map((step) => [step, 1])) } },
      });
      return { rewards: player.gain(open.flatMap(stepReward)) };
    }),
  },

  tables: {
    /** The pools of wishes: their tab comes before the one that beginners are shown. */
    system_open: WISH_POOLS.map((id) => ({ id, condition: 'level=10', icon: '', text: 'unlock_tip_level' })),
    summon: POOLS.map(
      ({ id, type = 0, ticket, diamonds = 0, more }): Row => ({
        id,
        summon_type: type,
        one_costitem: one(ticket, 1) as never,
        ten_costitem: one(ticket, 10) as never,
        one_costdiamond: (diamonds ? one(DIAMOND, diamonds) : []) as never,
        ten_costdiamond: (diamonds ? one(DIAMOND, diamonds * 10) : []) as never,
        summon_drop: groupOf(id),
        ...more,
      }),
    ),
    summonPlus: [
      {
        id: 1,
        summonplus_wishneed: 50,
        summonplus_extratri: BLESSINGS_AT,
        summonplus_basictime: 3,
        summonplus_extratime: 2,
        summonplus_extralimit: 200,
        summonplus_choose: BLESSINGS,
        summonplus_wishpool: all.map((race) => WISHES + race),
      },
    ],
    summonPoint: [
      { id: 'summon_cost', value: [300] },
      { id: 'involved_summon', value: [1, 10, 2, 5] },
    ],
    summonPilotUp: [{ id: 1, day: 7, item: FAVOURED_RELICS.map((id) => ({ id, num: 1 })) }],
    summonPilotReward: [STANDARD_RELICS, RARE_RELICS].map(poolOf).flatMap((pool) =>
      pool.drops.map((relic) => ({
        id: pool.id,
        item: [{ id: relic, num: 1 }],
        per: Math.round(10_000 * shareIn(pool, relic)),
      })),
    ),
    summonReward: [LIMITED, ...WISH_POOLS, COMPANIONS.id].flatMap((id) =>
      STEPS.map((needed_times) => ({ id, needed_times, reward: stepReward(needed_times) as never })),
    ),
    k_smoke: range(1, SIGN_DAYS + 1).map((id) => ({ id, reward: signReward(id) as never })),
    dropGroup: [
      ...POOLS.map(({ id }) => ({ id: groupOf(id), drop: [10_000, groupOf(id)] })),
      ...[BLESSINGS, SURE].map((id) => ({ id, drop: [10_000, id] })),
    ],
    drop: [
      ...POOLS.map((pool) => ({
        id: groupOf(pool.id),
        drop: pool.drops.flatMap((unit) => [100 * weightIn(pool)(unit), unit, 1]),
      })),
      ...all.map((race) => ({ id: WISHES + race, drop: unitsOf([race], [5]).flatMap((unit) => [100, unit, 1]) })),
      { id: BLESSINGS, drop: legends.flatMap((unit) => [100, unit, 1]) },
      { id: SURE, drop: [100, FEATURED, 1] },
    ],
    item: [
      ...ELEMENTS.map(([, id, race]) => ({
        id,
        name: `item_${id}`,
        text: 'draws_element_text',
        img: `race${race}`,
        itemType: 1,
        color: 5,
        useType: 0,
        bagType: 4,
      })),
    ],
  },

  codes: { [NOT_YET]: ['条件未达成', 'The conditions are not met yet'] },

  texts: {
    ...Object.fromEntries(ELEMENTS.map(([, id, , cn, en]) => [`item_${id}`, [cn, en] as const])),
    draws_element_text: ['在阵营招募中必得一台五星机体。', 'Brings a five-star unit in the race draw.'],
    '13_build_7': ['阵营招募', 'Race draw'],
    '13_build_8': ['选择一个阵营，必得该阵营的五星机体', 'Choose a race for a five-star unit of it'],
    '13_build_13': ['传说机体概率提升', 'Better odds for legends'],
    '13_build_14': ['指定阵营的五星机体', 'Five stars, your race'],
    '13_build_15': ['好友赠送的招募券', 'Tickets from friends'],
    '13_build_21': ['阵营招募', 'Race draw'],
    '13_build_22': ['高级招募', 'Premium draw'],
    '13_build_23': ['友情招募', 'Friendship draw'],
    '13_build_24': ['请先选择一个拥有密令的阵营', 'Choose a race that you have an order for'],
    '4_wish36': ['心愿机体', 'Wishes'],
    '4_wish37': ['祝福机体', 'Blessing'],
    '4_wish42': ['{0}次内必得五星机体', 'Draws for a sure five-star unit: {0}'],
    '4_wish50': ['最多许下三个心愿', 'You can make three wishes at most'],
    '4_wish51': ['每个阵营只能选择一台机体', 'Only one unit of each race'],
    '4_wish56': ['累计招募{0}次后开启心愿', 'Wishes open after {0} draws'],
    '4_wish59': ['招募', 'Draw'],
    '4_wish60': ['招募十次', 'Draw 10'],
    '4_wish61': ['招募一次', 'Draw 1'],
    '4_wish62': ['已实现', 'Come true'],
    '4_wish63': ['已实现', 'Come true'],
    '4_wish64': ['该阵营的心愿已经实现', 'The wish for this race has come true'],
    '4_wish108': ['没有获得任何物品', 'Nothing was drawn'],
    '4_wish120': ['心愿只能替换，不能减少', 'Wishes can be replaced, but not given up'],
    '5_build3': ['{0}次', '{0}×'],
    '5_build5': ['祝福值 {0}/{1}', 'Blessing {0}/{1}'],
    '5_build6': ['请先选择一台机体', 'Choose a unit first'],
    '5_build7': ['祝福值未满', 'The blessing is not full yet'],
    '5_build8': ['消耗{0}点祝福值，获得{1}？', 'Spend {0} blessing to get {1}?'],
    '5_build9': ['祝福次数已用完', 'There are no blessings left'],
    '5_build11': ['祝福值 {0}', 'Blessing {0}'],
    '5_buildWish5': ['今日星钻招募剩余 {0} 次', 'Diamond draws left today: {0}'],
    '6_build_10010': ['概率 {0}%', 'Chance {0}%'],
    '6_build_10014': ['{0}月{1}日 - {2}月{3}日 每十次必得其一', 'One in every ten draws, {0}/{1} to {2}/{3}'],
    '7_build_8': [
      '花费 <img src="{0}" width=36 height=36/> {1}（拥有 <img src="{2}" width=36 height=36/> {3}），额外获得 <img src="{4}" width=36 height=36/> {5}，并招募{6}次？',
      'Spend <img src="{0}" width=36 height=36/> {1} (you have <img src="{2}" width=36 height=36/> {3}) for <img src="{4}" width=36 height=36/> {5} and {6} draws?',
    ],
    '11_build16': [
      '花费 <img src="{0}" width=36 height=36/> {1} 进行招募？',
      'Spend <img src="{0}" width=36 height=36/> {1} on this draw?',
    ],
    '11_activity168': ['累计招募{0}次', 'Draw {0} times'],
    k_smoke_6: ['已签到 {0}/{1} 天', '{0} of {1} days'],
    k_smoke_7: [
      '每个登录日可领取一份奖励，错过的奖励可以随时补领。',
      'Each day you come brings a reward. Claim what you missed at any time.',
    ],
    summon_ui_text_2: ['再招募{0}次后开启心愿', 'Draws until wishes open: {0}'],
    summon_bless_remain: ['剩余祝福次数：{0}', 'Blessings left: {0}'],
    summon_help_1_desc: [
      '每10次招募必得一台五星机体。累计招募50次后可以许下心愿，招募到五星机体时优先实现。',
      'Every 10 draws bring a five-star unit. After 50 draws you can make wishes: five-star draws grant them first.',
    ],
    summon_help_2_desc: ['使用好友赠送的招募券进行招募。', 'Draw with the tickets that friends send you.'],
    summon_help_3_desc: [
      '每种密令必得对应阵营的一台五星机体，通用密令不限阵营。',
      'Each order brings a five-star unit of its race, and the universal order one of any race.',
    ],
    summon_help_4_desc: [
      '活动期间{0}的概率提升。{1}未出现的{2}次招募后，第{3}次必得。',
      '{0} is more likely during the event. If {1} stays away for {2} draws, draw {3} brings it.',
    ],
    summon_help_7_desc: WISH_HELP,
    summon_help_7_desc_ultimate: WISH_HELP,
    summon_help_point_desc: [
      '高级招募和友情招募会获得积分，集满后可以招募传说机体。',
      'Premium and friendship draws earn points for legendary units.',
    ],
    '7_build_1': ['获得机体', 'You received a unit'],
    '7_build_2': ['传说招募', 'A legendary draw'],
  },
});

function stepReward(step: number): ItemAmount[] {
  return [
    { id: LIMITED_TICKET, num: Math.ceil(step / 20) },
    { id: GOLD, num: step * 2_000 },
  ];
}

function signReward(day: number): readonly ItemAmount[] {
  return one(day % 5 === 0 ? SENIOR_TICKET : day % 2 ? TICKET : DIAMOND, day % 5 === 0 ? 2 : day % 2 ? 3 : 80);
}
