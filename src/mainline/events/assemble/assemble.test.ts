/*
 * Plays the assembly game through simulated touches, as a player would: parts are dragged from
 * their slots onto the unit, and the callbacks tell how the game ended. A test opens the game with
 * begin, finds a visible spot of a missing part with placeOf and drags there with drop. The two
 * callbacks are shared mocks, so they are cleared before each test.
 */
import { drawAsset } from '@demo/art';
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { drag, type Node, type Vec2 } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { touchInput } from '@/engine/input/touches';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { assemble3d } from './assemble3d';

const GAME = 'mainScene/prefabs/assemble3d/assemble3d';
const PARTS = 6;
const [cbSucc, cbFail] = [vi.fn(), vi.fn()];

await useDemo();
beforeAll(async () => {
  await login();
  // Answers requests for JSON with the demo's drawn assets, which are looked up by the path behind
  // the bundles prefix.
  provideFiles({ json: async (url) => JSON.parse(drawAsset(url.replace('/bundles/', ''))!.body as string) });
});
beforeEach(async () => {
  cbSucc.mockClear();
  cbFail.mockClear();
  await stage(GAME);
});

async function begin(): Promise<assemble3d> {
  const game = (await open(GAME, 'TopFullScreen')).getComponent(assemble3d)!;
  game.setData({ heroId: 20401, partCount: PARTS, timeout: 60, cbSucc, cbFail });
  // The parts appear some time after setData, so the tests wait until all six are in their slots.
  await vi.waitUntil(() => [1, 2, 3, 4, 5, 6].every((id) => waiting(game, id)));
  run(0.1);
  return game;
}

/** The part in its slot. */
const waiting = ({ $ui }: assemble3d, id: number): Node | null =>
  Array.from({ length: PARTS }, (_, slot) => $ui[`_rootSelect_${slot}`].findDescendant(`20401_part${id}`)).find(
    (part) => part,
  ) ?? null;

const ghostOf = ({ $ui }: assemble3d, id: number): Node => $ui._rootShape.findDescendant(`20401_part${id}`)!;

/** A point of the screen at which that part is missing. */
function placeOf(game: assemble3d, id: number): Vec2 {
  const { $Camera } = game.$ui._camera;
  const ghost = ghostOf(game, id);
  const middle = $Camera.worldToScreen(ghost.worldPosition);
  // Another part may cover the middle of the ghost, so a grid of 60 pixels to each side is tried
  // in steps of 10.
  for (let y = -60; y <= 60; y += 10) {
    for (let x = -60; x <= 60; x += 10) {
      const place = { x: middle.x + x, y: middle.y + y };
      // The pick may hit a node inside the ghost, hence the climb through its parents.
      for (let hit = $Camera.pick(place); hit; hit = hit.parent) if (hit === ghost) return place;
    }
  }
  throw new Error(`Part ${id} is hidden.`);
}

function drop(game: assemble3d, id: number, place: Vec2, first: Vec2 = { x: -10, y: 0 }): void {
  let slot = waiting(game, id)!;
  // The part itself may have no transform; the nearest parent with one gives the point to touch.
  while (!slot.transform) slot = slot.parent!;
  const { x, y } = slot.worldPosition;
  touchInput.press(1, { x, y });
  // The first move is separate from the way to the goal, because its direction decides whether the
  // part leaves its slot.
  touchInput.move(1, { x: x + first.x, y: y + first.y });
  touchInput.move(1, place);
  touchInput.release(1, place);
}

test('parts snap into their own places only, also on a turned unit; the last one wins', async () => {
  const game = await begin();
  const { _nodeTouchMove, _rootSuccParts, _rootMoveParts } = game.$ui;
  // Part 1 over the gap of part 2 must go back to its slot and leave nothing on the unit or in
  // motion.
  drop(game, 1, placeOf(game, 2));
  expect([_rootSuccParts.children, _rootMoveParts.children, waiting(game, 1)!.active]).toEqual([[], [], true]);

  // Turns the unit. The spots on the screen shift with it, so placeOf is asked anew for each part.
  drag(_nodeTouchMove, 50, 0);
  for (let id = 1; id <= PARTS; id++) {
    // Checked before each drop, so a win that comes before the sixth part fails the test.
    expect(cbSucc).not.toHaveBeenCalled();
    drop(game, id, placeOf(game, id));
    const placed = _rootSuccParts.getChildByName(`20401_part${id}`)!;
    const ghost = ghostOf(game, id);
    const { x, y, z } = ghost.position;
    const there = { x: expect.closeTo(x), y: expect.closeTo(y), z: expect.closeTo(z) };
    expect([placed.position, placed.rotationY, ghost.active]).toEqual([there, 0, false]);
  }
  expect(cbSucc).toHaveBeenCalledOnce();
});

// The second column is the first move alone. With (-2, 20) the drag is mostly upwards, so the
// small step to the left must not take the part.
test.each([
  ['to the left', { x: -10, y: 0 }, true],
  ['to the right', { x: 10, y: 0 }, false],
  ['up', { x: -2, y: 20 }, false],
  ['far away at once, as slow phones tell it', { x: -60, y: 0 }, true],
])('a drag that begins %s takes a part out of its slot: %#', async (_, first, isTaken) => {
  const game = await begin();
  drop(game, 1, placeOf(game, 1), first);
  expect(game.$ui._rootSuccParts.children.length === 1).toBe(isTaken);
});

test('the time also passes in the background, and ends the game', async () => {
  // Only the date is faked, so the real timers still serve the waiting in begin.
  vi.useFakeTimers({ toFake: ['Date'] });
  const game = await begin();
  // The clock jumps past the 60 seconds without a frame being run, as in the background.
  vi.advanceTimersByTime(61_000);
  run(0.1);
  expect(waiting(game, 1)!.active).toBe(true);
  // The game is still there 0.1 seconds after the jump; after another 1.2 it must be gone and have
  // reported the failure once.
  run(1.2);
  vi.useRealTimers();
  expect([game.isValid, cbFail.mock.calls.length]).toEqual([false, 1]);
});
