import { useDemo } from '@demo/testing';
import { expect, it, vi } from 'vitest';
import '@/app/AppMain';
import '@/core/ownAssets';
import '@/features';
import { Invoke } from '@/core/services';
import { assets, Node, Prefab, prefabPaths, TouchType } from '@/engine';
import { Diza } from './Diza';

const TOUCHES: string[] = Object.values(TouchType);

it('gives no button of any prefab to two components', async () => {
  // Some components read their settings as they are made.
  await useDemo();
  await Promise.all([Invoke.Config.preloadAllCfg(), assets.loadBundle('bundleBattle')]);
  // All at once take a busy machine longer than players wait for one.
  const prefabs: Prefab[] = [];
  for (const path of prefabPaths()) prefabs.push(await assets.load(Prefab, path));
  const owners = new Map<Node, Set<Diza>>();
  const on = vi.spyOn(Node.prototype, 'on').mockImplementation(function (this: Node, name, _callback, target) {
    if (target instanceof Diza && target.node !== this && TOUCHES.includes(name))
      owners.set(this, (owners.get(this) ?? new Set()).add(target));
  });
  const roots = prefabs.map((prefab) => prefab.instantiate());
  for (const root of roots) for (const part of root.getComponentsInChildren(Diza)) part.bindHammer();
  on.mockRestore();

  const shared = [...owners].filter(([, by]) => by.size > 1);
  expect(shared.map(([node, by]) => `${node.name}: ${[...by].map((part) => part.constructor.name)}`)).toEqual([]);
  expect(owners.size).toBeGreaterThan(1000);
});
