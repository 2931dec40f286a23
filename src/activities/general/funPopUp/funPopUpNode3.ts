import { component } from '@/engine';
import type { Tip } from './funPopUpHelper';
import { funPopUpNode } from './funPopUpNode';

/** An activity in some words more, and what it gives. */
@component('funPopUpNode3')
export class funPopUpNode3 extends funPopUpNode {
  protected draw(tip: Tip): void {
    this.write('_labTitle', tip.name);
    this.write('_labDes', tip.des);
    this.write('_labDes2', tip.des_2);
    this.showRewards(tip);
  }
}
