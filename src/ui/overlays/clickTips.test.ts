import { beforeEach, expect, it, vi } from 'vitest';
import { Node } from '@/engine';
import { run, stage } from '@/testing/stage';
import { clickTips } from './clickTips';

let parent: Node;
beforeEach(async () => {
  parent = await stage('public/prefabs/clickTips');
});

it('points and speaks as far as it is told to', async () => {
  const holder = clickTips.add({
    parent,
    position: { x: 5, y: 6 },
    i18nString: 'here',
    tipsPosition: { x: -324, y: 0 },
  })!;
  expect([holder.parent, holder.x, holder.y]).toEqual([parent, 5, 6]);
  const silent = clickTips.add({ parent, bHideHandAnim: true })!;
  await vi.waitUntil(() => silent.children.length > 0);
  run(0.1);
  const part = (of: Node, name: string) => of.findDescendant(name)!;
  expect(part(holder, '_RichText').$RichText.string).toBe('here');
  expect(part(holder, '_nodeDialogue').x).toBe(-324);
  expect(['_nodeDialogue', '_nodeClickAnim'].map((name) => part(silent, name).active)).toEqual([false, false]);
});

it('adds nothing to what is gone', () => {
  const gone = new Node();
  gone.destroy();
  expect(clickTips.add({ parent: gone })).toBeUndefined();
});
