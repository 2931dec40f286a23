/*
 * Plays through the magician trial with demo data: a boss fight from choice to victory, the
 * reminder for sweeps, and the sweep screen with its costs. Screens are opened on a stage set up
 * before each test, tapped by node name, and checked through the helper's numbers. The expected
 * figures rest on the demo player's record.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { pveMagicianTrialHelper as trial } from './pveMagicianTrialHelper';

const TRIAL = 'mainScene/prefabs/pveMagicianTrial/pveMagicianTrial';
const SWEEP = `${TRIAL}Sweep`;

await useDemo();
beforeAll(() => login());
beforeEach(() => stage(TRIAL, SWEEP));
// Puts the real `goEmbattle`, toast and reward display back, so that no stub reaches the next
// test.
afterEach(() => vi.restoreAllMocks());

const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};
const rowOf = (screen: Node, list: string, index: number): Node => {
  run(0.1);
  return screen.findDescendant(list)!.$ScrollViewE.getNodeItemByIndex(index)!;
};

test('the chosen boss is fought on the floor behind the last victory', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const screen = await open(TRIAL, 'TopFullScreen');
  press(rowOf(screen, '_types', 1), '_itemBg');
  press(screen, '_btnChallenge');
  // The floor is 10 because 9 is the furthest won against boss 2 so far: `getFloorByType` gives
  // won + 1 while such a level exists.
  const pveSceneParam = { pveSubType: 2, pveFloor: 10 };
  expect(goEmbattle).toHaveBeenCalledWith(expect.objectContaining({ pveSceneParam }));

  const { start, end } = battleModes[BATTLE_SCENE.WIZARDTRIAL_BATTLE]!;
  const mapId = '101_2_10';
  start!({ pveSceneParam } as CurEmbattleParam, () => {});
  // `start` returns before its request is answered, so the battle is ended only once its map id is
  // known.
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.WIZARDTRIAL_BATTLE)).toBe(mapId));
  // The failure callback does nothing, so a refused request leaves the promise open and shows as a
  // timeout.
  const { bWin } = await new Promise<Settlement>((settled) =>
    end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
  );
  expect([bWin, trial.getFloorByType(2)]).toEqual([true, 11]);
});

test('sweeps, which all cost something, call until the player has looked at them', async () => {
  const isCalling = (): boolean => ReminderProxy.getReminderCount(Red.pveMagicianTrialNoticeByType) > 0;
  await stage(TRIAL, SWEEP, 'public/prefabs/ReminderBadge');
  const button = (await open(TRIAL, 'TopFullScreen')).findDescendant('_btnSweep')!;
  const isMarked = (): boolean | undefined => button.findDescendant('ReminderBadge')?.active;
  await vi.waitFor(() => expect([isCalling(), isMarked()]).toEqual([true, true]));
  (await open(SWEEP)).destroy();
  // Three sweeps are still left, so it is the visit to the screen that silenced the reminder, not
  // a lack of sweeps.
  expect([trial.getSweepBuyNum(1), isCalling()]).toEqual([3, false]);
  await vi.waitFor(() => expect(isMarked()).toBe(false));
});

test('sweeps begin with all that are left, and cost what is chosen', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const sweep = await open(SWEEP);
  const row = rowOf(sweep, '_rows', 0);
  // Two of five sweeps were used up, and the last boss was never beaten.
  expect([trial.getSweepBuyNum(1), trial.getSweepBuyNum(5), trial.sweepBuyNum]).toEqual([3, 0, 18]);
  press(row, '_btn_val_add');
  expect(trial.typeMap[1]).toBe(3);
  press(row, '_btn_val_sub');
  expect([row.findDescendant('_labSweep')!.$Label.string, trial.sweepBuyNum]).toEqual(['2', 17]);

  // The stub gives one count for whatever item is asked: 169 doesn't pay for the 17 sweeps chosen,
  // so the tap brings a toast and the screen stays.
  const owned = vi.spyOn(Invoke.Bag, 'getItemCount').mockReturnValue(169);
  press(sweep, '_btnR');
  expect([toast.mock.lastCall, sweep.isValid]).toEqual([['2_10055'], true]);
  owned.mockRestore();
  press(sweep, '_btnR');
  await vi.waitFor(() => expect(sweep.isValid).toBe(false));
  // Two of the three sweeps of boss 1 were spent and all of boss 2, yet the rewards are shown in a
  // single call.
  expect([show.mock.calls.length, trial.getSweepBuyNum(1), trial.getSweepBuyNum(2)]).toEqual([1, 1, 0]);
});
