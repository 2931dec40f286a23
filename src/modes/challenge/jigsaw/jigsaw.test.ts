/*
 * Tests the jigsaw from its geometry up to a whole attempt played by touch, against a demo server.
 * The first tests call the configuration and the piece helper directly; the later ones open
 * screens, lose an answer on purpose, and check attempts, ranking and the result. The helper keeps
 * its pieces outside any screen, so tests that place some directly clear them before and after.
 * Where time matters only `Date` is faked, and the real clock is put back afterwards.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Node, tap, touchInput, type Vec2 } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { getLocalRankList, type RankListResult } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { login } from '@/testing/login';
import { open, opened, run, stage, tapOn } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { puzzle } from './puzzle';
import { puzzleActivity } from './puzzleActivity';
import { puzzleCfgMgr } from './puzzleCfgMgr';
import type { DebrisEntry } from './puzzleDebrisItem';
import { type PuzzleResult, puzzleHelper } from './puzzleHelper';
import { puzzleSucc } from './puzzleSucc';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/puzzle/';
const QUESTION = 'public/prefabs/Confirm';
/** Three lines of four pieces. */
const GROUP = 1;

const demo = await useDemo();
beforeAll(() => login());

/**
 * The piece whose right place is this line and column, both counted from 1.
 */
const idAt = (line: number, list: number): number => puzzleCfgMgr.getDebrisRow(GROUP, line, list)!.id;

test('cells count from the upper left corner, and edges belong to the earlier cell', () => {
  // Cells are 150 wide and high and the origin is the middle of the board, so four columns have
  // their centres at -225, -75, 75 and 225.
  expect(puzzleCfgMgr.getPuzzleDestPos(GROUP, 1, 1)).toEqual({ x: -225, y: 150 });
  expect(puzzleCfgMgr.getPuzzleDestPos(GROUP, 3, 4)).toEqual({ x: 225, y: -150 });
  // This point is the corner where four cells meet; the upper left one gets it. The board ends at
  // 300 to either side, so 301 is outside.
  expect(puzzleCfgMgr.getPuzzleDestPosBypXY(GROUP, -150, 75)).toMatchObject({ line: 1, list: 1 });
  expect(puzzleCfgMgr.getPuzzleDestPosBypXY(GROUP, 301, 0)).toBeUndefined();
});

test('pieces join where they lie as in the picture, and move as one', () => {
  const [first, second, below, far] = [idAt(1, 1), idAt(1, 2), idAt(2, 2), idAt(3, 4)];
  puzzleHelper.clearDebris();
  const put = (id: number, line: number, list: number) => puzzleHelper.addDebris(id, GROUP, line, list, new Node());
  // These three lie one line and one column off their right places, all by the same amount, which
  // is what joins them. The fourth is off by another amount and stays alone.
  put(first, 2, 2);
  put(second, 2, 3);
  put(below, 3, 3);
  put(far, 1, 1);
  const joined = puzzleHelper.getConnectDebrisMap(first, 2, 2);
  expect([...joined].sort()).toEqual([first, second, below].sort());
  expect(puzzleHelper.getConnectDebrisPosLimit(first, joined)).toEqual({ minX: -225, maxX: 75, minY: 0, maxY: 150 });
  puzzleHelper.moveDebris(first, 1, 1, joined);
  for (const id of joined) puzzleHelper.checkDebrisDestPos(id);
  // One step up and left puts the three where they belong, and a piece that is right can't be
  // moved any more.
  expect([second, far].map(puzzleHelper.isEnableMove)).toEqual([false, true]);
  puzzleHelper.clearDebris();
});

/**
 * Begins with a short step to the left, so the cell sees a sideways movement before the jump to
 * the goal. Each pause of 0.4 outlasts the 0.3 in which a place in the list closes and the 0.2 in
 * which it opens.
 */
