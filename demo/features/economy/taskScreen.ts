import { Deed } from '../../deeds';
import { feature, type Row } from '../../feature';
import { materials } from '../../materials';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { refreshWeek } from '../../refreshDay';
import { givenAt, Way } from '../../sources';
import { advance, areTasksReceived, beginAnew, countAlso, tasks } from './tasks';

/*
 * The tasks of the day and the week with their chests, and the achievements.
 */

const [DAILY, WEEKLY, ACHIEVEMENT] = [3, 4, 1];
const ACTIVITY = 11;

const points = materials(
  ['完成任务后获得，累积可开启活跃宝箱。', 'Earned with tasks; opens the chests.'],
  [[ACTIVITY, 4, 'star3', '活跃度', 'Activity', 40]],
);

/** What a task is worth for the chests comes before its other reward. */
const worth = (num: number, ...more: ItemAmount[]): ItemAmount[] => [{ id: ACTIVITY, num }, ...more];
const gold = (num: number): ItemAmount => ({ id: GOLD, num });
const diamonds = (num: number): ItemAmount => ({ id: DIAMOND, num });

const WORTH: Record<number, number> = { 3: 20, 4: 25 };
const CHESTS: Record<number, readonly number[]> = { 3: [191, 192, 193, 194, 195], 4: [291, 292, 293, 294] };

const day = tasks(
  [
    [101, DAILY, 3, '完成3次战斗', 'Fight 3 battles', 3, worth(20, gold(20_000)), 2],
    [102, DAILY, 1, '强化1台机体', 'Strengthen a unit', 1, worth(20, { id: 1001, num: 10 }), 12],
    [103, DAILY, 2, '收取2次挂机奖励', 'Collect idle rewards twice', 1, worth(20, gold(30_000)), 2],
    [104, DAILY, 5, '赠送5位好友燃料', 'Send fuel to 5 friends', 0, worth(20, { id: 1051, num: 5 }), 25],
    [105, DAILY, 1, '进行1次招募', 'Recruit once', 1, worth(20, diamonds(20)), 10, true],
    [106, DAILY, 1, '购买1次补给', 'Buy a supply', 1, worth(20, gold(10_000)), 18, true],
    [107, DAILY, 10, '消耗10个推进燃料', 'Use 10 propellants', 4, worth(20, diamonds(10)), 2],
    [108, DAILY, 1, '完成精英试炼', 'Finish an elite trial', 0, worth(20, { id: 1021, num: 2 }), 56],
    ...CHESTS[DAILY]!.map((id, i) => {
      const goal = 20 * (i + 1);
      return [
        id,
        DAILY,
        goal,
        '活跃宝箱',
        'Activity chest',
        40,
        [diamonds(10 * (i + 1)), gold(10_000)],
        0,
        i === 0,
      ] as const;
    }),
  ],
  (player, id) => fill(player, DAILY, id),
);

const week = tasks(
  [
    [201, WEEKLY, 20, '完成20次战斗', 'Fight 20 battles', 13, worth(25, diamonds(50)), 2],
    [202, WEEKLY, 10, '进行10次招募', 'Recruit 10 times', 10, worth(25, { id: 1061, num: 1 }), 10],
    [203, WEEKLY, 5, '挑战公会首领5次', 'Fight the guild boss 5 times', 2, worth(25, diamonds(30)), 54],
    [204, WEEKLY, 3, '在竞技场获胜3次', 'Win 3 arena battles', 3, worth(25, gold(80_000)), 11, true],
    ...CHESTS[WEEKLY]!.map((id, i) => {
      const goal = 25 * (i + 1);
      return [id, WEEKLY, goal, '每周宝箱', 'Weekly chest', 25, [diamonds(40 * (i + 1)), gold(50_000)]] as const;
    }),
  ],
  (player, id) => fill(player, WEEKLY, id),
);

countAlso(Deed.campaignFight, [101, 201]);
countAlso(Deed.raise, [102]);
countAlso(Deed.sendGift, [104]);
countAlso(Deed.recruit, [105, 202]);

