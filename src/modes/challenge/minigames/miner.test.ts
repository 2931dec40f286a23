import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { tap, touchInput } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { huntData } from '../hunt/huntData';
import { DriftingOre } from './DriftingOre';
import { MinerPrefab } from './MinerPrefab';

const SCREEN = 'mainScene/prefabs/gameMiner/MinerPrefab';
const QUESTION = 'public/prefabs/Confirm';
const REWARDS = 'public/prefabs/getItems';
/** The mines of the first map. */
const [MINE, OTHER_MINE] = [6, 14];
/** Worth 250, and 800 are wanted. */
const CRYSTAL = 5;

const demo = await useDemo();
beforeAll(() => login());
beforeEach(() => stage(SCREEN, QUESTION, REWARDS));

async function play(eventIncId: number): Promise<MinerPrefab> {
  const node = await open(SCREEN, 'TopFullScreen', (screen) =>
    screen.getComponent(MinerPrefab)!.setData({ mapId: 1, eventIncId }),
  );
  run(3.1);
  return node.getComponent(MinerPrefab)!;
}

const ores = ({ $ui }: MinerPrefab): DriftingOre[] => $ui._oreLayer.getComponentsInChildren(DriftingOre);
const score = ({ $ui }: MinerPrefab): string => $ui._labScore.$Label.string;
const isDone = (event: number): boolean => huntData.getEventInfo(1, event)!.bFinished;

/** Leaves only a crystal in the way of the hook, and fires at it. */
function catchCrystal(game: MinerPrefab): void {
  const [crystal, ...others] = ores(game);
  for (const { node } of others) node.setPosition(-600, 330);
  crystal.setData({ oreId: CRYSTAL, bJoinRoe: false });
  crystal.node.setPosition(0, 0);
  const above = game.$ui._hookRoot.toWorld({ x: 0, y: 200 });
  touchInput.press(0, above);
  touchInput.release(0, above);
  run(1.5);
}

test('an ore that drifts out comes back in from the other end', async () => {
  const [ore] = ores(await play(MINE));
  ore.setData({ oreId: CRYSTAL, bJoinRoe: false });
  ore.startAction({ x: 50, y: 440 }, 60);
  run(0.5);
  expect([ore.node.x < 65, ore.node.y < -420, ore.node.angle]).toEqual([true, true, 120]);
});

test('the hook brings what it meets; enough of it ends the game, once', async () => {
  const game = await play(MINE);
  const count = ores(game).length;
  catchCrystal(game);
  expect([score(game), ores(game).length]).toEqual(['250/800', count]);
  catchCrystal(game);
  catchCrystal(game);

  // The player thinks of leaving while the last one is on its way.
  tap(game.$ui._btnBack);
  const question = await opened(QUESTION);
  question.active = false;
  catchCrystal(game);
  question.active = true;
  expect([score(game), isDone(MINE)]).toEqual(['800/800', false]);
  tap(question.findDescendant('_btnL')!);
  // An answer that takes long leaves the player time for another try.
  run(4.1);
  tap(game.$ui._btnBack);
  const rewards = await opened(REWARDS);
  expect([isDone(MINE), LoaderManager.getInstance().findPrefabNode(QUESTION)?.isValid ?? false]).toEqual([true, false]);
  tap(rewards);
  expect(game.isValid).toBe(false);
});

test('who leaves gets what was gathered, also when the first report is lost', async () => {
  const game = await play(OTHER_MINE);
  catchCrystal(game);
  demo.disturb('game.huntHandler.mineralCollection', { code: 500, times: 1 });
  tap(game.$ui._btnBack);
  tap((await opened(QUESTION)).findDescendant('_btnR')!);
  tap((await opened(QUESTION)).findDescendant('_btnR')!);
  await opened(REWARDS);
  expect(isDone(OTHER_MINE)).toBe(true);
});
