import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import './reinforceCardItem';
import { nodes } from '@/ui/screens/nodes';
import { reinforceDrawCardPrefab } from './reinforceDrawCardPrefab';

/** It has room for so many cards. */
const PLACES = 10;
/** One after the other. */
const STEP = 0.15;

/** The cards of all that was drawn; afterwards the robots among it show themselves. */
@component('reinforceCardPrefab')
export class reinforceCardPrefab extends DizaView<readonly ItemAmount[]> {
  protected show(drawn: readonly ItemAmount[]): void {
    for (const [i, card] of nodes(this.$ui, '_reinforceCardItem', PLACES).entries()) {
      card.active = false;
      const entry = drawn.length === 1 ? drawn[i - 2] : drawn[i];
      if (entry) this.scheduleOnce(() => this.deal(i, entry), STEP * i);
    }
  }

  private deal(i: number, entry: ItemAmount): void {
    const card = this.$ui[`_reinforceCardItem${i}`];
    card.active = true;
    card.$reinforceCardItem.setData(entry);
  }

  _onBtnOkTouchEnd(): void {
    reinforceDrawCardPrefab.setPopReward(this.data ?? []);
    this.node.destroy();
    reinforceDrawCardPrefab.showPopReward();
  }
}
