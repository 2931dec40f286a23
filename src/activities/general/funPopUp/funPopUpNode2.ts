import { activitySevenTaskHelper } from '@/activities/general/sevenTasks/activitySevenTaskHelper';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { component } from '@/engine';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import type { Tip } from './funPopUpHelper';
import { funPopUpNode } from './funPopUpNode';
import './funPopUpRewardItem';

/** The bar reaches the first day here, and each further one after so much more. */
const LEAD = 70;
const STEP = 127;

/** The tasks of seven days, with the reward of each. */
@component('funPopUpNode2')
export class funPopUpNode2 extends funPopUpNode {
  protected draw(tip: Tip): void {
    this.write('_labTitle', tip.name);
    this.write('_labDes2', tip.des_2);
    const { _days, _progress } = this.$ui;
    _days.$ScrollViewE.initScrollview(this.getDays(), 'funPopUpRewardItem');
    const { startTime } = this.activity ?? {};
    const since = startTime ? Invoke.userData.getServerTime() - Invoke.userData.getActivityTime(startTime) : 0;
    const reached = LEAD + STEP * Math.floor(since / DAY);
    _progress.$ProgressBar.progress = this.activity ? Math.min(1, reached / _progress.width) : 0;
  }

  private getDays() {
    const { activityId = 0, dataList } = this.activity ?? {};
    const { exchangeArr } = ActivityHelper.getActivityData(ActivityType.ActivitySeven, activityId) ?? {};
    return activitySevenTaskHelper.getConfigDaySum(dataList?.sum).map(({ goal_id, reward }) => ({
      reward,
      receive: exchangeArr?.includes(goal_id) ?? false,
    }));
  }
}
