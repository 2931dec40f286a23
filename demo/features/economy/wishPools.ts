/*
 * Sets up three wish pools, a ranking by draws and a bonus for reaching set numbers of draws. Each
 * pool is an activity with one handler, which takes three kinds of request: choosing a wish,
 * buying in the pool's shop, or drawing. A draw is paid for, rolled, passed through the guarantee
 * and then counted, and the handler returns the new counters as state for the next request. The
 * ranking and the bonus steps keep their own counts, apart from the pools' state.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import type { TaskMap } from '@/timed/claims';
import { count as drawn, int, optional, takes } from '../../args';
import { Deed } from '../../deeds';
import { DAY } from '../../durations';
import { feature, refuse } from '../../feature';
import { GOLD } from '../../player';
import { refreshDay } from '../../refreshDay';
import { mailUnclaimed } from '../../unclaimed';
import { activity, runsOf } from '../activities/activities';
import { COMPANIONS } from '../fleet/companions';
import { countDraws, draw, guarantee, POOLS, type PoolRow, pay, RANK_BANDS, WISH_POOLS } from './draws';
import { buyInPool, POOL_SHOP, renewPool } from './poolShops';

/*
 * Draw pools in which the player wishes for a unit, the ranking of those who draw most, and what is given back for draws.
 */

const [WISH, ULTIMATE] = WISH_POOLS;
const LIMITED = 902;
const NOT_YET = 17_011;
/** What the ranking counts. */
const DRAWS = 1;

/**
 * Adds the state of the ranking activity to the shared type, so that its score can read taskMap
 * with a type.
 */
declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.highBuild]: { state: { taskMap: TaskMap } };
  }
}

/** Some pools give a draw away each day; others so long after the last one, and remember when that is. */
function freeDraw({ more }: PoolRow, freeTime = 0): { freeTime: number } | undefined {
  const now = Date.now();
  // The pool's delay is in seconds and Date.now() in milliseconds. With a delay, freeTime is the
  // moment the next free draw is due; 86,400 puts it 24 hours ahead.
  const delay = 1_000 * Number(more?.summon_freedelay ?? 0);
  if (delay) return now > freeTime ? { freeTime: now + delay } : undefined;
  // Here freeTime is instead the time of the last free draw, and another is due once the refresh
  // day differs. Undefined means that the draw must be paid for.
  return more?.freedelay && refreshDay(freeTime) !== refreshDay() ? { freeTime: now } : undefined;
}

/**
 * The sum is the id of a pool, which must be in POOLS and carry summon_affdrop, as the handler
 * reads both without a check. The wished index goes only into the sample state; a new player
 * starts at -1, which is no wish.
 */
function wishPool(
  type: ActivityType.wishBuild | ActivityType.guangWishBuild | ActivityType.pibruaBuild,
  sum: number,
  name: string,
  wished: number,
): void {
  const activityId = activity(
    {
      type,
      tag: type === ActivityType.guangWishBuild ? ActivityTag.mainEntrance : ActivityTag.limitTimeActivity,
      name,
      dataList: { sum },
      // The first draw is free.
      begin: { dropIndex: -1, freeTime: 1 },
      state: {
        dropIndex: wished,
        count: 23,
        count2: 3,
        totalCount: 23,
        exchangeMap: { 10: 1 },
        diamondCount: 3,
        ...(type !== ActivityType.pibruaBuild && { freeTime: Date.now() + DAY }),
      },
      daily: renewPool,
    },
    takes({ num: drawn, select: optional(int), ...POOL_SHOP }, (player, sent, state) => {
      const { num, select } = sent;
      const { count = 0, totalCount = 0, diamondCount = 0, freeTime, dropIndex = -1 } = state;
      // Compared with undefined because 0 is a valid wish. Only dropIndex is returned, so changing
      // the wish leaves the counters as they are.
      if (select !== undefined) return { state: { dropIndex: select } };
      if (sent.order) return buyInPool(player, sent, state);
      const pool = POOLS.find(({ id }) => id === sum)!;
      // Only a single draw can be free; ten at once are paid in full even when a free one is due.
      const free = num === 1 ? freeDraw(pool, freeTime) : undefined;
      const paid = free ? 'free' : pay(player, pool, num);
      // The list is flat, three entries to a wish: index 1 reads entries 3 and 5. Without a wish,
      // slice(-3) takes the last three, so need still has a value, and the unit is withheld in the
      // next step.
      const [need = 0, , unit] = (pool.more!.summon_affdrop as number[]).slice(dropIndex * 3);
      const sure = guarantee(draw(pool, totalCount, num), dropIndex < 0 ? undefined : unit, need, count);
      countDraws(player, num);
      // The guarantee's count goes in with one request and comes back changed for the next. From
      // 23 draws in total, ten more give totalCount 33 and count2 3. Spreading free adds a
      // freeTime only when the free draw was used.
      return {
        rewards: player.gain(sure.rewards),
        rewards2: player.gain([{ id: GOLD, num: 1_000 * num }]),
        state: {
          totalCount: totalCount + num,
          count: sure.count,
          count2: (totalCount + num) % 10,
          diamondCount: diamondCount + (paid === 'diamonds' ? num : 0),
          ...free,
        },
      };
    }),
  );
  mailUnclaimed(runsOf(activityId), 'game.activityHandler.receiveDrawReward', [{ id: sum, activityId }]);
}

