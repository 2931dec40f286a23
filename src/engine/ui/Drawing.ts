/*
 * Records path steps and paint steps in one ordered list and can tell whether a point lies in a
 * filled area. Path steps only append; `fill`, `stroke` and `clear` also call `onChange`, so a
 * path is announced once it is painted. `contains` replays the list, rebuilding each outline as
 * corner points and testing them at every fill.
 */
import { type Color, rgba, type Vec2 } from '../core/values';

export type DrawingStep =
  | { readonly kind: 'move'; readonly x: number; readonly y: number }
  | { readonly kind: 'line'; readonly x: number; readonly y: number }
  | { readonly kind: 'curve'; readonly points: readonly [number, number, number, number, number, number] }
  | { readonly kind: 'rect'; readonly x: number; readonly y: number; readonly width: number; readonly height: number }
  | { readonly kind: 'circle'; readonly x: number; readonly y: number; readonly radius: number }
  | { readonly kind: 'close' }
  | { readonly kind: 'fill'; readonly color: Color }
  | { readonly kind: 'stroke'; readonly color: Color; readonly width: number };

const CIRCLE_CORNERS = 24;
const CURVE_STEPS = 12;

/**
 * Lines and areas in the node's space. A path is drawn by `fill` and `stroke`; what is added after them begins anew.
 *
 *     drawing.clear().move(0, 0).line(50, 80).line(100, 0).close().fill();
 */
export class Drawing {
  lineWidth = 1;
  strokeColor: Color = rgba(0, 0, 0);
  fillColor: Color = rgba();
  private list: DrawingStep[] = [];

  constructor(private readonly onChange: () => void) {}

  get steps(): readonly DrawingStep[] {
    return this.list;
  }

  /**
   * Swaps in a new array, so one taken from `steps` earlier keeps its old contents. Line width and
   * colours stay as they were.
   */
  clear(): this {
    this.list = [];
    this.onChange();
    return this;
  }

  move(x: number, y: number): this {
    return this.add({ kind: 'move', x, y });
  }

  line(x: number, y: number): this {
    return this.add({ kind: 'line', x, y });
  }

  /** A cubic curve by two control points. */
  curve(x1: number, y1: number, x2: number, y2: number, x: number, y: number): this {
    return this.add({ kind: 'curve', points: [x1, y1, x2, y2, x, y] });
  }

  /** `x` and `y` are the lower left corner. */
  rect(x: number, y: number, width: number, height: number): this {
    return this.add({ kind: 'rect', x, y, width, height });
  }

  circle(x: number, y: number, radius: number): this {
    return this.add({ kind: 'circle', x, y, radius });
  }

  close(): this {
    return this.add({ kind: 'close' });
  }

  fill(): this {
    // The colour is copied, so changing `fillColor` later leaves areas already recorded alone.
    this.add({ kind: 'fill', color: { ...this.fillColor } });
    this.onChange();
    return this;
  }

  stroke(): this {
    this.add({ kind: 'stroke', color: { ...this.strokeColor }, width: this.lineWidth });
    this.onChange();
    return this;
  }

  /** Whether a point lies in a filled area. */
  contains({ x, y }: Vec2): boolean {
    let outlines: Vec2[][] = [];
    let drawn = false;
    for (const step of this.list) {
      if (step.kind === 'fill' || step.kind === 'stroke') {
        if (step.kind === 'fill' && outlines.some((outline) => isInside(outline, x, y))) return true;
        drawn = true;
        continue;
      }
      // Outlines are dropped only when the next path step arrives, so in `rect().stroke().fill()`
      // the fill still finds the rectangle.
      if (drawn) outlines = [];
      drawn = false;
      follow(outlines, step);
    }
    return false;
  }

  private add(step: DrawingStep): this {
    this.list.push(step);
    return this;
  }
}

function follow(outlines: Vec2[][], step: DrawingStep): void {
  // A line or curve with no outline before it is ignored. `close` needs no case, since `isInside`
  // joins the last corner to the first anyway.
  const path = outlines.at(-1);
  if (step.kind === 'move') outlines.push([{ x: step.x, y: step.y }]);
  else if (step.kind === 'line') path?.push({ x: step.x, y: step.y });
  else if (step.kind === 'curve') path?.push(...curvePoints(path.at(-1)!, step.points));
  else if (step.kind === 'rect') {
    const { x, y, width, height } = step;
    outlines.push([
      { x, y },
      { x: x + width, y },
      { x: x + width, y: y + height },
      { x, y: y + height },
    ]);
  } else if (step.kind === 'circle') {
    const corner = (_: unknown, index: number): Vec2 => {
      // Corners stand 15 degrees apart on the rim, so the flat edges cut slightly inside: at
      // radius 100 their middles are about 99.1 from the centre.
      const angle = (index / CIRCLE_CORNERS) * 2 * Math.PI;
      return { x: step.x + step.radius * Math.cos(angle), y: step.y + step.radius * Math.sin(angle) };
    };
    outlines.push(Array.from({ length: CIRCLE_CORNERS }, corner));
  }
}

function curvePoints(from: Vec2, [x1, y1, x2, y2, x, y]: readonly number[]): Vec2[] {
  return Array.from({ length: CURVE_STEPS }, (_, index) => {
    // Runs from 1/12 to exactly 1: the starting point is already in the outline, and the last
    // point is the curve's end.
    const t = (index + 1) / CURVE_STEPS;
    const s = 1 - t;
    const mix = (a: number, b: number, c: number, d: number) =>
      s * s * s * a + 3 * s * s * t * b + 3 * s * t * t * c + t * t * t * d;
    return { x: mix(from.x, x1, x2, x), y: mix(from.y, y1, y2, y) };
  });
}

/** Counts the edges to the right of the point. */
function isInside(corners: readonly Vec2[], x: number, y: number): boolean {
  let inside = false;
  for (let i = 0, j = corners.length - 1; i < corners.length; j = i++) {
    const a = corners[i];
    const b = corners[j];
    // An odd number of crossings means inside. For corners (0, 0), (50, 80), (100, 0) and the
    // point (50, 40), the slanted edges are met at x = 25 and x = 75; only 75 lies to the right,
    // so the point is inside. A level edge fails the first test, which keeps the divisor from
    // being zero.
    if (a.y > y !== b.y > y && x < ((b.x - a.x) * (y - a.y)) / (b.y - a.y) + a.x) inside = !inside;
  }
  return inside;
}
