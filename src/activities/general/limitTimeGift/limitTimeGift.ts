import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import { limitTimeGiftHelper } from './limitTimeGiftHelper';
import './limitTimeGiftItem';

/** Packs that the server lists itself. */
@component('limitTimeGift')
export class limitTimeGift extends ListPanel<ActivityType.limitTimeGift> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.limitTimeGift_update, this.updateUI, this);
    super.start();
  }

  protected opened(activity: ActivityInfo<ActivityType.limitTimeGift>): void {
    this.fetchState();
    this.markOpened(activity);
  }

  protected getList() {
    return limitTimeGiftHelper.getPacks(this.activityId);
  }
}
