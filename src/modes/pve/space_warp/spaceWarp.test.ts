import { runningBattles } from '@demo/battle/battles';
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { hasNextBattle } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { KIND } from './FortStore';
import { pveSWSelectSkill } from './pveFASelectSkill';
import { pveFortHelper } from './pveFortHelper';
import { pveSoloFortHelper } from './pveSoloFortHelper';
import { MODELS, pveSpaceWarpHelper } from './pveSpaceWarpHelper';
import { wayThrough } from './pveSpaceWarpReward';
import { pveSweepPrefab } from './pveSweepPrefab';

const FOLDER = 'mainScene/prefabs/pveSpaceWarp/';
const [FORTS, CHOICE, SWEEP] = ['pveSpaceWarp', 'pveSWSelectSkill', 'pveSweepPrefab'].map((name) => FOLDER + name);

const demo = await useDemo();
beforeAll(() => login());
beforeEach(() => stage(FORTS, CHOICE, SWEEP));
afterEach(() => vi.restoreAllMocks());

test('only the open form can be attacked, three units at a time in that of the squads', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  vi.spyOn(pveSpaceWarpHelper, 'getCurOpenType').mockReturnValue(1);
  const screen = await open(FORTS);
  // Units of friends can’t come along there.
  const isHelpOffered = (): boolean => screen.findDescendant('_btnFriendHelp')!.active;
  expect(isHelpOffered()).toBe(false);
  for (const button of ['_btnChallenge', '_btnAll', '_btnChallenge']) {
    tap(screen.findDescendant(button)!);
    run(0.6);
  }
  expect(goEmbattle.mock.calls).toEqual([
    [expect.objectContaining({ battleScene: BATTLE_SCENE.PVE_SOLO_FORT, heroCount_limit: 3, pos_limit: [2, 5, 8] })],
  ]);
  expect([isHelpOffered(), toast.mock.calls]).toEqual([true, [['13_pveSpaceWarp4']]]);
});

test('the bar of a floor passes each reward with its wave', async () => {
  const screen = await open(FORTS);
  const { width } = screen.findDescendant('_barWave')!;
  const places = screen.findDescendant('_rewards')!.children.map(({ x }) => x / width);
  expect(places).toEqual([3 / 5, 1]);
});

test('sweeps for three units come out of those that the others have left', async () => {
  pveFortHelper.mergePveFortData({ sweepNum: 2 });
  pveSoloFortHelper.mergePveFortData({ sweepNum: 2 });
  const counts = [];
  for (const model of [0, 1] as const) {
    const popup = await open(SWEEP, 'Canvas', (node) => node.getComponent(pveSweepPrefab)!.setData(model));
    counts.push(popup.findDescendant('_labSweeps')!.$Label.string);
    popup.destroy();
  }
  expect(counts).toEqual(['[1/3]', '[0/3]']);
});

test.each([
  [2, 0, [1, 1, 1]],
  [2, 1, [1, 1, 0]],
  [3, 0, [0, 0, 0]],
])('after %d sweeps of the teams and %d of the squads their dots call for what is left', (teams, squads, dots) => {
  pveFortHelper.mergePveFortData({ sweepNum: teams });
  pveSoloFortHelper.mergePveFortData({ sweepNum: squads });
  const scenes = [undefined, BATTLE_SCENE.PVE_FORT, BATTLE_SCENE.PVE_SOLO_FORT];
  expect(scenes.map((scene) => ReminderProxy.getReminderCount(Red.fortSweep, scene))).toEqual(dots);
});

test('a run goes from wave to wave, with a skill on the way, until its floor is passed', async () => {
  vi.spyOn(BattleSceneStartMgr, 'nextWave').mockImplementation(() => {});
  const failed = vi.fn();
  const model = pveSpaceWarpHelper.getCurOpenType();
  const { store, scene } = MODELS[model];
  const floor = store.getCurFloorByType(KIND);
  await new Promise((begun) => store.beforeChallenge(begun));
  const waves = store.rowsOf(KIND).filter((wave) => wave.floor === floor && wave.fb_id >= store.getNextFbId(KIND));
  for (const { fb_id } of waves) {
    if (store.isBackSelectSkillTag()) {
      const choice = await open(CHOICE, 'Canvas', (node) => node.getComponent(pveSWSelectSkill)!.setBattleScene(scene));
      tap(choice.findDescendant('_btnSelect')!);
      await vi.waitFor(() => expect(choice.isValid).toBe(false));
    }
    store.challenge(KIND, failed);
    const fought = () => runningBattles(demo.player('tester', 1)).get(scene)?.mapId;
    await vi.waitFor(() => expect(fought()).toBe(`${scene}_1_${fb_id}`));
  }
  const rewards = await new Promise<unknown[]>((done) => store.endChallenge(KIND, false, done, failed));
  expect([failed.mock.calls, rewards.length > 0, store.getDayPassCount()]).toEqual([[], true, 1]);
  expect(pveSpaceWarpHelper.getRewards(model, floor).map(({ isReceive }) => isReceive)).toEqual([true, true]);
});

test('a won floor leads straight on to the next one as long as the day allows it', () => {
  const offered = [0, 1, 3].map((dayPassNum) => {
    pveFortHelper.mergePveFortData({ dayPassNum });
    return hasNextBattle('10_1_5');
  });
  expect(offered).toEqual([true, true, false]);
});

test('a new floor is known to the features that it unlocks', async () => {
  const heard: unknown[] = [];
  const listen = () => heard.push(pveSoloFortHelper.getMaxFloorWave());
  Invoke.Event.on(EventKeyEnum.progress_fortFloorSolo_level, listen);
  await push(demo.player('tester', 1), 'on_user_change', { pveFortSoloData: { lastFinishFbId: 1050 } });
  Invoke.Event.off(EventKeyEnum.progress_fortFloorSolo_level, listen);
  expect(heard).toEqual([[10, 5]]);
});

test.each([
  [[5, 10, 15], 0, 0],
  [[5, 10, 15], 7, 0.482],
  [[5, 10, 15], 15, 1],
  [[3, 5], 4, 0.515],
  [[], 2, 0],
])('of a way with rewards after waves %j, %d waves fill %d', (waves, passed, share) => {
  expect(wayThrough(waves, passed)).toBeCloseTo(share);
});
