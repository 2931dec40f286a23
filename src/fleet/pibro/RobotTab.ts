import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import '@/player/Reminder';
import { ScreenView } from '@/ui/screens/Screen';
import '@/bag/costItem';

export interface Developed {
  pibroIdAlias: string;
  /** Runs after each success, before the tab draws anew. */
  cbUp?(): void;
}

type Request = (robot: { pibroIdAlias: string }, done: () => void) => void;

/** The base of the tabs that develop a companion robot. */
export abstract class RobotTab extends ScreenView<Developed> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.pibroReset, this.updateUI, this);
    super.start();
  }

  protected get robot(): string {
    return this.data!.pibroIdAlias;
  }

  /** Shows the price beside the button, or that there is no more to reach. */
  protected showPrice(cost: readonly ItemAmount[] | null): void {
    const { _btnUp, _nodeCost, _labMax } = this.$ui;
    _btnUp.active = _nodeCost.active = cost !== null;
    _labMax.active = !cost;
    if (cost) this.fillPrice(cost);
  }

  protected fillPrice(cost: readonly ItemAmount[]): void {
    this.$ui._costItem.$costItem.setData(cost);
  }

  /** Sends the request if the player can pay; else the first item that is missing is explained. */
  protected develop(cost: readonly ItemAmount[] | null, request: Request, done?: () => void): void {
    if (!cost || itemInfoPrefab.checkCountShow(cost)) return;
    const { pibroIdAlias, cbUp } = this.data!;
    request({ pibroIdAlias }, () => {
      cbUp?.();
      if (!this.isValid) return;
      this.updateUI();
      done?.();
    });
  }
}
