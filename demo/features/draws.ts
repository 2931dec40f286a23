import { ActivityTag, ActivityType } from '@/activities/framework/activityTypes';
import type { DrawPoolRecord } from '@/economy/draws/drawTypes';
import { feature, type Row, refuse } from '../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../player';
import { activity } from './activities';
import { UNITS } from './units';

/*
 * The recruitment: its pools, what they give, and what a player has gathered there.
 */

declare module '../player' {
  interface BagData {
    pilotMap: Record<string, { id: number; idAlias: string; num: 1; heroIdAlias: string; level: number; star: number }>;
  }
  interface UserData {
    drawData: Record<string, DrawPoolRecord>;
    heroStarMap: Record<string, number>;
    pointSummonPoint: number;
    kDrawDay: number;
  }
}

const NOT_YET = 17001;
const [TICKET, SENIOR_TICKET, LIMITED_TICKET, PILOT_TICKET] = [1101, 1102, 1103, 1105];
const LIMITED = 902;
const DAY = 86_400_000;

const PILOTS = [
  // id, quality, names
  [8101, 5, '星野凛', 'Rin Hoshino'],
  [8102, 5, '沃尔科夫', 'Volkov'],
  [8103, 4, '艾琳', 'Eileen'],
  [8104, 4, '陈默', 'Chen Mo'],
  [8105, 3, '哈桑', 'Hassan'],
  [8106, 3, '米娅', 'Mia'],
] as const;

const ELEMENTS = [
  // pool, ticket, picture, race, names
  [11, 1111, 'core_crystal', 1, '晶核密令', 'Crystal order'],
  [12, 1112, 'core_pressure', 2, '压缩密令', 'Pressure order'],
  [13, 1113, 'core_carbon', 3, '碳化密令', 'Carbon order'],
  [14, 1114, 'core_light', 4, '光栅密令', 'Light order'],
  [15, 1115, 'core_dark', 4, '黑晶密令', 'Dark order'],
] as const;

const unitsOf = (races: readonly number[], stars: readonly number[]): number[] =>
  UNITS.filter(([, race, , , star]) => races.includes(race) && stars.includes(star)).map(([id]) => id);
const all = [1, 2, 3, 4];
const legends = unitsOf(all, [5]);

const one = (id: number, num: number): readonly ItemAmount[] => [{ id, num }];

interface PoolRow {
  id: number;
  type?: number;
  ticket: number;
  /** The price of one draw in diamonds; none if it is 0. */
  diamonds?: number;
  drops: readonly number[];
  more?: Row;
}

const POOLS: readonly PoolRow[] = [
  {
    id: 1,
    type: 1,
    ticket: SENIOR_TICKET,
    diamonds: 280,
    drops: unitsOf(all, [3, 4, 5]),
    more: { freedelay: 1, summon_affdrop: [30, 17_001] },
  },
  { id: 2, type: 2, ticket: TICKET, drops: unitsOf(all, [3, 4]), more: { freedelay: 1 } },
  { id: 9, ticket: PILOT_TICKET, diamonds: 120, drops: PILOTS.slice(2).map(([id]) => id) },
  { id: 10, ticket: PILOT_TICKET, diamonds: 300, drops: PILOTS.map(([id]) => id), more: { costdiamond_limit: 10 } },
  ...ELEMENTS.map(([id, ticket, , race]) => ({ id, ticket, drops: unitsOf([race], [5]) })),
  {
    id: LIMITED,
    type: 4,
    ticket: LIMITED_TICKET,
    diamonds: 300,
    drops: unitsOf(all, [3, 4, 5]),
    more: {
      hero_show: 23406,
      summon_affdrop: [50, 17_001, 100, 17_002],
      summon_assdrop: [10, 17_003],
      summon_freedelay: 86_400,
      costdiamond_limit: 50,
      summon_reward: 1,
    },
  },
];

const groupOf = (pool: number): number => 17_000 + pool;
const WISHES = 17_500;
const BLESSINGS = 17_600;
const STEPS = [10, 30, 50, 80, 120, 160];

/** Every tenth draw of a pool is one of its best. */
function draw(pool: PoolRow, first: number, num: number): ItemAmount[] {
  const best = pool.drops.filter((id) => legends.includes(id) || id < 8103);
  return Array.from({ length: num }, (_, i) => {
    const from = (first + i) % 10 === 9 && best.length > 0 ? best : pool.drops;
    return { id: from[Math.floor(Math.random() * from.length)]!, num: 1 };
  });
}

const ticketsOf = ({ ticket }: PoolRow, num: number) => one(ticket, num);

/** Tickets first, then diamonds. */
function pay(player: Player, pool: PoolRow, num: number): 'tickets' | 'diamonds' {
  if (player.count(pool.ticket) >= num || !pool.diamonds) {
    player.spend(ticketsOf(pool, num));
    return 'tickets';
  }
  player.spend(one(DIAMOND, pool.diamonds * num));
  return 'diamonds';
}

