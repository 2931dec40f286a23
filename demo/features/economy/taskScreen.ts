/*
 * Sets up the missions of the day and the week, the chests that they fill, the achievements and
 * some hidden tasks that hold others back until a level is reached. Claiming a mission brings
 * activity points, yet the chests don't spend or read these: they count the claimed missions
 * themselves. When the day turns, the daily tasks begin anew, the weekly ones only with a new
 * week, and the points are emptied. The parts are built as separate groups and joined into one
 * task table at the end.
 */
import { Deed } from '../../deeds';
import { ownLevel } from '../../experience';
import { feature, type Row } from '../../feature';
import { materials } from '../../materials';
import { daily } from '../../periods';
import { diamonds, gold, type ItemAmount, type Player } from '../../player';
import { refreshWeek } from '../../refreshDay';
import { givenAt, Way } from '../../sources';
import { countAtOnce, mailUnclaimed } from '../../unclaimed';
import { levelFor } from '../player/unlocks';
import { friendsMade } from '../social/friends';
import { unitsOwned } from '../units/units';
import { CHEST_POINTS } from './battlePasses';
import { beginAnew, claimed, type TaskRow, taskBonus, tasks } from './tasks';

/*
 * The tasks of the day and the week with their chests, and the achievements.
 */

const [DAILY, WEEKLY, ACHIEVEMENT] = [3, 4, 1];
/** On no list. */
const UNSEEN = 30;
const ACTIVITY = 11;

countAtOnce.add(ACTIVITY);
const points = materials(
  [
    '完成任务后获得，累积可开启活跃宝箱，与任务一同重置。',
    'Earned with missions; opens the activity chests. Reset with the missions.',
  ],
  [[ACTIVITY, 4, 'star3', '活跃度', 'Activity', 40]],
);

/** What a task is worth for the chests comes before its other reward. */
const worth = (num: number, ...more: ItemAmount[]): ItemAmount[] => [{ id: ACTIVITY, num }, ...more];

/**
 * Must agree with the first number given to worth in the lists below: the chests reckon with this
 * one, while the player is handed the other. Kind 3 is the day, kind 4 the week.
 */
const WORTH: Record<number, number> = { 3: 20, 4: 25 };
const CHESTS: Record<number, readonly number[]> = { 3: [191, 192, 193, 194, 195], 4: [291, 292, 293, 294] };

/** The chests count the tasks that were claimed. */
const chests = (kind: number, tasks: readonly TaskRow[], cn: string, en: string, diamondsOf: (i: number) => number) => {
  const done = claimed(tasks.map(([id]) => id));
  // Three claimed missions of the day make 60, which fills the chests at 20, 40 and 60. The fifth
  // needs 100, so five of the eight missions are enough; in the week all four are needed.
  const filled = (player: Player): number => WORTH[kind] * done(player);
  return CHESTS[kind].map((id, i): TaskRow => {
    const reward = [diamonds(diamondsOf(i)), gold(kind === DAILY ? 10_000 : 50_000)];
    // The last entry is how far the sample player is: a number for progress, or true for a task
    // already claimed. Only the first chest of the day is claimed.
    return [id, kind, filled, WORTH[kind] * (i + 1), cn, en, reward, 0, (kind === DAILY && i === 0) || 0];
  });
};

/** To so many friends a day, which also opens another mission. */
const GIFTS = 5;
/**
 * A row holds the id, the kind, what is followed, the goal, both texts, the reward, the jump and
 * the sample player's progress. The last one may be missing.
 */
