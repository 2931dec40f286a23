import { component } from '@/engine';
import type { Tip } from './funPopUpHelper';
import { funPopUpNode } from './funPopUpNode';

/** An offer of the client, and what it gives. */
@component('funPopUpNode1')
export class funPopUpNode1 extends funPopUpNode {
  protected draw(tip: Tip): void {
    this.write('_labTitle', tip.name);
    this.write('_labDes', tip.des);
    this.showRewards(tip);
  }
}
