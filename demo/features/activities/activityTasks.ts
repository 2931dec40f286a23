import { sample } from 'es-toolkit';
import { ActivityTag, type ActivityType, ActivityType as Type } from '@/timed/activityTypes';
import type { TaskMap } from '@/timed/claims';
import { int, oneOf, optional, shape, takes } from '../../args';
import { Deed, type Reached } from '../../deeds';
import { feature, refuse } from '../../feature';
import { diamonds, gold, type ItemAmount, type Player } from '../../player';
import { givenAt, wayTo } from '../../sources';
import { numbered } from '../../unclaimed';
import { activity } from './activities';

/*
 * Activities that are a list of tasks with a reward each: combat, speed-ups, a bingo.
 */

const CLAIMED = 20001;

export type Reward = ItemAmount;

export type Step = readonly [need: number, done: number, reward: readonly Reward[], isClaimed?: boolean];

/** How far the sample player is with a list of tasks, whose keys count from 1. */
export const progressOf = (steps: readonly Step[]): { taskMap: TaskMap } => ({
  taskMap: Object.fromEntries(
    steps.flatMap(([, num, , bReceive = false], i) => (num ? [[i + 1, { num, bReceive }]] : [])),
  ),
});

/** Tasks as they begin, such as anew with each day. */
export const untouched = (ids: readonly number[]): { taskMap: TaskMap } => ({
  taskMap: Object.fromEntries(ids.map((id) => [id, { num: 0, bReceive: false }])),
});

export const claims = (steps: readonly Step[]) =>
  takes({ taskId: int }, (player, { taskId }, state: { taskMap?: TaskMap }) => claim(player, steps, taskId, state));

function claim(player: Player, steps: readonly Step[], taskId: number, { taskMap = {} }: { taskMap?: TaskMap }) {
  const [need, , reward] = steps[taskId - 1] ?? refuse(CLAIMED);
  const task = taskMap[taskId];
  if (!task || task.num < need || task.bReceive) refuse(CLAIMED);
  return { state: { taskMap: { [taskId]: { ...task, bReceive: true } } }, rewardArr: player.gain(reward) };
}

/** The sample player's combat, until the client tells it. */
const COMBAT = 540_000;
const power: readonly Step[] = [
  [300_000, COMBAT, [gold(50_000), { id: 1001, num: 20 }], true],
  [500_000, COMBAT, [gold(80_000), { id: 1002, num: 10 }, diamonds(50)]],
  [800_000, COMBAT, [gold(100_000), { id: 1021, num: 5 }, diamonds(100)]],
  [1_000_000, COMBAT, [diamonds(200), { id: 1102, num: 2 }]],
  [1_500_000, COMBAT, [diamonds(300), { id: 1103, num: 1 }, { id: 1023, num: 1 }]],
];

const speedUps: readonly Step[] = [
  [3, 12, [gold(30_000), { id: 1001, num: 10 }], true],
  [10, 12, [{ id: 1002, num: 10 }, diamonds(50)]],
  [20, 12, [{ id: 1003, num: 5 }, diamonds(80)]],
  [40, 12, [{ id: 1102, num: 1 }, diamonds(150)]],
];

const list = (type: ActivityType, name: string, steps: readonly Step[], follows: Deed | Reached) =>
  activity(
    {
      type,
      tag: ActivityTag.limitTimeActivity,
      name,
      dataList: { sum: 1 },
      state: progressOf(steps),
      tasks: steps.map(([goal]) => ({ follows, goal })),
      due: numbered('taskId', steps),
    },
    claims(steps),
  );

/** Of these the first two come anew every day. */
const bingoTasks: readonly (readonly [...Step, follows: Deed, jump: number, cn: string, en: string])[] = [
  [3, 3, [{ id: 1105, num: 1 }], true, Deed.campaignFight, 2, '完成主线战斗{1}次', 'Fight {1} campaign battles'],
  [2, 2, [{ id: 1105, num: 1 }], false, Deed.recruit, 10, '招募机体{1}次', 'Recruit {1} units'],
  [10, 10, [{ id: 1105, num: 3 }, gold(50_000)], false, Deed.raise, 12, '将机体提升{1}级', 'Raise units by {1} levels'],
  [
    20,
    10,
    [{ id: 1105, num: 5 }, diamonds(100)],
    false,
    Deed.arenaFight,
    11,
    '挑战竞技场{1}次',
    'Fight in the arena {1} times',
  ],
];
const KEY: Reward = { id: 1105, num: 1 };
const SIDE = 4;
const FIELDS = Array.from({ length: SIDE * SIDE }, (_, i): Reward => {
  return [gold(20_000), { id: 1001, num: 20 }, diamonds(20), { id: 1002, num: 8 }][(i * 7) % 4];
});
const sides = Array.from({ length: SIDE }, (_, i) => i);
/** First the rows, then the columns. */
const LINES = [
  ...sides.map((row) => sides.map((column) => row * SIDE + column)),
  ...sides.map((column) => sides.map((row) => row * SIDE + column)),
];
const LINE_REWARDS = LINES.map((_, i): Reward => (i % SIDE === 3 ? { id: 1103, num: 1 } : { id: 1102, num: 1 }));

