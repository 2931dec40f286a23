import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import type { GiftPack } from './limitTimeGiftHelper';
import './limitTimeGiftItem';

/** The packs in a grid. */
@component('limitTimeGiftConfig1')
export class limitTimeGiftConfig1 extends ListPanel<ActivityType.limitTimeGift1> {
  private packs: readonly GiftPack[] = [];

  setActivityId(activityId: number, packs: readonly GiftPack[] = []): void {
    this.packs = packs;
    super.setActivityId(activityId);
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.limitTimeGift_update, this.updateUI, this);
    super.start();
  }

  protected getList() {
    return this.packs;
  }
}
