import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openWanted } from '@/ui/screens/openScreen';
import { UIHelper } from '@/ui/UIHelper';
import { growChest } from './growChest';
import { HANGUP, hangupHelper } from './hangupHelper';

const TICK = 0.3;
const TOO_EARLY = 'space_station_tips1';

/** A chest that grows while rewards gather; a tap opens them. */
@component('hangupIconPrefab')
export class hangupIconPrefab extends Diza {
  private treasureTimes: readonly number[] = [];
  private isTicking = false;

  start(): void {
    this.treasureTimes = hangupHelper.getTreasureTimeList();
    Invoke.Event.on(EventKeyEnum.HANGUP_UPDATE, this.updateUI, this);
    // The way here is marked with it.
    this.$ui._btnHangup.$Reminder.refreshReminder(ReminderProfessionType.Workshop);
    // The event tells of the reply.
    hangupHelper.getList();
  }

  @isComponentValid()
  updateUI(): void {
    if (!this.isTicking) this.schedule(this.tick, TICK);
    this.isTicking = true;
    this.tick();
    this.updateActivity();
  }

  private tick(): void {
    this.updateTimeProgress();
    this.updateWorkShopTime();
  }

  updateWorkShopTime(): void {
    const elapsed = hangupHelper.getCappedElapsed();
    this.$ui._labWorkShopTime.$Label.string = TimeTool.getStrHHmmss(elapsed);
    this.$ui._nodeTime.active = elapsed > 0;
  }

  updateTimeProgress(): void {
    const elapsed = hangupHelper.getCappedElapsed();
    this.$ui._timeMax.active = elapsed > 0 && elapsed === hangupHelper.get_hook_max_time() * 1000;
    growChest(this.$ui._spineHangup, this.treasureTimes);
  }

  updateActivity(): void {
    const { _iconHangUpActivity, _iconSp } = this.$ui;
    const item = hangupHelper.getActivityItem();
    const img = item ? Invoke.Config.getRowAttr('item', 'id', item, 'img') : null;
    _iconHangUpActivity.active = Boolean(img);
    if (img) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIcon/${img}`, _iconSp.$Sprite);
  }

  _onBtnHangupTouchEnd(): void {
    if (!hangupHelper.isWorthOpening()) {
      TooltipText.i18nShow(TOO_EARLY);
      return;
    }
    UIHelper.playAudioById(musicType.ui_idle_bird);
    openWanted(HANGUP, 'Canvas');
  }
}
