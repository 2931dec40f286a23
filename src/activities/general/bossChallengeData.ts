import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { ActivityHelper } from '../framework/ActivityHelper';

declare module '@/core/tables' {
  interface Tables {
    event_boss_dmg: BossRow;
  }
}

/** A feature adds the columns that it reads. */
export interface BossRow {
  type: number;
  /** The monster whose head the battle shows. */
  picture: number;
}

/** What is known about the bosses of challenge activities. */
export class bossChallengeData {
  /** Of the activity's boss; of the first one if its own isn't known. */
  static getConfig<C extends keyof RowOf<'event_boss_dmg'>>(activityId: number, column: C): BossRow[C] | undefined {
    const data: object = ActivityHelper.getActivityInfoById(activityId)?.dataList ?? {};
    const { bossType = 0 } = data as { bossType?: number };
    const rows: BossRow[] = [];
    Invoke.Config.forEachTable('event_boss_dmg', (row) => rows.push(row.getInfo()));
    return (rows.find(({ type }) => type === bossType) ?? rows[0])?.[column];
  }
}
