/*
 * Plays the two halves of the drill, catching parts with the claw and putting them together, by
 * simulated touches and by time that moves only as far as run takes it. Each test starts on a
 * newly set stage; fish and build bring a screen to where it can be played, and shoot and drop
 * then make one move in it. Results are read back from the node tree.
 */
import { drawAsset } from '@demo/art';
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { type Node, tap, touchInput, type Vec2 } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { startDrill } from './assemblyDrillHelper';
import { heroAssemble } from './heroAssemble';
import { heroAssembleMiner } from './heroAssembleMiner';
import { heroAssembleOre } from './heroAssembleOre';
import { heroAssemblePartItem } from './heroAssemblePartItem';

const FOLDER = 'mainScene/prefabs/heroAssemble/';
const TALK = `${FOLDER}heroAssemPlotTips`;
const CLAW = `${FOLDER}heroAssembleMiner`;
const ASSEMBLE = `${FOLDER}heroAssemble`;
const [STONE, SILVER] = [11, 13];

await useDemo();
beforeAll(async () => {
  await login();
  provideFiles({ json: async (url) => JSON.parse(drawAsset(url.replace('/bundles/', ''))!.body as string) });
});
beforeEach(() => stage(TALK, CLAW, ASSEMBLE, 'public/prefabs/clickTips'));

/** Whether beginners are still to be shown how it goes. */
function setGuide(isWanted: boolean): void {
  // The stored flag says that the guide is done, hence the negation.
  StorageEx.set(`heroAssembleGuide_${Invoke.userData.getUserInfo().userId}`, !isWanted);
}

function touch(place: Vec2): void {
  touchInput.press(0, place);
  touchInput.release(0, place);
}

// ---- The claw

const ores = ({ $ui }: heroAssembleMiner): heroAssembleOre[] => $ui._oreLayer.getComponentsInChildren(heroAssembleOre);
const boxes = (game: heroAssembleMiner): heroAssembleOre[] => ores(game).filter(({ isBox }) => isBox);
const found = ({ $ui }: heroAssembleMiner): number =>
  $ui._parts.getComponentsInChildren(heroAssemblePartItem).filter(({ $ui: { _sp } }) => _sp.active).length;

async function fish(): Promise<heroAssembleMiner> {
  setGuide(false);
  const game = (await open(CLAW, 'TopFullScreen')).getComponent(heroAssembleMiner)!;
  // Just longer than the countdown of 3 in HookGame, before whose end a touch fires nothing.
  run(3.1);
  return game;
}

/** Puts an ore alone above the claw and fires at it. */
function shoot(game: heroAssembleMiner, target: heroAssembleOre): void {
  // All ores, the target included, are halted and parked in one corner, off the line of fire. The
  // target is moved out only afterwards, so nothing else can be hit and nothing drifts into the
  // way.
  for (const ore of ores(game)) {
    ore.stopAction();
    ore.node.setPosition(600, 330);
  }
  target.node.setPosition(0, 200);
  touch(game.$ui._hookRoot.toWorld({ x: 0, y: 300 }));
}

test('beginners fire at a box that waits for them, pull it in, and then play', async () => {
  setGuide(true);
  startDrill();
  tap((await opened(TALK)).findDescendant('_btnClose')!);
  const game = (await opened(CLAW)).getComponent(heroAssembleMiner)!;
  run(3.1);
  const { _guideBtn, _guideBtn1, _guideBtn2 } = game.$ui;
  const inTheWay = ores(game).find(({ isBox }) => !isBox)!;
  // Halfway between the claw and the touched place, so the shot must pass over this ore. That one
  // part is found below shows that it was not caught instead of the box.
  inTheWay.node.setPosition(_guideBtn.x / 2, (_guideBtn.y + game.$ui._hookRoot.y) / 2);
  touch(_guideBtn.worldPosition);
  // Gives the hook up to 2 seconds (40 steps of 0.05) to bring up the next hint.
  for (let i = 0; i < 40 && !_guideBtn1.active; i++) run(0.05);
  tap(_guideBtn1);
  run(0.2);
  expect([found(game), _guideBtn2.active]).toEqual([1, true]);
  tap(_guideBtn2);
  const before = boxes(game).map(({ node }) => node.x);
  run(0.5);
  expect(boxes(game).every(({ node }, i) => node.x !== before[i])).toBe(true);
});

test('pulls add up; when they end, the claw slows down', async () => {
  const game = await fish();
  const stone = ores(game).find((ore) => ore.getOreId() === STONE)!;
  // Units a second by which the ore comes down, from its way in 0.1 seconds: 6 units give 60. Each
  // reading itself moves the game on by that time.
  const speed = (): number => {
    const { y } = stone.node;
    run(0.1);
    return Math.round(10 * (y - stone.node.y));
  };
  shoot(game, stone);
  // The condition does the waiting: up to 60 readings, 6 seconds, until the ore starts to move.
  for (let i = 0; i < 60 && speed() === 0; i++);
  const { pull_speed } = stone.row;
  const speeds = [speed()];
  tap(game.$ui._guideBtn1);
  speeds.push(speed());
  // With the 0.1 seconds of the reading before, 1.05 seconds have passed since the tap, and its
  // extra speed must be over. The second tap still has to give double, not 1.5 times, so the first
  // one goes on counting.
  run(0.95);
  speeds.push(speed());
  tap(game.$ui._guideBtn1);
  speeds.push(speed());
  expect(speeds).toEqual([1, 1.5, 1, 2].map((times) => times * pull_speed));
});

