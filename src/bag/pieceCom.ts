import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { UseAllPopup } from './UseAllPopup';

/** Asks whether to make units of all pieces, as far as there is room for them. */
@component('pieceCom')
export class pieceCom extends UseAllPopup {
  protected lists() {
    const { pieceList, useList } = Invoke.Bag.getHeroPieceUseList();
    return [pieceList, useList] as const;
  }

  protected silence(isSilent: boolean): void {
    Invoke.Bag.setNotTipUseHeroPieceCom(isSilent);
  }
}
