import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import './itemInfo';
import type { ItemInfoRequest } from './itemInfoPrefab';

/** Explains an item of any kind, until the player taps beside it or leaves for a place where to get it. */
@component('itemInfoOtherPrefab')
export class itemInfoOtherPrefab extends DizaView<ItemInfoRequest> {
  static show(request: ItemInfoRequest): void {
    openScreen<itemInfoOtherPrefab>('public/prefabs/itemInfo/itemInfoOtherPrefab', 'Canvas', request);
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.itemInfoOther_close, this._onMaskTouchEnd, this);
    super.start();
  }

  protected show(request: ItemInfoRequest): void {
    const { _itemInfo, _buys } = this.$ui;
    _itemInfo.$itemInfo.setData(request);
    // What is sold stands above the bag.
    _buys.getComponent<DizaView<ItemInfoRequest>>('itemInfoBuys')!.setData(request);
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