function drag(from: Vec2, to: Vec2): void {
  touchInput.press(0, from);
  touchInput.move(0, { x: from.x - 12, y: from.y });
  touchInput.move(0, to);
  run(0.4);
  touchInput.release(0, to);
  run(0.4);
}

test('a picture is put together from the list, and its time counts', async () => {
  await stage(`${FOLDER}puzzle`, `${FOLDER}puzzleSucc`, QUESTION);
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.puzzle)!;
  // A slow best time of 900 seconds, so that the attempt below is sure to beat it.
  demo
    .player('tester')
    .changeUser({ activityData: { [`${ActivityType.puzzle}-${activityId}`]: { bestMap: { [GROUP]: 900_000 } } } });
  const left = puzzleHelper.getLeaveTimes(activityId, 0);
  // Taken before the spy replaces it, as the fake still has to reach the server.
  const { sendStartPuzzle } = puzzleHelper;
  // The start is sent and counted, but success is reported as failure too, as if only the reply
  // had gone missing.
  const answerGetsLost = (activity: number, group: number, _started: () => void, failed: () => void): void =>
    sendStartPuzzle(activity, group, failed, failed);
  vi.spyOn(puzzleHelper, 'sendStartPuzzle').mockImplementationOnce(answerGetsLost);
  const { $ui } = (
    await open(`${FOLDER}puzzle`, 'Canvas', (node) => node.getComponent(puzzle)!.setGroup(activityId, GROUP))
  ).getComponent(puzzle)!;
  tap((await opened(QUESTION)).findDescendant('_btnR')!);
  const began = Date.now();
  run(0.2);
  await vi.waitUntil(() => Date.now() > began);
  // The retry finds the attempt already counted and begins without a second request; otherwise two
  // attempts would be gone.
  expect(puzzleHelper.getLeaveTimes(activityId, 0)).toBe(left - 1);
  const list = $ui._list.$ScrollViewE;
  const board = (place: Vec2): Vec2 => $ui._board.toWorld(place);
  // The index of the first piece from there on that still has an open place in the list, or -1.
  // Pieces on the board keep their entry, with its height shrunk to 0.
  const waiting = (from = 0) =>
    list.getScrollviewDatas<DebrisEntry>().findIndex(({ height }, i) => i >= from && height > 1);

  const [{ id }] = list.getScrollviewDatas<DebrisEntry>();
  // Dropped off the board, so the piece goes back and its place opens again.
  drag(list.getNodeItemByIndex(0)!.worldPosition, { x: 5, y: 5 });
  expect(waiting()).toBe(0);
  expect(puzzleHelper.getDebris(id)).toBeUndefined();

  // What is covered would be lost.
  const below = puzzleCfgMgr.getDebrisDestPos(idAt(3, 4));
  // Without the piece that belongs there, both drops on that cell are wrong. The second covers the
  // first, which must return to the list.
  const wrong = list.getScrollviewDatas<DebrisEntry>().filter((entry) => entry.id !== idAt(3, 4));
  for (const entry of wrong.slice(0, 2)) {
    const place = list.getScrollviewDatas<DebrisEntry>().indexOf(entry);
    drag(list.getNodeItemByIndex(place)!.worldPosition, board(below));
  }
  expect(wrong.slice(0, 2).map((entry) => Boolean(puzzleHelper.getDebris(entry.id)))).toEqual([false, true]);
  // Puts the remaining wrong piece back, so that the loop starts with a full list.
  drag(board(below), list.node.worldPosition);

  for (let left = list.getScrollviewDatas().length; left > 0; left--) {
    // The first one comes last: where the others' places have closed, its lower half must still be its own.
    const place = Math.max(waiting(), waiting(waiting() + 1));
    const entry = list.getScrollviewDatas<DebrisEntry>()[place];
    const { x, y } = list.getNodeItemByIndex(place)!.worldPosition;
    drag({ x, y: y - 50 }, board(puzzleCfgMgr.getDebrisDestPos(entry.id)));
    // After the last piece the page may already be gone along with its records, so a missing one
    // passes.
    expect(puzzleHelper.getDebris(entry.id)?.isRight ?? true).toBe(true);
  }
  await opened(`${FOLDER}puzzleSucc`);
  expect(puzzleHelper.getState(activityId).bestMap![GROUP]).toBeLessThan(900_000);
  expect(ReminderProxy.getReminderCount(Red.puzzleTaskByIndex, { activityId, puzzleIndex: 0 })).toBe(1);
});

