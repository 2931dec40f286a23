import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { monthSignHelper } from './monthSignHelper';
import './monthSignItem';

/** The days of this month. */
@component('monthSignPrefab')
export class monthSignPrefab extends ActivityPanel<ActivityType.monthSign> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateUI, this);
    super.start();
  }

  protected show(): void {
    if (!monthSignHelper.getActivityData()) return;
    const { _scrollview, _labTips } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(this.getMotherSignData());
    _labTips.$i18nLabel.init('10_monthsign_10001');
  }

  private getMotherSignData() {
    const days = monthSignHelper.getDays();
    return Invoke.Config.getRowInfos('signup').filter(({ id }) => id <= days);
  }
}
