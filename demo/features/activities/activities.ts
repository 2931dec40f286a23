import { omit } from 'es-toolkit';
import { type ActivityInfo, type ActivityState, ActivityTag, type ActivityType } from '@/timed/activityTypes';
import type { TaskMap } from '@/timed/claims';
import { answer, anything, argsOf, type Handler, int, takes, text } from '../../args';
import { battlesCountFor } from '../../battle/openBattles';
import { type Deed, type Reached, together } from '../../deeds';
import { DAY } from '../../durations';
import { type Body, type Feature, feature, type Row, refuse } from '../../feature';
import { into, nothingOf } from '../../merge';
import { daily, hasTurned, type Period, type Season, season } from '../../periods';
import type { Player } from '../../player';
import { prizes } from '../../prizes';
import { players, type Ranking, rankingOf } from '../../rankings';
import { REFRESH_CLOCK } from '../../refreshDay';
import { mailUnclaimed } from '../../unclaimed';
import { beginAnew } from '../economy/tasks';

/*
 * The timed activities. Each feature adds its own beside its tables and texts, and what the player does there:
 *
 *     const days = [{ id: 1, reward: [{ id: DIAMOND, num: 50 }] }];
 *
 *     activity({
 *       type: ActivityType.sevenActivity,
 *       tag: ActivityTag.limitTimeActivity,
 *       name: '七日签到',
 *       dataList: { sevenDay: days },
 *       state: { exchangeArr: [1] },                                  // what the player has done so far
 *     }, takes({ id: int }, (player, { id }, { exchangeArr = [] }) => ({
 *       state: { exchangeArr: [...exchangeArr, id] },                 // is pushed before the reply
 *       rewards: player.gain(days[id - 1]!.reward),
 *     })));
 */

const UNKNOWN = 1301;

interface ActivityTask {
  follows: Deed | Reached;
  /** Without one it goes on for ever. */
  goal?: number;
  /** What each time counts, if it isn't one. */
  each?: number;
  /** What reaching the goal adds to `point`. */
  point?: number;
}

interface Sample<T extends ActivityType> extends Omit<ActivityInfo<T>, 'activityId' | 'dataList'> {
  /** Only needed for a further activity of a kind; the first has ten times the kind's number. */
  activityId?: number;
  dataList?: ActivityInfo<T>['dataList'];
  /** How many days before the player's first it began, and how many it lasts; then it begins again, for all anew. */
  since?: number;
  lasts?: number;
  /** For how many days it is closed before it begins again. */
  pause?: number;
  /** What the sample player has done so far. Beginners have the same fields, with nothing counted in them. */
  state?: ActivityState<T>;
  /** Where beginners start with more than nothing. */
  begin?: ActivityState<T>;
  /** Its tasks, which `taskMap` counts by their places from 1. */
  tasks?: readonly ActivityTask[];
  /** What stands in the task list for it and begins anew with it. */
  missions?: readonly number[];
  /** What begins anew with each day; a map without entries as `EMPTIED`. */
  today?: ActivityState<T>;
  /** What the client sends to claim its rewards; those that are left at the end come by mail. */
  due?: readonly Body[];
  /** The same for those that begin anew with each day. */
  dueToday?: readonly Body[];
  /** For rewards of days, which are for those who come: whether the player has paid for them, and gets them anyway. */
  isPaid?(state: ActivityState<T>): boolean;
  /** What else a new day changes, where that depends on what the player has done. */
  daily?(state: ActivityState<T>, player: Player): ActivityState<T>;
  /** What the player has in its ranking. */
  score?(state: ActivityState<T>, player: Player): number;
  /** What the first of the others has there. */
  best?: number;
  /** What places in it bring at the end. */
  prizes?: readonly Row[];
}

/** Answers what the player does there; `state` in the result is what changes. */
type Act<T extends ActivityType> = Handler<
  [state: ActivityState<T>, activityId: number],
  { state?: ActivityState<T>; [result: string]: unknown }
>;

const LASTS = 14;
/** What is for a new server begins with it: the newest one opened a day before the first player came. */
const usualSince = (tag: ActivityTag): number => (tag === ActivityTag.limitTimeOpenServerActivity ? 1 : 2);
const HANDLE = 'game.activityHandler.handle';

/** As the list of activities says it. */
function dateOf(time: number): number[] {
  const date = new Date(time + REFRESH_CLOCK);
  return [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate(), 0, 0];
}

interface Entry extends Sample<ActivityType> {
  activityId: number;
  /** The one that this repeats, or itself. */
  original: number;
  runs: Season;
  act?: Act<ActivityType>;
}

