/*
 * Ties `MonthlyCard` to the first card's privilege and nodes; the base does the drawing and the
 * requests.
 */
import { component } from '@/engine';
import { PRIVILEGID } from '@/pay/newPrivilegeHelper';
import { MonthlyCard } from './MonthlyCard';

/** The first monthly card. */
@component('monthlyCard1')
export class monthlyCard1 extends MonthlyCard {
  protected readonly card = PRIVILEGID.MONTHLYCARD1;

  protected get nodes() {
    const { _btn_linqu1: claim, _btn_yilinqu1: claimed, _btn_jihuo: activate } = this.$ui;
    return { claim, claimed, activate, days: this.$ui._labLevelDay1, rewards: this.$ui._scrollview2 };
  }

  /**
   * The claim button's name differs between the cards, so its handler cannot be in the base.
   */
  _onBtn_linqu1TouchEnd(): void {
    this.claim();
  }
}
