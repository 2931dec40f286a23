import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { piecesOf } from './BagCard';
import type { BagItem } from './BagManager';
import { dropsOf } from './dropList';
import { UsePopup } from './UsePopup';
import type { UseRequest } from './useItems';

/** Makes wholes of pieces. */
@component('itemPiece')
export class itemPiece extends UsePopup {
  /** 2 lets the player choose what to make. */
  protected readonly dropType: number = 1;

  protected timesOf(id: number): number {
    const cost = piecesOf(id);
    return cost ? Math.floor(Invoke.Bag.getItemCount(id) / cost) : 0;
  }

  protected show(record: BagItem): void {
    super.show(record);
    const group = Invoke.Config.getRowAttr('itemPiece', 'id', record.id, 'drop');
    this.offer(dropsOf(group ? [group] : [], this.dropType));
    this.showDrops();
  }

  protected request(id: number, count: number): UseRequest | null {
    return { useList: [{ id, num: count * piecesOf(id), dropId: null }] };
  }
}
