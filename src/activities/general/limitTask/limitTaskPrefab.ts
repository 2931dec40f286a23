import { bingoTaskHelper } from '@/activities/general/bingoTaskHelper';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
import { claimableFirst } from '@/timed/claims';
import { ListPanel } from '@/timed/ListPanel';
import './limitTaskItemPrefab';

/** The tasks of a bingo, over its board. */
@component('limitTaskPrefab')
export class limitTaskPrefab extends ListPanel<ActivityType.bingo> {
  protected readonly countdown = { over: '8_upStarGift_15' };

  start(): void {
    Invoke.Event.on(EventKeyEnum.CHRISTMAS_BINGO_REFRESH_TASK, this.updateUI, this);
    super.start();
  }

  protected getList() {
    return claimableFirst(bingoTaskHelper.getTasks(this.activityId));
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
