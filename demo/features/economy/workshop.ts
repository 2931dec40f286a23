import { sampleSize, sumBy } from 'es-toolkit';
import { joinEqual } from '@/bag/ItemAmount';
import type { WorkshopRecord } from '@/economy/workshop/WorkshopRecord';
import type { VirtualDrillData } from '@/player/phantomHalls';
import { between, int, listOf, shape, takes } from '../../args';
import { Deed, tell } from '../../deeds';
import { HOUR } from '../../durations';
import { EXP, giveWithLevels } from '../../experience';
import { feature, type Row, refuse, table } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { rightOf, TOP_UP, topUpRight, topUpShare } from '../../privileges';
import { givenAt, Way } from '../../sources';
import { FESTIVAL_COIN } from '../activities/festival/coins';
import { MORE_PRODUCED } from '../activities/newUnit';
import { withAffairs } from '../guild/guildWork';
import { levelFor } from '../player/unlocks';
import { TOP_STAR } from '../units/unitGrowth';
import { countOn, IN_TURN, tasks } from './tasks';

/*
 * The workshop of the space station, which produces by itself; its facilities, and how it is speeded up.
 */

declare module '../../player' {
  interface UserData {
    workShopData: WorkshopRecord;
  }
}

const [NOTHING_YET, USED_UP, NOT_OPEN] = [16001, 16002, 16003];
const LIMIT = 12 * HOUR;
const PERIOD = 600_000;
const SKIP = 2 * HOUR;
const FREE_SPEED_UPS = 2;
const SPEED_UPS = 6;
/** What the running activity adds for everybody, and for those with the privilege: free speed-ups, and all. */
const ACTIVITY = { free: [1, 2], pay: [1, 2] } as const;
const PRIVILEGE = 2;
/** With all that can be added; the price goes on rising. */
const MOST_SPEED_UPS = 20;
const TOP_LEVEL = 20;
const [ENERGY, RECORD, ALLOY] = [4, 1001, 1011];
/** The top-up privilege brings more of these. */
const RAISED = [GOLD, ENERGY];

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i + 1);
/** What a level produces in each minute. */
const speedsAt = (level: number): ItemAmount[] => [
  { id: EXP, num: 3 * level - 1 },
  { id: GOLD, num: 80 + level * 12 },
  { id: ENERGY, num: 10 + level * 5 },
  { id: RECORD, num: 1 + Math.floor(level / 3) },
  { id: ALLOY, num: 1 + Math.floor(level / 5) },
];

/** What the stages of a chapter add in ten minutes: things that the workshop doesn't make itself. */
export const yieldAt = (chapter: number): ItemAmount[] => [
  { id: 1002, num: Math.ceil(chapter / 4) },
  { id: 1012, num: Math.ceil(chapter / 5) },
];

givenAt(Way.station, [...speedsAt(1), ...yieldAt(1), ...MORE_PRODUCED]);

const FACILITIES = [
  // id, opens at, what it makes faster, the unit that it features, names
  [1, 1, GOLD, 20405, '精炼熔炉', 'Refinery'],
  [2, 3, EXP, 21401, '演习模拟舱', 'Simulator'],
  [3, 5, ENERGY, 22401, '聚变阵列', 'Fusion array'],
  [4, 8, RECORD, 23401, '数据工坊', 'Data lab'],
  [5, 15, ALLOY, 23403, '合金铸造厂', 'Foundry'],
] as const;

const GROUPS = [
  ['生产演练', 'Production drill'],
  ['设备维护', 'Maintenance'],
] as const;
const STEPS = 4;
const taskId = (facility: number, group: number, lev: number) => 16_000 + facility * 100 + group * 10 + lev;

const stateOf = (player: Player) => player.data.userData.workShopData;
const change = (player: Player, delta: object): void => player.changeUser({ workShopData: delta });

/** What a task adds to its facility comes with its reward. */
function reach(player: Player, id: number): void {
  const facility = Math.floor((id - 16_000) / 100);
  const group = Math.floor(id / 10);
  change(player, {
    work_queue: stateOf(player).work_queue.map((entry) =>
      entry.id === facility
        ? { ...entry, taskIds: [...entry.taskIds.filter((task) => Math.floor(task / 10) !== group), id] }
        : entry,
    ),
  });
}

