import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ItemAmount } from './ItemAmount';
import './itemIconPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $itemIconGouPrefab: itemIconGouPrefab;
  }
}

/** An item in a list, with a tick if it has been claimed; a list can say so of all its items at once. */
@component('itemIconGouPrefab')
export class itemIconGouPrefab extends DizaView<ItemAmount & { gou?: boolean }, unknown> {
  protected show({ id, num, gou }: ItemAmount & { gou?: boolean }): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id, num, isClickShowInfo: true });
    this.$ui._gou.active = Boolean(this.other || gou);
  }
}
