import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { UseAllPopup } from './UseAllPopup';

/** Asks whether to use all items that give all they hold. */
@component('itemUseBatch')
export class itemUseBatch extends UseAllPopup {
  protected lists() {
    const { itemList, useList } = Invoke.Bag.getItemUseBatchInfo();
    return [itemList, useList] as const;
  }

  protected silence(isSilent: boolean): void {
    Invoke.Bag.setNotTipItemUseBatch(isSilent);
  }
}
