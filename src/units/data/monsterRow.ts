declare module '@/core/tables' {
  interface Tables {
    monster: MonsterRow;
  }
}

/** A feature adds the columns that it reads. */
export interface MonsterRow {
  bid: number;
  head: string;
  lv: number;
  race: number;
}