const bingo = bingoTasks as unknown as readonly Step[];
const BINGO_CLAIMS = numbered('taskId', bingo).map((mode2Args) => ({ mode: 2, mode2Args }));

const BINGO = activity(
  {
    type: Type.bingo,
    tag: ActivityTag.christmas,
    name: '宾果拼图',
    dataList: { sum: 1 },
    tasks: bingoTasks.map(([goal, , , , follows]) => ({ follows, goal })),
    state: { ...progressOf(bingo), fields: [0, 5, 6, 7] },
    today: untouched([1, 2]),
    due: BINGO_CLAIMS,
    dueToday: BINGO_CLAIMS.slice(0, 2),
  },
  takes({ mode: oneOf(1, 2), mode2Args: optional(shape({ taskId: int })) }, (player, { mode, mode2Args }, state) => {
    if (mode === 2) return claim(player, bingo, mode2Args!.taskId, state);
    const { fields = [] } = state;
    const closed = FIELDS.map((_, i) => i).filter((i) => !fields.includes(i));
    if (closed.length === 0) refuse(CLAIMED);
    player.spend([KEY]);
    const field = sample(closed);
    const after = [...fields, field];
    const isFull = (line: number[]) => line.includes(field) && line.every((one) => after.includes(one));
    return {
      state: { fields: after },
      rewardArr: player.gain([FIELDS[field]]),
      rewards2: player.gain(LINES.flatMap((line, i) => (isFull(line) ? [LINE_REWARDS[i]] : []))),
    };
  }),
);

list(Type.growthMotivation, '战力冲刺', power, ({ data }) => Number(data.userData.combat ?? 0));
list(Type.accumulateSweep, '加速生产', speedUps, Deed.speedUp);

const TASKS_WAY = 9111;
givenAt(TASKS_WAY, [KEY]);

export default feature({
  tables: {
    jump: [
      {
        ...wayTo(TASKS_WAY, 'ActivityPrefab/limitTask/limitTaskPrefab', 'task', 'limitTask_title'),
        parentType: 'Canvas',
        componentName: 'limitTaskPrefab',
        funName: 'setActivityId',
        funParams: `[${BINGO}]`,
      },
    ],
    event_power_reward: power.map(([power, , reward], i) => ({ id: 1, order: i + 1, power, reward: [...reward] })),
    event_quick_produce: speedUps.map(([need, , reward], i) => ({
      id: 1,
      order: i + 1,
      need,
      reward: [...reward],
      target_ui: 2,
    })),
    eventBingoPuzzle: [
      {
        id: 1,
        cost: [KEY],
        task_group: bingoTasks.map((_, i) => i + 1),
        field_reward: FIELDS,
        line_reward: LINE_REWARDS,
      },
    ],
    eventBingoPuzzleTask: bingoTasks.map(([quest_num, , reward, , , target_ui], i) => ({
      quest_id: i + 1,
      quest_type: 1,
      quest_num,
      reward: [...reward],
      text: `bingoTask_${i + 1}`,
      cycle_type: i < 2 ? 1 : 2,
      target_ui,
    })),
  },

  codes: { [CLAIMED]: ['现在无法领取', 'You cannot claim this now'] },

  texts: {
    ...Object.fromEntries(bingoTasks.map(([, , , , , , ...text], i) => [`bingoTask_${i + 1}`, text])),
    merry_puzzle_tips: [
      '消耗密钥翻开一个格子，获得其中的奖励。一行或一列全部翻开时，额外获得对应的奖励。',
      'A key opens one of the closed squares. A full row or column brings a reward of its own.',
    ],
    '7_activity127': ['活动任务', 'Event task'],
    '7_activity128': ['每日任务', 'Daily task'],
    '11_activity125': ['战力达到{0}万', 'Power of {0}0K'],
    '11_activity115': ['总战力达到{0}万即可领取', 'Raise your total power to {0}0K'],
    '11_activity52': ['加速{0}次', 'Speed up {0} times'],
    '11_activity122': ['活动期间累计加速生产{0}次', 'Speed up production {0} times during the event'],
  },
});
