import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { type Node, type NodeTouchEvent, type TouchPoint, TouchType, type Vec2 } from '@/engine';

declare module '@/core/EventManager' {
  interface EventArgs extends Record<SlotMoveEvent, [move: SlotMove]> {
    [EventKeyEnum.battle_del_mecha_by_pos]: [pos: number];
  }
}

type SlotMoveEvent =
  | EventKeyEnum.battle_drag_mecha_pos_start
  | EventKeyEnum.battle_drag_mecha_pos_move
  | EventKeyEnum.battle_drag_mecha_pos_end;

/** How far a finger may stray on a unit before it takes the unit along. */
const STRAY = 5;

export interface SlotMove {
  /** The slot from which the unit is taken. */
  pos: number;
  posWorld: Vec2;
}

/**
 * Lets the player move the unit of a slot by dragging, and send it off with a tap. Listens only while the slot holds
 * somebody.
 */
export class SlotTouch {
  /** The finger that has taken the unit along. */
  private dragging: TouchPoint | null = null;

  constructor(
    private readonly node: Node,
    private readonly pos: () => number,
    private readonly tapped?: () => void,
  ) {
    EventManager.Event.on(EventKeyEnum.embattle_PosIdAliasList, this.follow, this);
    node.on('destroyed', () => EventManager.Event.removeAll(this));
  }

  private follow(occupied: readonly { pos: number }[]): void {
    this.node.targetOff(this);
    if (!occupied.some(({ pos }) => pos === this.pos())) return;
    this.node.on(TouchType.Move, this.move, this);
    this.node.on(TouchType.End, this.end, this);
    this.node.on(TouchType.Cancel, this.cancel, this);
  }

  private move({ touch, anotherDrags }: NodeTouchEvent): void {
    if (this.dragging === touch) this.tell(EventKeyEnum.battle_drag_mecha_pos_move, touch.location);
    else if (touch.distance > STRAY && !anotherDrags) {
      this.dragging = touch;
      if (!touch.owner) touch.claim(this.node);
      this.tell(EventKeyEnum.battle_drag_mecha_pos_start, touch.location);
    }
  }

  private end(event: NodeTouchEvent): void {
    const { touch } = event;
    if (this.dragging === touch) this.cancel(event);
    else if (touch.distance <= STRAY) {
      this.tapped?.();
      EventManager.Event.emit(EventKeyEnum.battle_del_mecha_by_pos, this.pos());
    }
  }

  /** A finger that lets go beside the slot ends here too. */
  private cancel({ touch }: NodeTouchEvent): void {
    if (this.dragging !== touch) return;
    this.dragging = null;
    this.tell(EventKeyEnum.battle_drag_mecha_pos_end, touch.location);
  }

  private tell(event: SlotMoveEvent, posWorld: Vec2): void {
    const move: SlotMove = { pos: this.pos(), posWorld };
    EventManager.Event.emit(event, move);
  }
}
