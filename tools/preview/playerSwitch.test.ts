/*
 * Compares what the client holds for a second player in two runs: once after another player has
 * opened and touched the screens, once after a fresh launch. Both runs begin at the same fixed
 * time with newly loaded modules, so that what differs comes from the first player.
 */
import { expect, test, vi } from 'vitest';

/** Those that lead out of the game. */
const OUT = /login|battle3dScene/;
const EARLIEST_TIME = 1e12;
const CHANCE = 0.5;

/** The client as a launch leaves it; whatever the stand-in makes up then is the same each time. */
async function start() {
  vi.useFakeTimers({ toFake: ['Date'], now: EARLIEST_TIME });
  vi.resetModules();
  globalThis.held = new Map();
  const [game, { differing, heldValues }, { storage }] = await Promise.all([
    import('./play'),
    import('./held'),
    import('@/engine/platform/storage'),
  ]);
  return { ...game, differing, heldValues, storage };
}

test('who logs in after another player finds nothing of him', async () => {
  const first = await start();
  await first.enterGame();
  for (const path of first.screens().filter((path) => !OUT.test(path))) {
    const screen = await first.open(path);
    for (const spot of first.spotsOf(screen)) await first.touch(screen, spot);
    await first.close();
  }
  // Copied before the second login, so that the fresh launch finds the storage just as that login
  // did, without what it writes itself.
  const device = structuredClone({ ...first.storage });
  vi.setSystemTime(first.MORNING);
  vi.spyOn(Math, 'random').mockReturnValue(CHANCE);
  await first.comeIn('cadet');
  const left = first.heldValues();

  const second = await start();
  Object.assign(second.storage, device);
  await second.enterGame('cadet');
  const fresh = second.heldValues();

  expect(first.differing(left, fresh)).toEqual({});
}, 1_800_000);
