import { AmountDialog } from '@/bag/AmountDialog';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { reinforceResolveHelper } from './reinforceResolveHelper';

/** Asks how many of an item to resolve. */
@component('reinforceResolveBuy')
export class reinforceResolveBuy extends AmountDialog {
  protected choose(count: number): void {
    reinforceResolveHelper.setGoodsResolve(this.data!.id, count);
    Invoke.Event.emit(EventKeyEnum.REINFORCEBOND_RESOLVE);
    this.node.destroy();
  }
}
