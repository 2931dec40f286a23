import { type HuntTaskRecord, HuntTaskType as Type } from '@/modes/challenge/hunt/huntRecords';
import type { FriendRecord } from '@/social/friends/friendData';
import { int, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { battlesCountFor } from '../../battle/openBattles';
import { Deed, tell } from '../../deeds';
import { feature, refuse } from '../../feature';
import { COIN, changeHunt, huntOf, LEADERS, NOT_NOW, onEventDone, periodStart } from '../../hunt';
import { later } from '../../later';
import { OTHERS } from '../../others';
import { daily, forever, keptFor, weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { refreshDay } from '../../refreshDay';
import { mailUnclaimed } from '../../unclaimed';
import { FETTER_ATK, huntTeams } from './hunt';

/*
 * The tasks of the hunt, and the fetter that they raise: a daily one that the player's companions help with, leaders to
 * whom the player may call others, and those to whom others have called.
 */

const SCENE = 22;
const GRADES = [1, 2, 3, 4, 5];
const MAPS = [1, 2, 3, 4] as const;
const [FETTER_A_DAY, FETTER_BUFF] = [60, 281_100];
/** Seconds until somebody has beaten a leader to whom the player has called. */
const HELP = 12;
/** Seconds until others call the player to the next one. */
const CALL = 15;

interface Task {
  id: number;
  type: Type;
  map: number;
  goal: number;
  fetter: number;
  reward: readonly ItemAmount[];
}

const TASKS: readonly Task[] = [
  {
    id: 281_101,
    type: Type.Fetter,
    map: 0,
    goal: 5,
    fetter: 4,
    reward: [
      { id: COIN, num: 300 },
      { id: GOLD, num: 20_000 },
    ],
  },
  ...MAPS.map((map) => ({
    id: 281_200 + map,
    type: Type.BossPublic,
    map,
    goal: 1,
    fetter: 3,
    reward: [{ id: COIN, num: 200 * map }],
  })),
  ...MAPS.map((map) => ({
    id: 281_300 + map,
    type: Type.Boss,
    map,
    goal: 1,
    fetter: 5,
    reward: [
      { id: COIN, num: 250 * map },
      { id: DIAMOND, num: 20 * map },
    ],
  })),
];

/** For each leader that has fallen. */
const END_COINS = 150;

const userOf = ({ userId, flag, gameId, nickname }: FriendRecord) => ({ userId, flag: String(flag), gameId, nickname });
const usersOf = (users: readonly FriendRecord[]) =>
  Object.fromEntries(users.map((user) => [user.userId, userOf(user)]));
const leaderOf = (map: number) => LEADERS[map - 1];

const fresh = ({ id, type, goal }: Task): HuntTaskRecord => {
  return { type, taskId: id, progress: 0, totalProgress: goal, isReceive: false };
};

const called = (task: Task, by: FriendRecord): HuntTaskRecord => {
  const { id, group } = leaderOf(task.map);
  const ext1102 = { publishUserInfo: userOf(by), mapIndex: task.map, finalEventId: id, npcId: group };
  return { ...fresh(task), ext1102 };
};

// ---- How far they are

const change = (player: Player, id: number, delta: Partial<HuntTaskRecord>): void =>
  changeHunt(player, { taskData: { [id]: delta } });

const taskOf = (player: Player, id: number): HuntTaskRecord => huntOf(player).taskData[id] ?? refuse(NOT_NOW);
const isDone = ({ progress, totalProgress }: HuntTaskRecord): boolean => progress >= totalProgress;

/** Events of today, with what the companions have done. */
function doneToday(player: Player, companions: number): number {
  const events = Object.values(huntOf(player).mapData).flatMap(({ eventMap }) => Object.values(eventMap));
  return events.filter(({ finishTime }) => refreshDay(finishTime) === refreshDay()).length + companions;
}

/** Brings the tasks to where the player is on the maps. */
export function followTasks(player: Player): void {
  const { gradeTime, mapData, taskData, fetterUserMap } = huntOf(player);
  if (gradeTime < periodStart()) return;
  for (const task of TASKS) {
    const known = taskData[task.id];
    if (task.type === Type.Fetter) {
      const companions = Object.values(fetterUserMap).slice(0, 2);
      const progress = doneToday(player, companions.length);
      if (known?.progress === progress) continue;
      const fetterUserMap1100 = Object.fromEntries(companions.map((user) => [user.userId, user]));
      const isReceive = Boolean(known?.isReceive);
      change(player, task.id, { ...fresh(task), progress, isReceive, ext1100: { fetterUserMap: fetterUserMap1100 } });
    } else if (task.type === Type.Boss) {
      const bCanPublish = task.map === 1 || Boolean(mapData[task.map - 1]?.bFinished);
      if (known?.ext1101?.bCanPublish === bCanPublish) continue;
      const ext1101 = { npcId: leaderOf(task.map).group, publishTime: 0, ...known?.ext1101, bCanPublish };
      change(player, task.id, { ...fresh(task), ...known, ext1101 });
    }
  }
}

onEventDone(followTasks);

/** Others call the player to a further leader, at most one map ahead of him. */
export function callPlayer(player: Player): void {
  const { taskData, gradeTime, mapData } = huntOf(player);
  const isNear = ({ map }: Task): boolean => map <= 2 || Boolean(mapData[map - 2]?.bFinished);
  const next = TASKS.find((task) => task.type === Type.BossPublic && !taskData[task.id] && isNear(task));
  if (next && gradeTime >= periodStart()) change(player, next.id, called(next, OTHERS[4 + next.map]));
}

/** How many leaders others have beaten that the player hasn't heard of; the report of the last one pays for all. */
const untold = keptFor(forever, () => ({ leaders: 0 }));

/** Somebody has beaten the leader to whom the player has called. */
export function beatPublished(player: Player, taskId: number): void {
  const { map } = TASKS.find(({ id }) => id === taskId)!;
  const helper = OTHERS[map];
  untold(player).leaders++;
  change(player, taskId, { progress: 1 });
  changeHunt(player, {
    fetterUserMap: usersOf([helper]),
    publishTaskEndChallenge: {
      bCanEndChallenge: true,
      mapIndex: map,
      finalEventId: leaderOf(map).id,
      finishUserInfo: userOf(helper) as Required<ReturnType<typeof userOf>>,
      maxScoreHeroId: Number(helper.flag),
    },
  });
}

// ---- Leaders of others

battlesCountFor(weekly, SCENE, 'game.huntHandler.endTaskChallenge');
for (const { id, type } of TASKS) {
  mailUnclaimed(type === Type.Fetter ? daily : weekly, 'game.huntHandler.receiveTask', [{ taskId: id }]);
}

const openCall = (player: Player, taskId: number): HuntTaskRecord | undefined => {
  const task = huntOf(player).taskData[taskId];
  return task?.type === Type.BossPublic && !isDone(task) ? task : undefined;
};

export default feature({
  sample: () => {
    const companions = OTHERS.slice(0, 5);
    const [daily, first] = TASKS as readonly [Task, Task];
    return {
      userData: {
        pveHuntData: {
          fetterLev: 12,
          todayFetterLev: 8,
          fetterUserMap: usersOf(companions),
          taskData: {
            [daily.id]: { ...fresh(daily), progress: 2, ext1100: { fetterUserMap: usersOf(companions.slice(0, 2)) } },
            [first.id]: called(first, OTHERS[5]),
          },
        },
      },
    };
  },
  newDay(player) {
    const { id } = TASKS.find(({ type }) => type === Type.Fetter)!;
    changeHunt(player, { todayFetterLev: 0 });
    if (huntOf(player).taskData[id]) change(player, id, { isReceive: false });
    followTasks(player);
  },
  entered(player) {
    followTasks(player);
    later(4 * CALL, () => callPlayer(player));
  },

  routes: {
    'game.huntHandler.enterTask': (player) => {
      followTasks(player);
      later(CALL, () => callPlayer(player));
    },

    'game.huntHandler.receiveTask': takes({ taskId: int }, (player, { taskId }) => {
      const task = taskOf(player, taskId);
      if (task.isReceive || !isDone(task)) refuse(NOT_NOW);
      const { reward, fetter } = TASKS.find(({ id }) => id === taskId)!;
      const { fetterLev, todayFetterLev } = huntOf(player);
      const rewardFetterLev = Math.max(0, Math.min(fetter, FETTER_A_DAY - todayFetterLev));
      const gained = { fetterLev: fetterLev + rewardFetterLev, todayFetterLev: todayFetterLev + rewardFetterLev };
      changeHunt(player, { ...gained, taskData: { [taskId]: { isReceive: true } } });
      return { rewardArr: player.gain(reward), rewardFetterLev };
    }),

    'game.huntHandler.publishTask': takes({ taskId: int }, (player, { taskId }) => {
      const task = taskOf(player, taskId);
      const { ext1101 } = task;
      if (!ext1101?.bCanPublish || ext1101.publishTime || isDone(task)) refuse(NOT_NOW);
      const publishTime = Date.now();
      change(player, taskId, { ext1101: { ...ext1101, publishTime } });
      later(HELP, () => {
        if (taskOf(player, taskId).ext1101?.publishTime === publishTime) beatPublished(player, taskId);
      });
    }),

    'game.huntHandler.cancelPublishTask': takes({ taskId: int }, (player, { taskId }) => {
      const task = taskOf(player, taskId);
      if (!task.ext1101?.publishTime || isDone(task)) refuse(NOT_NOW);
      change(player, taskId, { ext1101: { ...task.ext1101, publishTime: 0 } });
    }),

    'game.huntHandler.publishTaskEndChallenge': (player) => {
      const { leaders } = untold(player);
      if (!leaders) refuse(NOT_NOW);
      untold(player).leaders = 0;
      changeHunt(player, { publishTaskEndChallenge: { bCanEndChallenge: false } });
      return { rewardArr: player.gain([{ id: COIN, num: leaders * END_COINS }]) };
    },

    'game.huntHandler.taskChallengeCheck': takes({ taskId: int }, (player, { taskId }) => ({
      isAllowed: openCall(player, taskId) !== undefined,
    })),

    'game.huntHandler.taskChallenge': takes({ taskId: int }, (player, { taskId }) => {
      const { mapIndex, finalEventId, npcId } = (openCall(player, taskId) ?? refuse(NOT_NOW)).ext1102!;
      const teams = huntTeams(player);
      fightBattle(
        player,
        `${SCENE}_${mapIndex}_${finalEventId}_0`,
        teams.map(() => npcId),
        teams,
      );
    }),

    'game.huntHandler.endTaskChallenge': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_NOW);
      tell(player, Deed.bossFight);
      const map = Number(mapId.split('_')[1]);
      const { id } = TASKS.find((task) => task.type === Type.BossPublic && task.map === map)!;
      if (report.winTeamId !== 1 || !openCall(player, id)) return { bWin: false, rewardArr: [] };
      change(player, id, { progress: 1 });
      return { bWin: true, rewardArr: player.gain([{ id: COIN, num: END_COINS }]) };
    }),
  },

  tables: {
    task: TASKS.map(({ id, type, goal, reward }) => ({
      id,
      sys_type: type,
      num: goal,
      quest_name: `hunt_task${id}`,
      quest_desc: `hunt_task${id}`,
      quest_unlock_num: [],
      target_ui: 0,
      reward,
    })),
    fb_hunt_task: GRADES.flatMap((lev) =>
      TASKS.map(({ id, fetter }) => ({ lev, task_id: [id], add_buff_num: fetter })),
    ),
    fb_hunt_config: [
      { name: 'fetters_give_max', value: [FETTER_A_DAY] },
      { name: 'fetters_buffid', value: [FETTER_BUFF] },
    ],
    skill_desc: [
      {
        id: FETTER_BUFF,
        name: 'hunt_fetter',
        icon: '1000',
        label: '',
        base_desc: 'hunt_fetterBuff',
        value_desc: [{ value: `x*${FETTER_ATK}` }],
        affix_id: '',
      },
    ],
  },

  texts: {
    '9_hunt_43': ['羁绊任务', 'Bond'],
    '9_hunt_44': ['羁绊等级 {0}', 'Bond level {0}'],
    '9_hunt_45': ['今日获得 {0}/{1}', 'Today {0}/{1}'],
    '9_hunt_115': ['首领任务', 'Boss'],
    '9_hunt_116': ['羁绊+{0}', 'Bond +{0}'],
    '9_hunt_118': ['已等待 {0}', 'Waiting {0}'],
    hunt_fetter: ['猎人羁绊', 'Hunters’ bond'],
    hunt_fetterBuff: ['猎场中全体攻击提升{0}%', 'All who hunt hit {0}% harder'],
    hunt_task281101: ['今日与同伴共完成5个猎场事件', 'Do 5 events of the maps today, with fellow hunters'],
    ...Object.fromEntries(
      MAPS.flatMap((map) => {
        const leader = [`<LAN>hunt_leader${map}</LAN>`, `<LAN>hunt_leader${map}</LAN>`] as const;
        return [
          [`hunt_task${281_200 + map}`, [`支援同伴，击败${leader[0]}`, `Help to beat the ${leader[1]}`] as const],
          [`hunt_task${281_300 + map}`, [`召集他人击败${leader[0]}`, `Call others to beat the ${leader[1]}`] as const],
        ];
      }),
    ),
  },
});
