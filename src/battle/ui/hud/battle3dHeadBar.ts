import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.battle3dDelHeadBar]: [id: number];
    [EventKeyEnum.battle3dActiveHeadBar]: [change: BarOwner & { active: boolean }];
  }
}

interface BarOwner {
  /** The unit. */
  id: number;
}

/** Lets a battle take away or hide the head bar of a unit by the unit's id. */
@component('battle3dHeadBar')
export class battle3dHeadBar extends Diza {
  private data: BarOwner | null = null;

  setData(data: BarOwner): void {
    this.data = data;
  }

  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.battle3dDelHeadBar, (id) => id === this.data?.id && this.node.destroy(), this);
    Invoke.Event.on(
      EventKeyEnum.battle3dActiveHeadBar,
      ({ id, active }) => {
        if (id === this.data?.id) this.node.active = active;
      },
      this,
    );
  }
}
