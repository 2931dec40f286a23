import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { dispatchHelper } from './dispatchHelper';
import './dispatchLevelItem';

/** What there is to do for the next dispatch level. */
@component('dispatchLevelPrefab')
export class dispatchLevelPrefab extends Popup {
  start(): void {
    Invoke.Event.on(EventKeyEnum.DISPATCH_ENERGE, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    const { _labLevel, _scrollview, _btnUp, _labMax } = this.$ui;
    const tasks = dispatchHelper.getLevelTasks();
    _labLevel.$i18nLabel.init('dispatch_level', [dispatchHelper.getDispatchData().level]);
    _scrollview.$ScrollViewE.setScrollviewDatas(tasks ?? []);
    _btnUp.active = tasks !== null;
    _labMax.active = !_btnUp.active;
    GrayTool.grayNode(_btnUp, !dispatchHelper.isLevelDone());
  }

  _onBtnUpTouchEnd(): void {
    if (dispatchHelper.isLevelDone()) dispatchHelper.upLevel();
    else TooltipText.i18nShow('dispatch_tasksLeft');
  }
}
