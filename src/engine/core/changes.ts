import type { Node } from './node';

/** What differs on a node since it was last drawn. */
export const Change = {
  Transform: 1,
  Size: 2,
  Children: 4,
  Active: 8,
  Opacity: 16,
  /** Anything that the node's own 2D look shows: picture, text, colour. */
  Look: 32,
  Layer: 64,
  /** What the node hides of itself and its children. */
  Mask: 128,
  /** Anything that the node's 3D components show, or which ones it has. */
  Body: 256,
  /** How the parts of its figure stand. */
  Pose: 512,
} as const;

let changed: Node[] = [];
let spare: Node[] = [];

/** Only nodes with a view (that is, drawn before) are noted: the others are read in full when first drawn. */
export function noteChange(node: Node): void {
  changed.push(node);
}

/** Hands the changed nodes to the renderer, which resets each one's `changes`. The list is good until the next call. */
export function takeChanges(): readonly Node[] {
  const taken = changed;
  spare.length = 0;
  changed = spare;
  spare = taken;
  return taken;
}
