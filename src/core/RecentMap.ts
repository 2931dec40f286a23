/** A map that gives its latest answer without a look-up, for callers who ask the same again and again. */
export class RecentMap<V> {
  private readonly entries: Map<string, V>;
  private lastKey: string | undefined;
  private lastValue: V | undefined;

  constructor(entries?: Iterable<readonly [string, V]>) {
    this.entries = new Map(entries);
  }

  get(key: string): V | undefined {
    if (key !== this.lastKey) {
      this.lastValue = this.entries.get(key);
      this.lastKey = key;
    }
    return this.lastValue;
  }

  set(key: string, value: V): void {
    this.entries.set(key, value);
    this.lastKey = undefined;
  }

  keys(): string[] {
    return [...this.entries.keys()];
  }
}
