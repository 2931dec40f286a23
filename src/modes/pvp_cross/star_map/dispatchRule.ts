import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { pvpColstarData } from './pvpColstarData';
import { pvpColstarNet } from './pvpColstarNet';

/** The box with which the player lets camp mates send the own teams; it shows what the server has accepted. */
@component('dispatchRule')
export class dispatchRule extends Diza {
  start(): void {
    Invoke.Event.on(Event.pvpColstarPointUpdate, this.showRule, this);
    this.showRule();
  }

  private showRule(): void {
    if (this.isValid) this.node.$Toggle.isChecked = pvpColstarData.getSelfDispatchRule() === 1;
  }

  _onTouchEnd(): void {
    const rule = pvpColstarData.getSelfDispatchRule() === 1 ? 0 : 1;
    const answered = (): void => this.showRule();
    pvpColstarNet.updateDispatchRule({ rule }, answered, answered);
  }
}
