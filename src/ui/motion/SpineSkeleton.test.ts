/*
 * Runs the skeleton component against a fake file provider, so that loading, the shared cache and
 * playback can be checked without real files. `unit` resolves when `init` reports back, whether
 * the data came or not. The cache is static and outlives a case; only the scene and the mocks are
 * reset.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { logger } from '@/core/Logger';
import { engine, Node, type SkeletonFile } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { SpineSkeleton } from './SpineSkeleton';

const file: SkeletonFile = {
  image: 'unit.png',
  regions: {},
  bones: [{ name: 'root' }],
  slots: [],
  animations: { idle: { duration: 1, events: [[0.5, 'hit']] } },
};
const json = vi.fn(async (url: string) => {
  if (url.includes('missing')) throw new Error('not there');
  return file;
});

beforeEach(() => {
  provideFiles({ json });
  vi.spyOn(logger, 'log').mockImplementation(() => {});
});
afterEach(() => {
  engine.scene.destroyAllChildren();
  vi.restoreAllMocks();
});

function unit(path: string): Promise<SpineSkeleton> {
  const node = new Node();
  engine.scene.addChild(node);
  return new Promise((resolve) => {
    // The callback has to come after `init` returns, or `skeleton` would be read before it is
    // assigned.
    const skeleton: SpineSkeleton = node.addComponent(SpineSkeleton).init(path, () => resolve(skeleton));
  });
}

it('loads the data of a path once, and forgets those that nobody retains', async () => {
  const [first, second] = [await unit('spine/a'), await unit('spine/a')];
  const data = first.skeletonData!;
  expect([second.skeletonData, data.mRetainCount, json.mock.calls.length]).toEqual([data, 2, 1]);
  // Without a callback, a path already in the cache is not retained again: the count stays 2, and
  // releasing 2 brings it to 0.
  first.preloadSpine('spine/a');
  await unit('spine/b');
  first.releaseObj(data, 2);
  SpineSkeleton.clearUnUseSpineCache();
  // Clearing is put off by 0.1 seconds.
  engine.step(0.1);
  expect([...SpineSkeleton.mSpineDataCaches.keys()]).toEqual(['spine/b']);
});

it('plays and tells what happens', async () => {
  const skeleton = await unit('spine/a');
  const heard: string[] = [];
  skeleton.setComplete((entry) => heard.push(`${entry.animationName} done`));
  skeleton.setFrameEvent((_, event) => heard.push(event.name));
  skeleton.animate('idle', true);
  engine.step(0.6);
  engine.step(0.6);
  // At 1.2 seconds the first round is over, and the second has not reached its hit at 1.5.
  expect(heard).toEqual(['hit', 'idle done']);
});

it('calls back without data when there are none', async () => {
  const error = vi.spyOn(logger, 'error').mockImplementation(() => {});
  expect((await unit('spine/missing')).skeletonData).toBeNull();
  expect(error).toHaveBeenCalledOnce();
});
