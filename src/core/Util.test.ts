/*
 * Steps the engine by hand through a curve of one second, so that its middle and end can be
 * checked exactly.
 */
import { expect, test } from 'vitest';
import { engine, Node } from '@/engine';

import { bezierTo } from './Util';

test('a node follows the curve and arrives at its end', () => {
  const node = new Node();
  bezierTo(node, 1, { x: 0, y: 0 }, { x: 50, y: 100 }, { x: 100, y: 0 });
  engine.step(0.5);
  // Halfway, y is 2 * 0.5 * 0.5 * 100 = 50.
  expect(node.position).toMatchObject({ x: 50, y: 50, z: 0 });
  engine.step(0.5);
  expect(node.position).toMatchObject({ x: 100, y: 0, z: 0 });
});
