import { afterEach, expect, it } from 'vitest';
import { engine, instantiate, Label, type Node, type NodeData, type Piece, part, Sprite } from '@/engine';
import { tween } from '@/engine/tween';
import { SpriteFeather } from './SpriteFeather';
import { SpriteFlip } from './SpriteFlip';
import { SpriteFog } from './SpriteFog';

afterEach(() => engine.scene.destroyAllChildren());

function show(piece: Piece): Node {
  const node = instantiate(piece as NodeData);
  engine.scene.addChild(node);
  engine.step(0);
  return node;
}

const pushed = (node: Node) => node.look!.material!.values;

it.each([
  [-75, 285],
  [0, 0],
  [75, 75],
  [360, 0],
  [-360, 360],
])('shows a flip by %i degrees as %i', (rotationY, expected) => {
  expect(pushed(show(<node>{part(SpriteFlip, { rotationY })}</node>)).rotationY).toBe(expected);
});

it('follows a tween, in the size that the node was given', () => {
  const node = show(
    <node width={80} height={90}>
      <Label />
      {part(SpriteFlip, { rotationY: -80 })}
    </node>,
  );
  tween(node.$SpriteFlip).to(0.2, { rotationY: 0 }).start();
  engine.step(0.1);
  expect([pushed(node).rotationY, node.width, node.height]).toEqual([320, 80, 90]);
});

it('keeps the settings of two pictures with one effect apart', () => {
  const make = (radius: number) =>
    show(
      <node>
        <Sprite />
        {part(SpriteFeather, { radius })}
      </node>,
    );
  const [first, second] = [make(0.1), make(0.2)];
  first.$SpriteFeather.radius = 0.3;
  expect([pushed(first).radius, pushed(second).radius]).toEqual([0.3, 0.2]);
});

it('opens up to a hundred holes in the fog, counted from its upper left corner', () => {
  const node = show(
    <node width={400} height={300}>
      <Sprite />
      {part(SpriteFog)}
    </node>,
  );
  const holes = (): number[][] => {
    const points = [...(pushed(node).points as Float32Array)];
    return Array.from({ length: 100 }, (_, i) => points.slice(i * 4, i * 4 + 4)).filter(([, , radius]) => radius > 0);
  };
  const hole = { x: 100, y: 50, radius: 20, feather: 5 };
  node.$SpriteFog.setPoints([{ ...hole, x: 0, y: 0 }, { ...hole, radius: 0 }, hole]);
  expect(holes()).toEqual([
    [200, 150, 20, 5],
    [300, 100, 20, 5],
  ]);
  node.$SpriteFog.setPoints(Array(120).fill(hole));
  expect(holes()).toHaveLength(100);
  node.$SpriteFog.clear();
  expect(holes()).toEqual([]);
});
