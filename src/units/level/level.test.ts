/*
 * Drives the level panel with simulated touches against a demo server, and checks which levels it
 * asks for and what the store and the panel show afterwards. openPanel sets the player's state on
 * the demo's side, pushes it and opens the panel for h_10; hold presses the button for a stretch
 * of time, and asked reads the levels out of the recorded requests. The player and the spy are
 * shared by the whole file, so the recorded calls are cleared before each case and each case sets
 * the state it needs.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap, touchInput } from '@/engine';
import { UnlockManager } from '@/player/UnlockManager';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import type { varkonHeroDataPrefab } from './varkonHeroDataPrefab';

const PANEL = 'mainScene/prefabs/varkonPrefab/varkonHeroDataPrefab';
const ENERGY = 4;

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
/**
 * The spy has no implementation of its own, so requests still go out and get their answer.
 */
const request = vi.spyOn(Invoke.Net, 'request');
/** The levels that were asked for, request by request. */
const asked = (): unknown[] =>
  request.mock.calls
    .filter(([route]) => route === 'game.heroHandler.heroUpLevel')
    .map(([, data]) => (data as { addLevel: number }).addLevel);

/** Of 40 for each level that the unit has, the next ones cost so much. */
const energyFor = (level: number, levels: number): number =>
  Array.from({ length: levels }, (_, i) => 40 * (level + i)).reduce((a, b) => a + b, 0);

async function openPanel(
  state: Partial<Record<'level' | 'syncLevel' | 'steps' | 'star', number>>,
  energy: number,
): Promise<Node> {
  // The given state comes after the default step, so a case can replace it, as the one with steps
  // 8 does.
  player.changeBag({ heroMap: { h_10: { steps: 1, ...state } }, propMap: { [ENERGY]: { num: energy } } });
  await push(player, 'test', {});
  return open(PANEL, 'Canvas', (node) =>
    node.getComponent<varkonHeroDataPrefab>('varkonHeroDataPrefab')!.setData('h_10'),
  );
}

/**
 * With 0 seconds this is a tap, since the release comes before the panel's half second for a hold
 * is over.
 */
function hold(node: Node, seconds: number): void {
  touchInput.press(-1, node.worldPosition);
  run(seconds);
  touchInput.release(-1, node.worldPosition);
}

beforeAll(() => login());
beforeEach(async () => {
  request.mockClear();
  await stage(PANEL, 'public/prefabs/itemInfo/itemInfoOtherPrefab');
});

// At level 25 three levels cost 40 * (25 + 26 + 27) = 3120, so with just that much a hold ends
// after three. At level 38 the first step's cap of 40 leaves two, although nine could be paid for.
// Either way the levels go out in a single request.
test.each([
  // what, level, levels' worth of energy, whether holding is open, seconds, the levels asked for
  ['a tap gains one level', 25, 9, true, 0, [1]],
  ['so does a touch that is too short for a hold', 25, 9, true, 0.3, [1]],
  ['a hold goes on until the cap of the step', 38, 9, true, 3, [2]],
  ['or until there is nothing left to pay with', 25, 3, true, 3, [3]],
  ['as long as holding is not open it gains one level', 25, 9, false, 2, [1]],
  ['without enough to pay with nothing is asked for', 25, 0, true, 0, []],
])('%s', async (_, level, affordable, isOpen, seconds, expected) => {
  const unlocked = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(isOpen);
  const panel = await openPanel({ level }, energyFor(level, affordable));
  hold(nodeOf(panel, '_btn_upgrade'), seconds);
  expect(asked()).toEqual(expected);
  const gained = expected.reduce((a, b) => a + b, 0);
  // The store gets the new level only with the server's answer, so this has to wait.
  await vi.waitFor(() => expect(Invoke.heroData.getDataByIdAlias('h_10')?.level).toBe(level + gained));
  // The spy sits on the shared instance, so its fixed answer would otherwise last into later
  // cases.
  unlocked.mockRestore();
});

