import { type Component, timers } from '../core/component';
import type { Node } from '../core/node';
import { view } from '../core/view';
import { isCovered } from '../input/hit';
import { shownOpacity } from '../ui/UIOpacity';

/** Lays an element of the page exactly over a node; gives the page's pixels per unit of the layout. */
export function layOver(canvas: HTMLCanvasElement, element: HTMLElement, node: Node): number {
  const area = canvas.getBoundingClientRect();
  const scale = area.height / view.height;
  const { x, y, width, height } = node.transform!.worldRect;
  Object.assign(element.style, {
    position: 'fixed',
    left: `${area.left + x * scale}px`,
    top: `${area.bottom - (y + height) * scale}px`,
    width: `${width * scale}px`,
    height: `${height * scale}px`,
  });
  return scale;
}

/** Whether a node has faded away, or something lies in front of it. */
export const isOutOfSight = (node: Node): boolean => shownOpacity(node) === 0 || isCovered(node);

/**
 * Puts an element over a component's node and keeps it there; the result takes it away. It lies over everything that
 * the game draws, so it fades with its node and hides behind whatever comes in front of that.
 */
export function keepOver(canvas: HTMLCanvasElement, element: HTMLElement, owner: Component): () => void {
  const { node } = owner;
  const follow = (): void => {
    layOver(canvas, element, node);
    element.style.opacity = `${shownOpacity(node)}`;
    element.style.visibility = isOutOfSight(node) ? 'hidden' : 'visible';
  };
  document.body.append(element);
  follow();
  timers.schedule(owner, follow);
  return () => {
    timers.cancel(owner, follow);
    element.remove();
  };
}