const ownTasks = tasks(
  FACILITIES.flatMap(([facility]) =>
    GROUPS.flatMap(([cn, en], group) =>
      numbers(STEPS).map(
        (lev) =>
          [
            taskId(facility, group + 1, lev),
            8,
            IN_TURN,
            lev * 5,
            cn,
            en,
            [{ id: DIAMOND, num: lev * 20 }] as ItemAmount[],
            0,
            group === 0 ? 5 : 3,
          ] as const,
      ),
    ),
  ),
  reach,
);

const ofTask = (lev: number): number => lev * 250;
const ofStar = (star: number): number => star * 120;
const FEATURED = 1_500;
const MOST_OF_UNITS = 6_000;

/** By how much a facility speeds its item up, in 1/10000. */
function ratioOf({ data: { userData } }: Player, facility: number, featured: number): number {
  const { heroIds = [], taskIds = [] } = userData.workShopData.work_queue.find(({ id }) => id === facility) ?? {};
  const units = sumBy(heroIds, ({ id }) => ofStar(userData.heroStarMap[id] ?? 0) + (id === featured ? FEATURED : 0));
  return Math.min(MOST_OF_UNITS, units) + sumBy(taskIds, (id) => ofTask(id % 10));
}

/** What the player's workshop produces in each minute, with its facilities. */
function speedsOf(player: Player): ItemAmount[] {
  const { level } = stateOf(player);
  return speedsAt(level).map(({ id, num }) => {
    const facility = FACILITIES.find(([, opensAt, item]) => item === id && opensAt <= level);
    const ratio = facility ? ratioOf(player, facility[0], facility[3]) : 0;
    return { id, num: Math.floor((num * (10_000 + ratio)) / 10_000) };
  });
}

/** Each run counts for the next tasks of the facilities that are open. */
function countRun(player: Player): void {
  tell(player, Deed.collectIdle);
  const { level, work_queue } = stateOf(player);
  for (const [facility, opensAt] of FACILITIES) {
    const reached = work_queue.find(({ id }) => id === facility)?.taskIds ?? [];
    if (opensAt > level) continue;
    for (const group of GROUPS.keys()) {
      const last = reached.find((id) => Math.floor(id / 10) % 10 === group + 1) ?? 0;
      if (last % 10 < STEPS) countOn(player, taskId(facility, group + 1, (last % 10) + 1));
    }
  }
}

/** What that time brings; the top-up privilege adds so many ten-thousandths. */
function produced(player: Player, time: number, topUp: number): ItemAmount[] {
  const periods = Math.floor(Math.min(time, LIMIT) / PERIOD);
  const [chapter] = player.data.userData.threadData.threadPro!;
  const more = 1 + topUp / 10_000;
  const made = speedsOf(player).map(({ id, num }) => {
    const amount = (num * periods * PERIOD) / 60_000;
    return { id, num: RAISED.includes(id) ? Math.floor(amount * more) : amount };
  });
  const added = yieldAt(chapter).map(({ id, num }) => ({ id, num: num * periods }));
  return withAffairs(player, [...made, ...added]).filter(({ num }) => num > 0);
}

/** What the workshop may also bring, by the floors that the player has reached in the phantom hall. */
const FINDS = numbers(10).map((id) => ({
  floors: [(id - 1) * 50 + 1, id * 50] as const,
  items: [1002, 1012, 1021, 1031, 1061, 1102].slice(0, Math.min(6, id + 3)).map((item) => ({ id: item, num: id })),
}));
/** An item that comes once the assembly centre is open. */
const [LOCKED, ASSEMBLY] = [1031, 199];
const FINDS_PER_HOUR = 0.15;

/** One thing or nothing for each hour of production. */
function found(player: Player, hours: number): ItemAmount[] {
  const { level, virtualDrillData } = player.data.userData;
  const floor = (virtualDrillData as VirtualDrillData).progressMap?.[1] ?? 1;
  const { items = [] } = FINDS.find(({ floors: [first, last] }) => first <= floor && floor <= last) ?? {};
  const open = items.filter(({ id }) => id !== LOCKED || level >= levelFor(ASSEMBLY));
  return numbers(hours).flatMap(() => (Math.random() < FINDS_PER_HOUR ? sampleSize(open, 1) : []));
}

/** Its whole intervals since it was last collected, what is over, and the hours that have struck in them. */
function sinceLast(player: Player): { time: number; rest: number; hours: number } {
  const { receiveTime } = stateOf(player);
  const past = Math.min(LIMIT, Date.now() - receiveTime);
  const rest = past % PERIOD;
  const time = past - rest;
  // By the clock, so that whoever collects more often than once an hour misses none.
  return { time, rest, hours: Math.floor((receiveTime + time) / HOUR) - Math.floor(receiveTime / HOUR) };
}

