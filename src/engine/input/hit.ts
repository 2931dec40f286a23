import type { Node } from '../core/node';
import type { Vec2 } from '../core/values';
import { TouchCapture, TouchType } from './event';

const NAMES = [...Object.values(TouchType), ...Object.values(TouchCapture)];

const listens = (node: Node): boolean => NAMES.some((name) => node.hasListener(name));

/** The nodes under a point that listen to touches, from the front to the back. Opacity doesn't matter. */
export function* touchedNodes(node: Node, point: Vec2): Generator<Node> {
  for (const part of node.components) if (part.enabled && part.letsTouch?.(point) === false) return;
  const { children } = node;
  for (let i = children.length - 1; i >= 0; i--) {
    if (children[i].activeInHierarchy) yield* touchedNodes(children[i], point);
  }
  if (listens(node) && node.transform?.contains(point)) yield node;
}
