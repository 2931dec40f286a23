import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';

const ITEMS = [29905, 10020, 25, 2, 3, 4];

/** What stations produce more of while the activity lasts. */
@component('limitTimeProduce')
export class limitTimeProduce extends ListPanel<ActivityType.limitTimeProduce> {
  protected getList() {
    return ITEMS.map((id) => ({ id, isClickShowInfo: true }));
  }
}
