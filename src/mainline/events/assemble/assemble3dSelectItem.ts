import { component, type Node, type NodeTouchEvent, type TouchPoint } from '@/engine';
import { PartSlot, type SelectPart } from '@/modes/challenge/minigames/PartSlot';

/** A drag to the model, on the left, is told from a tap and from a wipe over the slots. */
const DRAG = { least: 2, most: 50, left: 3 };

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
  private isDragging = false;

  setData(part: SelectPart, _index: number, _list: unknown, drags: SlotDrags): void {
    this.drags = drags;
    this.setPart(part);
  }

  _onNodeClickTouchStart(): void {
    this.isDragging = false;
  }

  _onNodeClickTouchMove(_: Node, { touch }: NodeTouchEvent): void {
    if (!this.part) return;
    if (!this.isDragging) {
      const { distance, start, location } = touch;
      if (distance <= DRAG.least || distance >= DRAG.most || start.x - location.x <= DRAG.left) return;
      this.isDragging = true;
      this.drags!.cbStartDrag(this.part.id, this.node, touch);
    }
    this.drags!.cbMoveDrag(this.node, touch);
  }

  _onNodeClickTouchEnd(_: Node, { touch }: NodeTouchEvent): void {
    this.isDragging = false;
    this.drags?.cbEndDrag(this.node, touch);
  }

  _onNodeClickTouchCancel(node: Node, event: NodeTouchEvent): void {
    if (!event.simulated) this._onNodeClickTouchEnd(node, event);
  }
}
