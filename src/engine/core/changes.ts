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

/** They keep their room: an emptied array gives it up, and grows again in each frame. */
let changed: (Node | null)[] = [];
let spare: (Node | null)[] = [];
let count = 0;

/** Only nodes with a view (that is, drawn before) are noted: the others are read in full when first drawn. */
export function noteChange(node: Node): void {
  changed[count++] = node;
}

/** Hands the changed nodes to the renderer, which resets each one's `changes`. What changes meanwhile waits for the next call. */
export function takeChanges(take: (node: Node) => void): void {
  const [taken, length] = [changed, count];
  changed = spare;
  spare = taken;
  count = 0;
  for (let i = 0; i < length; i++) {
    const node = taken[i]!;
    // Nothing of a closed screen stays here.
    taken[i] = null;
    take(node);
  }
}
