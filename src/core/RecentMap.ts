/** A map that gives its latest answer without a look-up, for callers who ask the same again and again. */
export class RecentMap<V> {
  private readonly entries: Map<string, V>;
  /** Never undefined: the engine compares texts with texts alone much faster. */
  private lastKey = '';
  private lastValue: V | undefined;

  constructor(entries?: Iterable<readonly [string, V]>) {
    this.entries = new Map(entries);
    this.lastValue = this.entries.get('');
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
    this.lastKey = key;
    this.lastValue = value;
  }

  keys(): string[] {
    return [...this.entries.keys()];
  }
}
