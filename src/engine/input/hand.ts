/**
 * A hand for tests and tools: real touches, which reach whatever lies on top.
 *
 *     tap(screen.$ui._btnClose);
 *     drag(screen.$ui._list, 0, 200);
 */

import { engine } from '../core/engine';
import type { Node } from '../core/node';
import type { Vec2 } from '../core/values';
import type {} from '../ui/EditBox';
import { touchInput } from './touches';

const FINGER = -1;
const DRAG_STEPS = 5;

/** The middle of a node in the layout. This hand has looked before it touches it. */
function middle(node: Node): Vec2 {
  if (!node.activeInHierarchy || !node.transform) throw new Error(`"${node.name}" can't be touched: it isn't shown.`);
  touchInput.quickTaps.forget();
  const { x, y, width, height } = node.transform.rect;
  return node.toWorld({ x: x + width / 2, y: y + height / 2 });
}

export function tap(node: Node): void {
  press(node, 0);
}

/** Holds the finger on the node while the engine runs; after half a second it is a long press. */
export function press(node: Node, seconds: number): void {
  const point = middle(node);
  touchInput.press(FINGER, point);
  if (seconds > 0) engine.step(seconds);
  touchInput.release(FINGER, point);
}

/** Drags from the node's middle. With `seconds` the engine runs meanwhile, and a list flies on afterwards. */
export function drag(node: Node, dx: number, dy: number, seconds = 0): void {
  const from = middle(node);
  touchInput.press(FINGER, from);
  let to = from;
  for (let i = 1; i <= DRAG_STEPS; i++) {
    if (seconds > 0) engine.step(seconds / DRAG_STEPS);
    to = { x: from.x + (dx * i) / DRAG_STEPS, y: from.y + (dy * i) / DRAG_STEPS };
    touchInput.move(FINGER, to);
  }
  touchInput.release(FINGER, to);
}

/** Taps an edit box, types and leaves it. */
export function typeInto(node: Node, text: string): void {
  tap(node);
  if (!node.$EditBox?.isFocused) throw new Error(`"${node.name}" takes no text.`);
  node.$EditBox.type(text);
  node.$EditBox.blur();
}
