import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityType } from '../framework/ActivityHelper';
import { claimableFirst } from '../framework/claims';
import { ListPanel } from '../framework/ListPanel';
import { bingoTaskHelper } from './bingoTaskHelper';
import './limitTaskItemPrefab';

/** The tasks of a bingo, over its board. */
@component('limitTaskPrefab')
export class limitTaskPrefab extends ListPanel<ActivityType.bingo> {
  protected readonly row = 'limitTaskItemPrefab';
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