const ofDay: readonly TaskRow[] = [
  [101, DAILY, Deed.fight, 3, '完成3次战斗', 'Fight 3 battles', worth(20, { id: 1021, num: 10 }), 2, 3],
  [102, DAILY, Deed.raise, 1, '将机体提升1级', 'Raise a unit by a level', worth(20, { id: 1001, num: 10 }), 12, 1],
  [103, DAILY, Deed.collectIdle, 2, '收取2次工坊产出', 'Collect production twice', worth(20, gold(30_000)), 2, 1],
  [
    104,
    DAILY,
    Deed.sendGift,
    GIFTS,
    `向${GIFTS}位好友赠送礼物`,
    `Send gifts to ${GIFTS} friends`,
    worth(20, { id: 25, num: 5 }),
    25,
  ],
  [105, DAILY, Deed.recruit, 1, '进行1次招募', 'Recruit once', worth(20, diamonds(20)), 10, true],
  [106, DAILY, Deed.buy, 1, '在商店购买1次', 'Buy something in a shop', worth(20, gold(10_000)), 18, true],
  [107, DAILY, Deed.raise, 10, '将机体提升10级', 'Raise units by 10 levels', worth(20, { id: 1021, num: 10 }), 12, 4],
  [
    108,
    DAILY,
    Deed.hallFight,
    1,
    '在幻影大厅战斗1次',
    'Fight in the Phantom hall',
    worth(20, { id: 1021, num: 2 }),
    56,
  ],
];
/**
 * The chests stand behind the missions, as only claimed missions fill them. They hold 10, 20, 30,
 * 40 and 50 diamonds.
 */
const day = tasks([...ofDay, ...chests(DAILY, ofDay, '活跃宝箱', 'Activity chest', (i) => 10 * (i + 1))]);
/**
 * Without the chests, so only the eight missions themselves.
 */
export const MISSIONS = ofDay.map(([id]) => id);
// What else goes by their points is settled after them: they count for the day that ends.
mailUnclaimed(
  daily,
  'game.taskHandler.receive',
  day.ids.map((id) => ({ taskIds: [id] })),
);

const ofWeek: readonly TaskRow[] = [
  [201, WEEKLY, Deed.fight, 20, '完成20次战斗', 'Fight 20 battles', worth(25, diamonds(50)), 2, 13],
  [202, WEEKLY, Deed.recruit, 10, '进行10次招募', 'Recruit 10 times', worth(25, { id: 1061, num: 1 }), 10, 10],
  [
    203,
    WEEKLY,
    Deed.guildBossFight,
    5,
    '挑战公会首领5次',
    'Fight the guild boss 5 times',
    worth(25, diamonds(30)),
    54,
    2,
  ],
  [204, WEEKLY, Deed.arenaWin, 3, '在竞技场获胜3次', 'Win 3 arena battles', worth(25, gold(80_000)), 11, true],
];
/**
 * The four chests hold 40, 80, 120 and 160 diamonds, with 50,000 gold in each.
 */
const week = tasks([...ofWeek, ...chests(WEEKLY, ofWeek, '每周宝箱', 'Weekly chest', (i) => 40 * (i + 1))]);

// The table further down shows the same CHEST_POINTS as pilot_pass_exp, so what is shown and what
// is given stay alike.
for (const chest of CHESTS[DAILY]) taskBonus(chest, CHEST_POINTS);

givenAt(
  Way.tasks,
  [...day.tables.task, ...week.tables.task].flatMap(({ reward }) => reward as unknown as ItemAmount[]),
);

/** Each kind with its stages: what it follows, the goals, and how far the sample player is with what is counted. */
const KINDS = [
  [301, 'level', ownLevel, '指挥官', 'Commander', '等级达到{0}级', 'Reach level {0}', [30, 60, 65, 80], 0],
  [311, 'units', unitsOwned, '机库', 'Hangar', '拥有{0}台机体', 'Own {0} units', [10, 30, 50], 10],
  [321, 'battles', Deed.win, '战斗', 'Battles', '赢得{0}场战斗', 'Win {0} battles', [100, 500, 1_000], 2, 500],
  [
    331,
    'gold',
    Deed.gainGold,
    '财富',
    'Wealth',
    '累计获得{0}金币',
    'Earn {0} gold',
    [1_000_000, 5_000_000],
    0,
    4_200_000,
  ],
  [341, 'friends', friendsMade, '社交', 'Friends', '结识{0}位好友', 'Make {0} friends', [5, 10], 25],
  [351, 'draws', Deed.recruit, '招募', 'Recruits', '累计招募{0}次', 'Recruit {0} times', [50, 200, 500], 10, 166],
] as const;
/** What the sample player has claimed. */
const CLAIMED = [301, 311, 321, 331, 341, 351];

/**
 * Makes one task per goal, with ids counted up from the first of the kind. The kinds lie ten
 * apart, so more than ten goals would run into the next one.
 */
