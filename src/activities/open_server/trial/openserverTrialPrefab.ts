import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openScreen } from '@/ui/screens/openScreen';
import { openserverTrialHelper } from './openserverTrialHelper';
import './openserverTrialItemPrefab';
import type { openserverTrialRecording } from './openserverTrialRecording';
import type { openserverTrialTaskPrefab } from './openserverTrialTaskPrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/openServerTrial/';

/** The opponents of a trial, with the ways to its quests and to the battles of others. */
@component('openserverTrialPrefab')
export class openserverTrialPrefab extends ListPanel<ActivityType.eventOpenTrial> {
  private group?: number;

  protected opened({ activityId }: ActivityInfo<ActivityType.eventOpenTrial>): void {
    this.$ui._btnTask.$Reminder.refreshReminder(Red.OPENSERVERTRIALTASK, activityId);
    this.skipDone((openserverTrialHelper.getState(activityId).order ?? 1) - 1);
  }

  /** Another group of opponents begins with its first. */
  protected show(activity: ActivityInfo<ActivityType.eventOpenTrial>): void {
    super.show(activity);
    const { stage = 1 } = openserverTrialHelper.getState(this.activityId);
    if (this.group && this.group !== stage) this.$ui._scrollview.$ScrollViewE.refreshScrollview();
    this.group = stage;
  }

  protected getList() {
    return openserverTrialHelper.getHeroTask(this.activityId);
  }

  _onBtnTaskTouchEnd(): void {
    openScreen<openserverTrialTaskPrefab>(`${FOLDER}openserverTrialTaskPrefab`, 'Canvas', this.activityId);
  }

  _onBtnRecordTouchEnd(): void {
    openserverTrialHelper.askRecords(this.activityId, ({ recordArr = [], userMap = {} }) =>
      openScreen<openserverTrialRecording>(`${FOLDER}openserverTrialRecording`, 'Canvas', recordArr, userMap),
    );
  }
}
