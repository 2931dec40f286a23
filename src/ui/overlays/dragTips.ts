import type { Node, Vec2 } from '@/engine';
import { tween } from '@/engine/tween';
import { clickTips } from './clickTips';

interface DragTipsOptions {
  parent: Node;
  /** Where the drag begins, in the parent's space. */
  position: Vec2;
  moveToWorldPos: Vec2;
}

/** A hand that shows a drag, again and again. Whoever adds it removes it. */
export function addDragTips({ parent, position, moveToWorldPos }: DragTipsOptions): Node {
  const hand = clickTips.add({ parent, position })!;
  const { x, y } = parent.toLocal(moveToWorldPos);
  tween(hand)
    .set({ x: position.x, y: position.y })
    .delay(0.4)
    .to(1.2, { x, y }, 'sineInOut')
    .delay(0.5)
    .forever()
    .start();
  return hand;
}
