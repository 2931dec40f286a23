import { countOwned } from '@/bag/countOwned';
import { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import type { ItemInfoRequest } from '@/bag/itemInfoPrefab';
import { waysTo } from '@/bag/waysTo';
import { isComponentValid } from '@/core/GameDecorator';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { showDriver } from './showDriver';

/** Explains a driver, who can be mounted on a unit: as a pop-up, or as a part of another screen. */
@component('itemPilot')
export class itemPilot extends Diza {
  private request: ItemInfoRequest | null = null;
  private hideMask = false;

  /** With `hideMask` it has nothing around it, and can't be closed by the player. */
  setData(request: ItemInfoRequest, hideMask = false): void {
    this.request = request;
    this.hideMask = hideMask;
    if (this.isStarted) this.refresh();
  }

  start(): void {
    this.refresh();
  }

  @isComponentValid()
  refresh(): void {
    if (!this.request) return;
    const { id } = this.request;
    const { _btn_close, _btn_get, _labOwned } = this.$ui;
    _btn_close.active = !this.hideMask;
    _btn_get.active = waysTo(id).length > 0;
    _labOwned.active = countOwned(id) > 0;
    showDriver(this.$ui, id);
  }

  _onBtn_closeTouchEnd(): void {
    this.node.destroy();
  }

  _onBtn_getTouchEnd(): void {
    if (this.request) itemInfoOtherPrefab.show({ id: this.request.id });
  }
}
