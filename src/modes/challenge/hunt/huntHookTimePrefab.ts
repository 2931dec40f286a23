/*
 * Shows how long idle rewards have been gathering, lists them and lets the player collect them. A
 * timer updates the clock, but the list is redrawn only when another full reward period has passed
 * or a map event is reported.
 */
import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { huntData } from './huntData';
import { huntNet } from './huntNet';

const SECOND = 1000;

/** What the hunt has earned while nobody looked. */
@component('huntHookTimePrefab')
export class huntHookTimePrefab extends Popup {
  private readonly period = huntData.getHookRewardTime();
  private readonly most = huntData.getHookMaxTime();
  /**
   * Full periods at the last count; starting at 0 spares a second drawing when none has passed
   * yet.
   */
  private periods = 0;

  start(): void {
    Invoke.Event.on(EventKeyEnum.HUNT_MAP_EVENT, this.updateUI, this);
    this.updateUI();
    this.showTime();
    this.schedule(this.showTime, 0.3);
  }

  private showTime(): void {
    const total = huntData.getHookTotalTime();
    const time = TimeTool.getStrHHmmss(total);
    const { $i18nLabel } = this.$ui._time;
    // Only an exact match brings the text for the maximum. The total is in milliseconds, the limit
    // in seconds.
    if (total === this.most * SECOND) $i18nLabel.init('9_hunt_66', [time]);
    else $i18nLabel.init(time);
    // With a period of 600 seconds, 1,500,000 ms makes 2 full periods; the list waits until
    // 1,800,000 ms for the third.
    const periods = Math.floor(total / this.period / SECOND);
    if (periods === this.periods) return;
    this.periods = periods;
    this.updateUI();
  }

  protected updateUI(): void {
    this.$ui._items.$ScrollViewE.setScrollviewDatas(huntData.getHookRewardList());
  }

  _onBtnReceiveTouchEnd(): void {
    if (!huntData.isEnableReceiveHookReward()) {
      TooltipText.i18nShow('9_hunt_99');
      return;
    }
    huntNet.getHookReward(({ rewardArr }) => {
      // Looks at the reminder again after the reply, once the rewards have been taken.
      ReminderProxy.changeValue(Red.HuntHookTime);
      if (rewardArr) getItems.show({ getItemList: rewardArr });
    });
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