/** The same, with what the event for production adds in each hour. */
function madeIn(player: Player, time: number, hours: number, topUp: number): ItemAmount[] {
  const more = MORE_PRODUCED.map(({ id, num }) => ({ id, num: num * hours }));
  return joinEqual([...produced(player, time, topUp), ...more.filter(({ num }) => num > 0)]);
}

/** What has gathered since it was last collected: all at the speeds of the moment, as clients reckon it. */
function gathered(player: Player): ItemAmount[] {
  const { time, hours } = sinceLast(player);
  return madeIn(player, time, hours, TOP_UP.extra_drop * topUpShare(player, stateOf(player).receiveTime, time));
}

/** The chest names the coins of the event, which may come with each hour, but doesn't count them. */
function collect(player: Player, made: readonly ItemAmount[], hours: number) {
  const num = numbers(hours).filter(() => Math.random() < COINS_PER_HOUR).length;
  const coins = num > 0 ? [{ id: FESTIVAL_COIN, num }] : [];
  return giveWithLevels(player, [...made, ...coins, ...found(player, hours)]);
}
const COINS_PER_HOUR = 1 / 6;

/** How many speed-ups the player has in a day: for free, and in all. */
function speedUpsOf(player: Player): { free: number; all: number } {
  const more = (place: 0 | 1): number => {
    const paid = rightOf(player, PRIVILEGE, 2 * place + 1);
    return paid + ACTIVITY.free[place] + (paid && ACTIVITY.pay[place]);
  };
  return { free: FREE_SPEED_UPS + more(0), all: SPEED_UPS + more(1) };
}

const speedUpCost = (nth: number): ItemAmount => ({ id: DIAMOND, num: (nth - FREE_SPEED_UPS) * 20 });
const upgradeCost = (level: number): ItemAmount => ({ id: ALLOY, num: 12 * level * (level + 1) });

