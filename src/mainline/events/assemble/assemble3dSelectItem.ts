/*
 * Turns the touches on a slot into start, move and end calls on the SlotDrags that came with the
 * part. The touch that drags is remembered, and an end is reported for that touch alone.
 */
import { component, type Node, type NodeTouchEvent, type TouchPoint } from '@/engine';
import { PartSlot, type SelectPart } from '@/modes/challenge/minigames/PartSlot';
import { pullsOut } from '@/ui/widgets/pullsOut';

/** Who is told that a part is dragged out of its slot. */
export interface SlotDrags {
  cbStartDrag(partId: number, slot: Node, touch: TouchPoint): void;
  cbMoveDrag(slot: Node, touch: TouchPoint): void;
  cbEndDrag(slot: Node, touch: TouchPoint): void;
}

/** A slot with a part that can be dragged out. */
@component('assemble3dSelectItem')
export class assemble3dSelectItem extends PartSlot {
  private drags: SlotDrags | null = null;
  /** The finger that has the part. */
  private dragging: TouchPoint | null = null;

  setData(part: SelectPart, _index: number, _list: unknown, drags: SlotDrags): void {
    this.drags = drags;
    this.setPart(part);
  }

  _onNodeClickTouchMove(_: Node, event: NodeTouchEvent): void {
    const { touch } = event;
    if (!this.part) return;
    if (this.dragging !== touch) {
      // Moves are dropped until one pulls the part out; that one counts as the start and, further
      // down, as the first move.
      if (!pullsOut(event)) return;
      this.dragging = touch;
      if (!touch.owner) touch.claim(this.node);
      this.drags!.cbStartDrag(this.part.id, this.node, touch);
    }
    this.drags!.cbMoveDrag(this.node, touch);
  }

  _onNodeClickTouchEnd(_: Node, { touch }: NodeTouchEvent): void {
    // A plain tap never became a drag, so nobody is told of its end.
    if (this.dragging !== touch) return;
    this.dragging = null;
    this.drags!.cbEndDrag(this.node, touch);
  }

  _onNodeClickTouchCancel(node: Node, event: NodeTouchEvent): void {
    // A simulated cancel leaves the drag going; a real one ends it like a lifted finger.
    if (!event.simulated) this._onNodeClickTouchEnd(node, event);
  }
}
