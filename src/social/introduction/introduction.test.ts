/*
 * Drives the boards of a unit's introduction through taps and scroll events on staged prefabs,
 * while the demo server answers. `request` is only watched, so calls still go out and `asked` can
 * list what was sent; the toast is replaced, and `told` gives the text keys it would have shown.
 * Both records are emptied before each test, whereas the login is shared. The rules for sharing,
 * the spacing of flying comments and the radar chart are checked by calling their code directly.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { Graphics, Node, ScrollEvent, tap } from '@/engine';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { heroIntroductionChatPrefab } from './heroIntroductionChatPrefab';
import { heroIntroductionRadar } from './heroIntroductionRadar';
import { isEquipped, obstacleTo } from './sharing';

const FOLDER = 'mainScene/prefabs/heroIntroduction/';
const UNIT = { id: 23401 };

await useDemo();
/**
 * The `!` lets a node without a `Diza` fail right here.
 */
const ui = (screen: Node): Record<string, Node> => screen.getComponent(Diza)!.$ui;
const request = vi.spyOn(Invoke.Net, 'request');
const asked = (action: string) =>
  request.mock.calls.filter(([route]) => route === `game.heroStrategyHandler.${action}`).map(([, data]) => data);
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
const told = () => toast.mock.calls.map(([key]) => key);

beforeAll(() => login());
beforeEach(() => {
  request.mockClear();
  toast.mockClear();
});

/**
 * Resolves once the first page is in the list's data; the row nodes may still need a `run` before
 * they can be tapped.
 */
async function openBoard(name: string): Promise<Node> {
  await stage(FOLDER + name);
  const board = await open(FOLDER + name, 'Canvas', (node) =>
    (node.getComponent(name) as unknown as { setData(unit: object): void }).setData(UNIT),
  );
  await vi.waitFor(() => expect(listed(board).length).toBeGreaterThan(0));
  return board;
}
const listed = (board: Node) => ui(board)._scrollview.$ScrollViewE.getScrollviewDatas<{ hot: boolean; new: boolean }>();

test('the board loads on at its end, once for each page, and begins anew after a comment', async () => {
  const board = await openBoard('heroIntroductionCommentPrefab');
  // The most liked entry comes first, the newest one second, and ordinary ones follow.
  expect(listed(board).slice(0, 3)).toMatchObject([
    { hot: true, new: false },
    { new: true },
    { hot: false, new: false },
  ]);
  const pull = () => ui(board)._scrollview.emit(ScrollEvent.BounceBottom);
  // Two pulls before any answer has come may send only one request for page 2.
  pull();
  pull();
  await vi.waitFor(() => expect(listed(board)).toHaveLength(12));
  // The 12 entries are a full page of 10 and a short one of 2, so the end is reached and this pull
  // must ask for nothing.
  pull();
  expect(asked('commentList')).toEqual([1, 2].map((page) => ({ heroId: UNIT.id, page })));

  tap(ui(board)._btnWrite);
  const write = (text: string): void => {
    ui(board)._noticeEditbox.$EditBox.string = text;
    tap(ui(board)._btnSubmit);
  };
  // Neither the empty text nor the one of mere asterisks may reach the server, and each has its
  // own message.
  write('');
  write('***');
  expect([told(), asked('comment')]).toEqual([['7_varkon_36', '6_creatorole_10001'], []]);
  write('Fine unit');
  await vi.waitFor(() => expect(listed(board)[1]).toMatchObject({ content: 'Fine unit' }));
  // The comment made the board start again from page 1, so this pull has to fetch page 2 once
  // more: the 12 from before and the new one make 13.
  pull();
  await vi.waitFor(() => expect(listed(board)).toHaveLength(13));
});

test('a post is liked only once, be it in its details or in the list', async () => {
  const board = await openBoard('heroIntroductionFormationPrefab');
  // Gives the list a moment to make its rows, which `getNodeItemByIndex` needs.
  run(0.1);
  const row = ui(board)._scrollview.$ScrollViewE.getNodeItemByIndex(0)!;
  const likes = Number(ui(row)._likes.$Label.string);
  tap(ui(row)._btnDetail);
  run(0.1);
  const details = ui(ui(board)._details);
  tap(details._btnLike);
  await vi.waitFor(() => expect(details._likes.$Label.string).toBe(`${likes + 1}`));
  tap(details._btnReturn);
  // Going back only redraws the list, so the row must already know of the like given in the
  // details.
  expect(ui(row)._likes.$Label.string).toBe(`${likes + 1}`);
  run(0.5);
  tap(ui(row)._btnLike);
  // The second like ends in a message, and a single request was sent for both taps.
  expect([told(), asked('battleTeamClickLike').length]).toEqual([['7_varkon_30'], 1]);
});

