/*
 * Lists the bonds, sorted by number, and draws the list anew on REINFORCEBOND_FETTER, which a bond
 * card emits once its activation or raise has been answered. The list carries only table data;
 * each card looks up its own state.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReinforceTab } from '../ReinforceTab';
import { reinforceBondHelper } from './reinforceBondHelper';
import './reinforceBondItem';

/** All bonds between robots. */
@component('reinforceBond')
export class reinforceBond extends ReinforceTab {
  protected readonly items = [];

  start(): void {
    Invoke.Event.on(EventKeyEnum.REINFORCEBOND_FETTER, this.refresh, this);
    super.start();
  }

  protected refresh(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas(reinforceBondHelper.getReinforceFetter());
    $ScrollViewE.refresh();
  }
}
