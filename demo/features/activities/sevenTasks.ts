import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, takes } from '../../args';
import { Deed } from '../../deeds';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, of } from '../../player';
import { numbered } from '../../unclaimed';
import { areTasksReceived, receiveTasks, type TaskRow, tasks } from '../economy/tasks';
import { activity } from './activities';

/*
 * The tasks of seven days, three for each.
 */

const NOT_DUE = 20007;
const KIND = 70;
const FIRST = 7001;

const TASKS = [
  // what counts, how often on each day more, how often the player has done it so far, the way there, texts
  [Deed.campaignFight, 3, 10, 2, '完成{0}次主线战斗', 'Fight {0} battles in the campaign'],
  [Deed.raise, 2, 12, 12, '将机体提升{0}级', 'Raise units by {0} levels'],
  [Deed.recruit, 1, 7, 10, '招募机体{0}次', 'Recruit units: {0}'],
] as const;

const rows = Array.from({ length: 7 }, (_, day) =>
  TASKS.map(([deed, each, done, jump, cn, en], i): TaskRow => {
    const goal = each * (day + 1);
    const reward = [of(GOLD, 10_000 * (day + 1)), of([1002, 1021, DIAMOND][i], [5, 2, 30][i] + day)];
    return [
      FIRST + day * TASKS.length + i,
      KIND,
      deed,
      goal,
      cn.replace('{0}', `${goal}`),
      en.replace('{0}', `${goal}`),
      reward,
      jump,
      // All of the first two days was claimed.
      day < 2 || Math.min(goal, done),
    ];
  }),
);

const own = tasks(rows.flat());

const sums = [of(GOLD, 80_000), of(1003, 30), of(1102, 2), of(DIAMOND, 150), of(1022, 6), of(1014, 1), of(21401, 1)];

activity(
  {
    type: ActivityType.ActivitySeven,
    tag: ActivityTag.limitTimeActivity,
    name: '七日挑战',
    dataList: { sum: 901 },
    since: 3,
    lasts: 9,
    state: { exchangeArr: [1] },
    missions: own.ids,
    due: numbered('taskId', rows, { mode: 2 }),
  },
  takes({ taskId: int, mode: oneOf(1, 2) }, (player, { taskId, mode }, { exchangeArr = [] }) => {
    if (mode === 1) return receiveTasks(player, [taskId]);
    const ofDay = rows[taskId - 1]?.map(([id]) => id) ?? refuse(NOT_DUE);
    if (exchangeArr.includes(taskId) || !areTasksReceived(player, ofDay)) refuse(NOT_DUE);
    return { state: { exchangeArr: [...exchangeArr, taskId] }, rewards: player.gain([sums[taskId - 1]]) };
  }),
);

export default feature({
  tables: {
    ...own.tables,
    taskday: rows.flatMap((ofDay, i) => ofDay.map(([goal_id]) => ({ id: 901, day: i + 1, goal_id }))),
    daysum: sums.map((reward, i) => ({ id: 901, day: i + 1, goal_id: i + 1, reward: [reward] })),
  },

  codes: { [NOT_DUE]: ['还有任务未完成', 'Some tasks are not done yet'] },

  texts: {
    ...own.texts,
  },
});
