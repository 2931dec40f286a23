import { showItemPicture } from '@/bag/itemPicture';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { decipherActivityHelper } from './decipherActivityHelper';
import './decipherActivityTaskItemPrefab';

/** The tasks of the decipher wheel, below what they bring. */
@component('decipherActivityTaskListPrefab')
export class decipherActivityTaskListPrefab extends ActivityPopup<ActivityType.decipherActivity> {
  protected show(): void {
    const { _picture, _scrollview } = this.$ui;
    const cost = decipherActivityHelper.getRewardConfig(this.activityId)?.draw_cost[0];
    if (cost) showItemPicture(_picture.$Sprite, cost.id);
    _scrollview.$ScrollViewE.setScrollviewDatas(decipherActivityHelper.getTasks(this.activityId), this.activityId);
    ReminderProxy.changeValue(Red.DECIPHERTASK);
  }
}
