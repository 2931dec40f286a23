import { getItems } from '@/bag/getItems';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { onlineRewardHelper } from './onlineRewardHelper';
import './onlineRewardPrefabItem';

const TICK = 0.3;

/** The rewards for time online, with the way to the next one. */
@component('onlineRewardPrefab')
export class onlineRewardPrefab extends Popup {
  /** The online minutes that are shown. */
  lastMinute = -1;

  start(): void {
    this.schedule(this.updateNextTime, TICK);
    this.updateNextTime();
    this.schedule(this.updateOnlineTime, TICK);
    this.updateOnlineTime();
    this.updateList();
  }

  private updateNextTime(): void {
    const [remaining, span] = onlineRewardHelper.getRewardTime();
    this.$ui._progressBar.$ProgressBar.progress = span ? 1 - remaining / span : 1;
    this.$ui._txtNextTime.$Label.string = TimeTool.getStrHHmmss(remaining);
    this.$ui._next.active = remaining > 0;
    if (remaining === 0) this.unschedule(this.updateNextTime);
  }

  private updateOnlineTime(): void {
    // The server takes a claim a moment after the full minute.
    this.$ui._btnGet.active = onlineRewardHelper.isCanGetReward();
    const minute = Math.max(0, Math.floor(onlineRewardHelper.get_online_time() / 60_000));
    if (minute === this.lastMinute) return;
    const isFirst = this.lastMinute < 0;
    this.lastMinute = minute;
    this.$ui._txtOnlineTime.$i18nLabel.init('1_online_6', [minute]);
    if (!isFirst) this.updateList();
  }

  private updateList(): void {
    const shared = { onlineMinute: this.lastMinute };
    this.$ui._scrollView.$ScrollViewE.setScrollviewDatas(onlineRewardHelper.getList(), shared);
  }

  _onBtnGetTouchEnd(): void {
    onlineRewardHelper.receiveOnlineReward(({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      if (this.node.isValid) this.node.destroy();
    });
  }
}
