/*
 * Checks the season rules of guildWarHelper against small tables: the timeline, when a season
 * runs, unlocked teams, tiers and the choice of tasks. By default the time is day 3.5 of a ten-day
 * season, on a server opened 20 days before its start. Each test calls use to fill the tables
 * before it asks the helper.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { openServerTimes } from '@/net/openServer';
import { useTables } from '@/testing/tables';
import '../core/guildData';
import { guildWarHelper } from './guildWarHelper';

const HOUR = 3_600;
const DAY = 24 * HOUR;
const START = Date.UTC(2026, 4, 1);
const at = (days: number): number => START + days * DAY * 1000;

const settings = {
  gvg_unlock_serverDay: [7],
  gvg_enroll_time: [2 * DAY],
  gvg_enroll_census: [DAY],
  gvg_peace_round: [1],
  gvg_peace_mode: [1, 2, 3],
  gvg_peace_time: [20 * HOUR, 2 * HOUR, 2 * HOUR],
  gvg_war_round: [1],
  gvg_war_mode: [1, 2, 3],
  gvg_war_time: [20 * HOUR, 2 * HOUR, 2 * HOUR],
};
/**
 * more replaces single settings, while tables adds whole tables beside gvgConfig.
 */
const use = (more: object = {}, tables: Parameters<typeof useTables>[0] = {}) =>
  useTables({ gvgConfig: Object.entries({ ...settings, ...more }).map(([id, value]) => ({ id, value })), ...tables });

/**
 * The helper rebuilds its timeline only when the season id differs from the last one, so each test
 * gets a new id.
 */
let season = 0;
beforeEach(() => {
  Invoke.userData.setServerTime(START, 0);
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(at(3.5));
  openServerTimes.set(Invoke.userData.getGameId(), at(-20));
  Invoke.guildData.setGuildWarData({ id: ++season, seasonStartTimestamp: START, seasonEndTimestamp: at(10) });
});

const stages = () => guildWarHelper.getGuildWarSeasonTime().map(({ label, label1, time1 }) => [label, label1, time1]);

test('the stages of a season follow each other, and the last one lasts to its end', () => {
  use();
  // Fills the stored stages, which getGuildWarSeasonTime only reads.
  guildWarHelper.getGuildWarSeason();
  // Durations add up from the start: 2 days, 1 day, then 20, 2 and 2 hours up to day 4. By its own
  // 2 hours the last war stage would end on day 5, but it is stretched to the season's end on day
  // 10.
  expect(stages()).toEqual([
    ['7_guild194', '7_guild194', at(2)],
    ['7_guild195', '7_guild195', at(3)],
    ['7_guild166', '7_guild140', at(3 + 20 / 24)],
    ['7_guild167', '7_guild141', at(3 + 22 / 24)],
    ['7_guild168', '7_guild142', at(4)],
    ['7_guild169', '7_guild143', at(4 + 20 / 24)],
    ['7_guild170', '7_guild144', at(4 + 22 / 24)],
    ['7_guild171', '7_guild184', at(10)],
  ]);
  expect(guildWarHelper.getGuildWarSeasonTimeObj()).toMatchObject({ war_timeScheduleEnd: at(4 + 22 / 24) });
  expect(guildWarHelper.getGuildWarStage()?.label).toBe('7_guild166');
});

test('a season begins and ends on time, and not before the server is old enough', () => {
  use();
  const runsAt = (time: number) => {
    vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(time);
    return guildWarHelper.getGuildWarSeason() !== null;
  };
  // The first moment belongs to the season, the end no longer does.
  expect([START - 1, START, at(10) - 1, at(10)].map(runsAt)).toEqual([false, true, true, false]);
  openServerTimes.set(Invoke.userData.getGameId(), START);
  // The opening day counts as day 1, so day 7 begins six days after it.
  expect([at(5.9), at(6)].map(runsAt)).toEqual([false, true]);
});

test.each([
  [
    [
      [5, 1],
      [5, 3],
    ],
    [4, 5, 6],
    1,
  ],
  [
    [
      [5, 1],
      [5, 2],
      [5, 4],
    ],
    [6, 5, 3],
    2,
  ],
  [
    [
      [4, 1],
      [5, 1],
    ],
    [4],
    1,
  ],
  [[[5, 1]], [], 0],
])('teams that take %j are unlocked by units of %j stars: %i', (gvg_team_unlock, stars, teams) => {
  use({ gvg_team_unlock, gvg_wipe_out: [2, 4, 6] });
  Invoke.userData.getUserInfo().heroStarMap = Object.fromEntries(stars.entries());
  // In the first case the units of 5 and 6 stars make 2: enough for the team that takes 1, not for
  // the one that takes 3.
  expect(guildWarHelper.getGuildWarLockTeamNum()).toBe(teams);
  // One team reads the first entry, 2, and two teams the second, 4; without a team there is no
  // entry, which gives 0.
  expect(guildWarHelper.getWipeOutLimit()).toBe(2 * teams);
});

test('a tier is reached with exactly its points', () => {
  use(
    {},
    {
      gvgRank: [
        { id: 1, point: 100 },
        { id: 2, point: 500 },
      ],
    },
  );
  expect([99, 100, 499, 500].map((points) => guildWarHelper.getGuildWarRankByPoint(points)?.text)).toEqual([
    undefined,
    'gvg_rank_1',
    'gvg_rank_1',
    'gvg_rank_2',
  ]);
});

test('each group of tasks is shown by what can be claimed, else by what comes next, else by the last', () => {
  const rows = [
    [1, 11],
    [1, 12],
    [2, 21],
    [2, 22],
    [3, 31],
    [3, 32],
  ];
  use(
    {},
    {
      gvgTask: rows.map(([group, task_id]) => ({ group: [group], task_id })),
      task: rows.map(([, id]) => ({ id, num: 5, reward: [], quest_name: `${id}` })),
    },
  );
  const task = (taskId: number, progress: number, isReceive = false) => ({
    taskId,
    progress,
    totalProgress: 5,
    isReceive,
  });
  Invoke.taskData.updateTaskList([
    ...[task(11, 0), task(12, 9)],
    ...[task(21, 5, true), task(22, 3)],
    ...[task(31, 5, true), task(32, 5, true)],
  ]);
  const { arr, count, count1 } = guildWarHelper.getTaskData([1, 2, 3, 4]);
  // Task 12 is capped from 9 to its total of 5. Task 21 is claimed, so 22 comes next; group 3 is
  // all claimed, so its last task stands. Group 4 has no rows and adds nothing.
  expect(arr.map(({ taskId, progress }) => [taskId, progress])).toEqual([
    [12, 5],
    [22, 3],
    [32, 5],
  ]);
  // Tasks 21, 31 and 32 are claimed, out of six.
  expect([count, count1]).toEqual([3, 6]);
});
