/*
 * Draws the list of the running group's themes with a countdown to the end of the current one. It
 * draws once at the start and again at each expeditionThemeChange, taking everything afresh from
 * expeditionThemeHelper, so it keeps no state of its own.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import { countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import { expeditionThemeHelper } from './expeditionThemeHelper';
import './expeditionThemeItem';

/** The themes of the group that runs, one after another, with their tasks. */
@component('expeditionTheme')
export class expeditionTheme extends FullScreen {
  start(): void {
    Invoke.Event.on(EventKeyEnum.expeditionThemeChange, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    const { _themes, _labLeft, _labEmpty } = this.$ui;
    const themes = expeditionThemeHelper.getGroupThemes();
    _themes.$ScrollViewE.setScrollviewDatas(themes);
    _labEmpty.active = themes.length === 0;
    _labLeft.active = themes.length > 0;
    // The helper gives the time left, and countdown is given the moment of the end, hence the sum.
    const end = Invoke.userData.getServerTime() + expeditionThemeHelper.getCurThemeLeaveTime();
    countdown(_labLeft, end, { keys: DAYS_LEFT });
  }
}