/** Hands out what was drawn, and remembers units that were never there before. */
function give(player: Player, rewards: readonly ItemAmount[]): readonly ItemAmount[] {
  player.gain(rewards);
  const { heroStarMap } = player.data.userData;
  const units = UNITS.filter(([id]) => rewards.some((reward) => reward.id === id));
  const reached = units.map(([id, , , , star]) => [id, Math.max(star, heroStarMap[id] ?? 0)]);
  if (reached.length > 0) player.changeUser({ heroStarMap: Object.fromEntries(reached) });
  return rewards;
}

const poolOf = (id: number): PoolRow => POOLS.find((pool) => pool.id === id) ?? refuse(NOT_YET);

function change(player: Player, id: number, delta: DrawPoolRecord): DrawPoolRecord {
  const record = { ...player.data.userData.drawData[id], ...delta };
  player.changeUser({ drawData: { [id]: record } });
  return record;
}

activity({
  type: ActivityType.limitBuild,
  tag: ActivityTag.mainEntrance,
  name: '限定招募',
  dataList: { sum: LIMITED },
  state: { totalCount: 34, count: 4, count2: 4, exchangeMap: { 10: 1 }, diamondCount: 12, freeTime: Date.now() },
  act(player, { num }: { num: number }, { totalCount = 0, count = 0, count2 = 0, diamondCount = 0, freeTime = 0 }) {
    const pool = poolOf(LIMITED);
    const isFree = num === 1 && Date.now() > freeTime + DAY;
    const paid = isFree ? 'free' : pay(player, pool, num);
    return {
      rewards: give(player, draw(pool, totalCount, num)),
      state: {
        totalCount: totalCount + num,
        count: (count + num) % 50,
        count2: (count2 + num) % 10,
        diamondCount: diamondCount + (paid === 'diamonds' ? num : 0),
        ...(isFree && { freeTime: Date.now() }),
      },
    };
  },
});

