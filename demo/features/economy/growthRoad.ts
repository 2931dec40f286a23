import { feature, type Row } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { advance, areTasksReceived, tasks } from './tasks';

/*
 * The growth road: levels of tasks, one after the other.
 */

const KIND = 30;
const FIRST = 19_100;

type Task = readonly [cn: string, en: string, goal: number, progress: number, reward: ItemAmount, jump: number];

const gold = (num: number): ItemAmount => ({ id: GOLD, num });
const diamonds = (num: number): ItemAmount => ({ id: DIAMOND, num });

const LEVELS: readonly (readonly [cn: string, en: string, more: string, tasks: readonly Task[]])[] = [
  [
    '初次启航',
    'First flight',
    '0',
    [
      ['通关主线1-4', 'Clear stage 1-4', 1, 1, gold(10_000), 2],
      ['拥有5台机体', 'Own 5 units', 5, 5, diamonds(20), 10],
    ],
  ],
  [
    '组建舰队',
    'A fleet of your own',
    '0',
    [
      ['指挥官等级达到20级', 'Reach commander level 20', 20, 20, gold(20_000), 0],
      ['加入一个公会', 'Join a guild', 1, 1, diamonds(30), 54],
      ['强化母舰5次', 'Upgrade the carrier 5 times', 5, 5, { id: 1021, num: 5 }, 55],
    ],
  ],
  [
    '深空远征',
    'Into deep space',
    'zevroRoad_more3',
    [
      ['通关主线10-1', 'Clear stage 10-1', 1, 1, gold(50_000), 2],
      ['拥有30台机体', 'Own 30 units', 30, 34, diamonds(50), 10],
      ['在竞技场获胜20次', 'Win 20 arena battles', 20, 12, { id: 1061, num: 1 }, 11],
      ['装配6枚芯片', 'Mount 6 chips', 6, 6, { id: 1033, num: 4 }, 12],
    ],
  ],
  ['王牌小队', 'A squad of aces', '0', [['拥有8台传说机体', 'Own 8 legendary units', 8, 4, diamonds(80), 10]]],
  ['恒星之光', 'Light of the stars', '0', [['指挥官等级达到80级', 'Reach level 80', 80, 62, gold(90_000), 0]]],
  ['新世界', 'A new world', '0', [['通关主线20-1', 'Clear stage 20-1', 1, 0, diamonds(200), 2]]],
];
/** What the sample player has claimed: two levels, and the first task of the third. */
const CLAIMED_LEVELS = 2;

const levelId = (index: number): number => FIRST + 10 * (index + 1);
const taskIds = (index: number): number[] => LEVELS[index]![3].map((_, i) => levelId(index) + 1 + i);
const isClaimed = (level: number, task = 0): boolean =>
  level < CLAIMED_LEVELS || (level === CLAIMED_LEVELS && task < 1);

const steps = tasks(
  LEVELS.flatMap(([, , , list], level) =>
    list.map(([cn, en, goal, progress, reward, jump], i) => {
      return [levelId(level) + 1 + i, KIND, goal, cn, en, progress, [reward], jump, isClaimed(level, i)] as const;
    }),
  ),
  reachLevel,
);

const levels = tasks(
  LEVELS.map(([cn, en, , list], i) => {
    const reward = [diamonds(100 * (i + 1)), gold(50_000), { id: 1001, num: 20 }, { id: 1012, num: 10 }];
    const done = list.filter((_, task) => isClaimed(i, task)).length;
    return [levelId(i), KIND, list.length, cn, en, done, reward, 0, i < CLAIMED_LEVELS] as const;
  }),
);

/** A level is as far as its claimed tasks. */
function reachLevel(player: Player, claimed: number): void {
  const level = Math.floor((claimed - FIRST) / 10) - 1;
  const done = taskIds(level).filter((id) => areTasksReceived(player, [id]));
  advance(player, levelId(level), done.length);
}

export default feature({
  tables: {
    task: [
      ...steps.tables.task!,
      ...levels.tables.task!.map((row, i): Row => ({ ...row, quest_unlock_num: taskIds(i) })),
    ],
    zevro_road: LEVELS.map(([, , more_desc], i) => ({
      id: levelId(i),
      lev: i + 1,
      desc: `task_${levelId(i)}`,
      more_desc,
    })),
  },

  texts: {
    ...steps.texts,
    ...levels.texts,
    zevroRoad_more3: ['完成后开放更远的星域', 'Opens the way to farther stars'],
  },
});
