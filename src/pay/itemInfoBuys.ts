import type { ItemInfoRequest } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { layerAbove } from '@/ui/screens/openScreen';
import { buyWays } from './buyWays';
import './itemInfoBuyItem';

/** The part of an item's explanation that brings more of it at once; away while nothing does. */
@component('itemInfoBuys')
export class itemInfoBuys extends DizaView<ItemInfoRequest> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.change_bag, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.recharge_succ, this.updateUI, this);
    super.start();
  }

  protected show({ id }: ItemInfoRequest): void {
    // What they give would show beneath a modal dialog.
    const ways = layerAbove(this.node) === 'Modal' ? [] : buyWays(Number(id));
    this.node.active = ways.length > 0;
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(ways, Number(id));
  }
}