export default feature({
  sample: () => ({
    bagData: {
      propMap: Object.fromEntries(
        ELEMENTS.slice(0, 3).map(([, id], i) => [id, { id, idAlias: String(id), num: 3 - i }]),
      ),
      pilotMap: {},
    },
    userData: {
      heroStarMap: Object.fromEntries(
        UNITS.filter(([id]) => ![20402, 22406].includes(id)).map(([id, , , , star]) => [id, star]),
      ),
      pointSummonPoint: 640,
      kDrawDay: 2,
      drawData: {
        1: {
          count: 18,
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

  store(_player, { id, num }) {
    if (!PILOTS.some(([pilot]) => pilot === id)) return undefined;
    const keys = Array.from({ length: num }, () => `draw_${Math.random().toString(36).slice(2)}`);
    const pilot = { id, num: 1 as const, heroIdAlias: '', level: 1, star: 1 };
    return { pilotMap: Object.fromEntries(keys.map((idAlias) => [idAlias, { ...pilot, idAlias }])) };
  },

  routes: {
    'game.luckyDrawHandler.getMsg': ({ data }) => ({ drawData: data.userData.drawData }),

    'game.luckyDrawHandler.operation'(player, { id, num }: { id: number; num: number }) {
      const pool = poolOf(id);
      const {
        count = 0,
        totalCount = 0,
        diamondsCount = 0,
        freeTime = 0,
        blessingValue = 0,
      } = player.data.userData.drawData[id] ?? {};
      const isFree = num === 1 && Boolean(pool.more?.freedelay) && Date.now() - freeTime > DAY;
      const paid = isFree ? 'free' : pay(player, pool, num);
      const rewards = give(player, draw(pool, totalCount, num));
      if (id <= 2) player.changeUser({ pointSummonPoint: player.data.userData.pointSummonPoint + num * (3 - id) * 5 });
      const data = change(player, id, {
        count: (count + num) % 30,
        totalCount: totalCount + num,
        diamondsCount: diamondsCount + (paid === 'diamonds' ? num : 0),
        ...(isFree && { freeTime: Date.now() }),
        ...(id === 1 && { blessingValue: blessingValue + num }),
      });
      const extra = ELEMENTS.some(([element]) => element === id) ? player.gain(one(1061, 1)) : undefined;
      return { data, rewards, ...(extra && { rewards2: extra }) };
    },

    'game.luckyDrawHandler.lucky': (player, { id, heroList }: { id: number; heroList: number[] }) => ({
      data: change(player, id, { wishList: heroList }),
    }),

    'game.luckyDrawHandler.blessing'(player, { id, heroId }: { id: number; heroId: number }) {
      const { blessingValue = 0, blessingCount = 0 } = player.data.userData.drawData[id] ?? {};
      if (blessingValue < 100) refuse(NOT_YET);
      const rewards = give(player, one(heroId, 1));
      const data = change(player, id, {
        blessingValue: blessingValue - 100,
        blessingCount: blessingCount + 1,
        blessingHeroId: heroId,
      });
      return { data, rewards };
    },

    'game.luckyDrawHandler.pointDraw'(player, { num }: { num: number }) {
      const left = player.data.userData.pointSummonPoint - num * 300;
      if (left < 0) refuse(NOT_YET);
      player.changeUser({ pointSummonPoint: left });
      const units = Array.from({ length: num }, (_, i) => ({ id: legends[(left + i) % legends.length]!, num: 1 }));
      return { rewardArr: give(player, units) };
    },

    'game.userHandler.kDrawReceive'(player) {
      const day = player.data.userData.kDrawDay + 1;
      if (day > Number(player.data.userData.loginDayCount)) refuse(NOT_YET);
      player.changeUser({ kDrawDay: day });
      return { rewardArr: player.gain(signReward(day)) };
    },

    'game.activityHandler.receiveDrawReward'(player, { id, activityId }: { id: number; activityId: number }) {
      const key = `${ActivityType.limitBuild}-${activityId}`;
      const states = player.data.userData.activityData as Record<string, { totalCount?: number; exchangeMap?: object }>;
      const { totalCount = 0, exchangeMap = {} } = states[key] ?? {};
      const open = STEPS.filter((step) => step <= totalCount && !(step in exchangeMap));
      if (id !== LIMITED || open.length === 0) refuse(NOT_YET);
      player.changeUser({
        activityData: { [key]: { exchangeMap: Object.fromEntries(open.map((step) => [step, 1])) } },
      });
      return { rewards: player.gain(open.flatMap(stepReward)) };
    },
  },

  tables: {
    jump: [10, 60].map((id) => ({
      id,
      unlock_id: 0,
      prefabPath: 'mainScene/prefabs/buildPrefab/buildPrefab',
      parentType: 'TopFullScreen',
    })),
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
        summonplus_extratri: [100, 200, 300],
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
    summonPilotUp: [
      {
        id: 1,
        day: 7,
        item: [
          { id: 8101, num: 1 },
          { id: 8103, num: 1 },
        ],
      },
      {
        id: 2,
        day: 7,
        item: [
          { id: 8102, num: 1 },
          { id: 8104, num: 1 },
        ],
      },
    ],
    summonPilotReward: [9, 10].flatMap((pool) =>
      PILOTS.filter(([, quality]) => pool === 10 || quality < 5).map(([pilot, quality]) => ({
        id: pool,
        item: [{ id: pilot, num: 1 }],
        per: { 5: 150, 4: 1_250, 3: 3_600 }[quality],
      })),
    ),
    summonReward: STEPS.map((needed_times) => ({
      id: LIMITED,
      needed_times,
      reward: stepReward(needed_times) as never,
    })),
    k_smoke: Array.from({ length: 15 }, (_, i) => ({ id: i + 1, reward: signReward(i + 1) as never })),
    event_summon_pack: [
      {
        id: LIMITED,
        pay_type: 1,
        payid: 0,
        dia_cost: [{ id: DIAMOND, num: 0 }],
        order: 1,
        refresh: 1,
        limit_buy: 1,
        reward: [{ id: LIMITED_TICKET, num: 1 }],
        name: 'draws_pack',
      },
    ],
    dropGroup: [
      ...POOLS.map(({ id }) => ({ id: groupOf(id), drop: [10_000, groupOf(id)] })),
      { id: BLESSINGS, drop: [10_000, BLESSINGS] },
    ],
    drop: [
      ...POOLS.map(({ id, drops }) => ({ id: groupOf(id), drop: drops.flatMap((unit) => [100, unit, 1]) })),
      ...all.map((race) => ({ id: WISHES + race, drop: unitsOf([race], [4, 5]).flatMap((unit) => [100, unit, 1]) })),
      { id: BLESSINGS, drop: legends.flatMap((unit) => [100, unit, 1]) },
    ],
    pilot: PILOTS.map(([id, quality]) => ({
      id,
      name: `pilot_${id}`,
      quality,
      max_star: quality,
      skill: 96_001,
      sound: '0',
      sound_ex: '0',
      step_type: 0,
      lev_type: 0,
      fetterid: 0,
      fetter_pilot_id: [id],
    })),
    item: [
      ...PILOTS.map(([id, quality]) => ({
        id,
        name: `pilot_${id}`,
        text: 'draws_pilot_text',
        img: `pilot_${id}`,
        itemType: 7,
        color: quality,
        useType: 0,
        bagType: 0,
      })),
      ...ELEMENTS.map(([, id, img]) => ({
        id,
        name: `item_${id}`,
        text: 'draws_element_text',
        img,
        itemType: 1,
        color: 5,
        useType: 0,
        bagType: 4,
      })),
    ],
  },

  codes: { [NOT_YET]: ['条件未达成', 'The conditions are not met yet'] },

  texts: {
    ...Object.fromEntries(PILOTS.map(([id, , cn, en]) => [`pilot_${id}`, [cn, en] as const])),
    ...Object.fromEntries(ELEMENTS.map(([, id, , , cn, en]) => [`item_${id}`, [cn, en] as const])),
    draws_pilot_text: ['可登上机体作战的王牌驾驶员。', 'An ace who can board a unit.'],
    draws_element_text: ['在元素招募中指定一种元素。', 'Names the element of a recruitment.'],
    draws_pack: ['每日补给', 'Daily supply'],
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
