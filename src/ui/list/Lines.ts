/** The lines of a list one behind the other; distances count from the start of the first one. */
export class Lines {
  /** Where each line ends; null while all are equally long. */
  private readonly ends: Float64Array | null = null;
  private readonly length: number = 0;

  constructor(
    readonly count: number,
    length: number | ((line: number) => number),
  ) {
    if (typeof length === 'number') {
      this.length = length;
      return;
    }
    this.ends = new Float64Array(count);
    let end = 0;
    for (let line = 0; line < count; line++) {
      end += length(line);
      this.ends[line] = end;
    }
  }

  get total(): number {
    return this.endOf(this.count - 1);
  }

  endOf(line: number): number {
    if (line < 0) return 0;
    return this.ends ? this.ends[line] : (line + 1) * this.length;
  }

  /** Those between two distances. Equal lines are always as many, so that scrolling needs no further cells. */
  between(from: number, to: number): [first: number, end: number] {
    const first = this.endedAt(from);
    if (this.ends) return [first, Math.min(this.count, this.endedAt(to) + 1)];
    const most = Math.ceil((to - from) / this.length) + 1;
    const end = Math.min(this.count, first + most);
    return [Math.max(0, end - most), end];
  }

  /** How many lines have ended at that distance. */
  private endedAt(distance: number): number {
    if (!this.ends) return Math.max(0, Math.min(this.count, Math.floor(distance / this.length)));
    let low = 0;
    let high = this.count;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.ends[middle] <= distance) low = middle + 1;
      else high = middle;
    }
    return low;
  }
}
