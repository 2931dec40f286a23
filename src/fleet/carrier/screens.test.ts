/*
 * Plays through the ship's screens as a player would: the tests open a prefab, tap its nodes and
 * compare what the screen, the client's data and the demo player then hold. The login and the demo
 * player are made once for all tests; before each one, the toast spy is cleared and the prefabs
 * are staged. A test that needs a certain stock sets it on the demo player and awaits `heard`
 * before it taps.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { announceMissed } from '@/net/missed';
import { UnlockManager } from '@/player/UnlockManager';
import { login, push } from '@/testing/login';
import { open, opened, run, stage, tapOn } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { DizaView } from '@/ui/screens/DizaView';
import { carrierHelper } from './core/carrierHelper';
import { captainSkinHelper } from './skin/captainSkinHelper';

const FOLDER = 'mainScene/prefabs/carrierPrefab/';
const CAPTAIN = `${FOLDER}carrierCaptain/carrierTeamCaptainPrefab`;
const TITLE_TASKS = `${FOLDER}meritoriousPeopleUp/meritoriousCaptainTaskListPrefab`;
const TACTICS = `${FOLDER}carrierTactics/`;
const SKINS = `${FOLDER}captainSkin/captainSkin`;
const FLOOR = `${FOLDER}carrierPage/carrierTeamDetailSkillPrefab`;
const LEARNT = `${FOLDER}carrierPage/carrierPageScienceSkillSuccPrefab`;
const SHOP = `${FOLDER}carrierPage/carrierScienceBuyPrefab`;
const PROMOTION = `${FOLDER}carrierCaptain/carrierTeamCaptainStepPrefab`;
const PROMOTED = `${FOLDER}carrierCaptain/carrierCaptainSuccPrefab`;
const LEVEL_UP = 'mainScene/prefabs/CardDetails/cardProperty/card_level_up';
const EXPLAINED = 'public/prefabs/itemInfo/itemInfoOtherPrefab';

const demo = await useDemo();
const player = demo.player('tester', 1);
/**
 * Awaited after the player's data have been changed directly, so that the client has had a push
 * before the test goes on.
 */
const heard = () => push(player, 'test', {});

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const press = (screen: Node, name: string): void => tap(nodeOf(screen, name));
const text = (screen: Node, name: string): string => nodeOf(screen, name).$Label.string;
/**
 * Keeps toasts off the screen but records them. `mockClear` before each test drops the records and
 * leaves the mock in place.
 */
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();

beforeAll(() => login());
beforeEach(async () => {
  toast.mockClear();
  const popups = ['ActiveSucc', 'UpgradeSucc', 'GetSkillSucc', 'Reset', 'ResetSucc'];
  // The empty name yields the tactics screen itself, `carrierTacticsPrefab`; the others are its
  // popups.
  const tactics = ['', ...popups].map((name) => `${TACTICS}carrierTactics${name}Prefab`);
  await stage(CAPTAIN, TITLE_TASKS, PROMOTION, PROMOTED, SKINS, FLOOR, LEARNT, SHOP, EXPLAINED, LEVEL_UP, ...tactics);
});

test('training takes one step, or as many as the player can pay for', async () => {
  const screen = await open(CAPTAIN, 'TopFullScreen');
  expect([text(screen, '_txt_leftLv'), text(screen, '_txt_progress_val')]).toEqual(['Lv.13', '3/5']);
  press(screen, '_btnTrain');
  await vi.waitFor(() => expect(text(screen, '_txt_progress_val')).toBe('4/5'));
  expect(toast).toHaveBeenCalledWith('6_carrier_10016');

  // The last step of level 13 takes 124 pieces, each of level 14 takes 132.
  player.changeBag({ propMap: { 2018: { num: 124 + 2 * 132 } } });
  await heard();
  const atk = Invoke.Carrier.carrierProAttr.atk;
  press(screen, '_btnOneKeyTrain');
  await vi.waitFor(() => expect(text(screen, '_txt_progress_val')).toBe('2/5'));
  expect(text(screen, '_txt_leftLv')).toBe('Lv.14');
  expect(Invoke.Carrier.carrierProAttr.atk).toBeGreaterThan(atk);
  // The result of the level lies over the screen and is closed before training goes on.
  press(await opened(LEVEL_UP), '_mask');

  // The three steps have used up all 388 pieces, so this tap explains the item instead of
  // training. The level stays at 67: 13 full levels of five steps, and 2 steps of Lv.14.
  press(screen, '_btnTrain');
  await opened(EXPLAINED);
  expect(Invoke.carrierData.getCarrierInfo().level).toBe(67);
});

