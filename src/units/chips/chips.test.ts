/*
 * Plays the chip screens through against a demo player: details, taking apart, combining, raising
 * stars, choosing skills and recasting. A test usually changes the player's bag, pushes the
 * change, opens a screen with its data and taps its nodes by name. It then checks the client's
 * chip data, the nodes or the last toast. Answers arrive asynchronously, so results of requests
 * are awaited with `vi.waitFor` or by waiting for the next screen.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { ParentMode } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { type Component, type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { ChipRecord } from '@/units/gear/chipData';
import { ChipUse } from './cardChipDetailsPrefab';
import { pickMaterials } from './compound/materials';

const FOLDER = 'mainScene/prefabs/CardDetails/cardChip/';
const DETAILS = 'public/prefabs/cardChipDetailsPrefab';
const RESOLVE = 'public/prefabs/cardChipResolvePrefab';
const CONFIRM = 'public/prefabs/Confirm';
const SCREENS = ['cardChipCompoundPrefab', 'cardChipCompoundFailPrefab', 'cardChipCompoundPickOnPrefab'];
const GROWTH = ['chipDevelop', 'chipUpStarSucc', 'chipUpStarSelectSkill', 'chipUpStarSelectCpSkill'];
const RECAST = ['cardChipRecasePrefab', 'cardChipLuckyRecaseSelect', 'cardChipLuckyRecasePrefab'];

const demo = await useDemo();
const player = demo.player('tester', 1);
/**
 * The stub keeps messages off the stage and records their keys, which is how the tests see that a
 * tap was refused.
 */
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
const part = (node: Node, name: string): Node => node.getComponent(Diza)!.$ui[name];
/**
 * The `!` only quiets the type: a chip that is gone gives null, and the test of taking apart
 * relies on that.
 */
const chip = (idAlias: string): ChipRecord => Invoke.chipData.getDataByIdAlias(idAlias)!;
const cells = (node: Node, list: string): Node[] => [...part(node, list).$ScrollViewE.getCellMap().values()];

/** Opens a screen with its data, by the component of the same name. */
const openWith = (path: string, ...data: unknown[]): Promise<Node> =>
  open(path, 'Canvas' satisfies ParentMode, (node) => {
    // The last part of the path is also the component's name:
    // `mainScene/prefabs/CardDetails/cardChip/chipDevelop` gives `chipDevelop`. Without data
    // `setData` is not called at all.
    const name = path.slice(path.lastIndexOf('/') + 1);
    if (data.length) node.getComponent<Component & { setData(...data: unknown[]): void }>(name)!.setData(...data);
  });

beforeAll(() => login());
beforeEach(async () => {
  // Forgets the calls of the test before but keeps the stub itself, so `toHaveBeenLastCalledWith`
  // can't match an old toast.
  toast.mockClear();
  await stage(DETAILS, RESOLVE, CONFIRM, ...[...SCREENS, ...GROWTH, ...RECAST].map((name) => FOLDER + name));
});
afterEach(() => {
  // Spying on a method that is already spied on returns the same spy, so this brings the real
  // `Math.random` back; where a test set none, a spy is made and removed at once.
  vi.spyOn(Math, 'random').mockRestore();
});

// Each row holds a title, the chip's key, further details for the popup and the names of the
// buttons expected, in the order of the nodes.
test.each([
  ['a worn one to develop', 'c_6202', { userType: ChipUse.worn }, ['_btn_unload', '_btn_changeChip', '_btnDevelop']],
  [
    'a worn one to combine',
    'c_6002',
    { userType: ChipUse.worn },
    ['_btn_unload', '_btn_changeChip', '_btn_up', '_btn_compoound'],
  ],
  ['a spare one', 'c_6001', { userType: ChipUse.spare }, ['_btn_unwear', '_btn_wear']],
  ['one that is only looked at', 'c_6001', {}, []],
  ['one of a trial unit', 'c_6002', { userType: ChipUse.worn, heroInfo: { c_isTry: true } }, []],
])('the details offer what can be done with a chip: %s', async (_, idAlias, details, buttons) => {
  const popup = await openWith(DETAILS, { chipData: { idAlias }, ...details });
  const shown = part(popup, '_buttons').children.filter(({ activeInHierarchy }) => activeInHierarchy);
  expect(shown.map(({ name }) => name)).toEqual(buttons);
  // The lock goes with the other buttons: where nothing can be done with the chip, it can't be
  // locked either.
  expect(part(popup, '_btn_lock').active).toBe(buttons.length > 0);
});

