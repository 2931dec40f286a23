/*
 * Plays the raising of reform groups through rules, screen and shop. Most tests give a demo player
 * items and levels, push them to the client that logged in once, and then tap nodes of the opened
 * screen. Results are read from the bag, the rules or the row that the screen holds. Since the
 * player is shared, a test sets the amounts and levels that it depends on.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { cardHelper } from '@/units/data/cardHelper';
import { guildReformLabSkillLvPrefab } from './guildReformLabSkillLvPrefab';
import { canRaise, levelOfGroup, ReformType } from './reformRules';

const DETAILS = 'mainScene/prefabs/guildPrefab/guildReformLabSkillLvPrefab';
const RESET = 'mainScene/prefabs/guildPrefab/guildReformLabResetPrefab';
/**
 * The first can be bought on the way; the second stands further back in the price of group 16 and
 * has to be in the bag already.
 */
const [CELL, CHIP] = [23_001, 23_002];

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const own = (items: Record<number, number>) =>
  player.changeBag({ propMap: Object.fromEntries(Object.entries(items).map(([id, num]) => [id, { num }])) });
/** The first group of attack, which needs no other. */
const first = () => cardHelper.GetHeroReformSkill(1, ReformType.attributes).find(({ group }) => group === 1)!;

beforeAll(() => login());
beforeEach(() => stage(DETAILS, RESET));
// Puts the replaced show and i18nShow back, so that the next test starts with the real ones.
afterEach(() => vi.restoreAllMocks());

test('a group can be raised up to its highest level, with those before it and the material', async () => {
  own({ [CELL]: 500 });
  player.changeUser({ reformData: { 1: { level: 2 }, 2: { level: 0 } } });
  await push(player, 'test', {});
  const second = () => cardHelper.GetHeroReformSkill(1, ReformType.attributes).find(({ group }) => group === 2)!;
  // Material is there for both, but group 2 still waits for a higher level of group 1.
  expect([canRaise(first()), canRaise(second())]).toEqual([true, false]);
  // Level 10 is the end of group 1 and also meets what group 2 asks for, so the two answers swap.
  player.changeUser({ reformData: { 1: { level: 10 } } });
  await push(player, 'test', {});
  expect([canRaise(first()), canRaise(second())]).toEqual([false, true]);
  // With the conditions still met, the empty bag alone turns the answer to false, and the red
  // dot's count goes to 0 with it.
  own({ [CELL]: 0 });
  await push(player, 'test', {});
  expect([canRaise(second()), ReminderProxy.getReminderCount(Red.GUILDLABREFORMBYTYPEATTR)]).toEqual([false, 0]);
});

test('what is missing is bought on the way, if the player wants so', async () => {
  own({ [CELL]: 7, [DIAMOND]: 100 });
  player.changeUser({ reformData: { 1: { level: 0 } } });
  await push(player, 'test', {});
  const popup = await open(DETAILS, 'Canvas', (node) =>
    node.getComponent(guildReformLabSkillLvPrefab)!.setData(first()),
  );
  const explain = vi.spyOn(itemInfoPrefab, 'show').mockReturnValue();
  // The toggle is still off, so this tap only explains which item is missing.
  tap(nodeOf(popup, '_btnUpLv'));
  expect(explain).toHaveBeenCalledWith({ id: CELL, idAlias: '' });
  tap(nodeOf(popup, '_btnToggle'));
  tap(nodeOf(popup, '_btnUpLv'));
  await vi.waitUntil(() => levelOfGroup(1) === 1);
  // The level took ten; three of them were bought for five diamonds each.
  expect([CELL, DIAMOND].map((id) => Invoke.Bag.getPropertyCount(id))).toEqual([0, 85]);
  run(0.1);
  // The popup was given the row of level 0 and has moved on by itself.
  expect(popup.getComponent(guildReformLabSkillLvPrefab)!.data!.lev).toBe(1);
});

test('a skill that is listed in an earlier tier is raised and reset from the level that it has', async () => {
  own({ [CELL]: 500 });
  // The first tier lists this group by its row of level 10, so the popup has to find the row of
  // level 14 itself.
  player.changeUser({ reformData: { 16: { level: 14 } } });
  await push(player, 'test', {});
  const listed = cardHelper.GetHeroReformSkill(1, ReformType.added).find(({ group }) => group === 16)!;
  const popup = await open(DETAILS, 'Canvas', (node) =>
    node.getComponent(guildReformLabSkillLvPrefab)!.setData(listed),
  );
  const shown = () => popup.getComponent(guildReformLabSkillLvPrefab)!.data!;
  expect([listed.lev, shown().lev]).toEqual([10, 14]);
  // Worked out before the tap, because afterwards the popup holds the row of level 15 with that
  // level's price.
  const left = 500 - shown().cost[0].num;
  tap(nodeOf(popup, '_btnUpLv'));
  await vi.waitUntil(() => shown().lev === 15);
  expect(Invoke.Bag.getPropertyCount(CELL)).toBe(left);
});

test('nothing is bought while another material is missing or the guild is too small', async () => {
  own({ [CELL]: 0, [CHIP]: 0, [DIAMOND]: 900 });
  player.changeUser({ reformData: { 16: { level: 0 } } });
  await push(player, 'test', {});
  const added = cardHelper.GetHeroReformSkill(1, ReformType.added).find(({ group }) => group === 16)!;
  const popup = await open(DETAILS, 'Canvas', (node) => node.getComponent(guildReformLabSkillLvPrefab)!.setData(added));
  tap(nodeOf(popup, '_btnToggle'));
  const explain = vi.spyOn(itemInfoPrefab, 'show').mockReturnValue();
  // The cell could be bought, but the check of the remaining price finds the chip missing before
  // anything is paid.
  tap(nodeOf(popup, '_btnUpLv'));
  await vi.waitUntil(() => explain.mock.calls.length > 0);
  expect(explain).toHaveBeenCalledWith({ id: CHIP, idAlias: '' });
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  // The shop's own check runs before that of the remaining price, so this time the guild's level
  // stops the purchase, although the chip is still missing.
  Invoke.guildData.setGuildLevel(1);
  tap(nodeOf(popup, '_btnUpLv'));
  await vi.waitUntil(() => toast.mock.calls.length > 0);
  expect(toast).toHaveBeenCalledWith('3_shop5', [2]);
  // Both attempts ended before payment.
  expect(Invoke.Bag.getPropertyCount(DIAMOND)).toBe(900);
});

test('whoever looks at the reset leaves the group with it', async () => {
  const popup = await open(DETAILS, 'Canvas', (node) =>
    node.getComponent(guildReformLabSkillLvPrefab)!.setData(first()),
  );
  popup.getComponent(guildReformLabSkillLvPrefab)!._onBtnResetLevTouchEnd();
  // The screen opens the reset by a path with a leading slash, which the constant here lacks.
  const reset = await opened(`/${RESET}`);
  tap(nodeOf(reset, '_btn_cancel'));
  // Cancelling is enough: the popup closes too, though nothing was reset.
  expect([reset.isValid, popup.isValid]).toEqual([false, false]);
});