test('the captain’s skill opens, though the first question about it has failed', async () => {
  // Only the first request fails; those after it get a normal answer.
  demo.disturb('game.shipHandler.enter', { code: 500, times: 1 });
  const screen = await open(CAPTAIN, 'TopFullScreen');
  announceMissed();
  // The tap is repeated with half a second between, since the answer may not be there at the first
  // one. The wait itself is the check: it fails if the screen doesn't open in time.
  await vi.waitUntil(() => {
    press(screen, '_btnSkill');
    run(0.5);
    return Invoke.Loader.isOpenPrefab(TITLE_TASKS);
  });
});

test('a promotion shows what the new step has brought', async () => {
  // Both values are noted before the tap, because the promotion changes them.
  const step = player.data.userData.userStep;
  const cores = player.count(2019);
  press(await open(PROMOTION), '_btnStep');
  const result = await opened(PROMOTED);
  expect(Invoke.userData.getUserInfo()).toMatchObject({ userStep: step + 1, originalUserStep: step + 1 });
  expect(nodeOf(result, '_scrollviewReward').$ScrollViewE.getScrollviewDatas()).toHaveLength(2);
  // The net gain grows with the step: a player who starts from step 4 would get 7.
  expect(player.count(2019) - cores).toBe(step + 3);
});

test('a promotion leads to the skills of the ship only once its techs are open', async () => {
  const unlocked = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId');
  // Opens a fresh result for each answer of the faked unlock check and removes it, so the second
  // call doesn't find the first one's node.
  const leads = async (isOpen: boolean): Promise<boolean> => {
    unlocked.mockReturnValue(isOpen);
    const result = await open(PROMOTED, 'Canvas', (node) =>
      node.getComponent<DizaView<string>>('carrierCaptainSuccPrefab')!.setData('1'),
    );
    const { active } = nodeOf(result, '_btnGoto');
    result.destroy();
    return active;
  };
  // The calls share one spy, so they have to run one after the other, as the two awaits make them
  // do.
  expect([await leads(false), await leads(true)]).toEqual([false, true]);
  unlocked.mockRestore();
});

test('a tactic is activated, raised with its new skills, and put back for what it cost', async () => {
  const screen = await open(`${TACTICS}carrierTacticsPrefab`, 'TopFullScreen');
  await vi.waitFor(() => expect(Invoke.carrierData.getTacticsTotalLevel()).toBeGreaterThan(0));
  run(4);
  // The one that can be activated is selected.
  expect([text(screen, '_txt_tacticsLv'), nodeOf(screen, '_btn_resetLv').active]).toEqual(['Lv.0', false]);
  press(screen, '_btn_active');
  await opened(`${TACTICS}carrierTacticsActiveSuccPrefab`);
  expect(text(screen, '_txt_tacticsLv')).toBe('Lv.1');
  // Whoever taps on at that doesn't pay for the next level unseen.
  const upgrade = vi.spyOn(carrierHelper, 'carrierTacticsUpgrade').mockReturnValue();
  // The spy swallows the upgrade. One tap does get through, but the tactic stays at level 1, from
  // which the loop below counts on.
  expect(tapOn(nodeOf(screen, '_btn_upgrade'), upgrade)).toEqual([0, 0, 1]);
  upgrade.mockRestore();

  for (const level of [2, 3]) {
    press(screen, '_btn_upgrade');
    press(await opened(`${TACTICS}carrierTacticsUpgradeSuccPrefab`), '_mask');
    expect(text(screen, '_txt_tacticsLv')).toBe(`Lv.${level}`);
  }
  // Level 3 brings new skills, so their popup has to come besides the one for the level.
  (await opened(`${TACTICS}carrierTacticsGetSkillSuccPrefab`)).destroy();

  // Counted after the upgrades, so that the difference below is only what the reset gives back.
  const manuals = player.count(2032);
  press(screen, '_btn_resetLv');
  press(await opened(`${TACTICS}carrierTacticsResetPrefab`), '_btn_reset');
  await opened(`${TACTICS}carrierTacticsResetSuccPrefab`);
  // The reset keeps the tactic active, at Lv.1 and not Lv.0; the 60 manuals are the refund for
  // levels 2 and 3.
  expect([text(screen, '_txt_tacticsLv'), player.count(2032) - manuals]).toEqual(['Lv.1', 60]);
});

