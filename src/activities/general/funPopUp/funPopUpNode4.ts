import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/needNum';
import type { Tip } from './funPopUpHelper';
import { funPopUpNode } from './funPopUpNode';

/** An activity with a currency of its own, and how much of it the player has. */
@component('funPopUpNode4')
export class funPopUpNode4 extends funPopUpNode {
  protected draw(tip: Tip): void {
    this.write('_labTitle', tip.des);
    this.write('_labDes2', tip.des_2);
    this.showRewards(tip);
    const { item } = (this.activity?.dataList ?? {}) as { item?: number };
    const { _needNum } = this.$ui;
    _needNum.active = item !== undefined;
    if (item !== undefined) _needNum.$needNum.setData({ id: item, num: Invoke.Bag.getPropertyCount(item) });
  }
}
