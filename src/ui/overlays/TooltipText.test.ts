import { beforeEach, expect, it, vi } from 'vitest';
import { Node } from '@/engine';
import { run, stage } from '@/testing/stage';
import { TooltipText } from './TooltipText';

let canvas: Node;
beforeEach(async () => {
  canvas = await stage('public/prefabs/TooltipText');
});

const toasts = () => {
  const found: Node[] = [];
  canvas.walk((node) => node.getComponent(TooltipText) && found.push(node));
  return found;
};
const says = (toast: Node) => toast.findDescendant('_lab')!.$RichText.string;
const loaded = () => new Promise((done) => setTimeout(done, 20));

it('goes by itself; until then others are dropped', async () => {
  TooltipText.show('<b>first</b>', 2);
  TooltipText.i18nShow('second');
  await vi.waitUntil(() => toasts().length > 0);
  await loaded();
  run(1.9);
  expect(toasts().map(says)).toEqual(['<b>first</b>']);
  run(0.2);
  expect(toasts()).toEqual([]);
  TooltipText.i18nShow('third');
  await loaded();
  run(1.4);
  expect(toasts().map(says)).toEqual(['third']);
  run(0.2);
  expect(toasts()).toEqual([]);
});

it('shows several messages one after and below the other', async () => {
  const owner = new Node();
  TooltipText.i18nShowArr(owner, ['a', 'b', 'c']);
  for (let count = 1; count <= 3; count++) {
    run(0.05);
    await loaded();
    expect(toasts().map(says)).toEqual(['a', 'b', 'c'].slice(0, count));
    run(0.15);
  }
  expect(toasts().map(({ y }) => y)).toEqual([0, -55, -110]);
});
