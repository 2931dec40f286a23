/*
 * Lists the tasks of a ranking activity and lets the player claim their rewards. The activity's
 * type picks, through rankKindOf, both the red dot and the source of the tasks. The popup hands
 * the activity's id to the list next to the tasks, and a row needs that id to claim.
 */
import { ClaimRow } from '@/bag/ClaimRow';
import { component } from '@/engine';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityPopup } from '@/timed/ActivityPopup';
import { claim } from '@/timed/claim';
import { claimableFirst } from '@/timed/claims';
import type { RankTask } from './combatRankHelper';
import { rankKindOf } from './rankKinds';

/** The tasks beside an activity's ranking. */
@component('combatRankTaskPrefab')
export class combatRankTaskPrefab extends ActivityPopup {
  protected show(): void {
    const { red, getTasks } = rankKindOf(this.activity!.type);
    ReminderProxy.changeValue(red);
    // The second argument reaches each row as `other`, which _onBtnReceiveTouchEnd uses as the
    // activity's id.
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(claimableFirst(getTasks(this.activityId)), this.activityId);
  }
}

/** One of them; a touch claims all that are due. */
@component('combatRankTaskItemPrefab')
export class combatRankTaskItemPrefab extends ClaimRow<RankTask> {
  protected readonly slash = '/';

  protected show(task: RankTask): void {
    const { _title, _btnReceive, _labReceive, _labNotComplete } = this.$ui;
    _title.$i18nLabel.init(task.text, task.params);
    this.showTask(task, [_btnReceive, _labReceive, _labNotComplete]);
  }

  _onBtnReceiveTouchEnd(): void {
    // The request names no task, so it makes no difference which row was touched.
    claim(this.other!, {});
  }
}
