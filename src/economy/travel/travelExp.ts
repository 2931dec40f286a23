import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { passTouches } from './passTouches';
import { travelData } from './travelData';
import { travelHelper } from './travelHelper';

/** The level of the travels; a tap tells what the next one brings. */
@component('travelExp')
export class travelExp extends Diza {
  /** The touch that closes the tip must not open it again. */
  private wasOpen = false;

  start(): void {
    passTouches(this.$ui._mask, () => {
      this.$ui._mask.active = false;
    });
    Invoke.Event.on(EventKeyEnum.TRAVEL_EXP_UPDATE, this.updateUI, this);
    this.updateUI();
  }

  private updateUI(): void {
    const { _txtLevel, _bar, _txtExp, _mask, _txtNextLevel, _txtRichDesc } = this.$ui;
    const { lv = 1, exp = 0 } = Invoke.userData.getUserInfo().travelData ?? {};
    const max = travelData.getGradeMaxExp();
    _txtLevel.$i18nLabel.init('14_travel_2', [lv]);
    _bar.$ProgressBar.progress = max ? exp / max : 1;
    if (max) _txtExp.$i18nLabel.string = `${exp}/${max}`;
    else _txtExp.$i18nLabel.init('14_travel_9');
    _mask.active &&= max > 0;
    _txtNextLevel.$i18nLabel.init('14_travel_2', [lv + 1]);
    _txtRichDesc.$i18nLabel.init(travelData.getGradeDesc());
  }

  _onProgressBarTouchStart(): void {
    this.wasOpen = this.$ui._mask.active;
  }

  _onProgressBarTouchEnd(): void {
    if (travelHelper.isAuto && !this.wasOpen) TooltipText.i18nShow('kingdom_travel_tips2');
    else this.$ui._mask.active = !this.wasOpen && travelData.getGradeMaxExp() > 0;
  }
}
