/*
 * A start counts against the day's attempts at a picture and notes when it began. The end checks
 * the reported time against that moment, then updates the best time and the counts of finished
 * pictures, and works out a place among the other players. Claims read what earlier ends and
 * claims have left in bestMap, taskMap and receiveArr. The rankings are registered from the same
 * bestTime and otherTime that the end uses, so the place it reports follows the same figures.
 */
import type { PuzzleState } from '@/modes/challenge/jigsaw/puzzleHelper';
import { RankType } from '@/rankings/rankTypes';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { count, int, oneOf, optional, takes } from '../../../args';
import { JIGSAWS } from '../../../art/pictures/jigsaw';
import { feature, type Row, refuse } from '../../../feature';
import { EMPTIED } from '../../../merge';
import { PLAYERS } from '../../../others';
import { DIAMOND, GOLD, type Player } from '../../../player';
import { byPlace, prizes } from '../../../prizes';
import { players, ranking } from '../../../rankings';
import { activity, again, runsOf } from '../activities';
import type { Reward } from '../activityTasks';

/*
 * Jigsaws against the clock, with tasks for good times and for finished pictures.
 */

declare module '@/modes/challenge/jigsaw/puzzleHelper' {
  interface PuzzleState {
    /** The running attempt, known to the server alone. */
    running?: { group: number; since: number };
  }
}

/**
 * One code serves every refusal here: no attempts left, an end that doesn't fit its start, and a
 * claim that isn't due.
 */
const NOT_NOW = 28_121;
const ATTEMPTS = 3;
const CONFIG = 1;
/** The best time of whoever has that place among the others, in milliseconds; each picture takes longer. */
const otherTime = (group: number, place: number): number => Math.round(41_020 * group * 1.09 ** place);
const MODE = { start: 1, end: 2, receive: 3 };

/**
 * Object keys are strings; as numbers they can be compared with the group a request sends.
 */
const groups = Object.keys(JIGSAWS).map(Number);
/** The player's, in whichever festival it was; 0 for none. */
function bestTime({ data }: Player, group: number): number {
  // Keys begin with the activity's type and a hyphen, so the prefix picks this activity's states
  // out of all that the player has.
  const states = Object.entries(data.userData.activityData as Record<string, PuzzleState>);
  // A state without a time for this picture adds nothing to the list, so no placeholder can pass
  // for a best time.
  const times = states.flatMap(([key, { bestMap }]) =>
    key.startsWith(`${ActivityType.puzzle}-`) ? (bestMap?.[group] ?? []) : [],
  );
  // Math.min of nothing is Infinity, hence the check for an empty list.
  return times.length > 0 ? Math.min(...times) : 0;
}

// Rank types follow one another from jigsaw1, so picture 1 has jigsaw1 itself and picture 3 the
// type two above it.
for (const group of groups) {
  const own = players(
    (player) => bestTime(player, group),
    (place) => otherTime(group, place),
  );
  ranking(RankType.jigsaw1 + group - 1, { ...own, isTime: true });
}

const debrisId = (group: number, line: number, list: number): number => group * 1_000 + line * 20 + list;

/** A time in seconds to stay below, or how often the picture has to be finished. */
const tasks = groups.flatMap(
  (group): { id: number; group: number; quest_type: 0 | 1; value: number; reward: Reward[] }[] => [
    { id: group * 10 + 1, group, quest_type: 1, value: 1, reward: [{ id: GOLD, num: 30_000 }] },
    { id: group * 10 + 2, group, quest_type: 1, value: 5, reward: [{ id: DIAMOND, num: 50 }] },
    { id: group * 10 + 3, group, quest_type: 0, value: 90 * group, reward: [{ id: 1102, num: 1 }] },
    {
      id: group * 10 + 4,
      group,
      quest_type: 0,
      value: 45 * group,
      reward: [
        { id: 1103, num: 1 },
        { id: DIAMOND, num: 100 },
      ],
    },
  ],
);

/**
 * The state's numbers belong together: a best of 70,150 ms on picture 1 meets task 13, which asks
 * for 90 s, but not task 14 with its 45 s.
 */
