/**
 * The rows of the configuration tables. A feature declares the tables it brings, once, next to its code:
 *
 *     declare module '@/core/tables' { interface Tables { item: ItemRow } }
 *
 * From then on `Config.getRowAttr('item', 'id', 5, 'name')` knows the table's columns and their types. A table that
 * nobody has declared can be read too; its cells are `unknown`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: every feature merges its tables in
export interface Tables {}

export type TableName = keyof Tables | (string & {});
export type RowOf<T extends TableName> = T extends keyof Tables ? Tables[T] : Record<string, unknown>;
export type Column<R> = keyof R & string;
export type ColumnOf<T extends TableName> = Column<RowOf<T>>;

/** What rows are looked up by; the number 5 and the text "5" find the same rows. */
export type LookUp = string | number | readonly (string | number)[] | null | undefined;

/** A table as it is written in the configuration archive. Of a list in the head only the first element counts. */
export interface TableJson {
  head: (string | [name: string, ...unknown[]])[];
  data: unknown[][];
}

export const columnName = (head: TableJson['head'][number]): string => (typeof head === 'string' ? head : head[0]);

export const isTable = (json: unknown): json is TableJson =>
  typeof json === 'object' && json !== null && 'head' in json && 'data' in json;
