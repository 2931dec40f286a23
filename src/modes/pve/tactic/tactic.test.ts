import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { battleDataHelper } from '@/player/battleDataHelper';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { pveTacticHelper as tactic } from './pveTacticHelper';

const FOLDER = 'mainScene/prefabs/pveTactic/';
const [SCREEN, GEAR, ORDER] = ['pveTactic', 'pveTacticSwitchEquip', 'pveTacticSwitchTeam'].map(
  (name) => FOLDER + name,
) as [string, string, string];
const WIN = 'battleScene/prefabs/battleEnd/battleEndWin';
const SCENE = BATTLE_SCENE.PVE_TACTIC;

await useDemo();
beforeAll(() => login());
beforeEach(() => stage(SCREEN, GEAR, ORDER, WIN));
afterEach(() => vi.restoreAllMocks());

const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};

const owned = (): string[] => Invoke.heroData.getDatas().map(({ idAlias }) => idAlias);

async function saveTeams(units = owned()): Promise<void> {
  const list = [0, 3, 6].map((first) => ({
    heroIdAliasList: [null, ...units.slice(first, first + 3)],
    formationId: 1,
  }));
  await new Promise<void>((done) =>
    battleDataHelper.setBattleData({ mode: BATTLE_MODE.ATTACK, scene: SCENE, list }, () => done()),
  );
}

test('a challenge takes three teams and a season that is still on', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const fight = vi.spyOn(BattleSceneStartMgr, 'fight').mockReturnValue(true);
  await saveTeams([...owned().slice(0, 6), 'used_up']);
  const screen = await open(SCREEN, 'TopFullScreen');
  for (let i = 0; i < 2; i++) press(screen, '_btnChallenge');
  const hints = screen.children.filter(({ name }) => name === 'clickTips');
  expect([hints.length, fight.mock.calls.length]).toEqual([1, 0]);

  await saveTeams();
  const { settlementTime, endTime } = tactic.getTimeInfo();
  const clock = vi.spyOn(tactic, 'getTimeInfo').mockReturnValue({ settlementTime: 1, endTime });
  press(screen, '_btnChallenge');
  expect(toast.mock.lastCall).toEqual(['5_pveTactic_39']);
  clock.mockReturnValue({ settlementTime, endTime });
  press(screen, '_btnChallenge');
  expect(fight.mock.calls).toMatchObject([[{ queueTotal: 3, pveSceneParam: { pveFloor: 12 } }]]);
});

test('a skipped floor shows its result at once and leads on', async () => {
  const screen = await open(SCREEN, 'TopFullScreen');
  press(screen, '_skip');
  press(screen, '_btnChallenge');
  const end = await opened(WIN);
  expect([end.isValid, tactic.getCurFloor(), tactic.isSaveSkip()]).toEqual([true, 12, true]);
});

test('all boxes that were reached are claimed together', async () => {
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const screen = await open(SCREEN, 'TopFullScreen');
  expect(tactic.getWaitingBoxes().map(({ floor }) => floor)).toEqual([8, 12]);
  run(0.5);
  press(screen.findDescendant('_boxes')!.$ScrollViewE.getNodeItemByIndex(1)!, '_closed');
  await vi.waitFor(() => expect(show).toHaveBeenCalled());
  expect(tactic.getWaitingBoxes()).toEqual([]);
});

test('units wear what the panel has given their place, and only when it closes', async () => {
  CurEmbattleMgr.initEmbattleInfo({ battleScene: SCENE, queueTotal: 3 }, () => {});
  const panel = await open(GEAR, 'TopFullScreen');
  run(0.2);
  press(panel.findDescendant('_places')!.$ScrollViewE.getNodeItemByIndex(0)!, '_btnDown');
  expect(tactic.getEquipOrderArr()[0]).toEqual([0, 1, 2, 3, 4]);
  press(panel, '_btnBack');
  await vi.waitFor(() => expect(tactic.getEquipOrderArr()[0]).toEqual([1, 0, 2, 3, 4]));
});

test('the order of the teams changes with a confirmation', async () => {
  CurEmbattleMgr.initEmbattleInfo({ battleScene: SCENE, queueTotal: 3 }, () => {});
  const firstUnits = () => CurEmbattleMgr.getCurBattleData().map(({ heroIdAliasList }) => heroIdAliasList[1]);
  const [one, two, three] = firstUnits();
  for (const [button, order] of [
    ['_btnL', [one, two, three]],
    ['_btnR', [two, one, three]],
  ] as const) {
    const panel = await open(ORDER);
    run(0.2);
    press(panel.findDescendant('_queues')!.$ScrollViewE.getNodeItemByIndex(0)!, '_btnDown');
    press(panel, button);
    expect(firstUnits()).toEqual(order);
  }
});
