/*
 * Ties `MonthlyCard` to the second card's privilege, 7, and to its nodes, whose numbers differ
 * from those of the first card; the base does the rest.
 */
import { component } from '@/engine';
import { PRIVILEGID } from '@/pay/newPrivilegeHelper';
import { MonthlyCard } from './MonthlyCard';

/** The second monthly card. */
@component('monthlyCard2')
export class monthlyCard2 extends MonthlyCard {
  protected readonly card = PRIVILEGID.MONTHLYCARD2;

  protected get nodes() {
    const { _btn_linqu2: claim, _btn_yilinqu2: claimed, _btn_jihuo: activate } = this.$ui;
    return { claim, claimed, activate, days: this.$ui._labLevelDay2, rewards: this.$ui._scrollview4 };
  }

  _onBtn_linqu2TouchEnd(): void {
    this.claim();
  }
}
