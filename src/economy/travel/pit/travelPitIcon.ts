import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { TRAVEL_FOLDER, travelHelper } from '../travelHelper';
import { showLamps } from './showLamps';

/** The lamps that lead to the next pit; a tap opens it. */
@component('travelPitIcon')
export class travelPitIcon extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.TRAVEL_POINT_UPDATE, this.updateUI, this);
    this.updateUI();
  }

  private updateUI(): void {
    const { pitNum } = showLamps(this.$ui);
    this.$ui._spine.active = pitNum > 0;
    GrayTool.grayNode(this.$ui._btn, pitNum === 0, 1);
  }

  _onBtnTouchEnd(): void {
    if (travelHelper.isAuto) TooltipText.i18nShow('kingdom_travel_tips2');
    else openScreen(`${TRAVEL_FOLDER}travelPit`, 'Canvas');
  }
}
