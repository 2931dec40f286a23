/*
 * Shows how many victories and points a finished run has, with the reward for them, and collects
 * that reward on a tap. The numbers come from the arena's state, and the event sent after
 * collecting tells the other views to refresh.
 */
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showRewards } from '@/timed/activityRequests';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';
import { simulateHelper as arena, BUY } from './simulateHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $simulateBattleEndPrefab: simulateBattleEndPrefab;
  }
}

/** What a run has come to, and its reward. */
@component('simulateBattleEndPrefab')
export class simulateBattleEndPrefab extends Diza {
  private activityId = 0;

  setActivityId(activityId: number): void {
    this.activityId = activityId;
    // Before start there is nothing to draw on yet; start then draws with the id stored here.
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    if (!this.activityId) return;
    const { _wins, _point, _scrollview } = this.$ui;
    const { totalWinCount = 0, point = 0 } = arena.getState(this.activityId);
    // The number of victories must match a row exactly; without one the list stays empty.
    const row = arena.getRewards(this.activityId).find(({ win }) => win === totalWinCount);
    _wins.$i18nLabel.init('7_activity151', [totalWinCount]);
    _point.$i18nLabel.init('7_activity159', [point]);
    _scrollview.$ScrollViewE.setScrollviewDatas(explained(row?.reward ?? []));
  }

  _onBtnReceiveTouchEnd(): void {
    arena.send(this.activityId, BUY.reward, ({ result }) => {
      showRewards(result);
      arena.refreshReds();
      // The rewards and red dots are due even if the panel was closed while the request was on its
      // way.
      if (this.isValid) Invoke.Event.emit(EventKeyEnum.SIMULATE_REFRESH);
    });
  }
}
