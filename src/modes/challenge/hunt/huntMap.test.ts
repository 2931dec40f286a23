/*
 * Tests the hunt's main screen, its maps and the fight popup against a demo server. Data is
 * changed on the server and reaches the client as it would in play, while `run` moves the stage's
 * time on. All tests share one player, so those that change his progress or grade set it right
 * again before they end.
 */
import { changeHunt, freshHunt } from '@demo/hunt';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { huntBattleHelper } from './huntBattleHelper';
import { huntData } from './huntData';
import { huntFightPrefab } from './huntFightPrefab';
import type { HuntRecord } from './huntRecords';
import { huntRedHelper } from './huntRedHelper';
import { huntRules } from './huntRules';
import { huntUnlockHelper } from './huntUnlockHelper';

const FOLDER = 'mainScene/prefabs/huntPrefab/';
const [MAIN, BAR, GRADE, FIRST, FIGHT] = [
  'huntMain/huntMainPrefab',
  'huntMain/huntMainPublicPrefab',
  'huntGrade/huntGradePrefab',
  'huntCall/huntCallFirstPrefab',
  'huntGrade/huntFightPrefab',
].map((path) => FOLDER + path) as [string, string, string, string, string];

const demo = await useDemo();
// Only the date is faked; real timers and promises go on working, which the waiting for the server
// needs.
beforeAll(async () => {
  // A Tuesday.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-08T04:00:00Z') });
  await login();
});
beforeEach(() => {
  // Figures aren't loaded in tests. The stub has to be set each time because all mocks are
  // restored after each test.
  vi.spyOn(Invoke.Loader, 'loadSpineSkeleton').mockImplementation(() => {});
  return stage(MAIN, BAR, GRADE, FIRST, FIGHT);
});
afterEach(() => vi.restoreAllMocks());

/** Told by the server, and known to the client. */
async function change(delta: Partial<HuntRecord> | object): Promise<void> {
  const told = new Promise<void>((done) => {
    const heard = (): void => {
      Invoke.Event.off(EventKeyEnum.change_userData, heard);
      done();
    };
    // Listens before the change is made, so that the answer can't slip by unheard.
    Invoke.Event.on(EventKeyEnum.change_userData, heard);
  });
  changeHunt(demo.player('tester'), delta);
  await told;
}

async function openMain(): Promise<Node> {
  const main = await open(MAIN, 'TopFullScreen');
  // Long enough for the short delay and the staggered cells, the last of which comes after about
  // 0.31 seconds.
  run(0.6);
  return main;
}

const press = (screen: Node, name: string): void => tap(screen.findDescendant(name)!);
const mapIn = (main: Node): Node | undefined => main.findDescendant('_smallMap')!.children[0];
const eventOn = (map: Node, id: number): Node => map.findDescendant('_events')!.getChildByName(String(id))!;

test('the maps wait until the player is graded and has recruits', async () => {
  // Kept to grade the player again later with the value he had.
  const { gradeTime } = huntData.getHuntInfo()!;
  await change({ gradeTime: 0, isFirstCalled: false });
  const main = await openMain();
  // Counts the maps that have a cell, not the places for them, which are there from the start.
  const cells = () => [1, 2, 3, 4].filter((map) => main.findDescendant(`_node${map}`)!.children.length > 0).length;
  const grade = await opened(GRADE);
  await change({ gradeTime });
  grade.destroy();
  Invoke.Event.emit(EventKeyEnum.HUNT_GRADE_END);
  const first = await opened(FIRST);
  // Time enough for all four cells, so that the 0 below shows they are held back and not just
  // late.
  run(0.6);
  expect(cells()).toBe(0);
  // There is nothing to go back to.
  const left = vi.fn();
  Invoke.Event.once(EventKeyEnum.switch_main, left);
  press(first, '_btnBack');
  expect(left).toHaveBeenCalledWith('home');
  await change({ isFirstCalled: true });
  first.destroy();
  Invoke.Event.emit(EventKeyEnum.HUNT_FIRST_CALL_END);
  run(0.6);
  expect(cells()).toBe(4);
});

test('the hunt calls from outside for what is lost by waiting: a free recruit, and idle rewards once they are full', async () => {
  huntRedHelper.setBossChallengeFirst(false);
  const now = Date.now();
  // Each step changes only what it names. The free one keeps the idle time at now, the full one
  // keeps the recruit used, so each call has a single cause.
  const [none, free, full] = [
    { generalCallHeroCount: 1, hookTime: now },
    { generalCallHeroCount: 0 },
    { hookTime: now - DAY },
  ];
  const calls: number[] = [];
  for (const wait of [none, free, none, full, none]) {
    // The refresh time is the same in each step and can't be what makes the difference.
    await change({ callRefreshTime: now, ...wait });
    calls.push(ReminderProxy.getReminderCount(Red.HuntMain));
  }
  expect(calls).toEqual([0, 1, 0, 1, 0]);
  // Put back for the next test, which expects a challenge reminder before it enters a map.
  huntRedHelper.setBossChallengeFirst(true);
});