test('a tactic that is newer than this page leaves the others to the player', async () => {
  const rows = Invoke.Config.getRowInfos('tactics');
  const tables = vi.spyOn(Invoke.Config, 'getRowInfos');
  // Only the first call gets the additional row, whose id is one past the number of rows; further
  // calls read the real tables.
  tables.mockReturnValueOnce([...rows, { ...rows[0], id: rows.length + 1 }] as never);
  const screen = await open(`${TACTICS}carrierTacticsPrefab`, 'TopFullScreen');
  tables.mockRestore();
  run(4);
  expect(nodeOf(screen, '_node_mask').active).toBe(false);
});

/**
 * Opens the page of one floor; its data are set in the callback that `open` gives the node to.
 */
const openFloor = (scienceId: number, floor: number): Promise<Node> =>
  open(FLOOR, 'Canvas', (node) =>
    node.getComponent<Diza & { setData(at: object): void }>('carrierTeamDetailSkillPrefab')!.setData({
      scienceId,
      floor,
    }),
  );

test('a skill that is learnt first on its floor is used at once', async () => {
  const page = await openFloor(3, 4);
  const card = nodeOf(page, '_carrierDetailScienceItem1');
  press(card, '_btn_active');
  // The test taps only the button for learning, so an entry under floor 4 shows that the card has
  // sent the request for use by itself.
  await vi.waitFor(() => expect(Invoke.carrierData.getActivatedTechInfo(3)!.useSkillMap[4]).toBe(342));
  await vi.waitFor(() => expect(nodeOf(card, '_science_use_lb').active).toBe(true));

  // The next one leaves it in use, also if the player taps on at the result.
  (await opened(LEARNT)).destroy();
  // Enough material for the second skill, so that the tap learns it directly and the shop stays
  // closed.
  player.gain([{ id: 2019, num: 20 }]);
  await heard();
  const other = nodeOf(page, '_carrierDetailScienceItem2');
  press(other, '_btn_active');
  await opened(LEARNT);
  const use = vi.spyOn(carrierHelper, 'carrierSetTechSkill').mockReturnValue();
  // The use button appears once the skill is learnt. Two quick taps on it have no effect, and only
  // the third puts the skill to use.
  expect(tapOn(nodeOf(other, '_btn_use'), use)).toEqual([0, 0, 1]);
  use.mockRestore();
});

test('material that is short is bought for the whole price, and the skill learnt with it', async () => {
  // Fewer than the 5 that the skill takes, so the tap has to lead to the shop.
  player.changeBag({ propMap: { 2019: { num: 2 } } });
  await heard();
  const diamonds = player.count(3);
  press(nodeOf(await openFloor(3, 5), '_carrierDetailScienceItem1'), '_btn_active');
  press(await opened(SHOP), '_btn_buy');
  await vi.waitFor(() => expect(Invoke.carrierData.getActivatedTechInfo(3)!.skillList).toContain(352));
  // All 5 are bought at 30 each, which makes 150, although 2 were there: 2 + 5 - 5 leaves 2.
  expect([diamonds - player.count(3), player.count(2019)]).toEqual([5 * 30, 2]);
});

test('unlocked skins can be worn; new ones are marked until the player has seen them', async () => {
  player.changeUser({ playerSkinData: { unlockList: [3, 4, 6] } });
  await heard();
  // Of the three unlocked skins only 6 counts as new; 3 and 4 aren't marked.
  expect(captainSkinHelper.getNewSkinIds()).toEqual([6]);
  const screen = await open(SKINS, 'TopFullScreen');
  run(0.2);
  // Takes the place in the list, which is one less than the skin's id: index 3 is skin 4, and
  // index 4 is skin 5, which isn't unlocked.
  const choose = (index: number) => tap(nodeOf(screen, '_scrollview').$ScrollViewE.getNodeItemByIndex(index)!);
  const shown = () => ['_btnSet', '_imgLock'].map((name) => nodeOf(screen, name).active);
  // The skin being worn is selected at first, so there is neither a button to wear it nor a lock.
  expect(shown()).toEqual([false, false]);
  choose(4);
  expect(shown()).toEqual([false, true]);
  choose(3);
  expect(shown()).toEqual([true, false]);
  press(screen, '_btnSet');
  await vi.waitFor(() => expect(shown()).toEqual([false, false]));
  expect(captainSkinHelper.getPlayerSkinId()).toBe(4);
  screen.destroy();
  // Skin 6 was never chosen; having had the screen open and closed is enough to take its mark
  // away.
  expect(captainSkinHelper.getNewSkinIds()).toEqual([]);
});
