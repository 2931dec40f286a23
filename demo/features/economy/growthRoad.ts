import { Deed, type Reached } from '../../deeds';
import { ownLevel } from '../../experience';
import { feature, type Row } from '../../feature';
import { diamonds, gold, type ItemAmount } from '../../player';
import { carrierLevel } from '../fleet/carrier';
import { isInGuild } from '../guild/guild';
import { hasCleared } from '../mainline/mainline';
import { chipsWorn } from '../units/chips';
import { legendsOwned, unitsOwned } from '../units/units';
import { claimed, type TaskRow, tasks } from './tasks';

/*
 * The growth road: levels of tasks, one after the other.
 */

const KIND = 30;
const FIRST = 19_100;

type Task = readonly [follows: Deed | Reached, goal: number, cn: string, en: string, reward: ItemAmount, jump: number];

const LEVELS: readonly (readonly [cn: string, en: string, more: string, tasks: readonly Task[]])[] = [
  [
    '初次启航',
    'First flight',
    '0',
    [
      [hasCleared(1, 4), 1, '通关主线1-4', 'Clear stage 1-4', gold(10_000), 2],
      [unitsOwned, 5, '拥有5台机体', 'Own 5 units', diamonds(20), 10],
    ],
  ],
  [
    '组建舰队',
    'A fleet of your own',
    '0',
    [
      [ownLevel, 20, '指挥官等级达到20级', 'Reach commander level 20', gold(20_000), 0],
      [isInGuild, 1, '加入一个公会', 'Join a guild', diamonds(30), 54],
      [carrierLevel, 5, '训练母舰5次', 'Train the carrier 5 times', { id: 1021, num: 5 }, 55],
    ],
  ],
  [
    '深空远征',
    'Into deep space',
    'zevroRoad_more3',
    [
      [hasCleared(8, 1), 1, '通关主线8-1', 'Clear stage 8-1', gold(50_000), 2],
      [unitsOwned, 15, '拥有15台机体', 'Own 15 units', diamonds(50), 10],
      [Deed.arenaWin, 20, '在竞技场获胜20次', 'Win 20 arena battles', { id: 1061, num: 1 }, 11],
      [chipsWorn, 2, '装配2枚芯片', 'Put on 2 chips', { id: 1033, num: 4 }, 12],
    ],
  ],
  [
    '王牌小队',
    'A squad of aces',
    '0',
    [[legendsOwned, 8, '拥有8台传说机体', 'Own 8 legendary units', diamonds(80), 10]],
  ],
  ['恒星之光', 'Light of the stars', '0', [[ownLevel, 80, '指挥官等级达到80级', 'Reach level 80', gold(90_000), 0]]],
  ['新世界', 'A new world', '0', [[hasCleared(17, 1), 1, '通关主线17-1', 'Clear stage 17-1', diamonds(200), 2]]],
];
/** What the sample player has claimed: two levels, and the first task of the third. */
const CLAIMED_LEVELS = 2;

const levelId = (index: number): number => FIRST + 10 * (index + 1);
const taskIds = (index: number): number[] => LEVELS[index][3].map((_, i) => levelId(index) + 1 + i);

const isClaimed = (level: number, task: number): boolean =>
  level < CLAIMED_LEVELS || (level === CLAIMED_LEVELS && task < 1);

const steps = tasks(
  LEVELS.flatMap(([, , , list], level) =>
    list.map(([follows, goal, cn, en, reward, jump], i): TaskRow => {
      return [taskIds(level)[i], KIND, follows, goal, cn, en, [reward], jump, isClaimed(level, i) || 0];
    }),
  ),
);

/** A level is as far as its claimed tasks. */
const levels = tasks(
  LEVELS.map(([cn, en, , list], i): TaskRow => {
    const reward = [diamonds(100 * (i + 1)), gold(50_000), { id: 1001, num: 20 }, { id: 1012, num: 10 }];
    return [levelId(i), KIND, claimed(taskIds(i)), list.length, cn, en, reward, 0, i < CLAIMED_LEVELS || 0];
  }),
);

export default feature({
  tables: {
    task: [
      ...steps.tables.task,
      ...levels.tables.task.map((row, i): Row => ({ ...row, quest_unlock_num: taskIds(i) })),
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
    zevroRoad_more3: ['完成后开启“王牌小队”', 'Opens “A squad of aces”'],
  },
});
