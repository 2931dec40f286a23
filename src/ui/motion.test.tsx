/*
 * Drives the motion components by hand: `show` mounts a node, `engine.step` lets a chosen number
 * of seconds pass, and the cases compare position, angle or scale with values worked out from
 * speed and duration. Movers on curves are kept in a static list outside the scene, so the cleanup
 * stops those with the default tag before it destroys the nodes.
 */
import { afterEach, expect, it, vi } from 'vitest';
import {
  engine,
  instantiate,
  type Node,
  type NodeData,
  type Piece,
  part,
  Sprite,
  tap,
  touchInput,
  vec3,
} from '@/engine';
import { stopTweens } from '@/engine/tween';
import { animFloat } from './motion/animFloat';
import { BezierMove } from './motion/BezierMove';
import { ButtonScaler } from './motion/ButtonScaler';
import { ShakeNode } from './motion/ShakeNode';
import { nodeEventGroup } from './screens/nodeEventGroup';

afterEach(() => {
  BezierMove.stopByTag('default');
  engine.scene.destroyAllChildren();
});

function show(piece: Piece): Node {
  const node = instantiate(piece as NodeData);
  engine.scene.addChild(node);
  engine.step(0);
  return node;
}

/**
 * Controls at the thirds make a straight way of length 100, whose milestones are evenly spaced.
 */
const straight = (segments?: number) =>
  new BezierMove(vec3(0, 0), vec3(0, 100 / 3), vec3(0, 200 / 3), vec3(0, 100), segments);

it('moves along a curve at constant speed, headed where it goes', () => {
  const node = show(<node />);
  const onEnd = vi.fn();
  // The controls crowd at the start: without a table of lengths the node would start slowly.
  new BezierMove(vec3(0, 0), vec3(0, 0), vec3(0, 0), vec3(0, 100)).moveNode(node, 50, onEnd);
  expect(node.angle).toBeCloseTo(90);
  engine.step(1);
  // Half of the 2 seconds that 100 units take at speed 50. By the bare curve parameter the node
  // would only be at 100 × 0.5³ = 12.5.
  expect(node.y).toBeCloseTo(50);
  expect(onEnd).not.toHaveBeenCalled();
  engine.step(1);
  expect([node.y, onEnd.mock.calls.length]).toEqual([100, 1]);
  expect(BezierMove.instances).toEqual([]);
});

// 0 counts as not given and yields the default of 50; 1 is raised to the least number, 2. The
// start is a milestone too, hence one more than there are parts.
it.each([
  [0, 50],
  [1, 2],
  [undefined, 50],
])('divides a curve that is asked for in %s parts into %i', (asked, made) => {
  expect(straight(asked).posArr).toHaveLength(made + 1);
});

it('ends movers by their tag, and with them those without one', () => {
  const calls: string[] = [];
  const start = (tag: string | number): void => {
    const mover = straight();
    mover.setTag(tag);
    mover.moveNode(show(<node />), 1, () => calls.push(mover.getTag()));
  };
  // Tags become strings, so 7 is found as '7'; an empty one is ignored and leaves 'default'.
  for (const tag of [7, 'other', '']) start(tag);
  BezierMove.stopByTag('7');
  // The mover has left the list by now, so its callback doesn't run again.
  BezierMove.stopByTag('7');
  expect(calls).toEqual(['7', 'default']);
});

it.each([
  [0.2, 4],
  [0.21, 5],
  [6 / 30, 4],
])('shakes for %f seconds in %i steps and comes to rest', (duration, steps) => {
  const node = show(<node is={ShakeNode} />);
  node.$ShakeNode.shake(duration, 5, 10);
  for (let step = 0; step < steps; step++) {
    // Stops just short of the end of each step, where the node is almost at its full radius of at
    // least 5; after the last one, a millisecond more completes the shaking.
    engine.step(0.05 - 1e-6);
    expect(Math.hypot(node.x, node.y)).toBeGreaterThan(3);
  }
  engine.step(0.001);
  expect([node.x, node.y]).toEqual([0, 0]);
});

it('floats between its height below and its height above, as often as told', () => {
  const node = show(<node y={100}>{part(animFloat, { second: 2, repead: 2, delay: 1 })}</node>);
  const heights = [1, 1, 1, 1, 1, 1].map((seconds) => {
    engine.step(seconds);
    return Math.round(node.y);
  });
  // It starts at 100 - 15 = 85 and waits there for the first second; two rounds of up and down end
  // after the fifth, and it stays below.
  expect(heights).toEqual([85, 115, 85, 115, 85, 85]);
});

it('shrinks under the finger from whatever size it has, and grows back from there', () => {
  const node = show(
    <node width={50} height={50} scaleX={-0.5} scaleY={0.5}>
      {part(ButtonScaler)}
    </node>,
  );
  touchInput.press(1, vec3());
  engine.step(0.05);
  // Halfway through 0.1 seconds from -0.5 to -0.5 × 0.95 = -0.475.
  expect(node.scaleX).toBeCloseTo(-0.4875);
  touchInput.release(1, vec3());
  engine.step(0.05);
  // The release sets out from the 0.4875 reached so far, and half of the way back to 0.5 is done.
  expect(node.scaleY).toBeCloseTo(0.49375);
  engine.step(0.05);
  expect([node.scaleX, node.scaleY]).toEqual([-0.5, 0.5]);
  stopTweens(node);
});

it('passes touches on', () => {
  const other = show(<node />);
  const node = show(
    <node width={50} height={50}>
      {part(nodeEventGroup)}
      <Sprite />
    </node>,
  );
  // Set only after the first frame, so it has to work on a component that already runs.
  node.getComponent(nodeEventGroup)!.other = other;
  const heard: string[] = [];
  for (const type of ['touch-start', 'touch-end']) other.on(type, () => heard.push(type));
  tap(node);
  expect(heard).toEqual(['touch-start', 'touch-end']);
});
