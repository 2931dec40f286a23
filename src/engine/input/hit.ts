import { engine } from '../core/engine';
import type { Node } from '../core/node';
import type { Vec2 } from '../core/values';
import { routeOf, TouchCapture, TouchType } from './event';

declare module '../core/node' {
  interface Node {
    /** It only keeps the fingers off for a while: nothing counts as covered by it. */
    isPassing?: boolean;
  }
}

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

/** Whether something in front of a node takes the touches in its middle and can be seen: a dialog, another screen. */
export function isCovered(node: Node): boolean {
  const { x, y, width, height } = node.transform!.worldRect;
  const own = routeOf(node).reverse();
  for (const touched of touchedNodes(engine.scene, { x: x + width / 2, y: y + height / 2 })) {
    const front = routeOf(touched).reverse();
    const fork = front.findIndex((step, depth) => step !== own[depth]);
    // Without a fork one of the two lies in the other.
    if (fork < 0 || fork === own.length) return false;
    if (!front[fork].isPassing) return front[fork].siblingIndex > own[fork].siblingIndex && shows(front[fork]);
  }
  return false;
}

const shows = (node: Node): boolean => node.activeInHierarchy && (node.look !== null || node.children.some(shows));
