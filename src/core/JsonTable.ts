import { copyJson } from './copyJson';
import { JsonTableRow } from './JsonTableRow';
import { logger } from './Logger';
import { RecentMap } from './RecentMap';
import { type Column, columnName, type LookUp, type TableJson } from './tables';

/** Most columns looked up by hold each value once: a list is made only where one is needed. */
type Rows<R> = JsonTableRow<R> | JsonTableRow<R>[];
type Index<R> = Map<string | number, Rows<R>>;

/** One configuration table. A column is indexed when it is first looked up by. */
export class JsonTable<R = Record<string, unknown>> {
  private json!: TableJson;
  private colMap!: RecentMap<number>;
  private colNameMapMap!: RecentMap<Index<R>>;
  private derived!: Map<unknown, unknown>;
  /** Missing rows are warned about. */
  private isNotAllowRowNull = true;

  constructor(
    readonly tableName: string,
    json: TableJson,
  ) {
    this.reset(json);
  }

  /** Replaces the content; whoever holds the table sees the new one. */
  reset(json: TableJson): void {
    this.json = json;
    this.colMap = new RecentMap(json.head.map((head, index) => [columnName(head), index]));
    this.colNameMapMap = new RecentMap();
    this.derived = new Map();
  }

  /** Appends rows; to be called before any lookup, as indexes are not renewed. */
  addDatas(rows: readonly unknown[][]): void {
    for (const row of rows) this.json.data.push(row);
  }

  /**
   * What a rule works out of all rows. It does so once for the content, so hand in the same function each time:
   *
   *     const lastLevel = (rows: readonly JsonTableRow<LevelRow>[]) => rows.at(-1)!.getValFromColName('lv');
   *     Config.get('heroLv')?.derive(lastLevel);
   */
  derive<T>(rule: (rows: readonly JsonTableRow<R>[]) => T): T {
    if (!this.derived.has(rule)) {
      this.derived.set(
        rule,
        rule(this.json.data.map((cells, index) => new JsonTableRow<R>(cells, this.colMap, index))),
      );
    }
    return this.derived.get(rule) as T;
  }

  size(): number {
    return this.json.data.length;
  }

  getHead(): TableJson['head'] {
    return copyJson(this.json.head);
  }

  getData(): unknown[][] {
    return copyJson(this.json.data);
  }

  setNotAllowRowNull(flag: boolean): void {
    this.isNotAllowRowNull = flag;
  }

  getRow(index: number): JsonTableRow<R> | undefined {
    const row = this.json.data[index];
    if (row) return new JsonTableRow<R>(row, this.colMap, index);
    this.warnNoRow(`rowIndex: ${index}`);
    return undefined;
  }

  getRowFromColName(col: Column<R>, value: LookUp): JsonTableRow<R> | null {
    const found = this.find(col, value);
    if (found) return Array.isArray(found) ? found[0] : found;
    this.warnNoRow(`colName: ${col}, val: ${value}`);
    return null;
  }

  /** All rows of the value, in table order. */
  getRowsFromColName(col: Column<R>, value: LookUp): readonly JsonTableRow<R>[] {
    return this.findAll(col, value) ?? [];
  }

  getRowFrom2ColName(col1: Column<R>, value1: LookUp, col2: Column<R>, value2: LookUp): JsonTableRow<R> | null {
    const row = this.findAll(col1, value1)?.find((row) => isSame(row.getValFromColName(col2, true), value2));
    if (row) return row;
    this.warnNoRow(`colName1: ${col1}, val1: ${value1}, colName2: ${col2}, val2: ${value2}`);
    return null;
  }

  /** Null when no row has the first value at all. */
  getRowsFrom2ColName(col1: Column<R>, value1: LookUp, col2: Column<R>, value2: LookUp): JsonTableRow<R>[] | null {
    const rows = this.findAll(col1, value1);
    if (rows) return rows.filter((row) => isSame(row.getValFromColName(col2, true), value2));
    this.warnNoRow(`colName1: ${col1}, val1: ${value1}, colName2: ${col2}, val2: ${value2}`);
    return null;
  }

  private find(col: Column<R>, value: LookUp): Rows<R> | undefined {
    const index = this.colNameMapMap.get(col) ?? this.initColNameMap(col);
    // Whole numbers have a look-up of their own, as the engine compiles a faster one for what it knows to be one.
    const whole = (value as number) | 0;
    return whole === value ? index.get(whole) : index.get(keyOf(value));
  }

  private findAll(col: Column<R>, value: LookUp): JsonTableRow<R>[] | undefined {
    const found = this.find(col, value);
    if (!found || Array.isArray(found)) return found;
    const rows = [found];
    this.colNameMapMap.get(col)!.set(keyOf(value), rows);
    return rows;
  }

  private initColNameMap(col: Column<R>): Index<R> {
    const index: Index<R> = new Map();
    const column = this.colMap.get(col);
    if (column !== undefined) {
      this.json.data.forEach((cells, rowIndex) => {
        const key = keyOf(cells[column]);
        const row = new JsonTableRow<R>(cells, this.colMap, rowIndex);
        const found = index.get(key);
        if (!found) index.set(key, row);
        else if (Array.isArray(found)) found.push(row);
        else index.set(key, [found, row]);
      });
    }
    this.colNameMapMap.set(col, index);
    return index;
  }

  private warnNoRow(what: string): void {
    if (this.isNotAllowRowNull) logger.warn(this, `行不存在 tableName: ${this.tableName}, ${what}`);
  }
}

const AFTER_DIGITS = 58;

/** The number 5 and the text "5" are one key. It is the number, as making a text of each number would cost the most. */
function keyOf(value: unknown): string | number {
  if (typeof value === 'number') return value;
  const text = String(value);
  if (text.charCodeAt(0) >= AFTER_DIGITS) return text;
  const number = Number(text);
  return String(number) === text ? number : text;
}

/** The number 5 is the text "5" here as well. */
function isSame(cell: unknown, value: LookUp): boolean {
  // biome-ignore lint/suspicious/noDoubleEquals: tables write the same id as a number or as a text
  return cell == value;
}