givenAt(
  Way.tasks,
  [...day.tables.task!, ...week.tables.task!].flatMap(({ reward }) => reward as unknown as ItemAmount[]),
);

/** The tasks of a day or a week, with their chests. */
const idsOf = (kind: number): number[] => (kind === DAILY ? day : week).tables.task!.map(({ id }) => Number(id));

/** The chests count the tasks that were claimed. */
function fill(player: Player, kind: number, claimed: number): void {
  if (CHESTS[kind]!.includes(claimed)) return;
  const done = idsOf(kind).filter((id) => !CHESTS[kind]!.includes(id) && areTasksReceived(player, [id]));
  for (const chest of CHESTS[kind]!) advance(player, chest, WORTH[kind]! * done.length);
}

/** Each kind with its stages: the goal, and how far the sample player is. */
const KINDS = [
  [301, 'level', '指挥官', 'Commander', '等级达到{0}级', 'Reach level {0}', 62, [30, 60, 65, 80], 0],
  [311, 'units', '机库', 'Hangar', '拥有{0}台机体', 'Own {0} units', 34, [10, 30, 50], 12],
  [321, 'battles', '战斗', 'Battles', '赢得{0}场战斗', 'Win {0} battles', 500, [100, 500, 1_000], 2],
  [331, 'gold', '财富', 'Wealth', '累计获得{0}金币', 'Earn {0} gold', 800_000, [1_000_000, 5_000_000], 0],
  [341, 'friends', '社交', 'Friends', '结识{0}位好友', 'Make {0} friends', 12, [5, 10], 25],
  [351, 'draws', '招募', 'Recruits', '累计招募{0}次', 'Recruit {0} times', 166, [50, 200, 500], 10],
] as const;
/** The stages of these were all claimed. */
const FINISHED = 'friends';

const feats = tasks(
  KINDS.flatMap(([first, key, , , cn, en, progress, goals, jump]) =>
    goals.map((goal, i) => {
      const isClaimed = key === FINISHED || (i === 0 && progress >= goal);
      const say = (text: string): string => text.replace('{0}', `${goal}`);
      const reward = [diamonds(50 * (i + 1)), gold(20_000 * (i + 1))];
      return [first + i, ACHIEVEMENT, goal, say(cn), say(en), progress, reward, jump, isClaimed] as const;
    }),
  ),
);

export default feature({
  sample: () => ({ bagData: points.bag }),

  newDay(player) {
    const isNewWeek = refreshWeek(player.day) !== refreshWeek();
    beginAnew(player, [...idsOf(DAILY), ...(isNewWeek ? idsOf(WEEKLY) : [])]);
  },

  tables: {
    item: points.tables.item!,
    task: [
      ...day.tables.task!.map(
        (row): Row =>
          row.id === 108 ? { ...row, quest_unlock_num: [104], quest_unlock_desc: 'taskPrefab_locked' } : row,
      ),
      ...week.tables.task!,
      ...feats.tables.task!,
    ],
    taskDaily: [
      { id: 'daily_quest_reward', value: CHESTS[DAILY]! },
      { id: 'weekly_quest_reward', value: CHESTS[WEEKLY]! },
    ],
    taskAchi: KINDS.map(([first, key, , , , , , goals]) => ({
      id: first,
      name: `achievement_${key}`,
      list: goals.map((_, i) => first + i),
    })),
  },

  texts: {
    ...points.texts,
    ...day.texts,
    ...week.texts,
    ...feats.texts,
    ...Object.fromEntries(KINDS.map(([, key, cn, en]) => [`achievement_${key}`, [cn, en] as const])),
    taskPrefab_locked: ['向好友赠送礼物后解锁', 'Opens once you have sent gifts to friends'],
    quest_refresh_time_1: ['每日任务在每天重置时刷新', 'Daily missions begin anew with every day'],
    quest_refresh_time_2: ['每周任务在每周一重置时刷新', 'Weekly missions begin anew every Monday'],
    '5_taskActiveVal_1': ['活跃度 +{0}', 'Activity +{0}'],
    '3_taskPrefab13': ['活跃奖励', 'Chest opened'],
  },
});
