import { useDemo } from '@demo/testing';
import { beforeAll, expect, it, vi } from 'vitest';
import { BattleSceneEndMgr } from '@/battle/BattleSceneEndMgr';
import { battleModes, type PlayedBattle } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { onWednesday } from '@/testing/day';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { barLength, pvpPointsRace } from './pvpPointsRace';
import { pvpPointsRaceHelper as helper, type PointsRaceOpponent } from './pvpPointsRaceHelper';

const FOLDER = 'mainScene/prefabs/pvpPointsRace/';

// Each night the race is settled for some minutes.
onWednesday();
await useDemo();
beforeAll(async () => {
  await login();
  await stage(`${FOLDER}pvpPointsRace`, `${FOLDER}pvpPointsRaceItem`, 'public/prefabs/getItems');
});

it.each([
  [0, 0],
  [5, 83],
  [7, 83 + (2 / 5) * 108],
  [10, 191],
  [11, Number.POSITIVE_INFINITY],
])('after %i challenges the bar is %f long', (fought, length) => {
  expect(barLength([5, 10], fought)).toBeCloseTo(length);
});

it('gives the boxes that are reached to whoever taps their items', async () => {
  const screen = await open(`${FOLDER}pvpPointsRace`, 'TopFullScreen');
  const box = await vi.waitUntil(() => {
    run(0.1);
    const cells = screen.findDescendant('_scrollview')!.$ScrollView.content!.children;
    return cells.map((cell) => cell.findDescendant('_hurt2')).find((light) => light?.active);
  });
  const claim = vi.spyOn(helper, 'receiveGiftArr').mockReturnValue();
  tap(box);
  expect(claim).toHaveBeenCalledOnce();
  screen.destroy();
});

const matched = (): Promise<PointsRaceOpponent[]> => new Promise((done) => helper.matching(false, done));

const unitAverages = () => new Promise((done) => helper.getBattleStatistics(({ list }) => done(list)));

it('settles a battle that was watched, and one that was not', async () => {
  const screen = await open(`${FOLDER}pvpPointsRace`, 'TopFullScreen');
  await vi.waitUntil(() => helper.getMyData());
  const [{ userId, integral }] = (await matched()) as [PointsRaceOpponent];
  const { start, end } = battleModes[BATTLE_SCENE.PVP_ING]!;
  const before = { ...helper.getMyData() };
  const averages = await unitAverages();
  start!({ pvpIngInfo: { userId } } as CurEmbattleParam, () => expect.unreachable());
  await vi.waitUntil(() => helper.getMyData()!.totalChallengeCount === before.totalChallengeCount! + 1);
  const settled = vi.fn();
  end!({ mapId: `3_${userId}` } as PlayedBattle, settled, () => expect.unreachable());
  await vi.waitUntil(() => settled.mock.calls.length > 0);
  BattleSceneEndMgr.callbackEndBattle(BATTLE_SCENE.PVP_ING);
  expect(helper.getMyData()!.myIntegral).not.toBe(before.myIntegral);
  const { userData2 } = settled.mock.lastCall![0].pvpPointsInfo;
  expect(userData2.integral).toBe(integral + userData2.modifyIntegral);
  expect(await unitAverages()).not.toEqual(averages);

  pvpPointsRace.bSkip = true;
  const used = helper.getSeason().everyChallengeCount;
  const buttons = (): Node[] => {
    const found: Node[] = [];
    screen.findDescendant('_layout')!.walk((node) => void (node.name === '_btnFight' && found.push(node)));
    return found;
  };
  await vi.waitUntil(() => {
    run(0.1);
    return buttons().length >= 3;
  });
  // Others were offered twice meanwhile.
  expect(buttons()).toHaveLength(3);
  tap(buttons()[0]);
  const gold = Invoke.Bag.getPropertyCount(2);
  await opened('public/prefabs/getItems');
  expect([helper.getSeason().everyChallengeCount, Invoke.Bag.getPropertyCount(2) >= gold]).toEqual([used! + 1, true]);
});