test('a pull at the end of one way does not slow the next shot', async () => {
  const game = await fish();
  const { _guideBtn1, _hook, _hookRoot } = game.$ui;
  const count = ores(game).length;
  shoot(game, ores(game).find((ore) => ore.getOreId() === STONE)!);
  // Lets the hook get well out first. It starts at 50, so the loop below would otherwise end at
  // once, before the shot has gone anywhere.
  run(0.6);
  while (_hook.x > 100) run(0.05);
  tap(_guideBtn1);
  run(0.5);
  expect([_hook.x, ores(game)]).toEqual([50, expect.objectContaining({ length: count })]);
  touch(_hookRoot.toWorld({ x: 0, y: 300 }));
  run(0.6);
  // From the rest length of 50, 0.6 seconds at 900 make 590. The precision of -1 allows a
  // difference of less than 5.
  expect(_hook.x).toBeCloseTo(50 + 0.6 * 900, -1);
});

test.each([
  ['the last box', 6, 0],
  ['enough of other things', 5, 2],
])(
  '%s completes the parts, and leads on to the assembly',
  async (_, boxCount, silverCount) => {
    const game = await fish();
    const { _complete, _btnNext } = game.$ui;
    const silver = ores(game).filter((ore) => ore.getOreId() === SILVER);
    // The list is made once, before the first shot, so ores that come in later are not shot at.
    for (const ore of [...boxes(game).slice(0, boxCount), ...silver.slice(0, silverCount)]) {
      // Checked before each shot, so that only the last one can complete the parts.
      expect(_complete.active).toBe(false);
      shoot(game, ore);
      // Time for the hook to go out and come back; while it is under way a touch would not fire
      // it.
      run(3);
    }
    // Holds for both cases: the second one shoots at no more than five boxes, yet all six parts
    // must be found and no box may be left.
    expect([_complete.active, found(game), boxes(game)]).toEqual([true, 6, []]);
    tap(_btnNext);
    await opened(ASSEMBLE);
    expect(game.isValid).toBe(false);
  },
  20_000,
);

// ---- The assembly

const PARTS = [1, 2, 3, 4, 5, 6];

/**
 * Searches all six slots, as a part's slot does not follow from its number. Slots without the part
 * add nothing, so the result is undefined until its model has loaded.
 */
const waiting = ({ $ui }: heroAssemble, id: number): Node | undefined =>
  PARTS.flatMap((_, slot) => $ui[`_rootSelect_${slot}`].findDescendant(`23401_part${id}`) ?? [])[0];
/**
 * Numbers in the order of the children. The last character of the name is enough while part
 * numbers have one digit.
 */
const placed = ({ $ui }: heroAssemble): number[] => $ui._rootSuccParts.children.map(({ name }) => Number(name.at(-1)));

async function build(): Promise<heroAssemble> {
  const game = (await open(ASSEMBLE, 'TopFullScreen')).getComponent(heroAssemble)!;
  // The models load asynchronously, and a drop from a slot that is still empty would prove
  // nothing.
  await vi.waitUntil(() => PARTS.every((id) => waiting(game, id)));
  run(0.1);
  return game;
}

/** Takes a part to the place of another one, or to its own. */
function drop({ $ui }: heroAssemble, slot: number, id: number): void {
  const target = $ui._rootShape.findDescendant(`23401_part${id}`)!;
  // The target stands in the 3D scene, so the camera has to turn its position into a point on the
  // screen; the slot's own position serves as one directly. Slots count from 0, parts from 1.
  const place = $ui._camera.$Camera.worldToScreen(target.worldPosition);
  touchInput.press(0, $ui[`_rootSelect_${slot}`].worldPosition);
  touchInput.move(0, place);
  touchInput.release(0, place);
}

test('a part goes only where it belongs; the others follow by themselves, in their order', async () => {
  const game = await build();
  // The first slot has part 2, the third one part 6.
  drop(game, 0, 1);
  // Part 2 was let go at the place of part 1: nothing is placed, and it shows in its slot again.
  expect([placed(game), waiting(game, 2)!.active]).toEqual([[], true]);
  drop(game, 0, 2);
  drop(game, 2, 6);
  expect(placed(game)).toEqual([2, 6]);
  tap(game.$ui._btnAuto);
  // Long enough for one part to arrive, the lowest that is missing, and too short for the next.
  run(0.9);
  // Nobody can take a part that flies.
  drop(game, 4, 5);
  expect(placed(game)).toEqual([2, 6, 1]);
  // The remaining three follow in rising order, behind those placed by hand.
  run(2.5);
  expect(placed(game)).toEqual([2, 6, 1, 3, 4, 5]);
  run(3);
  tap((await opened(TALK)).findDescendant('_btnClose')!);
  expect(game.isValid).toBe(false);
});

test('who runs out of time is helped', async () => {
  // Only Date is faked, so other timers stay real. The clock then jumps 61 seconds ahead, while
  // the engine moves on by run alone.
  vi.useFakeTimers({ toFake: ['Date'] });
  const game = await build();
  vi.advanceTimersByTime(61_000);
  run(6);
  vi.useRealTimers();
  // With no drop made, the parts stand in plain order from 1 to 6.
  expect(placed(game)).toEqual(PARTS);
});
