import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { memoFacts } from '@/guidance/memo/matters';
import { login } from '@/testing/login';
import { reportOf } from '@/testing/report';
import { open, run, stage } from '@/testing/stage';
import { pveFASelectSkill } from './pveFASelectSkill';
import { pveFortHelper } from './pveFortHelper';
import { pveFortressAssaultPrefab } from './pveFortressAssaultPrefab';
import { pveSoloFortHelper } from './pveSoloFortHelper';

const FOLDER = 'mainScene/prefabs/pveFortressAssault/';
const [FLOORS, CHOICE, WAVE] = ['pveFortressAssaultPrefab', 'pveFASelectSkill', 'pveFABattleWave'].map(
  (n) => FOLDER + n,
);

const demo = await useDemo();
beforeAll(() => login());
beforeEach(() => stage(FLOORS, CHOICE, WAVE));

const rows = (screen: Node, list: string, count: number): Node[] =>
  Array.from({ length: count }, (_, i) => screen.findDescendant(list)!.$ScrollViewE.getNodeItemByIndex(i)!);
const isShown = (row: Node, name: string): boolean => row.findDescendant(name)!.activeInHierarchy;
const textOf = (row: Node, name: string): string => row.findDescendant(name)!.$Label.string;

const openFloors = (scene: BATTLE_SCENE): Promise<Node> =>
  open(FLOORS, 'Canvas', (node) => node.getComponent(pveFortressAssaultPrefab)!.setData(scene));

// A floor has five waves, whose ids follow each other from 101 on.
test.each([
  [undefined, '1 0', ['0/5', '', '']],
  [112, '3 2', ['5/5', '5/5', '2/5']],
  [115, '4 0', ['5/5', '5/5', '5/5']],
  [160, '12 5', ['5/5', '5/5', '5/5']],
])('after wave %s the floors show how far the player is', async (lastFinishFbId, current, waves) => {
  pveFortHelper.mergePveFortData({ progressMap: { 1: { lastFinishFbId } } });
  const reached = [pveFortHelper.getCurFloorByType(1), pveFortHelper.getCurFloorFinishWaveByType(1)].join(' ');
  const shown = rows(await openFloors(BATTLE_SCENE.PVE_FORT), '_floors', 3);
  expect(reached).toBe(current);
  expect(shown.map((row) => (isShown(row, '_levBg1') ? textOf(row, '_labWave') : ''))).toEqual(waves);
});

test('just the floor that was touched last is looked at', async () => {
  const floors = rows(await openFloors(BATTLE_SCENE.PVE_FORT), '_floors', 3);
  for (const row of [floors[2], floors[1]]) {
    tap(row);
    run(0.5);
  }
  expect(floors.map((row) => isShown(row, '_seeFloor'))).toEqual([false, true, false]);
});

test('floors for three units say what keeps the player from them', async () => {
  const { rewardMap } = pveSoloFortHelper.getPveFortData();
  pveSoloFortHelper.mergePveFortData({ finishFbId: 1005, lastFinishFbId: 1005, lastUnfinishFbId: 1006, rewardMap });
  const floors = rows(await openFloors(BATTLE_SCENE.PVE_SOLO_FORT), '_floors', 3);
  expect(floors.map((row) => isShown(row, '_singleBgLock'))).toEqual([false, false, true]);
  expect(floors.map((row) => isShown(row, '_singleNextLock'))).toEqual([false, false, true]);
  expect(textOf(floors[0], '_singleDesc')).toBe('奖励已领取');
});

test('the chosen skill helps from then on, and nobody waits for a choice any more', async () => {
  const choice = await open(CHOICE, 'Canvas', (node) =>
    node.getComponent(pveFASelectSkill)!.setBattleScene(BATTLE_SCENE.PVE_SOLO_FORT),
  );
  const skills = rows(choice, '_skills', 3);
  expect(memoFacts.isSoloFortWaiting()).toBe(true);
  tap(skills[1]);
  run(0.5);
  expect(skills.map((row) => isShown(row, '_select'))).toEqual([false, true, false]);
  tap(choice.findDescendant('_btnSelect')!);
  await vi.waitFor(() => expect(choice.isValid).toBe(false));
  const chosen = Object.values(pveSoloFortHelper.getPveFortData().skillMap!).map(({ skillId }) => skillId);
  expect([chosen, memoFacts.isSoloFortWaiting()]).toEqual([[2, 3], false]);
});

test('what is marked is taken, whatever another fort has offered over it', async () => {
  demo.player('tester', 1).changeUser({ pveFortSoloData: { offers: [1, 2, 3] }, pveFortData: { offers: [1, 2, 3] } });
  await vi.waitFor(() => expect(memoFacts.isSoloFortWaiting()).toBe(true));
  const openChoice = (scene: BATTLE_SCENE) =>
    open(CHOICE, 'Canvas', (node) => node.getComponent(pveFASelectSkill)!.setBattleScene(scene));
  const choice = await openChoice(BATTLE_SCENE.PVE_SOLO_FORT);
  tap(rows(choice, '_skills', 3)[1]);
  run(0.5);
  (await openFloors(BATTLE_SCENE.PVE_FORT)).destroy();
  (await openChoice(BATTLE_SCENE.PVE_FORT)).destroy();
  const request = vi.spyOn(Invoke.Net, 'request');
  tap(choice.findDescendant('_btnSelect')!);
  expect(request.mock.lastCall?.[1]).toMatchObject({ skillId: 2 });
});

test('who has chosen goes on, also when the answer gets lost', async () => {
  demo.player('tester', 1).changeUser({ pveFortSoloData: { offers: [1] } });
  await vi.waitFor(() => expect(memoFacts.isSoloFortWaiting()).toBe(true));
  const choice = await open(CHOICE, 'Canvas', (node) =>
    node.getComponent(pveFASelectSkill)!.setBattleScene(BATTLE_SCENE.PVE_SOLO_FORT),
  );
  demo.disturb('game.fortHandler.selectSkill', { delay: 60_000, times: 1 });
  tap(choice.findDescendant('_btnSelect')!);
  await vi.waitFor(() => expect(memoFacts.isSoloFortWaiting()).toBe(false));
  demo.drop();
  await vi.waitFor(() => expect(choice.isValid).toBe(false));
});

test.each([
  ['10_1_103', false, '3/5'],
  ['34_1_1005', false, '5/5'],
  ['11_1_1', false, '0/1'],
  ['10_1_101', true, ''],
])('a battle %s shows its wave', async (mapId, c_fortBeforeBattle, wave) => {
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo({ ...reportOf([{}], { mapId }), c_fortBeforeBattle }));
  const widget = await open(WAVE);
  expect(isShown(widget, '_wave') ? textOf(widget, '_labProgressWave') : '').toBe(wave);
});
