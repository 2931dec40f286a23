import type { Node } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityInfo, ActivityType } from '@/timed/activityTypes';
import { contiChargeHelper } from './contiChargeHelper';

/** The base of lists of days on which the player pays; they begin near today. */
export abstract class ChargePanel extends ActivityPanel<ActivityType.contiCharge> {
  protected fill(list: Node, before: number, { tag }: ActivityInfo): void {
    const { activityId } = this;
    const days = contiChargeHelper.getDays(activityId);
    const isFirst = list.$ScrollViewE.getScrollviewDatas().length === 0;
    list.$ScrollViewE.setScrollviewDatas(days, { activityId, tag });
    if (!isFirst) return;
    const today = contiChargeHelper.getToday(activityId);
    const current = days.findLastIndex(({ day }) => day <= today);
    list.$ScrollViewE.scrollToIndex(Math.max(0, current - before));
  }
}

/** The base of those whose days have a second gift for paying more. */
export abstract class TwoTierPanel extends ChargePanel {
  protected abstract readonly nodes: { list: Node; need: Node; need2: Node; time: Node };

  protected show(activity: ActivityInfo<ActivityType.contiCharge>): void {
    const { list, need, need2, time } = this.nodes;
    const [first] = contiChargeHelper.getDays(this.activityId);
    this.fill(list, 1, activity);
    need.$i18nLabel.init('7_labourday3', [(first?.pay_needed || 0) / 100]);
    need2.$i18nLabel.init('7_labourday3', [(first?.pay_needed_2 || 0) / 100]);
    this.showTimeLeft(time);
  }
}