const samples = new Map<number, Entry>();

const keyOf = ({ type, activityId }: { type: number; activityId: number }): string => `${type}-${activityId}`;

export function activity<T extends ActivityType>(sample: Sample<T>, act?: Act<T>): number {
  const activityId = sample.activityId ?? sample.type * 10;
  add(sample as Sample<ActivityType>, activityId, activityId, act as Act<ActivityType>);
  return activityId;
}

function add(sample: Sample<ActivityType>, activityId: number, original: number, act?: Act<ActivityType>): void {
  if (samples.has(activityId)) throw new Error(`There are two activities ${activityId}.`);
  const runs = season({
    since: sample.since ?? usualSince(sample.tag),
    lasts: sample.lasts ?? LASTS,
    pause: sample.pause,
  });
  const entry = { ...sample, activityId, original, runs, act };
  samples.set(activityId, entry);
  for (const [i, { follows, ...task }] of (sample.tasks ?? []).entries()) {
    const place = { ...task, key: keyOf(entry), place: i + 1 };
    if (typeof follows === 'function') measured.push({ ...place, reached: follows });
    else countWith(follows, place);
  }
  const key = keyOf(entry);
  const { type, due = [], dueToday = [], missions = [], isPaid } = sample;
  const mailed = (period: Period, claims: readonly Body[]): void => {
    const bodies = claims.map((args) => ({ type, args: { activityId, ...args } }));
    mailUnclaimed(period, HANDLE, bodies, isPaid && ((player) => isPaid(statesOf(player)[key] ?? {})));
  };
  mailed(daily, dueToday);
  // Some of them bring points for the others.
  mailUnclaimed(
    runs.ended,
    'game.taskHandler.receive',
    missions.map((id) => ({ taskIds: [id] })),
  );
  mailed(runs.ended, due);
  if (sample.prizes) {
    prizes((player) => rankingOf(rankingIn(activityId), player).rank, sample.name, runs, sample.prizes);
  }
}

type Placed = Omit<ActivityTask, 'follows'> & { key: string; place: number };
type Tasks = { taskMap: TaskMap; point?: number };

/** Brings tasks of all activities on; those that are done need no more. */
function bringOn<T extends Placed>(player: Player, tasks: readonly T[], next: (num: number, task: T) => number): void {
  const changes: Record<string, Tasks> = {};
  for (const task of tasks) {
    const { key, place, goal = Number.POSITIVE_INFINITY, point = 0 } = task;
    const state = statesOf(player)[key] as Tasks;
    const { num: before, bReceive } = state.taskMap[place] ?? { num: 0, bReceive: false };
    const num = next(before, task);
    if (before >= goal || num <= before) continue;
    changes[key] ??= { taskMap: {} };
    const change = changes[key];
    change.taskMap[place] = { num, bReceive };
    if (point && num >= goal) change.point = (change.point ?? state.point ?? 0) + point;
  }
  if (Object.keys(changes).length > 0) player.changeUser({ activityData: changes });
}

const countWith = together<Placed>((player, tasks, times) =>
  bringOn(player, tasks, (num, { each = 1 }) => num + each * times),
);

const measured: (Placed & { reached: Reached })[] = [];
const takeStock = (player: Player): void => bringOn(player, measured, (_num, { reached }) => reached(player));

/**
 * The same activity in another container, with a state of its own. Whatever counts for the first one counts there, too:
 * what is bought in only one of them needs an activity with its own products instead.
 */
export function again(activityId: number, at: Pick<Sample<ActivityType>, 'tag' | 'name'>): void {
  const { act, original, ...sample } = samples.get(activityId)!;
  add({ ...sample, i18nTab: undefined, ...at }, sample.type * 100 + at.tag, original, act);
}

/** The number of the present day in an activity, from 1. */
export const todayIn = (player: Player, activityId: number): number =>
  player.present - samples.get(activityId)!.runs.now(player).id + 1;

/** The same for what goes on without the player: also if he has left, it is as far as its end has found it. */
export function dayOfAll(player: Player, activityId: number): number {
  const { startTime, endTime } = samples.get(activityId)!.runs.now(player);
  return Math.floor((Math.min(Date.now(), endTime - 1) - startTime) / DAY) + 1;
}

/** How long an activity goes on, in milliseconds. */
export const leftOf = (player: Player, activityId: number): number =>
  samples.get(activityId)!.runs.now(player).endTime - Date.now();

