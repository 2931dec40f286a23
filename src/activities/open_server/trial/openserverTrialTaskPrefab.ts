import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { scrollToDot } from '@/ui/list/scrollToDot';
import { openserverTrialHelper } from './openserverTrialHelper';
import './openserverTrialTaskItemPrefab';

/** The quests of a trial. */
@component('openserverTrialTaskPrefab')
export class openserverTrialTaskPrefab extends ActivityPopup<ActivityType.eventOpenTrial> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.OPENSERVERTRIALFIRST, this.updateUI, this);
    super.start();
  }

  protected opened(): void {
    const quests = openserverTrialHelper.getTaskConfig(this.activityId);
    scrollToDot(this.$ui._scrollview, quests, ({ isAchieve }) => isAchieve);
  }

  protected show(): void {
    const quests = openserverTrialHelper.getTaskConfig(this.activityId);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(quests, this.activityId);
  }
}