test.each([
  // what, changes to a complete team of the unit, what the player reads
  ['a complete team of the unit can be shared', {}, null],
  ['one of four units can not', { heroIdAliasList: ['h_1', 'h_2', 'h_3', 'h_4', null] }, '7_varkon_41'],
  ['nor one without a ship', { techId: 0 }, '7_varkon_41'],
  ['nor one with a single robot, if there are more', { reinforceIdList: [1, null] }, '7_varkon_41'],
  ['nor one without the unit itself', { heroIdAliasList: ['h_2', 'h_3', 'h_4', 'h_5', 'h_6'] }, '7_varkon_44'],
])('%s', (_, change: Partial<SavedQueue>, obstacle) => {
  // The unit itself has to be `h_1`: the last case above leaves out just that one and is told so.
  const team: SavedQueue = { heroIdAliasList: ['h_1', 'h_2', 'h_3', 'h_4', 'h_5'], techId: 1, tacticsType: 1 };
  const pairs = { reinforceIdList: [1, 2], exSkillList: [1, 2] };
  // `change` is spread last, so each case spoils one part of a team that is otherwise complete.
  expect(obstacleTo({ ...team, ...pairs, ...change }, UNIT.id)).toBe(obstacle);
});

test('a shared team needs no more than the player can send along', () => {
  const info = Invoke.userData.getUserInfo();
  const user = vi.spyOn(Invoke.userData, 'getUserInfo').mockReturnValue({
    ...info,
    reinforceCultivateData: { baseLevel: 1 },
    exSkillData: { exMap: { 1: { level: 1 }, 2: { process: 3 } } },
  });
  // One of each is enough for this player: in `exMap` only 1 has a level, while 2 has just a
  // `process`, so the empty second place is no obstacle.
  const pairs = { reinforceIdList: [1, null], exSkillList: [1, null] };
  const isComplete = isEquipped({ heroIdAliasList: [], techId: 1, tacticsType: 1, ...pairs });
  // Restored before the check, so that a failure doesn't leave the made-up player to the tests
  // after it.
  user.mockRestore();
  expect(isComplete).toBe(true);
});

test('only high players share line-ups', async () => {
  const board = await openBoard('heroIntroductionFormationPrefab');
  const share = () => {
    tap(ui(board)._btnRecommend);
    return ui(board)._share.active;
  };
  // A player who really rose would be told what that unlocks, and could touch nothing else.
  const level = vi.spyOn(Invoke.userData, 'getLevel').mockReturnValue(99);
  // The elements are evaluated in order, so the tap has happened by the time `told` reads the
  // messages.
  expect([share(), told()]).toEqual([false, ['7_varkon_35']]);
  level.mockReturnValue(100);
  expect(share()).toBe(true);
  level.mockRestore();
  // The board listens for this event, and 1 stands for its list layer.
  Invoke.Event.emit(EventKeyEnum.HEROINTRODUCTION_BACK, 1);
  expect(ui(board)._listLayer.active).toBe(true);
});

test('comments that fly by keep apart', async () => {
  await stage(`${FOLDER}heroIntroduction`);
  const screen = await open(`${FOLDER}heroIntroduction`, 'Canvas', (node) =>
    node.getComponent<Diza & { setData(unit: object): void }>('heroIntroduction')!.setData(UNIT),
  );
  // The heights below are asked for in one run, because each answer depends on those before it: 10
  // and 100 are granted, while 30 is moved to -10 and 90 to 50.
  const chat = ui(screen)._chat.getComponent<heroIntroductionChatPrefab>('heroIntroductionChatPrefab')!;
  // The strip is 300 high and uses 30 to 90 percent of that.
  expect([10, 30, 100, 90].map((wanted) => chat.bullets.nextHeight(wanted))).toEqual([10, -10, 100, 50]);
});

test('a chart has a corner for each value, the first one on top', () => {
  const node = new Node();
  const radar = node.addComponent(heroIntroductionRadar);
  Object.assign(radar, { side_count: 4, side_max_length: 100 });
  // Three values for four axes, so the last one counts as 0. At a length of 100, 140 reaches the
  // full 100 upwards, 70 reaches 50 to the left, and both zeros fall on the centre.
  radar.setRadar([140, 70, 0]);
  // `steps` holds the last drawing alone, although each setting above caused one, because
  // `drawRadar` clears first.
  const corners = node
    .getComponent(Graphics)!
    .drawing.steps.flatMap((step) => (step.kind === 'move' || step.kind === 'line' ? [[step.x, step.y]] : []));
  // Rounding removes the tiny remainders of sine and cosine, and adding 0 turns -0 into 0, which
  // `toEqual` would tell apart.
  expect(corners.map((corner) => corner.map((value) => Math.round(value) + 0))).toEqual([
    [0, 100],
    [-50, 0],
    [0, 0],
    [0, 0],
  ]);
});
