import { limitTimeGiftConfig1 } from '@/activities/general/limitTimeGift/limitTimeGiftConfig1';
import { limitTimeGiftHelper } from '@/activities/general/limitTimeGift/limitTimeGiftHelper';
import { ActivityHelper, type ActivityInfo, ActivityTag, type ActivityType } from '@/timed/ActivityHelper';
import '@/activities/general/limitTimeGift/limitTimeGiftItem1';
import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';

/** The mid-autumn festival: a screen full of packs. */
@component('mid-autnmnPrefab')
export class midAutnmnPrefab extends limitTimeGiftConfig1 {
  /** There is nothing to choose from. */
  setData(): void {}

  onLoad(): void {
    const [first] = ActivityHelper.getActivityListByTag(ActivityTag.antumn_mid);
    if (first) this.setActivityId(first.activityId, limitTimeGiftHelper.getPacks(first.activityId));
  }

  start(): void {
    const { _btnHelp, _itemNum1, _itemNum2 } = this.$ui;
    _btnHelp.active = false;
    _itemNum1.$itemNum.setData({ id: DIAMOND });
    _itemNum2.$itemNum.setData({ id: GOLD });
    super.start();
  }

  protected opened(activity: ActivityInfo<ActivityType.limitTimeGift1>): void {
    limitTimeGiftHelper.markSeen(this.activityId);
    this.markOpened(activity);
  }

  _onBtnHomeTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
