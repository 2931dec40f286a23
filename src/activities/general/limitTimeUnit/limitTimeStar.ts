import { groupBy, sortBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import './limitTimeStarItem';

/** A reward of a star; those of type 2 belong to a product. */
interface StarReward extends ItemAmount {
  start: number;
  type: 1 | 2;
  payId?: number;
}

export interface StarGroup {
  start: number;
  freeRewards: StarReward[];
  rewards: StarReward[];
  payId: number | null;
}

/** The server sends them beside the data of the activity. */
type WithRewards = ActivityInfo & { rewards?: StarReward[] };

/** What the stars of a unit bring. */
@component('limitTimeStar')
export class limitTimeStar extends ListPanel<ActivityType.limitTimeUpStar> {
  protected getList(activity: ActivityInfo<ActivityType.limitTimeUpStar>): StarGroup[] {
    const groups = Object.values(groupBy((activity as unknown as WithRewards).rewards ?? [], ({ start }) => start));
    const rows = groups.map((entries) => {
      const rewards = entries.filter(({ type }) => type === 2);
      return {
        start: Math.trunc(entries[0].start),
        freeRewards: entries.filter(({ type }) => type === 1),
        rewards,
        payId: rewards[0]?.payId ?? null,
      };
    });
    return sortBy(rows, ['start']);
  }
}