/** What the server keeps to itself of an activity. */
const UNTOLD = [
  ...(['state', 'begin', 'today', 'daily', 'tasks', 'missions', 'act', 'due', 'dueToday', 'isPaid'] as const),
  ...(['score', 'best', 'prizes', 'since', 'lasts', 'pause', 'runs', 'original'] as const),
];

const announced = (player: Player): object[] =>
  [...samples.values()].map((sample) => {
    const { startTime, endTime } = sample.runs.now(player);
    return { dataList: {}, startTime: dateOf(startTime), endTime: dateOf(endTime), ...omit(sample, UNTOLD) };
  });

const statesOf = ({ data }: Player): Record<string, object> => data.userData.activityData as Record<string, object>;

/**
 * Changes what the player has done in an activity that follows payments or other features, and in all that repeat it:
 * each goes on from its own state, on its own day.
 */
export function progress<T extends ActivityType>(
  player: Player,
  type: T,
  activityId: number,
  next: (state: ActivityState<T>, today: number) => ActivityState<T>,
): void {
  const { original } = samples.get(activityId)!;
  const changes = [...samples.values()].flatMap((entry) => {
    if (entry.original !== original) return [];
    const key = keyOf({ type, activityId: entry.activityId });
    return [[key, next(statesOf(player)[key] ?? {}, todayIn(player, entry.activityId))]];
  });
  player.changeUser({ activityData: Object.fromEntries(changes) });
}

/** What everybody has who hasn't done anything there. */
const unbegun = ({ state, today, begin }: Entry): object => ({ ...nothingOf(state ?? {}), ...today, ...begin });

const firstStates = (stateOf: (entry: Entry) => object) => ({
  userData: {
    activityData: Object.fromEntries(
      [...samples.values()].flatMap((entry) => {
        const state = stateOf(entry);
        return Object.keys(state).length > 0 ? [[keyOf(entry), structuredClone(state)]] : [];
      }),
    ),
  },
});

function newDay(player: Player): void {
  const begun = [...samples.values()].filter(({ runs }) => hasTurned(player, runs));
  beginAnew(
    player,
    begun.flatMap(({ missions = [] }) => missions),
  );
  const changes = [...samples.values()].flatMap((entry) => {
    const state = statesOf(player)[keyOf(entry)] ?? {};
    const change = begun.includes(entry)
      ? into(state, unbegun(entry))
      : { ...entry.today, ...entry.daily?.(state, player) };
    return Object.keys(change).length > 0 ? [[keyOf(entry), change]] : [];
  });
  player.changeUser({ activityData: Object.fromEntries(changes) });
}

/** By the `score` of an activity; without one nobody has a place. */
export const rankingIn = (activityId: number): Ranking => ({
  contestants(player, asked) {
    const sample = samples.get(activityId);
    const own = sample?.score?.(statesOf(player)[keyOf(sample)] ?? {}, player) ?? 0;
    return players(() => own, sample?.best ?? 0).contestants(player, asked);
  },
});

/** What players can send each activity. */
export const activityArgs = () =>
  [...samples.values()].flatMap(({ type, activityId, act }) => (act ? [{ type, activityId, args: argsOf(act) }] : []));

/** For what has to last as long as the activity. */
export const runsOf = (activityId: number): Period => samples.get(activityId)!.runs;

/** Has the battles of a kind of activity count for the day on which they begin, or as long as is said; `mode` settles them. */
export const battlesOf = (type: ActivityType, scene: number, mode: number, period: Period = daily): void =>
  battlesCountFor(period, scene, HANDLE, (mapId, ids) => {
    return { type, args: { activityId: Number(mapId.split('_')[1]), mode, ...ids } };
  });

/** Whatever the player does names the activity. */
type Ask = { activityId: number; [name: string]: unknown };

