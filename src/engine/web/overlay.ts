import type { Node } from '../core/node';
import { view } from '../core/view';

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
