/*
 * Checks the card floors at two levels. The first three tests call `deal`, `canGoOn` and
 * `turnCardRed` directly, two of them with a mocked state. The last plays a whole floor on the
 * real page, once for each kind of activity: choose, turn, find the big reward and move on. It
 * runs against the demo, so its steps build on each other and can't be reordered.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { asToastPrefab } from '@/player/asToastPrefab';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { activityNewTurnCardHelper } from './activityNewTurnCardHelper';
import { activityTurnCardHelper } from './activityTurnCardHelper';
import { deal } from './cards';
import { TurnCardPage } from './TurnCardPage';
import { canGoOn, turnCardRed } from './turnCardRed';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';
const SELECT = `${FOLDER}turnCard/atcSelectPrefab`;
const QUESTION = 'mainScene/prefabs/assemblingPrefab/asToastPrefab';
const REWARDS = 'public/prefabs/getItems';

await useDemo();
beforeAll(() => login());
// Otherwise the mocked getActivityData would go on feeding its fixed state to the tests after it.
afterEach(() => vi.restoreAllMocks());

test('cards that do not fill their floor are not dealt', () => {
  // Layout 1 has 18 cells around the centre (1 + 5 + 3 + 3 + 5 + 1), so 17 rewards leave one
  // empty. With 18, the centre makes it 19 cards.
  const groups = [{ id: 1, reward: { id: 2, num: 1 }, below: 17 }];
  expect(deal({ below: 1, groups })).toBeNull();
  expect(deal({ below: 1, groups: [{ ...groups[0], below: 18 }] })).toHaveLength(19);
});

test('the last floor is left only for one that still has a big reward to choose', () => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.turnCardActivity)!;
  const { id: floor, options } = activityTurnCardHelper.getFloors(activityId).at(-1)!;
  const goesOn = (left: number): boolean => {
    // All rewards but the first are used up, so that one alone decides: if it can be won 3 times
    // and `left` is 1, it counts as won twice.
    const won = Object.fromEntries(options.map(({ id, num }, i) => [id, i ? num : num - left]));
    const state = { floor, status: 1, bigRewardMap: { [floor]: won } };
    vi.spyOn(ActivityHelper, 'getActivityData').mockReturnValue(state);
    return canGoOn(activityTurnCardHelper, activityId);
  };
  expect([1, 0].map(goesOn)).toEqual([true, false]);
});

test('tickets call as long as there is a card for them', () => {
  const { activityId } = ActivityHelper.getActivityInfoByType(ActivityType.turnCardActivity)!;
  const last = activityTurnCardHelper.getFloors(activityId).at(-1)!;
  const { id: floor, options } = last;
  const cards = deal(last)!;
  const won = Object.fromEntries(options.map(({ id, num }) => [id, num]));
  const calls = (turned: number): boolean => {
    // `turnCardRed` only counts the positions, so any id will do for what the cards held.
    const cardReverseMap = { [floor]: Object.fromEntries(cards.slice(0, turned).map(({ position }) => [position, 1])) };
    // A reward is chosen and none is left on the last floor, which rules out the other two reasons
    // to call; only tickets and unturned cards remain.
    const state = { floor, status: 1, bigRewardId: options[0].id, bigRewardMap: { [floor]: won }, cardReverseMap };
    vi.spyOn(ActivityHelper, 'getActivityData').mockReturnValue(state);
    return turnCardRed(activityTurnCardHelper, activityId);
  };
  vi.spyOn(Invoke.Bag, 'getPropertyCount').mockReturnValue(1);
  expect([cards.length - 1, cards.length].map(calls)).toEqual([true, false]);
});

test.each([
  ['turnCard/activityTurnCardPrefab', ActivityType.turnCardActivity, activityTurnCardHelper],
  ['turnCardNew/activityNewTurnCardPrefab', ActivityType.newTurnCardActivity, activityNewTurnCardHelper],
] as const)('%s hides the chosen reward, and leads on once it is found', async (path, type, game) => {
  await stage(FOLDER + path, SELECT, REWARDS, QUESTION);
  const { activityId } = ActivityHelper.getActivityInfoByType(type)!;
  const node = await open(FOLDER + path, 'Canvas', (panel) =>
    panel.getComponent(TurnCardPage)!.setActivityId(activityId),
  );
  const { $ui } = node.getComponent(TurnCardPage)!;
  const card = (cell: number): Node => $ui._grid.children[cell];
  const isClosed = (cell: number): boolean => card(cell).getChildByName('_back')!.active;
  expect([isClosed(3), isClosed(17)]).toEqual([false, false]);

  // The centre has no item before the choice, so a tap on it opens the list of big rewards.
  tap(card(17));
  const select = await opened(SELECT);
  const option = select.getChildByName('_box')!.getChildByName('_options')!.$ScrollViewE.getNodeItemByIndex(1)!;
  tap(option.getChildByName('_qure')!);
  await vi.waitUntil(() => game.getChosen(activityId));
  run(0.1);
  expect([isClosed(3), isClosed(17), $ui._again.active]).toEqual([true, true, true]);

  // The big reward is the last of those that are left.
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  tap(card(3));
  // Comes while the first turn is still under way and has to be dropped.
  tap(card(8));
  await vi.waitUntil(() => game.isDone(activityId));
  // Who leaves sees the reward all the same.
  node.active = false;
  (await opened(REWARDS)).destroy();
  node.active = true;
  run(0.1);
  // Cell 3 is the first of layout 1 and so position 1. It being the only key proves that the tap
  // on cell 8 sent nothing.
  expect([Object.keys(game.getTurned(activityId)), isClosed(3), $ui._nextBtn.active]).toEqual([['1'], false, true]);
  expect($ui._again.active).toBe(false);

  tap($ui._nextBtn);
  tap((await opened(QUESTION)).getComponent(asToastPrefab)!.$ui._btnR);
  await vi.waitUntil(() => game.getFloor(activityId)?.id === 2);
  run(0.1);
  // Layout 1 has no card in cell 2, so an active one shows that the next floor was dealt. It lies
  // open because nothing is chosen there yet.
  expect([$ui._nextBtn.active, card(2).active, isClosed(2)]).toEqual([false, true, false]);
});
