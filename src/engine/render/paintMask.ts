import { type Container, Graphics as Sketch, Sprite as Stamp } from 'pixi.js';
import type { Mask } from '../ui/Mask';
import { sketch } from './paintDrawing';
import { textureOf } from './textures';

/** The shape that a mask leaves visible, in the node's space; null where it hides nothing. */
export function shapeOf(mask: Mask | null, before: Container | null): Container | null {
  if (!mask?.enabled) return null;
  const own = before instanceof Sketch ? before : null;
  // A polygon that is still to come must not hide everything.
  if (mask.type === 'drawing') return mask.drawing.steps.length > 0 ? sketch(mask.drawing, own ?? undefined) : null;
  const { x, y, width, height } = mask.node.transform!.rect;
  if (mask.type === 'rect') return (own ?? new Sketch()).clear().rect(x, y, width, height).fill(0xffffff);
  const texture = textureOf(mask.spriteFrame);
  if (!texture) return null;
  const stamp = before instanceof Stamp ? before : new Stamp();
  stamp.texture = texture;
  stamp.position.set(x, y + height);
  stamp.scale.set(width / texture.width, -height / texture.height);
  return stamp;
}
