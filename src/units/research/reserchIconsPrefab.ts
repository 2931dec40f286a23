import { orderBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Diza } from '@/ui/screens/Diza';
import { reserchHelper, SlotStatus } from './reserchHelper';

/** The state of all plots, for those who are not on the map: busy ones first, locked ones last. */
@component('reserchIconsPrefab')
export class reserchIconsPrefab extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.RESERCH_REFRESH_WORKBENCH, this.setDate, this);
    if (reserchHelper.getReserchData()) this.setDate();
    else askUntilKnown(this, (answered) => reserchHelper.enter({}, () => answered() && this.setDate()));
  }

  setDate(): void {
    const slots = orderBy(reserchHelper.getReserchData() ?? [], ['status'], ['desc']);
    for (const [i, icon] of this.$ui._layer.children.entries()) {
      const slot = slots[i];
      icon.active = slot !== undefined;
      if (!slot) continue;
      const look = slot.status >= SlotStatus.running ? 3 : slot.status >= SlotStatus.opening ? 2 : 1;
      Invoke.Loader.loadSpriteFrame(`mainScene/img/reserchPrefab/icon${look}`, icon.$Sprite);
    }
  }
}