wishPool(ActivityType.wishBuild, WISH, '心愿招募', 0);
wishPool(ActivityType.guangWishBuild, ULTIMATE, '终极心愿', -1);
wishPool(ActivityType.pibruaBuild, COMPANIONS.id, '伴随机器人', -1);

activity({
  type: ActivityType.highBuild,
  tag: ActivityTag.mainEntrance,
  name: '招募排行',
  dataList: { sum: 1 },
  // All that the sample player has drawn in the pools of these days.
  state: { taskMap: { [DRAWS]: { num: 103, bReceive: false } } },
  tasks: [{ follows: Deed.recruit }],
  // A player with no entry yet scores 0; the sample player scores 103.
  score: ({ taskMap = {} }) => taskMap[DRAWS]?.num ?? 0,
  best: 380,
  prizes: RANK_BANDS,
});

/**
 * Each number is both the draws needed and the id sent to claim that step. Its place sets the
 * bonus, so 10, 30, 60 and 100 give 1, 2, 3 and 4 of item 1102; the route and the summon_reward
 * table both work this out and must agree.
 */
const REFUNDS = [10, 30, 60, 100];
interface Refund {
  count: number;
  rewardMap: Record<number, unknown>;
}

/**
 * The ranking's bands also fill two tables here. In summonRankReward the draws needed fall by 60 a
 * band, from 300 to 240 and on, unless a band brings its own needed_times, since it is spread
 * last.
 */
export default feature({
  begin: () => ({ userData: { activityBuildData: { endTime: -1 } } }),
  sample: () => ({ userData: { activityBuildData: { count: 42, rewardMap: { 10: 1 } } } }),

  routes: {
    'game.activityHandler.receiveBuildReward': takes({ id: int }, (player, { id }) => {
      const { count, rewardMap } = player.data.userData.activityBuildData as Refund;
      // With the sample's 42 draws and step 10 claimed, 30 passes and gives 2 items, while 10, 60
      // and an id that is no step are refused.
      if (!REFUNDS.includes(id) || count < id || rewardMap[id]) refuse(NOT_YET);
      player.gain([{ id: 1102, num: REFUNDS.indexOf(id) + 1 }]);
      player.changeUser({ activityBuildData: { rewardMap: { [id]: 1 } } });
    }),
  },

  tables: {
    event_rank_build: RANK_BANDS.map((band) => ({ id: 1, ...band })),
    summonRankReward: RANK_BANDS.map((band, i) => ({ id: LIMITED, order: i + 1, needed_times: 300 - 60 * i, ...band })),
    summonRefund: [
      { id: 'summon_require', value: REFUNDS },
      { id: 'summon_reward', value: REFUNDS.map((_, i) => ({ id: 1102, num: i + 1 })) },
      { id: 'help', value: 'draws_refundHelp' },
    ],
  },

  codes: { [NOT_YET]: ['招募次数不足', 'This takes more draws'] },

  texts: {
    终极心愿: ['终极心愿', 'Ultimate wish'],
    '11_activity188': ['请先选择机器人', 'Choose a robot first'],
    '11_activity234': ['选择心愿机器人', 'Wish for a robot'],
    '6_build_10011': ['x{0}', 'x{0}'],
    draws_refundHelp: ['招募达到指定次数即可领取奖励，每档限领一次。', 'Each step of draws brings a bonus, once.'],
    '3_syncTargetSelect0': ['全部', 'All'],
    '4_activity21': ['剩余 {0} 次', '{0} left'],
    '4_activity4': ['前往招募', 'Go and draw'],
    '7_guild35': ['领取', 'Claim'],
    '5_buildWish1': ['{0}', '{0}'],
    '5_buildWish3': ['选择心愿', 'Make a wish'],
    '5_buildWish6': ['请先选择心愿机体', 'Make a wish first'],
    activity_70: ['更换心愿', 'Change wish'],
    '5_buildWishSelect1': ['选择心愿', 'Make a wish'],
    '5_buildWishSelect2': ['达到保底次数时必得心愿机体', 'After enough draws the unit of your wish is certain'],
    '7_activity28': ['活动期间累计招募{0}次', 'Draw {0} times during the event'],
    '7_activity29': ['第{0}档', 'Step {0}'],
    '7_activity30': ['已领取', 'Claimed'],
    '11_build15': ['需招募{0}次', 'Takes {0} draws'],
    '11_activity56': ['招募次数', 'Draws'],
    '11_activity58': ['前三名至少需要招募{0}次', 'The first three need {0} draws at least'],
    '5_rankSingle2': ['积分', 'Score'],
    build_rank_tips: ['活动期间按招募积分排名。', 'Draws score points during the event.'],
  },
});
