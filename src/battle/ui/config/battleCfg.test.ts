import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { drag, type Node, tap, touchInput } from '@/engine';
import { carrierHelper } from '@/fleet/carrier/core/carrierHelper';
import { CurEmbattleMgr as Cur } from '@/formation/CurEmbattleMgr';
import { newQueue } from '@/player/EmbattleQueueData';
import { UnlockManager } from '@/player/UnlockManager';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { battleCfg, type ConfigPage } from './battleCfg';
import { viewedTech } from './viewedTech';

const FOLDER = 'battleScene/prefabs/battleCfg/';
const CHOICE = 'mainScene/prefabs/heroAltar/heroAltarSelect';
const PANELS = ['CarrierList', 'CarrierTactics', 'CarrierExSkill', 'MilitarySkill', 'CarrierSupport'];

const demo = await useDemo();
let frame: Node;

const ui = (node: Node): Record<string, Node> => node.getComponent(Diza)!.$ui;

/** Opens a page of the frame for a line-up of two queues, as the line-up screen does. */
async function openPage(page: ConfigPage): Promise<Record<string, Node>> {
  frame = await open(`${FOLDER}battleCfg`, 'Canvas', (node) => node.getComponent(battleCfg)!.setData(page));
  const panel = await vi.waitUntil(() => ui(frame)[`_page_${page}`].children[0]);
  run(0.3);
  return ui(panel);
}

/** The row of a skill, robot … by what its data hold. */
function row(list: Node, wanted: object): Record<string, Node> {
  const { $ScrollViewE } = list;
  const rows = $ScrollViewE.getScrollviewDatas<object | number>();
  const index = rows.findIndex((data) => expect.objectContaining(wanted).asymmetricMatch(data));
  return ui($ScrollViewE.getNodeItemByIndex(index)!);
}

beforeAll(async () => {
  await login();
});

beforeEach(async () => {
  await stage(`${FOLDER}battleCfg`, CHOICE, ...PANELS.map((panel) => `${FOLDER}battleCfg${panel}`));
  Cur.setCurEmbattleQueueId(1);
  await new Promise<void>((done) => Cur.initEmbattleInfo({ battleScene: BATTLE_SCENE.MAIN, queueTotal: 2 }, done));
  // Its units have nobody with them yet.
  const queue = Cur.getCurBattleDataByQueueId(1)!;
  Object.assign(queue, newQueue(), { heroIdAliasList: queue.heroIdAliasList });
});

it('lets each queue fight with a tech of its own', async () => {
  const { _scrollview } = await openPage('carrier');
  const tech = (id: number) => ui(_scrollview.$ScrollViewE.getNodeItemByIndex(id - 1)!);
  Cur.setCurBattleData_techId(2, 3);
  tap(tech(2)._btnTechAttack_0);
  tap(tech(1)._btnTechAttack_0);
  expect(tech(2)._btnTechAttack_0.active).toBe(true);
  tap(tech(3)._btnTechAttack_1);
  expect([1, 2].map(Cur.getCurBattleData_techId)).toEqual([1, 3]);
  expect(tech(4)._btnTechAttack_0.active).toBe(false);
  // Techs are activated on a page above.
  demo.player('tester', 1).changeUser({ shipData: { techMap: { 4: { skillList: [], useSkillMap: {} } } } });
  await vi.waitFor(() => expect(tech(4)._btnTechAttack_0.active).toBe(true));
});

it('offers no queue a tech that casts nothing yet', async () => {
  viewedTech.id = 5;
  const page = await openPage('carrier');
  tap(page._Toggle);
  run(0.1);
  const { _btnUseTech } = ui(page._rootSkillSort);
  expect(_btnUseTech.active).toBe(false);
  demo.player('tester', 1).changeUser({ shipData: { techMap: { 5: { skillList: [521], useSkillMap: { 2: 521 } } } } });
  await vi.waitFor(() => expect(_btnUseTech.active).toBe(true));
  viewedTech.id = 1;
});

it('leaves out what has not opened yet', async () => {
  const TACTICS = 99;
  const opened = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockImplementation((id) => id !== TACTICS);
  await openPage('exSkill');
  const { _tab_carrier, _tab_tactics } = ui(frame);
  expect([_tab_carrier.active, _tab_tactics.active]).toEqual([true, false]);
  opened.mockRestore();
});

it('changes the order in which a tech casts its skills by dragging', async () => {
  // There are places for four.
  const useSkillMap = Object.fromEntries([1, 2, 3, 4, 5, 6].map((floor) => [floor, 101 + 10 * floor]));
  demo.player('tester', 1).changeUser({ shipData: { techMap: { 1: { useSkillMap, skillSort: [1, 2, 3, 4, 5, 6] } } } });
  const order = (): number[] => Invoke.carrierData.getSkillSortByTechId(1);
  await vi.waitUntil(() => order().length === 6);
  const page = await openPage('carrier');
  tap(page._Toggle);
  run(0.1);
  const before = order();
  const slots = [0, 1].map((i) => ui(page._rootSkillSort)[`_battleCfgCarrierTechSkill${i}`]);
  const way = slots[1].worldPosition.x - slots[0].worldPosition.x;
  drag(ui(slots[0])._nodeDrag, way, 0);
  await vi.waitUntil(() => order()[0] !== before[0]);
  expect(order()).toEqual([2, 1, 3, 4, 5, 6]);
  // The view finds the skills in their new order when it is shown again.
  page._rootSkillSort.active = false;
  page._rootSkillSort.active = true;
  expect(slots.map((slot) => slot.getComponent('battleCfgCarrierTechSkill')!)).toMatchObject([
    { data: { pos: before[0] } },
    { data: { pos: before[1] } },
  ]);
});

