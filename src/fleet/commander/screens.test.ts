/*
 * Plays the study screens against the demo server: each test sets the levels the player has
 * learnt, opens a screen, taps its nodes and reads the labels. Replies come asynchronously and are
 * awaited with waitFor or opened, while run moves the animations on. The tests cover the change
 * from knowledge to wheel, raising and resetting a commander, the material counters, and the order
 * in which camps open.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { commanderStudy } from './study/commanderStudy';
import { SLOTS } from './wheel/wheel';

const FOLDER = 'mainScene/prefabs/carrierPrefab/';
const KNOWLEDGE = `${FOLDER}commander/knowledgePrefab`;
const RESET = `${FOLDER}commander/commanderResetPrefab`;
const STUDY = `${FOLDER}commanderStudy/commanderStudy`;
const STUDY_RESET = `${FOLDER}commanderStudy/commanderStudyResetPrefab`;
const RETURNED = `${FOLDER}carrierTactics/carrierTacticsResetSuccPrefab`;

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const press = (screen: Node, name: string): void => tap(nodeOf(screen, name));
const text = (screen: Node, name: string): string => nodeOf(screen, name).$Label.string;
/**
 * Toasts are caught here and compared by their text key; the calls are cleared before each test.
 */
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();

/** The server tells what the player has learnt. */
const learnt = (knowledge: number[], camp: number[] = []): Promise<void> => {
  // Types count from 1 and missing ones become 0, so [2, 2] turns into levels 2, 2, 0, 0, 0, 0.
  // Only camp 1 gets levels; the other camps have no entry and count as 0.
  const levels = (all: number[]) => Object.fromEntries([0, 1, 2, 3, 4, 5].map((i) => [i + 1, all[i] ?? 0]));
  player.changeUser({
    commandKnowledgeData: { knowledgeTypeMap: levels(knowledge), commandTypeMap: { 1: levels(camp) } },
  });
  // The push brings the changed record to the client, so a test has to await it before relying on
  // the new levels.
  return push(player, 'test', {});
};

beforeAll(() => login());
beforeEach(async () => {
  toast.mockClear();
  await stage(KNOWLEDGE, RESET, STUDY, STUDY_RESET, RETURNED);
});

test('after the last knowledge the player goes on with the commanders', async () => {
  // 59 steps. Only the sixth type has a next level, so the screen selects it by itself and the
  // study button raises it without a choice first.
  await learnt([10, 10, 10, 10, 10, 9]);
  const screen = await open(KNOWLEDGE, 'TopFullScreen');
  await vi.waitFor(() => expect(text(screen, '_nowLevel')).toBe('59'));
  run(0.5);
  const wheel = nodeOf(screen, '_leftLayer');
  expect(wheel.active).toBe(false);
  press(screen, '_btnStudy');
  await vi.waitFor(() => expect(wheel.active).toBe(true));
  expect([nodeOf(screen, '_centerLayer').active, text(screen, '_nowLevel')]).toEqual([false, '60']);
  run(0.5);

  // From the third slot from the selected one all turn, and stand in their slots again.
  press(wheel, '_item3');
  run(0.6);
  // For each item, the index of the slot it stands in exactly, or -1 if it stopped between slots.
  // The expected result puts item i in slot (i + 3) % 5: item 0 in slot 3, item 2 in slot 0.
  const places = [0, 1, 2, 3, 4].map((i) =>
    SLOTS.findIndex(({ x, y }) => {
      const item = nodeOf(wheel, `_item${i}`);
      return item.x === x && item.y === y;
    }),
  );
  expect(places).toEqual([3, 4, 0, 1, 2]);
  expect(nodeOf(wheel, '_copies').children.some(({ active }) => active)).toBe(false);
});

