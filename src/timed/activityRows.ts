import { Invoke } from '@/core/services';
import type { ColumnOf, RowOf, TableName } from '@/core/tables';
import { ActivityHelper } from './ActivityHelper';

/** The rows that belong to an activity, which names them by its `sum`. */
export function activityRows<T extends TableName>(
  activityId: number,
  table: T,
  column = 'id' as ColumnOf<T>,
): RowOf<T>[] {
  const sum = ActivityHelper.getActivitySum(activityId);
  return sum ? Invoke.Config.getRowInfos(table, column, sum) : [];
}
