import { afterEach, expect, it, vi } from 'vitest';
import { Node } from './node';
import { type Vec3, vec3 } from './values';

const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
afterEach(() => void warn.mockClear());

it.each<[string, (node: Node) => void, result: Vec3, warnings: number]>([
  ['a number for all axes', (node) => (node.scale = 2), vec3(2, 2, 2), 1],
  ['a flat vector', (node) => (node.scale = vec3(3, 1, 0)), vec3(3, 1, 3), 1],
  ['a whole vector', (node) => (node.scale = vec3(3, 1, 2)), vec3(3, 1, 2), 0],
  ['a flat vector by call, which is refused', (node) => node.setScale(vec3(3, 1, 0)), vec3(1, 1, 1), 1],
  ['two numbers', (node) => node.setScale(3, 2), vec3(3, 2, 1), 1],
  ['three numbers', (node) => node.setScale(3, 2, 5), vec3(3, 2, 5), 0],
  ['a single axis', (node) => (node.scaleX = 0), vec3(0, 1, 1), 0],
])('scales by %s', (_, act, result, warnings) => {
  const node = new Node();
  act(node);
  expect([node.scale, warn.mock.calls.length]).toEqual([result, warnings]);
});

it('orders siblings by the values written so far, and tells their places', () => {
  const parent = new Node();
  const [a, b, c] = ['a', 'b', 'c'].map((name) => new Node(name));
  for (const node of [a, b, c]) parent.addChild(node);
  a.zIndex = 5;
  c.zIndex = 0;
  expect([parent.children.map(({ name }) => name).join(''), a.zIndex]).toEqual(['bca', 2]);
});

it('tells a place in the world that follows each ancestor, also after it was read', () => {
  const [far, near, child] = ['far', 'near', 'child'].map((name) => new Node(name)) as [Node, Node, Node];
  far.addChild(near);
  near.addChild(child);
  child.x = 1;
  const seen = [child.worldPosition.x];
  far.x = 10;
  seen.push(child.worldPosition.x, child.toWorld({ x: 1, y: 0 }).x);
  near.scale = { x: 2, y: 2, z: 1 };
  seen.push(child.worldPosition.x);
  far.addChild(child);
  seen.push(child.worldPosition.x);
  expect(seen).toEqual([1, 11, 12, 12, 11]);
});
