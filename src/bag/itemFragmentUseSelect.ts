import { component } from '@/engine';
import { piecesOf } from './BagCard';
import { itemPiece } from './itemPiece';
import type { UseRequest } from './useItems';

/** Makes what the player chooses of fragments. */
@component('itemFragmentUseSelect')
export class itemFragmentUseSelect extends itemPiece {
  protected readonly first = 0;
  protected readonly dropType = 2;

  protected request(id: number, count: number): UseRequest | null {
    const { chosen } = this;
    if (!chosen) return null;
    const useList = [{ id, num: count * piecesOf(id), dropId: chosen.itemUse_drop_element }];
    return { useList, choiceId: chosen.id };
  }
}
