import { expect, test } from 'vitest';
import { engine, Node } from '@/engine';
import './rand3dDaodan';
import './rotation3DLight';
import { rotation3DNode } from './rotation3DNode';

function place(type: string, children: Record<string, [number, number, number]> = {}): Node {
  const node = new Node();
  for (const [name, [x, y, z]] of Object.entries(children)) {
    const child = new Node(name);
    child.setPosition(x, y, z);
    node.addChild(child);
  }
  node.addComponent(type);
  engine.scene.addChild(node);
  return node;
}

test('a missile flies to its end, waits aside, and flies again', () => {
  const names = {
    NodeZD: [0, 0, 0],
    NodeP0: [0, 0, 0],
    NodeP1: [0, 0, 0],
    NodeP2: [0, 0, 0],
    NodeP3: [0, 0, 60],
  } as const;
  const missile = place('rand3dDaodan', names as never).getChildByName('NodeZD')!;
  const until = (isThere: () => boolean): void => {
    for (let i = 0; i < 100 && !isThere(); i++) engine.step(0.1);
  };
  until(() => missile.z > 50);
  expect(missile.x).toBeGreaterThan(-60);
  until(() => missile.x === -100);
  expect(missile.z).toBe(0);
  until(() => missile.x > -60);
  expect(missile.x).toBeGreaterThan(-60);
});

test('lights swing, and nodes turn only when they shall', () => {
  const light = place('rotation3DLight');
  engine.step(3);
  expect(light.rotationX).toBeCloseTo(64);
  const still = place('rotation3DNode');
  const turning = new Node();
  (turning.attach(rotation3DNode) as rotation3DNode).bAutoRotation = true;
  engine.scene.addChild(turning);
  engine.step(5);
  expect([still.rotationY, turning.rotationY]).toEqual([0, 180]);
});
