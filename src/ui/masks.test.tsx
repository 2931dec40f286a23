/*
 * Builds small node trees in the scene and checks the effect parts by what they change beside or
 * beneath them: the corner colours of a label, the frame of a sprite, the touchable area of a
 * mask, the shadows of models. `show` mounts a tree and runs one frame; the cases then act on it
 * and read the other component. The scene is emptied after each case.
 */
import { afterEach, expect, it } from 'vitest';
import {
  engine,
  hex,
  instantiate,
  Label,
  Mask,
  ModelPart,
  Node,
  type NodeData,
  type Piece,
  part,
  rgba,
  Sprite,
  SpriteFrame,
} from '@/engine';
import { CtrlSpr } from './effects/CtrlSpr';
import { GraphicsMask } from './effects/GraphicsMask';
import { LabelMask } from './effects/LabelMask';
import { ShadowCastingModesOn } from './effects/ShadowCastingModesOn';

afterEach(() => engine.scene.destroyAllChildren());

function show(piece: Piece): Node {
  const node = instantiate(piece as NodeData);
  engine.scene.addChild(node);
  // A frame of no length: components can start, but no time passes.
  engine.step(0);
  return node;
}

// Each channel is scaled by level / 255: 0x33 is 51, and 51 × 120 / 255 = 24.
it.each([
  ['#ffffff', 80, rgba(80, 80, 80)],
  ['#ff0033', 120, rgba(120, 0, 24)],
])('dims a label of %s to %i of 255, and back', (color, level, expected) => {
  const node = show(
    <node>
      <Label color={hex(color)} />
      {part(LabelMask)}
    </node>,
  );
  node.$LabelMask.setLabelMask(true, level);
  expect(node.$Label.corners).toEqual(Array(4).fill(expected));
  node.$LabelMask.setLabelMask(false);
  expect(node.$Label.corners).toBeNull();
});

it('shows the picture of an index, or the nearest that there is', () => {
  const frames = [1, 2, 3].map((width) => new SpriteFrame({ width, height: 1 } as SpriteFrame['picture']));
  const node = show(
    <node>
      {part(CtrlSpr, { index: 1 })}
      <Sprite />
    </node>,
  );
  const { $CtrlSpr, $Sprite } = node;
  // Without pictures the index reads 0, yet the 1 asked for is kept and picks `frames[1]` once
  // they arrive.
  expect([$CtrlSpr.index, $Sprite.spriteFrame]).toEqual([0, null]);
  $CtrlSpr.sprites = frames;
  expect($Sprite.spriteFrame).toBe(frames[1]);
  const shown = [7, -1].map((index) => {
    $CtrlSpr.index = index;
    return [$CtrlSpr.index, frames.indexOf($Sprite.spriteFrame!)];
  });
  expect(shown).toEqual([
    [2, 2],
    [0, 0],
  ]);
});

it('cuts a mask to a polygon, once that has three corners', () => {
  const corners = [
    { x: 0, y: 0 },
    { x: 10, y: 0 },
    { x: 0, y: 10 },
  ];
  const node = show(
    <node>
      {part(GraphicsMask, { v2Arr: corners.slice(1) })}
      <Mask />
    </node>,
  );
  expect(node.$Mask.type).toBe('rect');
  node.$GraphicsMask.v2Arr = corners;
  // The slanted edge runs where x + y = 10: (2, 2) is inside, (8, 8) outside, though a rectangle
  // around the corners would hold both.
  expect([2, 8].map((at) => node.$Mask.letsTouch({ x: at, y: at }))).toEqual([true, false]);
});

it('has models cast shadows whenever one is added to the node itself', () => {
  const node = show(<node>{part(ShadowCastingModesOn)}</node>);
  const add = (parent: Node) => {
    const child = new Node();
    child.attach(ModelPart);
    parent.addChild(child);
    return child;
  };
  const first = add(node);
  const deeper = add(first);
  const casts = () => [first, deeper].map((child) => child.getComponent(ModelPart)!.castsShadow);
  expect(casts()).toEqual([true, false]);
  // An addition deeper down goes unnoticed, but this one makes the node go through all models
  // beneath it, `deeper` included.
  add(node);
  expect(casts()).toEqual([true, true]);
});
