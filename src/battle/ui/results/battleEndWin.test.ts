import { useDemo } from '@demo/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { engine, type Node, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Wait } from '@/ui/overlays/Wait';

const WIN = 'battleScene/prefabs/battleEnd/battleEndWin';
const LOADING = 'battle3dScene/prefabs/battle3dUI/battle3dLoad';
const MAP = 'mainScene/prefabs/mainLinePrefab/mainLinePrefab';
const TALK = 'public/prefabs/plotTipsPrefab';
const { MAIN } = BATTLE_SCENE;
const demo = await useDemo({ log: () => {} });

beforeEach(async () => {
  await login('pilot');
  await stage(WIN, LOADING, MAP, TALK);
  const next = { threadId: Invoke.mainLineData.getThreadId()!, eventPos: 1 as const, event_type: 1, branch: 0 };
  vi.spyOn(Invoke.MainLineManager, 'getNextChallengeInfo').mockReturnValue(next);
});
afterEach(() => {
  vi.restoreAllMocks();
  BattleStateMgr.setPlayingBattleScene(0);
});

/** An event that was won without a fight offers the next one. */
async function win(): Promise<Node> {
  const end = { uuid: '', mapId: '1_10101_1_true', bWin: true, rewards: [], battleInfo: null };
  const before = { beforeEndLevel: 0, beforeEndExp: 0 };
  const screen = await open(WIN, 'TopFullScreen', (node) =>
    node.$battleEndWin.setData({ ...end, ...before }, {}, true),
  );
  run(1);
  return screen;
}
const goOn = async (): Promise<void> => tap((await win()).findDescendant('_nextBattle')!);
const isCovered = (): boolean => engine.scene.getChildByName('Canvas/_nodeBattle3dLoad')!.children.length > 0;

test('the next battle begins, also after one that nobody has seen', async () => {
  await goOn();
  await vi.waitUntil(isCovered);
  await expect.poll(() => BattleSceneStartMgr.isNotifyBattle()).toBe(true);
  expect(BattleInfoMgr.getCurBattleScene()).toBe(MAIN);
});

test('the next battle doesn’t begin by itself while the player can’t choose', async () => {
  const screen = await win();
  const wait = Wait.show('a lost line');
  run(20);
  expect(screen.isValid).toBe(true);
  Wait.hide(wait);
  run(20);
  expect(screen.isValid).toBe(false);
});

test('a battle that had been left and was taken up again is followed by its story, too', async () => {
  const end = { uuid: '', mapId: '1_10105_1_true', bWin: true, rewards: [], battleInfo: null };
  const before = { beforeEndLevel: 0, beforeEndExp: 0 };
  const screen = await open(WIN, 'TopFullScreen', (node) =>
    node.$battleEndWin.setData({ ...end, ...before }, { event_id: 101051 } as object, false, true),
  );
  run(1);
  tap(screen.findDescendant('_btnOk')!);
  await opened(TALK);
});

test('pop-ups wait for the result as soon as it covers the field', async () => {
  const waits = vi.fn(() => BattleStateMgr.isShowEndInterface());
  await open(WIN, 'TopFullScreen', waits);
  expect(waits).toHaveReturnedWith(true);
});

test('experience shows as it is, also after a battle that brought none', async () => {
  const end = { uuid: '', mapId: '11_1_1', bWin: true, rewards: [], battleInfo: null };
  const screen = await open(WIN, 'TopFullScreen', (node) =>
    node.$battleEndWin.setData({ ...end, beforeEndLevel: 1, beforeEndExp: 0 }, {}),
  );
  const gain = screen.findDescendant('_labExpAdd')!;
  expect([gain.activeInHierarchy, gain.$Label.string]).toEqual([true, '+0']);
});

test('a next battle that is refused lets the player go', async () => {
  demo.disturb('game.threadHandler.joinEngagement', { code: 500, times: 1 });
  await goOn();
  await vi.waitUntil(isCovered);
  await vi.waitUntil(() => {
    run(0.1);
    return !isCovered();
  });
  expect(BattleStateMgr.isPlayingBattle()).toBe(false);
});
