import type { Node, Rect } from '@/engine';

/** The side of a field, in units of the map. What stands in a field may reach over its edge by half of it. */
const SIDE = 256;
const REACH = SIDE / 2;

interface Range {
  left: number;
  right: number;
  bottom: number;
  top: number;
}

const fieldOf = (at: number): number => Math.floor(at / SIDE);

const holds = (range: Range | null, column: number, row: number): boolean =>
  range !== null && column >= range.left && column <= range.right && row >= range.bottom && row <= range.top;

/**
 * Of many nodes on a large map, only those near the window are active. They are kept by the field in which they stand,
 * so that a step of the map costs nothing until another row of fields comes into sight.
 */
export class InSight {
  private readonly fields = new Map<string, Node[]>();
  private shown: Range | null = null;
  private window: Rect = { x: 0, y: 0, width: 0, height: 0 };

  /** The node has its place by now, and keeps it. */
  add(node: Node): void {
    const [column, row] = [fieldOf(node.x), fieldOf(node.y)];
    const key = `${column},${row}`;
    const field = this.fields.get(key);
    if (field) field.push(node);
    else this.fields.set(key, [node]);
    node.active = holds(this.shown, column, row);
  }

  /** Whether the window shows something of that part of the map. */
  isSeen({ x, y, width, height }: Rect): boolean {
    const { window } = this;
    const isBeside = x > window.x + window.width || x + width < window.x;
    return !isBeside && y <= window.y + window.height && y + height >= window.y;
  }

  /** What of the map the window shows now. */
  show(window: Rect): void {
    const { x, y, width, height } = window;
    const before = this.shown;
    this.window = window;
    const left = fieldOf(x - REACH);
    const right = fieldOf(x + width + REACH);
    const bottom = fieldOf(y - REACH);
    const top = fieldOf(y + height + REACH);
    if (before?.left === left && before.right === right && before.bottom === bottom && before.top === top) return;
    this.shown = { left, right, bottom, top };
    if (before) this.switch(before, this.shown, false);
    this.switch(this.shown, before, true);
  }

  /** Switches the fields of one range, but not those that are also in the other. */
  private switch(range: Range, other: Range | null, on: boolean): void {
    for (let column = range.left; column <= range.right; column++) {
      for (let row = range.bottom; row <= range.top; row++) {
        if (holds(other, column, row)) continue;
        for (const node of this.fields.get(`${column},${row}`) ?? []) node.active = on;
      }
    }
  }
}