test('the result names the place in the ranking, also where a better time is from another festival', async () => {
  const [first, second] = ActivityHelper.getActivitysInfoByType(ActivityType.puzzle).map((one) => one.activityId);
  // A better time from the other festival, which must not push the player to a place of its own
  // beside the 60 seconds made below.
  demo
    .player('tester')
    .changeUser({ activityData: { [`${ActivityType.puzzle}-${first}`]: { bestMap: { [GROUP]: 43_000 } } } });
  const began = Date.now();
  await new Promise<void>((done) => puzzleHelper.sendStartPuzzle(second, GROUP, done, done));
  // Moves the clock on by a minute, so that the 60 000 ms reported as the result have passed since
  // the start.
  vi.useFakeTimers({ toFake: ['Date'], now: began + 60_000 });
  const { result } = await new Promise<{ result: PuzzleResult }>((done, failed) =>
    puzzleHelper.sendEndPuzzle(second, GROUP, 60_000, done, () => failed()),
  );
  const { rank } = await new Promise<RankListResult>((done) => getLocalRankList({ type: RankType.jigsaw1 }, done));
  vi.useRealTimers();
  expect([result.rank, rank]).toEqual([2, 2]);
});

// A rank of 0 says that there is no place; a result without any rank, as after a lost answer,
// leaves the notice out.
test.each([
  [{ bestTime: 41_020, rank: 0 }, true],
  [{}, false],
])('the result %j says that there is no place: %s', async (told, isSaid) => {
  await stage(`${FOLDER}puzzleSucc`);
  const result = await open(`${FOLDER}puzzleSucc`, 'Canvas', (node) =>
    node.getComponent(puzzleSucc)!.setData({ curTime: 60_000, ...told }),
  );
  expect(result.findDescendant('_noRank')!.active).toBe(isSaid);
});

test('attempts come back when the player returns on another day', async () => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.puzzle)!;
  const start = () => new Promise<void>((done) => puzzleHelper.sendStartPuzzle(activityId, GROUP, done, done));
  // Uses up all attempts first, so that a full count afterwards can't be left over from before.
  while (puzzleHelper.getLeaveTimes(activityId, 0) > 0) await start();

  // The login happens while the clock is a day ahead; the count is then read with the real clock
  // back.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 86_400_000 });
  await login();
  vi.useRealTimers();
  expect(puzzleHelper.getLeaveTimes(activityId, 0)).toBe(puzzleCfgMgr.getPuzzleDayTimes(GROUP));
});

test('who taps on at the result begins no further attempt', async () => {
  await stage(`${FOLDER}puzzleActivity`, `${FOLDER}puzzleSucc`);
  // With no attempts left, a tap that gets through to the start button ends in the tooltip, where
  // the spy can count it.
  vi.spyOn(puzzleHelper, 'getLeaveTimes').mockReturnValue(0);
  const refused = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.puzzle)!;
  const page = await open(`${FOLDER}puzzleActivity`, 'Canvas', (node) =>
    node.getComponent(puzzleActivity)!.setActivityId(activityId),
  );
  await open(`${FOLDER}puzzleSucc`, 'Canvas', (node) => node.getComponent(puzzleSucc)!.setData({ curTime: 60_000 }));
  expect(tapOn(page.findDescendant('_btnStart')!, refused)).toEqual([0, 0, 1]);
});
