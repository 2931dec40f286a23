declare module '@/core/tables' {
  interface Tables {
    passConfig: PassRow;
  }
}

/** A feature adds the columns that it reads. */
export interface PassRow {
  id: string;
  /** The item that brings the pass on. */
  exp_item: number;
}
