import { type Node, type NodeTouchEvent, TouchType } from '@/engine';

/** A layer over the whole screen that hears of each tap, though what lies beneath gets it too. */
export function passTouches(layer: Node, tapped: () => void): void {
  layer.on(TouchType.Start, (event: NodeTouchEvent) => {
    event.through = true;
  });
  layer.on(TouchType.End, tapped);
}
