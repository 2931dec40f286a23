/*
 * Draws a closed polygon with its corners on evenly spaced axes, using the `Graphics` of the node.
 * The settings live together in `chart`, and the setters pass through `change`, which stores the
 * new value and redraws at once when the node is ready. Values set earlier are merely stored, and
 * `onLoad` draws them.
 */
import { Component, component, Graphics } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $heroIntroductionRadar: heroIntroductionRadar;
  }
}

/** The value that reaches the full length of an axis. */
export const FULL = 140;

/**
 * A radar chart, one value for each axis; the first one points up, the others follow counter-clockwise.
 *
 *     this.$ui._radar.$heroIntroductionRadar.setRadar([140, 70, 0, 140, 70]);
 */
@component('heroIntroductionRadar')
export class heroIntroductionRadar extends Component {
  static readonly settings = ['side_max_length', 'stroke', 'fill', 'side_count', 'side_percent'];

  private readonly chart = {
    side_max_length: 140,
    stroke: true,
    fill: true,
    side_count: 6,
    side_percent: Array<number>(6).fill(FULL) as readonly number[],
  };

  /** The length of a full axis. */
  get side_max_length(): number {
    return this.chart.side_max_length;
  }
  set side_max_length(length: number) {
    this.change({ side_max_length: Math.max(1, length) });
  }

  get stroke(): boolean {
    return this.chart.stroke;
  }
  set stroke(stroke: boolean) {
    this.change({ stroke });
  }

  get fill(): boolean {
    return this.chart.fill;
  }
  set fill(fill: boolean) {
    this.change({ fill });
  }

  get side_count(): number {
    return this.chart.side_count;
  }
  set side_count(count: number) {
    // Fewer than three corners would enclose no area.
    this.change({ side_count: Math.max(3, count) });
  }

  get side_percent(): readonly number[] {
    return this.chart.side_percent;
  }
  set side_percent(values: readonly number[]) {
    // The array is kept, not copied: changing it in place shows nothing until something else
    // causes a redraw.
    this.change({ side_percent: values });
  }

  onLoad(): void {
    this.drawRadar();
  }

  setRadar(values: readonly number[]): void {
    this.side_percent = values;
  }

  private change(settings: Partial<heroIntroductionRadar['chart']>): void {
    Object.assign(this.chart, settings);
    // Before that the prefab still sets its values.
    if (this.node?.isValid) this.drawRadar();
  }

  private drawRadar(): void {
    const { side_count, side_max_length, side_percent, stroke, fill } = this.chart;
    const { drawing } = this.node.getComponent(Graphics) ?? this.node.addComponent(Graphics);
    // Without this the earlier outlines would stay under the new one.
    drawing.clear();
    for (let axis = 0; axis < side_count; axis++) {
      // A missing or negative value counts as 0 and puts the corner in the centre. Values above
      // `FULL` aren't capped: with a length of 100, 70 gives 50 and 210 gives 150.
      const length = (side_max_length * Math.max(0, side_percent[axis] ?? 0)) / FULL;
      // The added quarter turn makes axis 0 point up. With four axes, axis 1 gets the angle π, so
      // a length of 50 ends at (-50, 0).
      const angle = (axis * 2 * Math.PI) / side_count + Math.PI / 2;
      const [x, y] = [length * Math.cos(angle), length * Math.sin(angle)];
      if (axis === 0) drawing.move(x, y);
      else drawing.line(x, y);
    }
    drawing.close();
    if (fill) drawing.fill();
    if (stroke) drawing.stroke();
  }
}