test('a chip that is taken apart closes its details, and what it gives is shown', async () => {
  // Works on a copy under a key of its own, so that `c_6001`, which other tests use, is not the
  // one taken apart.
  player.changeBag({ chipMap: { c_old: { ...player.data.bagData.chipMap.c_6001, idAlias: 'c_old' } } });
  await push(player, 'test', {});
  const details = await openWith(DETAILS, { chipData: { idAlias: 'c_old' }, userType: ChipUse.spare });
  tap(part(details, '_btn_unwear'));
  const dialog = await opened(RESOLVE);
  tap(part(dialog, '_btnSure'));
  await vi.waitFor(() => expect([dialog.isValid, details.isValid, chip('c_old')]).toEqual([false, false, null]));
});

test('equal chips are put together; a failure leaves something and brings research on', async () => {
  const screen = await openWith(`${FOLDER}cardChipCompoundPrefab`);
  tap(part(screen, '_btnCompound'));
  expect(toast).toHaveBeenLastCalledWith('com_tips3');

  tap(part(screen, '_btnOneKey'));
  const slot = (i: number): number => part(screen, `_chipIconPrefab${i}`).$chipIconPrefab.getItemId();
  // One tap fills the four slots for materials with chips of kind 6001; the fifth still has id 0.
  expect([0, 1, 2, 3, 4].map(slot)).toEqual([6001, 6001, 6001, 6001, 0]);

  // A chip of another kind does not fit.
  tap(part(screen, '_chipIconPrefab0'));
  const picks = await opened(`${FOLDER}cardChipCompoundPickOnPrefab`);
  run(0.1);
  // The first cell holds a chip of another kind, the second one of kind 6001; the node that takes
  // the tap is the first child of its cell.
  const [other, equal] = cells(picks, '_items').map((cell) => cell.children[0]);
  tap(other);
  expect(toast).toHaveBeenLastCalledWith('com_tips2');
  tap(equal);
  // Nor does one that is locked before the choice is confirmed.
  player.changeBag({ chipMap: { c_6013: { lock: 1 } } });
  await push(player, 'test', {});
  tap(part(picks, '_btnSure'));
  // Of the four filled slots two are left, and they close up to the front instead of leaving gaps.
  expect([0, 1, 2, 3].map(slot)).toEqual([6001, 6001, 0, 0]);

  // A roll this close to 1 misses the chance of success, so the screen of the failure must open.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  tap(part(screen, '_btnCompound'));
  await opened(`${FOLDER}cardChipCompoundFailPrefab`);
  expect([slot(0), part(screen, '_txt_costExp').$Label.string]).toEqual([0, '75/100']);
  expect(Invoke.chipData.getDatasById(6001)).toHaveLength(2);
});

test('those that were recast well are not chosen at a touch while there are others, nor those whose recast waits', async () => {
  player.gain([{ id: 6001, num: 6 }]);
  await push(player, 'test', {});
  // Takes the first two of the present choice, which would be chosen again if their new skills
  // made no difference. The six chips gained above see to it that there are others to choose.
  const [recast, waiting] = pickMaterials().map(({ idAlias }) => idAlias);
  const [skill, skillLevArr] = [[6104], [4]];
  const chipMap = {
    [recast]: { skill, skillLevArr },
    [waiting]: { reloadSkill: skill, reloadSkillLevArr: skillLevArr },
  };
  player.changeBag({ chipMap });
  await push(player, 'test', {});
  expect(pickMaterials().filter(({ idAlias }) => idAlias === recast || idAlias === waiting)).toEqual([]);
});

test('a star opens a skill, and the player is led to its choice', async () => {
  // Sets the chip back to kind 6201, so that the star makes it 6202, the kind expected at the end.
  player.changeBag({ chipMap: { c_6202: { id: 6201 } } });
  await push(player, 'test', {});
  const screen = await openWith(`${FOLDER}chipDevelop`, { idAlias: 'c_6202' });
  tap(part(screen, '_btnUpStar'));
  const result = await opened(`${FOLDER}chipUpStarSucc`);
  expect(part(result, '_labNotice').$i18nLabel.string).toBe('5_chip_16');
  tap(part(result, '_mask'));

  const choice = await opened(`${FOLDER}chipUpStarSelectSkill`);
  // Choosing the newly opened skill is free, unlike changing a choice made earlier, which the next
  // test shows with its cost.
  expect(part(choice, '_cost').active).toBe(false);
  tap(part(choice, '_btnSure'));
  tap(part(await opened(CONFIRM), '_btnR'));
  await vi.waitFor(() => expect(choice.isValid).toBe(false));
  expect([chip('c_6202').id, chip('c_6202').primarySkill2]).toEqual([6202, 6302]);
});