const feats = tasks(
  KINDS.flatMap(([first, , follows, , , cn, en, goals, jump, done = 0]) =>
    goals.map((goal, i): TaskRow => {
      const id = first + i;
      // Writes the goal with commas, as in 1,000,000, in both languages.
      const say = (text: string): string => text.replace('{0}', goal.toLocaleString('en'));
      const reward = [diamonds(50 * (i + 1)), gold(20_000 * (i + 1))];
      // A claimed first stage is true, the later ones carry the count of the kind. With 500
      // battles won, task 322 is complete but unclaimed and 323 is halfway.
      return [id, ACHIEVEMENT, follows, goal, say(cn), say(en), reward, jump, CLAIMED.includes(id) || done];
    }),
  ),
);

/** Missions in what opens later wait for the level that it takes. */
const [HALL_LEVEL, GUILD_LEVEL] = [163, 118].map(levelFor) as [number, number];
/**
 * The keys are ids of tasks that the table names in quest_unlock_num; a change here has to be made
 * there, too.
 */
const LATER = { 109: HALL_LEVEL, 205: GUILD_LEVEL };
/**
 * These give no reward and have no jump. They exist so that a mission can wait for a level as it
 * would for any other task.
 */
const levels = tasks(
  Object.entries(LATER).map(([id, level]): TaskRow => {
    return [Number(id), UNSEEN, ownLevel, level, `指挥官等级达到${level}级`, `Reach commander level ${level}`];
  }),
);

export default feature({
  sample: () => ({ bagData: points.bag }),

  newDay(player) {
    // Compares the week of the player's own day with the present one, so a week that turned while
    // the player was away is noticed as well.
    const isNewWeek = refreshWeek(player.day) !== refreshWeek();
    beginAnew(player, [...day.ids, ...(isNewWeek ? week.ids : [])]);
    // Takes away whatever is left, including points from weekly missions. The weekly chests lose
    // nothing by it, because they go by claims.
    player.spend([{ id: ACTIVITY, num: player.count(ACTIVITY) }]);
  },

  tables: {
    item: points.tables.item,
    task: [
      ...day.tables.task.map((row): Row => {
        // The mission in the hall waits for two tasks: 109 for the level and 104 for the gifts to
        // friends.
        if (row.id === 108) return { ...row, quest_unlock_num: [109, 104], quest_unlock_desc: 'taskPrefab_hall' };
        return CHESTS[DAILY].includes(Number(row.id)) ? { ...row, pilot_pass_exp: CHEST_POINTS } : row;
      }),
      ...week.tables.task.map((row): Row => {
        return row.id === 203 ? { ...row, quest_unlock_num: [205], quest_unlock_desc: 'taskPrefab_guild' } : row;
      }),
      ...feats.tables.task,
      ...levels.tables.task,
    ],
    taskDaily: [
      { id: 'daily_quest_reward', value: CHESTS[DAILY] },
      { id: 'weekly_quest_reward', value: CHESTS[WEEKLY] },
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
    ...levels.texts,
    ...Object.fromEntries(KINDS.map(([, key, , cn, en]) => [`achievement_${key}`, [cn, en] as const])),
    taskPrefab_hall: [
      `指挥官${HALL_LEVEL}级且向${GIFTS}位好友赠送礼物后解锁`,
      `Opens at level ${HALL_LEVEL}, after gifts to ${GIFTS} friends`,
    ],
    taskPrefab_guild: [`指挥官等级达到${GUILD_LEVEL}级后开放`, `Opens at commander level ${GUILD_LEVEL}`],
    quest_refresh_time_1: [
      '每日任务在每天重置时刷新，未领取的奖励通过邮件发放',
      'Daily missions are reset every day; unclaimed rewards come by mail',
    ],
    quest_refresh_time_2: [
      '每周任务在每周一重置时刷新，未领取的奖励通过邮件发放',
      'Weekly missions are reset every Monday; unclaimed rewards come by mail',
    ],
    '5_taskActiveVal_1': ['活跃度 +{0}', 'Activity +{0}'],
    '3_taskPrefab13': ['活跃奖励', 'Chest opened'],
  },
});
