/*
 * Two activities share this code. The sign-in pays once per day for coming and once for the day's
 * activity points, with dayList and taskRewards recording what was paid. The one for equipment is
 * driven by its list of quests: progress follows the pieces owned, and claims handles the
 * requests.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, takes } from '../../../args';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD } from '../../../player';
import { numbered } from '../../../unclaimed';
// Missions that wait come first: their points count for the day's reward.
import '../../economy/taskScreen';
import { piecesWith } from '../../units/gear';
import { activity, todayIn } from '../activities';
import { claims, progressOf, type Reward, type Step } from '../activityTasks';

/*
 * The sign-in of a new server's first ten days, and rewards for equipment with many stars.
 */

const NOT_NOW = 21_041;
/**
 * The id under which the player's activity points are counted; needOf says how many a day asks
 * for.
 */
const POINTS = 11;

const days: readonly Reward[] = [
  { id: GOLD, num: 50_000 },
  { id: 1001, num: 30 },
  { id: DIAMOND, num: 100 },
  { id: 1002, num: 20 },
  { id: 1102, num: 1 },
  { id: GOLD, num: 200_000 },
  { id: 1022, num: 3 },
  { id: DIAMOND, num: 200 },
  { id: 1003, num: 10 },
  { id: 1103, num: 1 },
];
/**
 * Day 1 brings 30 diamonds, day 10 brings 120.
 */
const taskReward = (day: number): Reward => ({ id: DIAMOND, num: 20 + 10 * day });
/**
 * Days 1 to 4 ask for 40 points, later ones for 80.
 */
const needOf = (day: number): number => (day < 5 ? 40 : 80);

activity(
  {
    type: ActivityType.tenDaySign,
    tag: ActivityTag.limitTimeOpenServerActivity,
    name: '十日签到',
    i18nTab: 'tenDaySign_title',
    lasts: 10,
    dataList: { sum: 1 },
    state: { dayList: [1], taskRewards: [1] },
    due: numbered('day', days, { task: 0 }),
    dueToday: numbered('day', days, { task: 1 }),
  },
  takes({ day: int, task: oneOf(0, 1) }, (player, { day, task }, { dayList = [], taskRewards = [] }, activityId) => {
    const today = todayIn(player, activityId);
    if (task === 1) {
      // The points are those of the current day, so this reward can be claimed on its own day
      // only, unlike the one for signing in.
      if (day !== today || taskRewards.includes(day) || player.count(POINTS) < needOf(day)) refuse(NOT_NOW);
      return { state: { taskRewards: [...taskRewards, day] }, rewards: player.gain([taskReward(day)]) };
    }
    // Earlier days can be made up for: on day 4, days 1 to 3 are still open if they aren't in
    // dayList.
    if (day > today || dayList.includes(day)) refuse(NOT_NOW);
    // A day outside the list, such as 0, has no reward and is refused before anything is gained.
    return { state: { dayList: [...dayList, day] }, rewards: player.gain([days[day - 1] ?? refuse(NOT_NOW)]) };
  }),
);

/**
 * The star comes first and the rest is a Step as claims expects it, beginning with the number of
 * pieces. The second quest asks for 4 pieces with 2 stars.
 */
const quests: readonly (readonly [star: number, ...Step])[] = [
  [1, 2, 2, [{ id: GOLD, num: 80_000 }], true],
  [2, 4, 4, [{ id: 1012, num: 20 }]],
  [3, 4, 2, [{ id: 1022, num: 3 }]],
  [4, 4, 1, [{ id: 1102, num: 2 }]],
  [
    5,
    4,
    0,
    [
      { id: 1103, num: 1 },
      { id: DIAMOND, num: 300 },
    ],
  ],
];
/**
 * Drops the star, which only the tasks and the table need.
 */
const steps = quests.map(([, ...step]) => step);

activity(
  {
    type: ActivityType.starEquip,
    tag: ActivityTag.limitTimeActivity,
    name: 'starEquip_title',
    dataList: { sum: 1 },
    state: progressOf(steps),
    tasks: quests.map(([star, goal]) => ({ follows: piecesWith(star), goal })),
    due: numbered('taskId', steps),
  },
  claims(steps),
);

export default feature({
  tables: {
    event_active_login: days.map((reward, i) => ({
      id: 1,
      day: i + 1,
      type: 1,
      reward: [reward],
      quest_reward: [taskReward(i + 1)],
      param: needOf(i + 1),
    })),
    event_star_equip_gift: quests.map(([star, time, , reward], i) => ({
      id: 1,
      quest_id: i + 1,
      star,
      time,
      reward: [...reward],
      text: 'starEquip_quest',
    })),
  },

  codes: { [NOT_NOW]: ['现在无法领取', 'You cannot claim this now'] },

  texts: {
    '7_activity206': ['活跃度 {0}', 'Activity {0}'],
    starEquip_title: ['星级装备礼', 'Star equipment'],
    starEquip_quest: ['拥有{0}件{1}星装备', 'Own {0} pieces at star {1}'],
    '11_activity47': ['活动期间提升装备星级即可领取奖励', 'Rewards for equipment with many stars'],
    '11_activity48': ['活动期间收集高星装备即可领取奖励', 'Collect equipment with many stars for rewards'],
  },
});
