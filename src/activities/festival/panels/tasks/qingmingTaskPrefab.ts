/*
 * Shows the points of a festival, the steps they lead to and the tasks that bring them, all worked
 * out by `qingmingHelper` from the activity's state and tables. Tapping a step that isn't reached
 * opens a bubble with its reward, while one that can be claimed is handled by the item itself.
 * Subclasses extend `show` and rely on the same nodes.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { showWay } from '@/economy/draws/rewards/timesRewards';
import { component } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityType } from '@/timed/activityTypes';
import '@/modes/pve/mobile_fortress/pveMFHurtRewardPrefab';
import { openScreen } from '@/ui/screens/openScreen';
import { rewardBubble } from '@/ui/widgets/rewardBubble';
import './lanternFestivalTaskItemPrefab';
import { qingmingHelper } from './qingmingHelper';
import './qingmingTaskTextPrefab';
import type { warOrderBuyPrefab } from '@/economy/battle_pass/warOrderBuyPrefab';

const BUBBLE = 'mainScene/prefabs/ActivityPrefab/lanternFestival/lanternFestivalRewardPrefab';

/** The tasks of a festival, and what their points bring. Points are also sold. */
@component('qingmingTaskPrefab')
export class qingmingTaskPrefab extends ActivityPanel<ActivityType.christmasWish> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.LANTERN_GET_REWARD, this.updateUI, this);
    // The bubble gets only an index, so the steps are worked out anew at that moment and the
    // reward fits the current wish. The index must therefore keep matching the order in the list.
    rewardBubble(this, BUBBLE, (bubble, index) =>
      bubble.$lanternFestivalRewardPrefab.setData(qingmingHelper.getSteps(this.activityId)[index], 'lanternFestival'),
    );
  }

  protected show(): void {
    const { _steps, _tasks, _currenScore, _progressBar, _btnBuy, _timeCoutdown } = this.$ui;
    const { activityId, point } = this;
    const steps = qingmingHelper.getSteps(activityId);
    _currenScore.$i18nLabel.init('7_activity71', [point]);
    _steps.$ScrollViewE.setScrollviewDatas(steps, activityId);
    const scores = steps.map(({ score }) => score);
    showWay(_progressBar, _steps, scores, point);
    _tasks.$ScrollViewE.setScrollviewDatas(qingmingHelper.getTasks(activityId));
    // Points are on sale only below the last step and if they have a price: with a last step at
    // 500, the button shows at 320 and is gone at 500.
    _btnBuy.active = this.top > point && Boolean(qingmingHelper.getConfig(activityId)?.level_cost.length);
    this.showTimeLeft(_timeCoutdown);
  }

  private get point(): number {
    return this.state.point ?? 0;
  }

  private get top(): number {
    // The last entry is taken for the highest, so the table has to list the points in rising
    // order. Without a row the top is 0, which also hides the buy button.
    return qingmingHelper.getConfig(this.activityId)?.score_needed.at(-1) ?? 0;
  }

  _onBtnBuyTouchEnd(): void {
    const { activityId, point: nowLev, top: lastLevel } = this;
    // The row is read without a fallback here, since the button is only shown when there is one
    // with a price.
    const { level_cost } = qingmingHelper.getConfig(activityId);
    // The offer starts with a single point more: from 320 it proposes 321, with the last step's
    // points passed along as `lastLevel`.
    const offer = { nowLev, nextLev: nowLev + 1, lastLevel, level_cost, activityId };
    openScreen<warOrderBuyPrefab>(
      'mainScene/prefabs/warOrderPrefab/warOrderBuyPrefab',
      'Canvas',
      '515',
      offer,
      activityId,
    );
  }
}
