/*
 * Shows the present stage of an achievement and claims its reward. A claim stops the list from
 * following progress until the rewards are put away or the request fails; both ways end in
 * release, which lets the list update again and asks it to.
 */
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showVipUp } from '@/pay/rechargeScreens';
import { UIHelper } from '@/ui/UIHelper';
import { netTaskHelper } from './netTaskHelper';
import { TaskItem } from './TaskItem';
import { taskAchievement } from './taskAchievement';
import type { AchievementRow } from './taskLists';

/** The present stage of an achievement. */
@component('taskAchievementItem')
export class taskAchievementItem extends TaskItem<AchievementRow> {
  protected show({ taskId, achiTypeName }: AchievementRow): void {
    const { _labTypeName, _content } = this.$ui;
    const task = Invoke.Config.getRowInfo('task', 'id', taskId, true);
    // Both the table row and the server's record are needed; if either is absent, the content is
    // hidden and the old texts stay unseen.
    _content.active = Boolean(task && Invoke.taskData.getTaskByTaskId(taskId));
    if (!task || !_content.active) return;
    _labTypeName.$i18nLabel.init(achiTypeName);
    this.showTask(task);
  }

  _onBtnReceiveTouchEnd(): void {
    const { taskId } = this.data!;
    // Read before the claim, since showVipUp later needs the level from before it.
    const { vip } = Invoke.userData.getVip();
    // Set before the request, so that progress arriving ahead of the reply doesn't change the
    // list. Each way out has to clear it, or the list would stay still.
    taskAchievement.stopUpdate = true;
    netTaskHelper.receive(
      { taskIds: [taskId] },
      () => {
        UIHelper.playAudioById(musicType.mission_rewardget);
        const rewards = Invoke.Config.getRowAttr('task', 'id', taskId, 'reward') ?? [];
        getItems.show({ getItemList: explained(rewards), cbClick: () => seen(vip) });
      },
      release,
    );
  }
}

/** The player has put the rewards away. */
function seen(vipBefore: number): void {
  // The list is freed first, then the total and the VIP change follow.
  release();
  Invoke.Event.emit(EventKeyEnum.taskAchievement_update_total_Progress);
  showVipUp(vipBefore);
}

function release(): void {
  taskAchievement.stopUpdate = false;
  Invoke.Event.emit(EventKeyEnum.taskAchievement_update_list);
}