export default feature({
  sample: () => firstStates(({ state, today }) => ({ ...today, ...state })),
  begin: () => firstStates(unbegun),

  newDay,
  settled: takeStock,

  routes: {
    'game.activityHandler.getList': (player) => ({ activityList: announced(player) }),

    'game.activityHandler.handle': takes({ type: int, args: anything<Ask>() }, (player, { type, args }) => {
      const { activityId, ...sent } = args;
      const sample = samples.get(activityId);
      if (sample?.type !== type || !sample.act) return refuse(UNKNOWN);
      const key = keyOf(sample);
      const { state, ...result } = answer(sample.act, player, sent, statesOf(player)[key] ?? {}, activityId);
      if (state) player.changeUser({ activityData: { [key]: state } });
      return result;
    }),

    'game.activityHandler.getData': takes({ key: text }, (player, { key }) => ({
      activityData: statesOf(player)[key] ?? {},
    })),
  },

  tables: {
    /** Out of season. */
    eventStyleConfig: [
      {
        id: 1,
        start_time: [2024, 2, 1],
        end_time: [2024, 2, 20],
        main_button: 'spring',
        main_button_text: 'activity_limitTimeActivities',
        list_item_aftermark: '_spring',
      },
    ],
    system_open: [151, 183, 188, 1014, 1103, 1119, 1202, 1203, 1204].map((id) => ({
      id,
      condition: 'level=10',
      icon: '',
      text: 'unlock_tip_level',
    })),
  },

  codes: { [UNKNOWN]: ['活动已经结束', 'This event is over'] },

  texts: {
    activity_85: ['新机体登场', 'New unit'],
    // The names of tabs are written by hand.
    远征战令: ['远征战令', 'Expedition pass'],
    周年战令: ['周年战令', 'Anniversary pass'],
    每日补给令: ['每日补给令', 'Supply pass'],
    战力冲刺: ['战力冲刺', 'Power dash'],
    加速生产: ['加速生产', 'Speed-ups'],
    战力排行: ['战力排行', 'Power ranking'],
    幻影排行: ['幻影排行', 'Phantom ranking'],
    首领挑战: ['首领挑战', 'Boss challenge'],
    波次助力: ['波次助力', 'Wave assistance'],
    密钥兑换: ['密钥兑换', 'Key trade'],
    功勋兑换: ['功勋兑换', 'Merit trade'],
    连续充值: ['连续充值', 'Top-up streak'],
    连续充值·豪华: ['连续充值·豪华', 'Top-up streak +'],
    累计充值: ['累计充值', 'Total top-up'],
    每日累充: ['每日累充', 'Event top-up'],
    机体升星礼: ['升星礼包', 'Star-up gifts'],
    自选升星礼: ['自选升星礼包', 'Star-up choice'],
    限时机体: ['限时机体', 'Limited unit'],
    限时增产: ['限时增产', 'More production'],
    升星有礼: ['升星有礼', 'Rewards for stars'],
    增援集结: ['增援集结', 'Robot rally'],
    星际红包: ['星际红包', 'Red envelopes'],
    七日签到: ['七日签到', 'Seven-day sign-in'],
    充值邮件礼: ['充值邮件礼', 'Gifts by mail'],
    兑换中心: ['兑换中心', 'Exchange'],
    新机体预告: ['新机体预告', 'A new unit'],
    星弦限定招募: ['星弦 限定招募', 'Draws for Starstring'],
    十日签到: ['十日签到', 'Ten-day sign-in'],
    周年拼图: ['周年拼图', 'Jigsaw'],
    招募排行: ['招募排行', 'Recruitment ranking'],
    每日惊喜: ['每日惊喜', 'Daily surprise'],
    试用机体: ['试用机体', 'Trial units'],
    赏金扭蛋: ['赏金扭蛋', 'Bounty capsules'],
    鹊桥拼图: ['鹊桥拼图', 'Star jigsaw'],
    龙舟拼图: ['龙舟拼图', 'Dragon boat jigsaw'],
    七日挑战: ['七日挑战', 'Seven-day challenge'],
    限时礼包: ['限时礼包', 'Limited packs'],
    超值礼包: ['超值礼包', 'Value packs'],
    半月礼包: ['半月礼包', 'Half-month pack'],
    心愿招募: ['心愿招募', 'Wish recruitment'],
    伴随机器人: ['伴随机器人招募', 'Companion draws'],
    维度战争: ['维度战争', 'Dimension war'],
    维度战争双倍: ['维度战争双倍', 'Dimension war ×2'],
    '3_pveVirtualDrill11': ['未达成', 'Not yet'],
    '3_pveVirtualDrill12': ['已领取', 'Claimed'],
    '3_taskPrefab6': ['前往', 'Go'],
    summon_help_title: ['规则说明', 'How it works'],
    '2_10074': ['已经领取过了', 'You have claimed this already'],
    '4_WARORDER18': ['剩余 {0}天{1}小时', '{0}d {1}h left'],
    '4_WARORDER19': ['剩余 {0}小时{1}分', '{0}h {1}m left'],
    '4_WARORDER20': ['剩余 {0}分{1}秒', '{0}m {1}s left'],
    '5_bossChallenge4': ['剩余 {0}天{1}小时', '{0}d {1}h left'],
    '5_bossChallenge5': ['剩余 {0}小时{1}分', '{0}h {1}m left'],
    '5_bossChallenge6': ['剩余 {0}分{1}秒', '{0}m {1}s left'],
  },
} satisfies Feature);
