/*
 * Plays the gear panel of a unit through taps as a demo player and checks the stored records, the
 * nodes and the toasts afterwards. One login and one player serve the whole run, so changes to the
 * bag or the user can carry over into later tests, while the stage and the toast spy's calls are
 * renewed before each. Where a test alters the player, it awaits a push before it opens the panel
 * or reads the unit.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { cardHelper } from '@/units/data/cardHelper';
import type { varkonHeroEquipPrefab } from './varkonHeroEquipPrefab';

const PANEL = 'mainScene/prefabs/varkonPrefab/varkonHeroEquipPrefab';

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
/**
 * Reads the data and not the panel: the number of worn pieces, then the slots of the worn chips. A
 * result of [4, [0]] is four pieces and a single chip in slot 0.
 */
const worn = (idAlias: string) => {
  const { wearEquipMap, wearChipMap } = Invoke.heroData.getDataByIdAlias(idAlias)!;
  return [Object.keys(wearEquipMap).length, Object.values(wearChipMap).map(({ pos }) => pos)];
};

const openPanel = (idAlias: string): Promise<Node> =>
  open(PANEL, 'Canvas', (node) => node.getComponent<varkonHeroEquipPrefab>('varkonHeroEquipPrefab')!.setData(idAlias));

beforeAll(() => login());
beforeEach(async () => {
  toast.mockClear();
  await stage(PANEL);
});

test('one touch has a unit wear the best, except chips in closed slots; another takes all off', async () => {
  // Its level opens one of both slots.
  player.changeBag({ heroMap: { h_8: { level: 40, star: 4 } } });
  await push(player, 'test', {});
  const panel = await openPanel('h_8');
  tap(nodeOf(panel, '_btn_oneWear'));
  // The records change only some time after the tap, so the expectation is retried until it holds.
  await vi.waitFor(() => expect(worn('h_8')).toEqual([4, [0]]));

  panel.getComponent<varkonHeroEquipPrefab>('varkonHeroEquipPrefab')!.setData('h_8');
  run(0.1);
  // With all four places filled and nothing better free, shouldDress turns false and the two
  // buttons swap.
  expect(nodeOf(panel, '_btn_oneWear').active).toBe(false);
  tap(nodeOf(panel, '_btn_oneUnWear'));
  await vi.waitFor(() => expect(worn('h_8')).toEqual([0, []]));
});

test('a chip that the unit is too weak for since a reset can be taken off, but gives way to no other', async () => {
  const [free] = Invoke.chipData.getDatas().filter(({ toHeroIdAlias }) => !toHeroIdAlias);
  player.changeBag({ heroMap: { h_8: { level: 1, wearChipMap: { 0: { pos: 0, idAlias: free.idAlias } } } } });
  await push(player, 'test', {});
  // Slot 0 is closed at level 1, and closed slots are left out before chips are compared, so even
  // a stronger free chip yields no pick.
  expect(cardHelper.getHeroBestChip(Invoke.heroData.getDataByIdAlias('h_8')!)).toEqual([]);
  tap(nodeOf(await openPanel('h_8'), '_btn_chip1'));
  // The chip worn in slot 0 makes the closed slot touchable, so openChip passes the branch that
  // would show the toast.
  expect(toast).not.toHaveBeenCalled();
});

test('a closed slot says when it opens', async () => {
  const panel = await openPanel('h_11');
  tap(nodeOf(panel, '_btn_chip2'));
  // The second slot has index 1, and openChip adds 1 to form the label's key.
  expect(toast).toHaveBeenCalledWith('chipunlockdesc2');
});

test('the place for a driver comes with the panel, wherever that stands', async () => {
  await stage(PANEL, 'mainScene/prefabs/pilotPrefab/pilotItemPrefab');
  const place = nodeOf(await openPanel('h_1'), '_pilotItemPrefab');
  const driver = await vi.waitUntil(() => place.children[0]);
  run(0.1);
  expect(nodeOf(driver, '_img_add').active).toBe(true);
});

// Each row holds the word for the title, the end of the path of the screen that must stay shut,
// and the way to the button.
test.each([
  ['robot', 'pibroSelect', (panel: Node) => nodeOf(nodeOf(panel, '_companions'), '_btnPibro')],
  ['chip', 'cardWearChipPrefab', (panel: Node) => nodeOf(panel, '_btn_chip1')],
])('a unit on trial takes no %s along', async (_, choice, button) => {
  const hero = { ...Invoke.heroData.getDataByIdAlias('h_2')!, idAlias: 'try_2' };
  const endTime = Invoke.userData.getServerTime() + 60_000;
  player.changeUser({ rentHeroData: { try_2: { hero, endTime, battles: {} } } });
  await push(player, 'test', {});
  const panel = await openPanel('h_2');
  // Spied on only once the panel is open, so that the panel's own loading does not count.
  const load = vi.spyOn(Invoke.Loader, 'loadPrefab');
  const isOffered = (unit: string): boolean => {
    panel.getComponent<varkonHeroEquipPrefab>('varkonHeroEquipPrefab')!.setData(unit);
    tap(button(panel));
    // The calls add up over both units, so the unit on trial has to come first: after h_2 has
    // opened the screen, the answer would be true for either.
    return load.mock.calls.some(([path]) => path.endsWith(choice));
  };
  expect(['try_2', 'h_2'].map(isOffered)).toEqual([false, true]);
});
