import { type Node, NodeEvent } from '@/engine';
import { EventManager } from './EventManager';
import { follow } from './redrawing';

declare module '@/core/EventManager' {
  interface EventArgs {
    [CHANGED]: [changed: readonly string[]];
  }
}

/*
 * Whatever shows how many of an item the player has, or what his VIP level adds, follows that by itself: the stores note
 * what a drawing asks for, and it is drawn anew once any of that has changed. The `updateUI` of each screen, dialog and row
 * does so. What is cheaper to draw alone, or must leave the rest of its screen as the player has it, is a drawing of its own:
 *
 *     followCounts(this.$ui._labPrice, () => this.showPrice());
 */

/** Event: carries the ids of the items and the parts of the player's data that have changed. */
const CHANGED = 'counts_changed';

/** What the drawing under way has asked for. */
let asked: Set<string> | null = null;

/** Tells the drawing under way that it depends on an item, by its id, or on a whole part of the player's data. */
export function noteUse(what: number | string): void {
  asked?.add(String(what));
}

/** For stores that have taken over what has changed. */
export const tellDrawings = (changed: readonly string[]): void => EventManager.Event.emit(CHANGED, changed);

/** For counts that lead to something which is kept up to date in another way. */
export function unnoted<T>(count: () => T): T {
  const outer = asked;
  asked = null;
  try {
    return count();
  } finally {
    asked = outer;
  }
}

/** Something on a node that is drawn from counts. */
export class CountDrawing {
  private counts: ReadonlySet<string> = new Set();
  private redraw!: () => void;
  private isListening = false;

  constructor(private readonly node: Node) {}

  draw(act: () => void, redraw = () => this.draw(act)): void {
    this.redraw = redraw;
    const outer = asked;
    const counts = new Set<string>();
    asked = counts;
    try {
      act();
    } finally {
      asked = outer;
      this.counts = counts;
    }
    if (counts.size > 0) this.listen();
  }

  private listen(): void {
    if (this.isListening) return;
    this.isListening = true;
    const { Event } = EventManager;
    Event.on(CHANGED, this.hear, this);
    this.node.once(NodeEvent.Destroyed, () => Event.off(CHANGED, this.hear, this));
  }

  private hear(changed: readonly string[]): void {
    if (changed.some((what) => this.counts.has(what))) follow(this.redraw);
  }
}

const drawings = new WeakMap<Node, CountDrawing>();

/** Draws now, and again with each change of what that has asked for. Another call for the node takes the place of the first. */
export function followCounts(node: Node, act: () => void): void {
  const drawing = drawings.get(node) ?? new CountDrawing(node);
  drawings.set(node, drawing);
  drawing.draw(act);
}
