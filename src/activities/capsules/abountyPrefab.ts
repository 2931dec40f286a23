import { component } from '@/engine';
import '@/bag/itemNum';
import { DIAMOND } from '@/core/currency';
import '@/player/Reminder';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import { abountyHelper } from './abountyHelper';
import type { abountyRewardPrefab } from './abountyRewardPrefab';
import type { abountyShopPrefab } from './abountyShopPrefab';
import type { abountyTaskListPrefab } from './abountyTaskListPrefab';
import type { abountyUpPrefab } from './abountyUpPrefab';
import { CapsulePage } from './CapsulePage';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/Abounty/';

/** The bounty: a machine full of capsules, and the ways to its shops, tasks and daily reward. */
@component('abountyPrefab')
export class abountyPrefab extends CapsulePage {
  start(): void {
    const activity = abountyHelper.getActivity();
    if (!activity) return;
    const { _itemNum1, _itemNum2, _btnTask, _btnReward } = this.$ui;
    const draw = abountyHelper.getRow(activity)?.one_item?.[0];
    // Its tasks bring more of them.
    _itemNum1.$itemNum.setData(draw && { id: draw.id, cbClick: () => this._onBtnTaskTouchEnd() });
    _itemNum2.$itemNum.setData({ id: DIAMOND });
    _btnTask.$Reminder.refreshReminder(Red.AbountyTask);
    _btnReward.$Reminder.refreshReminder(Red.AbountyGift);
    this.setActivityId(activity.activityId);
    super.start();
  }

  refresh(): void {
    super.refresh();
    const { endTime } = abountyHelper.getActivity() ?? {};
    if (endTime) countdown(this.$ui._time, Invoke.userData.getActivityTime(endTime), { keys: DAYS_LEFT });
  }

  _onBtnTaskTouchEnd(): void {
    openScreen<abountyTaskListPrefab>(`${FOLDER}abountyTaskListPrefab`, 'Canvas', this.activityId);
  }

  _onBtnShopTouchEnd(): void {
    openScreen<abountyShopPrefab>(`${FOLDER}abountyShopPrefab`, 'Canvas', this.activityId);
  }

  _onBtnExchangeTouchEnd(): void {
    openScreen<abountyUpPrefab>(`${FOLDER}abountyUpPrefab`, 'Canvas', this.activityId);
  }

  _onBtnRewardTouchEnd(): void {
    openScreen<abountyRewardPrefab>(`${FOLDER}abountyRewardPrefab`, 'Canvas', this.activityId);
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnHomeTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
  }
}
