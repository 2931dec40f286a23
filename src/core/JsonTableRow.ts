import { copyJson } from './copyJson';
import { logger } from './Logger';
import type { RecentMap } from './RecentMap';
import type { Column } from './tables';

/** One row of a configuration table, read by column name. Lists and objects are handed out as copies. */
export class JsonTableRow<R = Record<string, unknown>> {
  constructor(
    private readonly row: readonly unknown[],
    private readonly colMap: RecentMap<number>,
    private readonly rowIndex = -1,
  ) {}

  /** With `shared` a list or object is not copied: look at it, don't change it. */
  getValFromColName<C extends Column<R>>(col: C, shared = false): R[C] {
    const cell = this.row[this.colMap.get(col)!] as R[C];
    return shared || typeof cell !== 'object' ? cell : copyJson(cell);
  }

  getVal(index: number): unknown {
    if (index >= 0 && index < this.row.length) return copyJson(this.row[index]);
    logger.warn(this, '列不存在');
    return undefined;
  }

  getInfo(): R {
    return this.getObj(this.colMap.keys() as Column<R>[]) as R;
  }

  getObj<C extends Column<R>>(cols: readonly C[]): Pick<R, C> {
    return Object.fromEntries(cols.map((col) => [col, this.getValFromColName(col)])) as Pick<R, C>;
  }

  getArr<C extends Column<R>>(cols: readonly C[]): R[C][] {
    return cols.map((col) => this.getValFromColName(col));
  }

  size(): number {
    return this.row.length;
  }

  getRowIndex(): number {
    return this.rowIndex;
  }
}