export default feature({
  begin: () => ({
    userData: {
      workShopData: {
        level: 1,
        // Enough for a first look into the chest.
        receiveTime: Date.now() - 2 * PERIOD,
        work_queue: FACILITIES.map(([id]) => ({ id, heroIds: [], taskIds: [] })),
      },
    },
  }),
  sample: () => ({
    userData: {
      workShopData: {
        level: 9,
        resDayTime: 0,
        num: 0,
        freeNum: 0,
        receiveTime: Date.now() - 1.6 * HOUR,
        buyNum: 0,
        totalDayNum: 0,
        previewDropArr: [],
        work_queue: FACILITIES.map(([id]) => ({
          id,
          heroIds: id === 1 ? [{ id: 20401, pos: 1 }] : [],
          taskIds: [taskId(id, 2, 1)],
        })),
      },
    },
  }),

  newDay: (player) => change(player, { num: 0, freeNum: 0 }),

  settled(player) {
    const quickenLimit = speedUpsOf(player).all;
    if (stateOf(player).quickenLimit !== quickenLimit) change(player, { quickenLimit });
  },

  routes: {
    'game.workShopHandler.getList': (player) => ({
      workShipMap: { ...stateOf(player), previewDropArr: gathered(player) },
    }),
    'game.workShopHandler.receive'(player) {
      const { time, rest, hours } = sinceLast(player);
      if (time === 0) refuse(NOTHING_YET);
      const made = gathered(player);
      change(player, { receiveTime: Date.now() - rest });
      countRun(player);
      return collect(player, made, hours);
    },
    'game.workShopHandler.quicken'(player) {
      const { num, freeNum } = stateOf(player);
      const { free, all } = speedUpsOf(player);
      if (num >= all) refuse(USED_UP);
      const isFree = freeNum < free;
      if (!isFree) player.spend([speedUpCost(num + 1)]);
      change(player, { num: num + 1, freeNum: freeNum + Number(isFree) });
      countRun(player);
      tell(player, Deed.speedUp);
      return collect(player, madeIn(player, SKIP, SKIP / HOUR, topUpRight(player, 'extra_drop')), SKIP / HOUR);
    },
    'game.workShopHandler.upGrade'(player) {
      const { level } = stateOf(player);
      if (level >= TOP_LEVEL) refuse(NOT_OPEN);
      player.spend([upgradeCost(level)]);
      change(player, { level: level + 1 });
    },
    'game.workShopHandler.dispatchHero': takes(
      { id: int, heroIds: listOf(shape({ id: int, pos: between(1, 4) })) },
      (player, { id, heroIds }) => {
        const { work_queue } = stateOf(player);
        change(player, { work_queue: work_queue.map((entry) => (entry.id === id ? { ...entry, heroIds } : entry)) });
      },
    ),
  },

  tables: {
    task: ownTasks.tables.task.map((row) => ({ ...row, quest_desc: 'workshop_task' })),
    space_station_config: table(
      ['name', 'value'],
      [
        ['hook_reward_time', [PERIOD / 1000]],
        ['hook_max_time', [LIMIT / 1000]],
        ['res_speed_time', [SKIP / 1000]],
        ['sys_max_addition', FACILITIES.map(() => MOST_OF_UNITS + GROUPS.length * ofTask(STEPS))],
        ['build_hero_max_ratio', [MOST_OF_UNITS]],
        ['treasure_case1', [900]],
        ['treasure_case2', [3_600]],
        ['treasure_case3', [14_400]],
        ['treasure_case4', [28_800]],
        ['speed_up_max_free', [FREE_SPEED_UPS]],
        ['speed_up_max', [SPEED_UPS]],
      ],
    ),
    speed_handup_cost: numbers(MOST_SPEED_UPS)
      .slice(FREE_SPEED_UPS)
      .map((time) => ({ time, cost: [speedUpCost(time)] })),
    event_quick_produce_config: [{ id: 1, ...ACTIVITY }],
    hangup_lev: numbers(TOP_LEVEL).map((lev) => ({
      lev,
      hook_items: speedsAt(lev),
      lev_cost: [upgradeCost(lev)],
    })),
    hangup_sys: FACILITIES.map(([id, unlock, hook_item, hero]) => ({
      id,
      unlock,
      slot_unlock: [unlock, unlock + 1, unlock + 3, unlock + 6],
      master: [hero, FEATURED],
      hook_item,
    })),
    star_addition: numbers(TOP_STAR).map((star) => ({ star, addition: ofStar(star) })),
    sys_quest: FACILITIES.flatMap(([type]) =>
      GROUPS.flatMap((_, group) =>
        numbers(STEPS).map(
          (lev): Row => ({
            id: taskId(type, group + 1, lev),
            type,
            quest_bid: group + 1,
            lev,
            hook_ratio: ofTask(lev),
          }),
        ),
      ),
    ),
    inv_team: FINDS.map(({ floors, items }, i) => ({
      id: i + 1,
      virtual_drill_floor: floors,
      reward_show: items,
    })),
    inv_team_item: [{ item: LOCKED, system_open: ASSEMBLY, desc: 'workshop_lockedItem' }],
  },

  texts: {
    ...ownTasks.texts,
    ...Object.fromEntries(FACILITIES.map(([id, , , , cn, en]) => [`workshop_facility${id}`, [cn, en]])),
    workshop_upgrade: ['工坊升级', 'Workshop upgrade'],
    workshop_task: ['完成更多生产任务', 'Finish more production runs'],
    workshop_lockedItem: ['重构中心开放后可获得', 'Comes once the assembly centre is open'],
    '5_workShopGetTime': ['产出正在积累中，请稍后再来', 'Production is gathering, come back later'],
    '5_workShopLoginTips2': [
      '工坊已连续生产 {0} 小时，记得收取资源！',
      'Hours of production in the workshop: {0}. Go and collect!',
    ],
    '5_workShop8': ['幻影大厅达到 {0} 层后可获得', 'From floor {0} of the Phantom hall on'],
    '3_workshopFacilities6': ['总星级 {0}', 'Stars in all: {0}'],
    '3_workshopAddHero3': ['专属机体数量已达上限', 'No more featured units fit in'],
    '3_workshopHeroAddStar2': ['尚未拥有该专属机体', 'You don’t have this featured unit yet'],
    '3_workshopHeroAddStar3': ['已拥有该专属机体', 'You have this featured unit'],
    sys_star_tips: ['驻守时额外提升产出 {0}', 'Adds another {0} when it works here'],
    sys_unlock_tips: ['工坊达到 {0} 级后开放', 'Opens at workshop level {0}'],
    sys_quest_tips1: ['任务尚未完成', 'This task is not done yet'],
    speed_up_tips1: ['加速次数已用完', 'No speed-ups are left'],
    speed_up_tips2: ['加速所需道具不足', 'You can’t pay for a speed-up'],
  },

  codes: {
    [NOTHING_YET]: ['暂无可收取的产出', 'There is nothing to collect yet'],
    [USED_UP]: ['加速次数已用完', 'No speed-ups are left'],
    [NOT_OPEN]: ['已达到最高等级', 'Highest level reached'],
  },
});
