import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs extends Record<CapsuleEvent, [capsule: Node]> {}
}

export type CapsuleEvent =
  EventKeyEnum.ABOUNTY_ITEM_MASK | EventKeyEnum.ABOUNTY_ITEM_CLICK | EventKeyEnum.ABOUNTY_ITEM_ACTION;

/** From this colour on a capsule is looked at closely. */
const RARE = 6;

/** A capsule, closed until it is touched; the reveal hears when it has been opened. */
@component('abountyItemPrefab')
export class abountyItemPrefab extends DizaView<ItemAmount> {
  private isOpen = false;

  getIsAction(): boolean {
    return this.isOpen;
  }

  protected show(reward: ItemAmount): void {
    const { _closed, _itemIconPrefab } = this.$ui;
    this.isOpen = false;
    _closed.active = true;
    _closed.setScale(1, 1, 1);
    _itemIconPrefab.active = false;
    _itemIconPrefab.$itemIconPrefab.setData({ ...reward, isClickShowInfo: true });
  }

  _onTouchEnd(): void {
    if (!this.isOpen) this.openAction();
  }

  openAction(): void {
    if (this.isOpen) return;
    this.isOpen = true;
    if ((Invoke.Bag.GetColorById(this.data!.id) ?? 0) >= RARE) {
      Invoke.Event.emit(EventKeyEnum.ABOUNTY_ITEM_MASK, this.node);
      return;
    }
    this.burst(() => {
      Invoke.Event.emit(EventKeyEnum.ABOUNTY_ITEM_CLICK, this.node);
      Invoke.Event.emit(EventKeyEnum.ABOUNTY_ITEM_ACTION, this.node);
    });
  }

  /** It shakes before it opens. */
  openShakeAction(done: () => void): void {
    const { _closed } = this.$ui;
    tween(_closed)
      .to(0.06, { angle: 8 })
      .to(0.12, { angle: -8 })
      .to(0.06, { angle: 0 })
      .repeat(3)
      .call(() => this.burst(done))
      .start();
  }

  private burst(done: () => void): void {
    const { _closed, _itemIconPrefab } = this.$ui;
    tween(_closed)
      .to(0.1, { scale: 1.2 })
      .to(0.1, { scale: 0 })
      .call(() => {
        _closed.active = false;
        _itemIconPrefab.active = true;
        done();
      })
      .start();
  }
}
