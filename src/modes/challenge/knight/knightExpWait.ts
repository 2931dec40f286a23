import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { getOpenServerDay } from '@/net/openServer';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openWanted } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import { knightExpHelper, setting } from './knightExpHelper';

const SCREENS = 'mainScene/prefabs/knightExpedition/';

/** Before the expedition: the time until it starts, or the way in, and what the others say. */
@component('knightExpWait')
export class knightExpWait extends FullScreen {
  /** By the clock of the device. */
  private lastChatTime = 0;

  start(): void {
    this.showWay();
  }

  private showWay(): void {
    const { _nodeWait, _nodeEnter, _spine, _labWaitTime } = this.$ui;
    const daysLeft = setting('open_day') - getOpenServerDay(Invoke.userData.getGameId());
    _nodeWait.active = daysLeft > 0;
    _nodeEnter.active = daysLeft <= 0;
    _spine.$Skeleton.setAnimation(0, daysLeft > 0 ? 'run' : 'run1', true);
    if (daysLeft <= 0) return;
    const opening = TimeTool.getRefreshTimeByTimeAddDay(Invoke.userData.getServerTime(), daysLeft);
    countdown(_labWaitTime, opening, { ended: () => this.showWay() });
  }

  _onNodeEnterTouchEnd(): void {
    knightExpHelper.saveEnterSeasonId();
    openWanted(`${SCREENS}knightExp`, 'TopFullScreen', () => this.node.destroy());
  }

  _onBtnTaskTouchEnd(): void {
    openWanted(`${SCREENS}knightExpTask`, 'TopFullScreen');
  }

  // ---- Chat

  _onBtnChatTouchEnd(): void {
    this.$ui._bgChat.active = true;
  }

  _onBgChatTouchEnd(): void {
    this.$ui._bgChat.active = false;
  }

  _onBtnSendChatTouchEnd(): void {
    const { $EditBox } = this.$ui._editBoxChat;
    const pause = setting('barrage_time') || 10;
    const wait = pause - Math.max(0, Date.now() - this.lastChatTime) / 1000;
    if (wait > 0) {
      TooltipText.i18nShow('5_pvpEliteTip17', [Math.ceil(wait)]);
      return;
    }
    if (!$EditBox.string) return;
    this.lastChatTime = Date.now();
    const content = Invoke.SensitiveWordFilter.replaceSensitiveWord($EditBox.string);
    const longest = setting('barrage') || 10;
    if (content.length > longest) {
      TooltipText.i18nShow('5_knightExp_16', [longest]);
      return;
    }
    knightExpHelper.chat({ content }, () => {
      if (!this.isValid) return;
      $EditBox.string = '';
      this.$ui._bgChat.active = false;
    });
  }
}
