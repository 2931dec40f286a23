import { component, type NodeTouchEvent, type TouchPoint, TouchType } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { pullsOut } from '@/ui/widgets/pullsOut';
import './puzzleDebris';

export const ITEM_HEIGHT = 150;
const NEARLY_FULL = 145;

export interface DebrisEntry {
  id: number;
  /** Of its cell, which closes while the piece is on the board. */
  height: number;
  /** The finger has it. */
  isHeld?: boolean;
}

export interface DebrisDrag {
  onStartDragDebrisItem(entry: DebrisEntry, touch: TouchPoint): void;
  onMoveDragDebrisItem(touch: TouchPoint): void;
  onEndDragDebrisItem(touch: TouchPoint): void;
}

/** A piece in the list, which a swipe to the left pulls out. */
@component('puzzleDebrisItem')
export class puzzleDebrisItem extends DizaView<DebrisEntry, DebrisDrag> {
  /** The touch that has pulled. */
  private pulling: TouchPoint | null = null;

  onLoad(): void {
    this.node.on(TouchType.Move, this.moved, this);
    this.node.on(TouchType.End, this.released, this);
    this.node.on(TouchType.Cancel, this.released, this);
  }

  protected show({ id, height, isHeld = false }: DebrisEntry): void {
    const { _piece } = this.$ui;
    // Else it would lie over its neighbours, and take their touches.
    this.node.height = height;
    _piece.active = height > 1;
    _piece.opacity = isHeld ? 0 : 255;
    _piece.$puzzleDebris.setData(id);
    const { width, height: high } = _piece;
    const scale = (height / ITEM_HEIGHT) * Math.min(1, (ITEM_HEIGHT - 14) / Math.max(width, high));
    _piece.setScale(scale, scale);
  }

  private moved(event: NodeTouchEvent): void {
    const { touch } = event;
    if (this.pulling === touch) {
      this.other!.onMoveDragDebrisItem(touch);
      return;
    }
    if (touch.owner || !pullsOut(event) || this.data!.height <= NEARLY_FULL) return;
    this.pulling = touch;
    touch.claim(this.node);
    this.other!.onStartDragDebrisItem(this.data!, touch);
  }

  private released({ touch, simulated }: NodeTouchEvent): void {
    if (simulated || this.pulling !== touch) return;
    this.pulling = null;
    this.other!.onEndDragDebrisItem(touch);
  }
}
