/** Gives out the element with the smallest score first. */
export class BinaryHeap<T> {
  private content: T[] = [];

  constructor(private readonly score: (element: T) => number) {}

  get size(): number {
    return this.content.length;
  }

  clean(): void {
    this.content = [];
  }

  push(element: T): void {
    this.content.push(element);
    this.rise(this.content.length - 1);
  }

  pop(): T | undefined {
    const [first] = this.content;
    const last = this.content.pop();
    if (this.content.length > 0) {
      this.content[0] = last!;
      this.sink(0);
    }
    return first;
  }

  /** Its score has become smaller. */
  rescoreElement(element: T): void {
    this.rise(this.content.indexOf(element));
  }

  private scoreAt(index: number): number {
    return index < this.content.length ? this.score(this.content[index]!) : Number.POSITIVE_INFINITY;
  }

  private swap(a: number, b: number): void {
    [this.content[a], this.content[b]] = [this.content[b]!, this.content[a]!];
  }

  private rise(from: number): void {
    for (let at = from; at > 0; ) {
      const parent = (at - 1) >> 1;
      if (this.scoreAt(at) >= this.scoreAt(parent)) return;
      this.swap(at, parent);
      at = parent;
    }
  }

  private sink(from: number): void {
    for (let at = from; ; ) {
      const [left, right] = [2 * at + 1, 2 * at + 2];
      const child = this.scoreAt(right) < this.scoreAt(left) ? right : left;
      if (this.scoreAt(child) >= this.scoreAt(at)) return;
      this.swap(at, child);
      at = child;
    }
  }
}
