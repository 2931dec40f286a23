import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { unitPower } from '../../battle/power';
import { Deed } from '../../deeds';
import { feature, refuse } from '../../feature';
import { OTHERS } from '../../others';
import { DIAMOND, GOLD, type Player } from '../../player';
import { byPlace } from '../../prizes';
import { combatNow, whenStronger } from '../app/account';
import { activity } from './activities';
import { progressOf, type Reward, type Step } from './activityTasks';

/*
 * Activities that rank the players, with tasks beside the ranking.
 */

const NOTHING_DUE = 20_031;

/** So many units of so much power each. */
const UNITS: readonly (readonly [num: number, power: number, reward: readonly Reward[]])[] = [
  [3, 10_000, [{ id: GOLD, num: 50_000 }]],
  [
    5,
    50_000,
    [
      { id: 1002, num: 10 },
      { id: DIAMOND, num: 50 },
    ],
  ],
  [
    6,
    100_000,
    [
      { id: 1102, num: 2 },
      { id: DIAMOND, num: 100 },
    ],
  ],
  [
    6,
    150_000,
    [
      { id: 1103, num: 1 },
      { id: DIAMOND, num: 200 },
    ],
  ],
];

const POINTS: readonly Step[] = [
  [500, 1240, [{ id: GOLD, num: 50_000 }], true],
  [1000, 1240, [{ id: DIAMOND, num: 80 }]],
  [
    3000,
    1240,
    [
      { id: 1102, num: 2 },
      { id: DIAMOND, num: 150 },
    ],
  ],
];

const bands = byPlace([1, 2, 3, 4, 11, 51], 0, (i) => ({ id: 1, reward: [{ id: DIAMOND, num: 1200 - 200 * i }] }));

function countUnits(player: Player): number[] {
  const powers = Object.values(player.data.bagData.heroMap).map((unit) => unitPower(player, unit));
  return UNITS.map(([, least]) => powers.filter((power) => power >= least).length);
}

function tellCounts(player: Player): void {
  const combatRankCountMap = Object.fromEntries(countUnits(player).map((count, i) => [i + 1, count]));
  player.push('on_activity_541_change', { combatRankCountMap });
}
whenStronger(tellCounts);

activity(
  {
    type: ActivityType.combatRank,
    tag: ActivityTag.limitTimeActivity,
    name: '战力排行',
    dataList: { sum: 1 },
    state: { receiveCombat: 10_000 },
    due: [{}],
    score: (_state, player) => combatNow(player),
    best: OTHERS[0].combat,
    prizes: bands,
  },
  (player, { receiveCombat = 0 }) => {
    const counts = countUnits(player);
    const due = UNITS.filter(([num, power], i) => counts[i] >= num && power > receiveCombat);
    if (due.length === 0) refuse(NOTHING_DUE);
    const rewardArr = player.gain(due.flatMap(([, , reward]) => reward));
    return { state: { receiveCombat: due.at(-1)![1] }, rewardArr };
  },
);

activity(
  {
    type: ActivityType.virtualRanking,
    tag: ActivityTag.limitTimeActivity,
    name: '幻影排行',
    dataList: { sum: 1 },
    state: progressOf(POINTS),
    due: [{}],
    // Those who can climb no further fight for it, too.
    tasks: POINTS.map(() => ({ follows: Deed.hallFight, each: 100 })),
    score: ({ taskMap = {} }) => Math.max(0, ...Object.values(taskMap).map(({ num }) => num)),
    best: 2_600,
    prizes: bands,
  },
  (player, { taskMap = {} }) => {
    const due = POINTS.flatMap(([need], i) => {
      const { num = 0, bReceive = false } = taskMap[i + 1] ?? {};
      return num >= need && !bReceive ? [i] : [];
    });
    if (due.length === 0) refuse(NOTHING_DUE);
    const taken = due.map((i) => [i + 1, { num: taskMap[i + 1].num, bReceive: true }]);
    return { state: { taskMap: Object.fromEntries(taken) }, rewardArr: player.gain(due.flatMap((i) => POINTS[i][2])) };
  },
);

export default feature({
  entered: tellCounts,

  tables: {
    event_rank_power_reward: UNITS.map(([num, power, reward], i) => {
      return { id: 1, order: i + 1, num, power, reward: [...reward] };
    }),
    event_rank_power: bands,
    event_vd_rank_reward: POINTS.map(([power, , reward], i) => ({ id: 1, order: i + 1, power, reward: [...reward] })),
    event_vd_rank: bands,
  },

  codes: { [NOTHING_DUE]: ['没有可领取的奖励', 'There is nothing to claim'] },

  texts: {
    '11_activity18': ['第一阶段：{0}', 'First phase: {0}'],
    '11_activity19': ['决胜阶段：{0}', 'Last hour: {0}'],
    '11_activity55': ['{0}台机体战力达到{1}', '{0} units with a power of {1}'],
    '11_activity164': ['幻影积分达到{0}', 'Score {0} points in the Phantom hall'],
    '11_activity165': ['幻影积分', 'Points'],
    '11_activity166': ['积分 {0}', '{0} points'],
    '5_pveMine_15': ['战力 {0}', 'Power {0}'],
    '1_carrier_10042': ['战力', 'Power'],
  },
});