it('takes an extra skill from the other queue, and refuses a third one', async () => {
  const toasts = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  Cur.setCurBattleData_exSkillIdList(2, [2, null]);
  const page = await openPage('exSkill');
  const skill = (ex_id: number) => row(page._scrollviewR, { ex_id });
  for (const id of [2, 1, 3]) tap(skill(id)._btn_set);
  expect([Cur.getCurBattleData_exSkillIdList(1), Cur.getCurBattleData_exSkillIdList(2)]).toEqual([
    [2, 1],
    [null, null],
  ]);
  expect(toasts.mock.calls).toEqual([['5_embattle_18']]);
  tap(page._btn_resetLv0);
  tap(page._btn_change);
  expect(Cur.getCurBattleData_exSkillIdList(1)).toEqual([1, null]);
  expect([skill(4)._btn_set.active, skill(4)._btn_create.active]).toEqual([false, true]);
  toasts.mockRestore();
});

it('names academy skills by their instructor, who may teach a higher level later', async () => {
  const page = await openPage('academy');
  tap(row(page._scrollviewR, { group: 8121 })._btn_set);
  expect(Cur.getCurBattleData_mcSkillIdList(1)[0]).toEqual({ type: 2, positionLevel: 3, idAliasList: [] });
  Invoke.userData.getUserInfo().militaryCollegeData!.instructorMap![2].skillMap![3].skill = 8125;
  Invoke.Event.emit(EventKeyEnum.battleCfgChangeQueueId);
  expect([page._mcSkillLv0.$Label.string, Cur.getQueueIdByMcId(8125)]).toEqual(['5级', 1]);
  // Others are learnt on a page above.
  const instructorMap = { 3: { level: 3, skillMap: { 3: { skill: 8141 } } } };
  demo.player('tester', 1).changeUser({ militaryCollegeData: { instructorMap } });
  await vi.waitFor(() => expect(row(page._scrollviewR, { group: 8141 })._btn_set.active).toBe(true));
});

it('replaces the second robot once both slots are taken', async () => {
  const page = await openPage('support');
  for (const id of [7101, 7102, 7103]) tap(row(page._scrollviewR, { id })._btnSet);
  expect(Cur.getCurBattleData_reinforceIdList(1)).toEqual([7101, 7103, null, null]);
  const place = page._change.worldPosition;
  for (let taps = 0; taps < 2; taps++) {
    touchInput.press(1, place);
    touchInput.release(1, place);
    run(0.1);
  }
  // The second half of a double click doesn't change them back.
  expect(Cur.getCurBattleData_reinforceIdList(1).slice(0, 2)).toEqual([7103, 7101]);
});

it('gives each tactic to one queue, also after the player has gone over to another one', async () => {
  const heard = vi.spyOn(Invoke.Event, 'emit');
  await new Promise((done) => carrierHelper.carrierTacticsList(done));
  const page = await openPage('tactics');
  const use = () => tap(row(page._scrollview, { tacticsId: 1 })._btnUse);
  use();
  tap(ui(frame)._ToggleQueue2);
  run(0.1);
  use();
  expect([1, 2].map(Cur.getCurBattleData_tacticsType)).toEqual([null, 1]);
  tap(ui(frame)._btnBack);
  expect(heard.mock.calls.map(([event]) => event)).toEqual(
    expect.arrayContaining([EventKeyEnum.embattle_update, EventKeyEnum.battleCfg_close]),
  );
  heard.mockRestore();
});

it('sends a unit from outside the queues for one that falls, until that unit fights from the start', async () => {
  const reserve = () => Cur.getCurBattleData_mcSkillIdList(1)[0]?.idAliasList;
  Cur.setCurBattleData_heroIdAliasList(1, ['h_1', 'h_2']);
  const page = await openPage('academy');
  tap(row(page._scrollviewR, { group: 8101 })._btn_set);
  await vi.waitUntil(() => {
    run(0.1);
    return ui(frame)._tab_academy.getChildByName('ReminderBadge')?.active;
  });
  const state = { level: 1, syncLevel: 200 };
  demo.player('tester', 1).changeBag({ heroMap: { h_8: state } });
  await vi.waitFor(() => expect(Invoke.heroData.getDataByIdAlias('h_8')).toMatchObject(state));
  tap(page._reserve0);
  const choice = ui(await opened(CHOICE));
  const units = choice._scrollview.$ScrollViewE;
  const keys = units.getScrollviewDatas<{ idAlias: string }>().map(({ idAlias }) => idAlias);
  expect(keys).toEqual(expect.not.arrayContaining(['h_1', 'h_2']));
  // The strongest comes first, by the level at which it fights.
  expect(keys[0]).toBe('h_8');
  tap(units.getNodeItemByIndex(0)!);
  tap(choice._btnOk);
  expect(reserve()).toEqual(['h_8']);
  Cur.setCurBattleData_heroIdAliasList(2, ['h_8']);
  expect(reserve()).toEqual([]);
});