test('only an open map can be entered, and an unfinished fight comes first', async () => {
  const main = await openMain();
  const enter = (map: number) => press(main.findDescendant(`_node${map}`)!, '_btnChallenge');
  // Map 2 is still closed, so the tap sends nothing and no map appears.
  enter(2);
  expect(mapIn(main)).toBeUndefined();
  // True only once: the first try is held up by a fight, the second meets the real check.
  const resumed = vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValueOnce(true);
  enter(1);
  expect([resumed.mock.calls.length, mapIn(main)]).toEqual([1, undefined]);
  expect(ReminderProxy.getReminderCount(Red.HuntChallenge)).toBe(1);
  enter(1);
  run(0.1);
  expect(mapIn(main)!.$huntMapPrefab.data).toEqual({ mapId: 1 });
  // The player has seen that it is open.
  expect(ReminderProxy.getReminderCount(Red.HuntChallenge)).toBe(0);
  press(main, '_btnBack');
  run(0.1);
  // Going back removes the map but keeps the screen, and the big map is visible again.
  expect([mapIn(main), main.isValid, main.findDescendant('_bigMap')!.active]).toEqual([undefined, true, true]);
});

test('an event opens what belongs to it until it is done, and uncovers others; with its leader the map closes', async () => {
  const main = await openMain();
  main.$huntMainPrefab.setEnterMapId(1);
  run(0.1);
  const map = mapIn(main)!;
  // What is open before event 1 is done, to compare with afterwards.
  const covered = huntUnlockHelper.getUnlockEvent(1);
  tap(eventOn(map, 1));
  const fight = await opened(FIGHT);
  run(0.3);
  // Finishes one event of map 1 and names nothing else.
  const done = (id: number) => ({
    mapData: { 1: { eventMap: { [id]: { bFinished: true, finishTime: Date.now() } } } },
  });
  await change(done(1));
  run(0.6);
  // Nobody closes the fight here; it has to go by itself once its event is done.
  expect(fight.isValid).toBe(false);
  const open = huntUnlockHelper.getUnlockEvent(1);
  // Counting alone wouldn't show that the map drew the new events, so each is also looked up by
  // its id.
  expect(open.length).toBeGreaterThan(covered.length);
  expect(open.every((id) => eventOn(map, id))).toBe(true);
  tap(eventOn(map, 1));
  run(0.3);
  // A finished event still lies on the map, but a tap on it opens nothing.
  expect(Invoke.Loader.isOpenPrefab(FIGHT)).toBe(false);
  await change({ mapData: { 1: { bFinished: true } } });
  run(0.1);
  expect([map.isValid, main.isValid]).toEqual([false, true]);
  // Later tests enter map 1 again, so its progress is reset.
  await change({ mapData: freshHunt().mapData });
});

test('a new period begins with the grading, also for a player who is on a map', async () => {
  const main = await openMain();
  main.$huntMainPrefab.setEnterMapId(1);
  run(0.1);
  const { gradeTime } = huntData.getHuntInfo()!;
  // No hunt event is emitted by hand: the open screen has to notice the missing grade from the
  // data change.
  await change({ gradeTime: 0, mapData: freshHunt().mapData });
  const grade = await opened(GRADE);
  expect(mapIn(main)).toBeUndefined();
  await change({ gradeTime });
  grade.destroy();
  Invoke.Event.emit(EventKeyEnum.HUNT_GRADE_END);
  run(0.1);
  // The cells from before the new period must still work, as they are refreshed and not built
  // anew.
  press(main.findDescendant('_node1')!, '_btnChallenge');
  run(0.1);
  expect(mapIn(main)).toBeDefined();
});

test('a fight is played or skipped, but not while the hunt is being settled', async () => {
  const played = vi.spyOn(huntBattleHelper, 'goHuntEmbattle').mockImplementation(() => {});
  const skipped = vi.spyOn(huntBattleHelper, 'skipBattle').mockImplementation(() => {});
  // Holds up only the first press; after that the spy passes calls on to the real check.
  const limit = vi.spyOn(huntRules, 'isInLimitTimeWithTip').mockReturnValueOnce(true);
  const fight = await open(FIGHT, 'Canvas', (node) =>
    node.getComponent(huntFightPrefab)!.setData({ mapId: 1, eventIncId: 1 }),
  );
  run(0.5);
  press(fight, '_btnFight');
  expect([limit.mock.calls.length, played.mock.calls.length]).toEqual([1, 0]);
  press(fight, '_toggle');
  press(fight, '_btnFight');
  run(0.5);
  // With the toggle on, the fight is skipped and the popup stays open.
  expect([skipped.mock.lastCall, fight.isValid]).toEqual([[1, 1, 0], true]);
  press(fight, '_toggle');
  press(fight, '_btnFight');
  run(0.5);
  // With the toggle off again, the same map and event go to the line-up, and this time the popup
  // closes.
  expect([played.mock.lastCall, fight.isValid]).toEqual([[1, 1, 0], false]);
});