const first = activity(
  {
    type: ActivityType.puzzle,
    tag: ActivityTag.qixi,
    name: '鹊桥拼图',
    dataList: { sum: CONFIG },
    state: { taskMap: { 11: { progress: 1, isReceive: false } }, bestMap: { 1: 70_150 }, receiveArr: [] },
    today: { timesMap: EMPTIED },
    due: tasks.map(({ id }) => ({ mode: MODE.receive, taskId: id })),
  },
  takes(
    {
      mode: oneOf(MODE.start, MODE.end, MODE.receive),
      group: optional(int),
      time: optional(count),
      taskId: optional(int),
    },
    (player, { mode, group = 0, time = 0, taskId = 0 }, state) => {
      const { taskMap = {}, bestMap = {}, receiveArr = [], running } = state;
      if (mode === MODE.start) {
        // The attempt is counted at its start, so one that is abandoned is used up as well. With
        // three already counted, times is 4 and the start is refused.
        const times = (state.timesMap?.[group] ?? 0) + 1;
        if (!groups.includes(group) || times > ATTEMPTS) refuse(NOT_NOW);
        // Another start replaces the running attempt, and the clock begins anew.
        return { state: { timesMap: { [group]: times }, running: { group, since: Date.now() } } };
      }
      if (mode === MODE.end) {
        // Nobody can have played for longer than since the start.
        if (running?.group !== group || time > Date.now() - running.since + 1_000) refuse(NOT_NOW);
        // Read before the update, so the answer carries the earlier best, or undefined after a
        // first finish.
        const userBestTime = bestMap[group];
        const best = Math.min(time, userBestTime ?? time);
        // The ranking is that of all festivals.
        const ranked = Math.min(best, bestTime(player, group) || best);
        const done = tasks.filter((task) => task.group === group && task.quest_type === 1);
        // Both counting tasks of the picture advance with each finish, even past their goal, and a
        // claimed one stays claimed.
        const counted = done.map(({ id }) => {
          const { progress = 0, isReceive = false } = taskMap[id] ?? {};
          return [id, { progress: progress + 1, isReceive }];
        });
        // Times grow with the place, so others[0] is the fastest of them.
        const others = PLAYERS.map((_, place) => otherTime(group, place));
        // Only strictly faster times count, so a tie goes to the player. On picture 1 the others
        // begin with 41,020 and 44,712 ms: a best of 44,000 has one ahead of it and ranks second.
        const faster = others.filter((other) => other < ranked).length;
        return {
          state: { bestMap: { [group]: best }, taskMap: Object.fromEntries(counted), running: { group: 0, since: 0 } },
          curTime: time,
          bestTime: Math.min(others[0], ranked),
          userBestTime,
          rank: faster + 1,
        };
      }
      // Only claims get this far. A missing taskId becomes 0, which no task has, and is refused.
      const task = tasks.find(({ id }) => id === taskId) ?? refuse(NOT_NOW);
      if (task.quest_type === 0) {
        const best = bestMap[task.group];
        // Tasks are in seconds and best times in milliseconds. A best of exactly 90,000 ms still
        // meets a task of 90 s, and a picture without a best time is refused.
        if (!best || best > task.value * 1_000 || receiveArr.includes(taskId)) refuse(NOT_NOW);
        return { state: { receiveArr: [...receiveArr, taskId] }, rewardArr: player.gain(task.reward) };
      }
      // A task without an entry has never advanced. Taking it as claimed makes the check below
      // refuse it.
      const { progress = 0, isReceive = true } = taskMap[taskId] ?? {};
      if (isReceive || progress < task.value) refuse(NOT_NOW);
      return { state: { taskMap: { [taskId]: { progress, isReceive: true } } }, rewardArr: player.gain(task.reward) };
    },
  ),
);
again(first, { tag: ActivityTag.Anniversary, name: '周年拼图' });
again(first, { tag: ActivityTag.dragonBoatFestival, name: '龙舟拼图' });

/**
 * The index of the band picks its diamonds, from 500 in the first down to 100 in the fourth.
 */
const BANDS = groups.flatMap((group) =>
  byPlace([1, 2, 4, 11], 100, (i) => ({ group, reward: [{ id: DIAMOND, num: [500, 300, 200, 100][i] }] })),
);
for (const group of groups) {
  const bands = BANDS.filter((band) => band.group === group);
  // Each picture has a ranking of its own, so it gets only the bands that carry its group.
  prizes(RankType.jigsaw1 + group - 1, `puzzle_ranks${group}`, runsOf(first), bands);
}

export default feature({
  tables: {
    Puzzle: Object.entries(JIGSAWS).map(([group, { lines, lists, wide, high }]) => ({
      activity_id: CONFIG,
      debris_group: +group,
      rank_group: +group,
      task_group: +group,
      wide,
      high,
      lattice_num: [lines, lists],
      num: ATTEMPTS,
    })),
    PuzzleDebris: Object.entries(JIGSAWS).flatMap(([group, { lines, lists }]) =>
      Array.from({ length: lines * lists }, (_, i): Row => {
        const [line, list] = [Math.floor(i / lists) + 1, (i % lists) + 1];
        return { id: debrisId(+group, line, list), group: +group, line, list };
      }),
    ),
    PuzzleTask: tasks.map((task) => ({ ...task, desc: task.quest_type ? 'puzzle_taskDone' : 'puzzle_taskTime' })),
    PuzzleRank: BANDS,
  },

  codes: { [NOT_NOW]: ['现在无法进行', 'This is not possible now'] },

  texts: {
    puzzle_ranks1: ['拼图1', 'Jigsaw, picture 1'],
    puzzle_ranks2: ['拼图2', 'Jigsaw, picture 2'],
    puzzle_ranks3: ['拼图3', 'Jigsaw, picture 3'],
    Puzzle_02: [
      `将右侧的碎片向左拖到拼图板上，相邻的碎片会连在一起。每幅拼图每日可挑战${ATTEMPTS}次，用时越短，奖励越好。`,
      `Pull the pieces from the right onto the board. Pieces that belong together join. You can try each picture ${ATTEMPTS} times a day: the faster you are, the better the rewards.`,
    ],
    Puzzle_21: ['拼图{0}', 'Picture {0}'],
    '5_puzzle_6': ['挑战尚未开始，请稍候', 'The attempt has not started yet, please wait'],
    '5_puzzle_7': ['现在离开将放弃本次挑战，是否离开？', 'Leaving now gives up this attempt. Leave?'],
    puzzle_taskDone: ['完成拼图{0}次', 'Times the picture is finished: {0}'],
    puzzle_taskTime: ['在{0}内完成拼图', 'Finish the picture within {0}'],
  },
});