test('a hold ends with the unit that it was for, which keeps what it has gained', async () => {
  const panel = await openPanel({ level: 25 }, energyFor(25, 9));
  const view = panel.getComponent<varkonHeroDataPrefab>('varkonHeroDataPrefab')!;
  const other = Invoke.heroData.getDataByIdAlias('h_9')!.level;
  const button = nodeOf(panel, '_btn_upgrade').worldPosition;
  touchInput.press(-1, button);
  // The hold begins at 0.5 seconds and gains at 0.6 and 0.7, which makes the two levels expected
  // below.
  run(0.75);
  // The change of unit itself sends the request for h_10, while the finger is still down. The
  // second that follows and the release must add nothing, neither a request nor a level for h_9.
  view.setData('h_9');
  run(1);
  touchInput.release(-1, button);
  expect(asked()).toEqual([2]);
  await vi.waitFor(() => expect(Invoke.heroData.getDataByIdAlias('h_10')?.level).toBe(27));
  expect(view.selectHeroInfo).toMatchObject({ idAlias: 'h_9', level: other });
});

// The refusal has to be arranged before the hold, whereas the line is dropped after it, when the
// request is already on its way.
test.each([
  ['a refusal', () => demo.disturb('game.heroHandler.heroUpLevel', { code: 500, times: 1 }), () => {}],
  ['a lost line', () => {}, () => demo.drop()],
])('after %s the levels of a hold are taken back, and the next press counts', async (_, before, after) => {
  const panel = await openPanel({ level: 25 }, energyFor(25, 5));
  const levelShown = () => panel.getComponent<varkonHeroDataPrefab>('varkonHeroDataPrefab')!.selectHeroInfo?.level;
  before();
  hold(nodeOf(panel, '_btn_upgrade'), 3);
  // The panel runs ahead of the store here: all five levels are paid for and shown before any
  // answer has come.
  expect(levelShown()).toBe(30);
  after();
  // The login is awaited too, because the next press needs a working line for its request.
  await vi.waitFor(() => expect([Invoke.Net.isLogin(), levelShown()]).toEqual([true, 25]));
  hold(nodeOf(panel, '_btn_upgrade'), 0);
  await vi.waitFor(() => expect(Invoke.heroData.getDataByIdAlias('h_10')?.level).toBe(26));
});

// Both units have level 40 of their own. Without a slot that is the cap of the first step, so a
// breakthrough is offered; in a slot only the shared level counts, and 230 is below 240, which
// leads to the sync screen.
test.each([
  ['at a cap', { level: 40 }, 'Lv.40/40', '_btn_break'],
  ['in a slot, past all levels of its own stars,', { level: 40, syncLevel: 230 }, 'Lv.230/240', '_btn_gotoSync'],
])('%s the panel offers what leads on', async (_, state, level, expected) => {
  const panel = await openPanel(state, 1000);
  const shown = ['_btn_upgrade', '_btn_break', '_btn_upStar', '_btn_gotoSync', '_txt_levelMax'].filter(
    (name) => nodeOf(panel, name).active,
  );
  expect([nodeOf(panel, '_txt_level').$Label.string, shown]).toEqual([level, [expected]]);
});

test('a breakthrough promises no more levels than the shared one then allows', async () => {
  const popup = 'mainScene/prefabs/CardDetails/cardProperty/card_step_up';
  // The setup before each case stages the panel and the item info only, so this popup has to be
  // added.
  await stage(popup);
  player.changeUser({ heroSyncData: { syncMinLevel: 105 } });
  const panel = await openPanel({ level: 180, syncLevel: 0, steps: 8, star: 11 }, 0);
  // The button opens this popup only if wayOn answers "step", so level 180 must still be below the
  // cap of the star.
  tap(nodeOf(panel, '_btn_break'));
  const step = await opened(popup);
  expect(['_labLevel', '_labLevelNew'].map((name) => nodeOf(step, name).$Label.string)).toEqual(['Lv.180', 'Lv.185']);
});
