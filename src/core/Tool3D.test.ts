/*
 * Checks Tool3D's direction helpers against the engine's own node transforms, and its measured
 * curve length against a straight line of known length.
 */
import { expect, test } from 'vitest';
import { Node, vec3 } from '@/engine';
import { Tool3D } from './Tool3D';

const from = vec3(1, 2, 3);

test.each([vec3(4, 2, 3), vec3(1, 5, 1), vec3(-3, -4, 9)])('things are turned to face %o', (to) => {
  const node = new Node();
  node.position = from;
  node.rotation = Tool3D.twoPointsEulerAngles(from, to, vec3());
  const distance = Math.hypot(to.x - from.x, to.y - from.y, to.z - from.z);
  // A point this far along the z axis must land on `to`, whether the node's angles carry it there
  // or the turned offset, which still needs `from` added.
  const ahead = node.toWorld(vec3(0, 0, distance));
  const turned = Tool3D.getLocalPosRotate(from, to, vec3(0, 0, distance), vec3());
  for (const axis of ['x', 'y', 'z'] as const) {
    expect(ahead[axis]).toBeCloseTo(to[axis]);
    expect(from[axis] + turned[axis]).toBeCloseTo(to[axis]);
  }
});

test('a curve that is a straight line is as long as that', () => {
  const [a, b, c, d] = [0, 1, 2, 3].map((x) => vec3(x, x, 0)) as [typeof from, typeof from, typeof from, typeof from];
  expect(Tool3D.getBezierFuzzyLen(a, b, c, d, 10)).toBeCloseTo(Math.hypot(3, 3));
});