test('the types of both primary skills decide between which combined skills the player chooses', async () => {
  const skills = { id: 6203, primarySkill: 6304, primarySkill2: 6303, cpSkill: 6325 } as const;
  player.changeBag({ chipMap: { c_6202: skills } });
  await push(player, 'test', {});
  const choice = await openWith(`${FOLDER}chipUpStarSelectCpSkill`, {
    idAlias: 'c_6202',
    selectPrimaryType: 'cpSkill',
  });
  // The chip has 6325 already, so only 6326 is offered.
  expect(part(choice, '_items').$ScrollViewE.getScrollviewDatas()).toEqual([6326]);
  expect([part(choice, '_cost').active, part(choice, '_labSure').$i18nLabel.string]).toEqual([true, '5_chip_20']);
});

test('recast skills wait until the player keeps them; luck gives the one that is wished for', async () => {
  const before = chip('c_6004').skill;
  const screen = await openWith(`${FOLDER}cardChipRecasePrefab`, chip('c_6004'), null);
  expect(part(screen, '_btnSave').active).toBe(false);
  // With every roll at 0 both skills come out as 6101, which makes the result predictable.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  tap(part(screen, '_btnRecast'));
  await vi.waitFor(() => expect(part(screen, '_btnSave').active).toBe(true));
  // The roll lies in `reloadSkill` while `skill` is unchanged; only saving moves it over.
  expect([chip('c_6004').skill, chip('c_6004').reloadSkill]).toEqual([before, [6101, 6101]]);
  run(0.1);
  tap(part(screen, '_btnSave'));
  await vi.waitFor(() => expect(chip('c_6004').skill).toEqual([6101, 6101]));

  // Leaves a second roll of 6101 and 6101 waiting, unsaved, while luck changes the chip's own
  // skills below.
  tap(part(screen, '_btnRecast'));
  await vi.waitFor(() => expect(part(screen, '_btnSave').active).toBe(true));
  tap(part(screen, '_btnLucky'));
  const places = await opened(`${FOLDER}cardChipLuckyRecaseSelect`);
  tap(part(places, '_btnChoose1'));
  const choice = await opened(`${FOLDER}cardChipLuckyRecasePrefab`);
  tap(part(choice, '_btnSure'));
  // Without a wished skill the tap only brings a toast, and the same screen can still be used.
  expect(toast).toHaveBeenLastCalledWith('1_cardChipCompound_10053');
  run(0.1);
  tap(cells(choice, '_items')[0].children[0]);
  tap(part(choice, '_btnSure'));
  // `_btnChoose1` stands for index 1, so the first skill stays 6101 and the second becomes the
  // wished 6106.
  await vi.waitFor(() => expect(chip('c_6004').skill).toEqual([6101, 6106]));

  // The recast from before would take it away again, also the next day.
  places.destroy();
  // Logging in as someone else and back again checks that the waiting roll outlasts the session.
  await login('other');
  await login();
  run(0.1);
  tap(part(screen, '_btnSave'));
  // Saving asks first this time, because the older roll replaces the lucky 6106 with 6101.
  tap(part(await opened(CONFIRM), '_btnR'));
  await vi.waitFor(() => expect(chip('c_6004').skill).toEqual([6101, 6101]));
});

test('no luck goes into a skill that the chip has there already', async () => {
  player.changeBag({ chipMap: { c_6004: { skill: [6101, 6106], skillLevArr: [1, 5] } } });
  await push(player, 'test', {});
  // The 1 is the index of the skill to replace, here 6106. The first cell offers just that skill,
  // as in the test before, so the choice would change nothing and is refused.
  const choice = await openWith(`${FOLDER}cardChipLuckyRecasePrefab`, chip('c_6004'), 1);
  run(0.1);
  tap(cells(choice, '_items')[0].children[0]);
  tap(part(choice, '_btnSure'));
  expect(toast).toHaveBeenLastCalledWith('chip_hasSkill');
});
