import { ActivityPanel } from './ActivityPanel';
import type { ActivityType } from './activityTypes';

/**
 * The base of dialogs about an activity: they draw again with the player's state, and close like all dialogs, also when
 * the activity begins anew.
 */
export abstract class ActivityPopup<T extends ActivityType = ActivityType> extends ActivityPanel<T> {
  renew = (): void => {};

  setData(activityId: number): void {
    this.setActivityId(activityId);
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
