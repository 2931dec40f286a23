import { component } from '@/engine';
import { Diza } from '@/ui/Diza';
import { buildHelper } from './buildHelper';
import './buildPilotItem';

/** How likely each pilot of the current pool is. */
@component('buildPilotReward')
export class buildPilotReward extends Diza {
  start(): void {
    this.$ui._list.$ScrollViewE.initScrollview(buildHelper.getPilotData(), 'buildPilotItem');
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