test('a commander is raised, and starts anew for a part of what he has cost', async () => {
  // Five steps in camp 1, so the next one fills the round. getShownLevel() turns 6 of 6 into the
  // next level with no steps, which is why the label goes from 5 / 6 at Lv.0 to 0 / 6 at Lv.1.
  await learnt([10, 10, 10, 10, 10, 10], [1, 1, 1, 1, 1]);
  const screen = await open(KNOWLEDGE, 'TopFullScreen');
  const wheel = nodeOf(screen, '_leftLayer');
  await vi.waitFor(() => expect(wheel.active).toBe(true));
  run(0.5);
  expect([text(wheel, '_commanderLev'), text(wheel, '_levelPersent')]).toEqual(['Lv.0', '5 / 6']);
  press(wheel, '_btnStudy1');
  await vi.waitFor(() =>
    expect([text(wheel, '_commanderLev'), text(wheel, '_levelPersent')]).toEqual(['Lv.1', '0 / 6']),
  );
  (await opened(`${FOLDER}commander/commanderToastPrefab`)).destroy();

  // Counted before the reset, so the check at the end measures only what came back.
  const notes = player.count(42);
  press(wheel, '_resetBtn');
  const dialog = await opened(RESET);
  // Whether the player can pay is for the server to say.
  demo.disturb('game.commandKnowledgeHandler.resetCommand', { code: 2208, times: 1 });
  press(dialog, '_qure');
  await vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith('4_wish23'));
  // The refusal was set for one request only. The dialog has stayed open after it, so the same
  // button now succeeds.
  press(dialog, '_qure');
  await opened(RETURNED);
  // Six steps at 15 each cost 90, of which 80 percent, 72, come back.
  expect([text(wheel, '_commanderLev'), player.count(42) - notes]).toEqual(['Lv.0', 6 * 15 * 0.8]);
});

test('materials are counted for commanders who can still be raised', async () => {
  // Camp 1 is at its end, while the others have not begun. The counters are therefore hidden for
  // the first commander and appear once another is selected.
  await learnt(Array(6).fill(10), Array(6).fill(20));
  const screen = await open(KNOWLEDGE, 'TopFullScreen');
  const wheel = nodeOf(screen, '_leftLayer');
  const counted = () => ['_itemNumGold', '_itemNumDiamond'].map((name) => nodeOf(screen, name).active);
  await vi.waitFor(() => expect(text(wheel, '_levelPersent')).toBe('MAX'));
  run(0.5);
  expect(counted()).toEqual([false, false]);
  press(wheel, '_item1');
  run(0.6);
  expect(counted()).toEqual([true, true]);
});

test('camps open with the eighth level of the knowledge, and are raised in turn', async () => {
  // Six types at 8 make 48 steps, which is exactly eight rounds.
  await learnt([8, 8, 8, 8, 8, 8]);
  const knowledge = await open(KNOWLEDGE, 'TopFullScreen');
  await vi.waitFor(() => expect(text(knowledge, '_nowLevel')).toBe('48'));
  press(knowledge, '_btnCamps');
  const screen = await opened(STUDY);
  // 47 steps make only seven full rounds, so the camps are closed again. In camp 1 the third type
  // is the first to lag behind the first one, so its turn is next.
  await learnt([8, 8, 8, 8, 8, 7], [2, 2]);
  screen.getComponent<commanderStudy>('commanderStudy')!.updateUI();
  run(0.5);
  press(screen, '_study1');
  expect(toast).toHaveBeenLastCalledWith('4_SPACE11');
  // This raises the sixth knowledge, the only one behind, and the 48th step opens the camps. The
  // same button then raises type 3 of camp 1 from 0 to 1.
  press(screen, '_btnStudy');
  await vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith('4_knowledge8'));
  press(screen, '_study1');
  press(screen, '_btnStudy');
  await vi.waitFor(() => expect(Invoke.userData.getUserInfo().commandKnowledgeData!.commandTypeMap![1]![3]).toBe(1));
  press(screen, '_btnReset');
  press(await opened(STUDY_RESET), '_btn_qure');
  press(await opened(RETURNED), '_mask');
  press(screen, '_btnReset');
  press(await opened(STUDY_RESET), '_btn_qure');
  // The camp has just been reset, so there is nothing to give back. The toast is expected without
  // waiting, straight after the tap.
  expect(toast).toHaveBeenLastCalledWith('4_guild92');

  // The screen beneath has not seen all this.
  await learnt([9, 9, 8, 8, 8, 8]);
  // Removing the upper screen uncovers the knowledge screen, which fetches again: 9 + 9 + 4 * 8 =
  // 50 instead of the 48 it showed before.
  screen.destroy();
  await vi.waitFor(() => expect(text(knowledge, '_nowLevel')).toBe('50'));
});
