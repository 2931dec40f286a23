/*
 * Checks two things about battlefield effects: what an effect does with animations asked for
 * before its skeleton is there, and how the pools reuse nodes. The skeleton comes from a stubbed
 * file provider, and time moves on by `run`. Each test leaves an empty scene behind.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '@/app/AppMain';
import { logger } from '@/core/Logger';
import { assets, engine, Prefab, type SkeletonFile } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { place, run } from '@/testing/stage';
import effect from '../../../assets/battle3dScene/prefabs/battle3dSpine';
import { Battle3dSpinePoolMgr as Pools } from './Battle3dSpinePoolMgr';

/**
 * It has no pictures, since the tests look at timing and opacity alone.
 */
const burst: SkeletonFile = {
  image: 'burst.png',
  regions: {},
  bones: [{ name: 'root' }],
  slots: [],
  animations: { skill0: { duration: 1 }, skill1: { duration: 1 } },
};
await assets.loadBundle('bundleBattle');

beforeEach(() => {
  provideFiles({ json: async () => burst });
  for (const level of ['log', 'error'] as const) vi.spyOn(logger, level).mockImplementation(() => {});
});
afterEach(() => engine.scene.destroyAllChildren());

test('plays the last wish once it is loaded, and is seen only then', async () => {
  const { $battle3dSpine: view } = place(effect, (node) => node.$battle3dSpine.setData({ spinePath: 'burst' }));
  const ends = vi.fn();
  // Replaces the waiting `skill0`, whose end callback is dropped with it and never heard.
  view.playAnimation('skill0', false, null, () => ends('skill0'));
  view.playAnimation('skill1', false, null, () => ends('skill1'));
  expect(view.$ui._spine.opacity).toBe(0);
  await vi.waitUntil(() => view.isLoadSpineSkeleton);
  // Longer than the 1 second of `skill1`, so its end has been told by now.
  run(1.1);
  expect([view.$ui._spine.opacity, ends.mock.calls]).toEqual([255, [['skill1']]]);
  // An animation that the skeleton lacks still reports its end, and does so at once, so a caller
  // that waits for it is not stuck.
  view.playAnimation('none', false, null, () => ends('nothing'));
  expect(ends).toHaveBeenLastCalledWith('nothing');
});

test('pools keep the nodes of each path, and destroy what is not theirs', () => {
  const prefab = Prefab.within(effect as Parameters<typeof Prefab.within>[0]);
  const node = Pools.createFromBattle3dSpinePool('a', prefab, engine.scene);
  // Spoils the node first, so that the reset to 0 and 255 can be seen.
  Object.assign(node, { x: 5, opacity: 0 });
  Pools.putBattle3dSpinePool(node);
  const other = Pools.createFromBattle3dSpinePool('b', prefab);
  const again = Pools.createFromBattle3dSpinePool('a', prefab);
  expect([again === node, other === node, node.x, node.opacity]).toEqual([true, false, 0, 255]);
  // Made without a pool, so putting it back destroys it at once, while `node` goes only with
  // `clear`.
  const stranger = prefab.instantiate();
  Pools.putBattle3dSpinePool(stranger);
  Pools.putBattle3dSpinePool(node);
  Pools.clear();
  expect([stranger.isValid, node.isValid]).toEqual([false, false]);
  expect(Pools.createFromBattle3dSpinePool('a', prefab).isValid).toBe(true);
});
