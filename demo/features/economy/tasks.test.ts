/*
 * Checks that tasks are followed, counted, claimed and begun anew, and that they feed passes,
 * festivals and the guild. Each test makes a world of its own and acts on a player by telling
 * deeds, claiming tasks or sending requests, then reads the player's data. The sample player,
 * tester, comes with progress that some expected numbers build on, while newcomer is used where
 * counting starts afresh. The clock stands still unless a test moves it, and turnDay has to follow
 * before the new day takes effect.
 */
import { strFromU8, unzipSync } from 'fflate';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { answer } from '../../args';
import { Deed, tell } from '../../deeds';
import { EXP } from '../../experience';
import { DIAMOND, GOLD, type Player } from '../../player';
import { readSources } from '../../testing';
import { config, routes, turnDay, World } from '../../world';
import { guildOf } from '../guild/guild';
import { areTasksDone, areTasksReceived, finishTasks, followed, IN_TURN, receiveTasks, takeStock } from './tasks';

/**
 * Months count from zero, so 5 is June. Days beyond its end run on into July, which lets the tests
 * add 30 or 42 to MONDAY.
 */
const noonOf = (day: number): number => Date.UTC(2026, 5, day, 12);
const MONDAY = 1;
// Only Date is replaced; timers stay real, so asynchronous work such as reading the sources still
// goes on.
beforeEach(() => void vi.useFakeTimers({ now: noonOf(MONDAY), toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

/**
 * The answer is dropped: tests judge a request by what it changed in the player.
 */
const send = (player: Player, route: string, body = {}): void =>
  void answer(routes.get(`game.${route}`)!, player, { ...body });

test('every task follows something that is told or can be read off the player', async () => {
  // The client's table comes as column names in head and rows as plain arrays, so a column is
  // found by its place in head.
  const { head, data } = JSON.parse(strFromU8(unzipSync(config().archive)['clientCfg.json'])).task;
  const kindOf = new Map<number, number>(
    data.map((row: number[]) => [row[head.indexOf('id')], row[head.indexOf('sys_type')]]),
  );
  /** The hunt counts for companions together. */
  const HUNT = 281_000;
  expect([...kindOf.keys()].filter((id) => id < HUNT && !followed.has(id))).toEqual([]);

  /** The next task of each facility, errands of the present level, duties towards the instructor's next one. */
  const inTurn = [8, 9, 14];
  // Tasks marked IN_TURN are not counted in the usual way. Only the three kinds above may be so
  // marked; a further one makes this fail.
  const apart = [...followed].filter(([, follows]) => follows === IN_TURN).map(([id]) => kindOf.get(id)!);
  expect([...new Set(apart)].sort((a, b) => a - b)).toEqual(inTurn);

  // Finds only calls written on one line with a plain name as first argument, such as tell(player,
  // Deed.fight. A deed told in another form would be reported as never told.
  const told = (await readSources()).flatMap((text) =>
    [...text.matchAll(/\btell\(\w+, Deed\.(\w+)/g)].map(([, deed]) => deed),
  );
  // The values of a numeric enum hold its names as well as its numbers; the check for strings
  // keeps the names.
  expect(Object.values(Deed).filter((deed) => typeof deed === 'string' && !told.includes(deed))).toEqual([]);
});

test('a newcomer who rises finds all tasks that ask for a level done', () => {
  const player = new World().player('cadet');
  const LEVELS = { growthRoad: 19_121, preview: 8041, captain: 12_102, expedition: 12_301, achievement: 301 };
  const reached = (): string[] =>
    Object.entries(LEVELS).flatMap(([name, id]) => (areTasksDone(player, [id]) ? [name] : []));
  takeStock(player);
  // The empty list first shows that nothing was done beforehand, so the full one below is owed to
  // the rise.
  expect(reached()).toEqual([]);
  player.gain([{ id: EXP, num: 1_000_000 }]);
  takeStock(player);
  expect(reached()).toEqual(Object.keys(LEVELS));
});

test('whoever draws with points has recruited, too', () => {
  const player = new World().player('newcomer');
  player.changeUser({ pointSummonPoint: 300 });
  // Goes through the request instead of telling the deed, so it also proves that drawing with
  // points tells it.
  send(player, 'luckyDrawHandler.pointDraw', { num: 1 });
  expect(areTasksDone(player, [105])).toBe(true);
});

test('a level that units share is one for each of them', () => {
  const player = new World().player('tester');
  // Four of its ten levels are there.
  const isDone = () => areTasksDone(player, [107]);
  // Six units share the level. One upgrade counts six times, and 4 + 6 just reaches the goal of
  // ten; counted once, it would stop at 5.
  const heroList = [4, 5, 6, 7, 8, 9].map((unit, i) => ({ id: `h_${unit}`, pos: i + 1 }));
  send(player, 'bagHandler.setSyncHero', { heroList });
  expect(isDone()).toBe(false);
  send(player, 'bagHandler.breachUpgrade', { heroIdAliasArr: [] });
  expect(isDone()).toBe(true);
});

// Each row names a pass and one act that should feed it. The chest is 192 because the sample
// player has already claimed 191.
test.each<[pass: string, way: string, act: (player: Player) => void]>([
  ['dailyQuestPass', 'a chest of the day', (player) => receiveTasks(player, [192])],
  ['FortPass2', 'a fort', (player) => send(player, 'fortHandler.sweep', { pveType: 1 })],
  [
    'VirtualPass',
    'a floor',
    (player) => {
      send(player, 'virtualDrillHandler.battleStart', { pveType: 3, pveLayer: 24 });
      send(player, 'virtualDrillHandler.battleEnd', { uuid: '', mapId: '11_3_24' });
    },
  ],
  ['PrincipalSupplyPass', 'a stage', (player) => send(player, 'threadHandler.finishEvent', { id: 1, branch: 0 })],
  ['CracksPass', 'a rift', (player) => send(player, 'cracksHandler.sweep')],
  ['summonPass', 'a task', (player) => receiveTasks(player, [19_201])],
])('%s gains points by %s', (pass, _way, act) => {
  const player = new World().player('tester');
  // Done before the first reading, so that points from taking stock are not mistaken for those of
  // the act.
  takeStock(player);
  const expNow = () => (player.data.userData.passData as Record<string, { exp: number }>)[pass].exp;
  const before = expNow();
  act(player);
  expect(expNow()).toBeGreaterThan(before);
});

const [FIGHTS, DRAW, TEN_DRAWS, WEEKLY_FIGHTS] = [101, 105, 19_201, 201];
/** Earned with missions; the ten-day sign-in asks for those of the day. */
const ACTIVITY = 11;

test('what a player does counts for all tasks that ask for it, and brings points in festivals', () => {
  const player = new World().player('newcomer');
  const { activityData } = player.data.userData as { activityData?: Record<string, object> };
  // Entries are keyed by type and activity id, the id being the type times 100 plus the tag.
  const festival = (type: ActivityType, tag: ActivityTag) => activityData![`${type}-${type * 100 + tag}`];
  // Stops one short of the goal, so that the next draw shows exactly where the task is done.
  tell(player, Deed.recruit, 9);
  expect(areTasksDone(player, [TEN_DRAWS])).toBe(false);
  tell(player, Deed.recruit);
  expect(areTasksDone(player, [DRAW, TEN_DRAWS])).toBe(true);
  // For signing in, and for five draws.
  expect(festival(ActivityType.christmasSet, ActivityTag.halloween)).toMatchObject({ point: 20 + 20 });

  tell(player, Deed.developRobot);
  expect(activityData![`${ActivityType.reinforcement}-${ActivityType.reinforcement * 10}`]).toMatchObject({
    point: 10 * 10 + 40,
  });

  // Gained first so that there is enough to spend; the 700 spent is what the event should count.
  player.gain([{ id: DIAMOND, num: 700 }]);
  player.spend([{ id: DIAMOND, num: 700 }]);
  expect(festival(ActivityType.diaConsume, ActivityTag.BlackFive)).toMatchObject({ dayDiamondConsume: 700 });
  // For signing in, for two draws, and for 500 diamonds.
  expect(festival(ActivityType.christmasWish, ActivityTag.halloween)).toMatchObject({ point: 10 + 10 + 40 });
});

test('daily tasks can be done again the next day, weekly ones go on', () => {
  const player = new World().player('newcomer');
  tell(player, Deed.fight, 20);
  receiveTasks(player, [FIGHTS, WEEKLY_FIGHTS]);
  // 20 for the daily mission and 25 for the weekly one, both met by the same 20 fights.
  expect(player.count(ACTIVITY)).toBe(45);
  // Tuesday of the same week, so only the daily claim may be gone.
  vi.setSystemTime(noonOf(MONDAY + 1));
  turnDay(player);
  expect([FIGHTS, WEEKLY_FIGHTS].map((id) => areTasksReceived(player, [id]))).toEqual([false, true]);
  expect(player.count(ACTIVITY)).toBe(0);
});

test.each<[mode: string, days: number, deed: Deed, task: number]>([
  ['championship', 1, Deed.talkInHall, 19_403],
  ['star-map war', 30, Deed.moveOnStarMap, 29_201],
])('tasks of the %s come again with the next one, %i days later', (_mode, days, deed, task) => {
  const player = new World().player('newcomer');
  tell(player, deed, 2);
  receiveTasks(player, [task]);
  vi.setSystemTime(noonOf(MONDAY + days));
  turnDay(player);
  expect(areTasksReceived(player, [task])).toBe(false);
});

test('a pass that has run out begins anew, and so do its tasks', () => {
  const player = new World().player('newcomer');
  const { passData } = player.data.userData as { passData?: Record<string, { exp: number }> };
  tell(player, Deed.recruit, 10);
  receiveTasks(player, [TEN_DRAWS]);
  // Checked before the time moves: without points and a claim at this stage, the zero and the
  // false below would prove nothing.
  expect([passData!.summonPass.exp, areTasksReceived(player, [TEN_DRAWS])]).toEqual([100, true]);
  vi.setSystemTime(noonOf(MONDAY + 14));
  turnDay(player);
  expect([passData!.summonPass.exp, areTasksReceived(player, [TEN_DRAWS])]).toEqual([0, false]);
});

test('chests that wait on the last day of a pass count for it, not for the next one', () => {
  const player = new World().player('newcomer');
  const { passData } = player.data.userData as { passData?: Record<string, { exp: number }> };
  const expAfter = (days: number): number => {
    // Finishes the tasks but leaves them unclaimed, so that it is up to the turn of the day to
    // settle them.
    finishTasks(player);
    vi.setSystemTime(noonOf(MONDAY + days));
    turnDay(player);
    return passData!.dailyQuestPass.exp;
  };
  // The calls run from left to right on the same player, and both days count from MONDAY. After
  // one day the pass goes on and has the 100 points; after 30 it has begun anew, and the chests
  // left waiting must not show up in it.
  expect([expAfter(1), expAfter(30)]).toEqual([100, 0]);
});

test('nobody hears of a pass before it is offered, also when it begins anew', () => {
  const player = new World().player('newcomer');
  const { passData } = player.data.userData as { passData?: Record<string, { startTime: number }> };
  const told: string[] = [];
  // Notes only the names of the passes in a message, and nothing for messages without passData.
  const push = (_: string, { passData = {} }: { passData?: object }) => void told.push(...Object.keys(passData));
  player.session = { push, kick: () => {} };
  vi.setSystemTime(noonOf(MONDAY + 42));
  turnDay(player);
  expect([told.includes('summonPass'), told.includes('colstarPass')]).toEqual([true, false]);
  // The pass that wasn't announced has begun anew all the same, at the same time as the other.
  expect(passData!.colstarPass.startTime).toBe(passData!.summonPass.startTime);
});

test('tasks of the guild can be done several times, and bring it on by themselves', () => {
  const player = new World().player('tester');
  const exp = () => guildOf(player).exp;
  const before = exp();
  // Three fights would be enough to finish both rounds; the other six must add nothing.
  tell(player, Deed.guildBossFight, 9);
  // Two rounds of two fights, the first of which the sample player has half done.
  expect(exp()).toBe(before + 2 * 40);
});

test('the workshop goes on once all tasks of its facilities are done', () => {
  const player = new World().player('newcomer');
  const [refinery] = player.data.userData.workShopData.work_queue;
  // Sets the tasks by hand, so the outcome doesn't hang on which ones the queue held before.
  refinery.taskIds = [16_114, 16_124];
  send(player, 'workShopHandler.receive');
  expect(player.count(GOLD)).toBeGreaterThan(0);
});

test('what was done yesterday is still known as done, though it can be done again', () => {
  const player = new World().player('tester');
  send(player, 'debugHandler.setTask');
  const told: number[][] = [];
  // Listens only from here on, so messages sent while the tasks were being set are not in the
  // list.
  player.session = {
    push: (route, body) =>
      void (
        route === 'task_complete_task_list_change' &&
        told.push((body as { completeTaskList: number[] }).completeTaskList)
      ),
    kick: () => {},
  };
  expect(areTasksDone(player, [FIGHTS])).toBe(true);
  vi.setSystemTime(noonOf(MONDAY + 1));
  turnDay(player);
  // The two sides differ on purpose: the task is open again for the player, while the last list
  // sent to the client still names it.
  expect([areTasksDone(player, [FIGHTS]), told.at(-1)!.includes(FIGHTS)]).toEqual([false, true]);
});
