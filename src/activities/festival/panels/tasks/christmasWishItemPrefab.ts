/*
 * Shows one unit to wish for, marks it if it is the current wish, and lets a tap choose it. The
 * choice is read from and sent to the activity's state, so the item keeps none of its own.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { claim } from '@/timed/claim';
import '@/bag/itemIconPrefab';
import { asToastPrefab } from '@/player/asToastPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { qingmingHelper } from './qingmingHelper';

/** A unit that the player can wish for, by its id. The list adds the activity's id. */
@component('christmasWishItemPrefab')
export class christmasWishItemPrefab extends DizaView<number, number> {
  private get isWished(): boolean {
    return qingmingHelper.getState(this.other!).heroId === this.data;
  }

  protected show(id: number): void {
    const { _itemIconPrefab, _heroName, _selected } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id });
    _heroName.$i18nLabel.init(Invoke.Card.GetNameById(id));
    _selected.active = this.isWished;
  }

  _onTouchEnd(): void {
    if (this.isWished) return;
    // A wish only matters while a step that brings the wished unit is unclaimed; after that, no
    // other can be chosen.
    if (!qingmingHelper.getSteps(this.other!).some(({ isWish, isReceived }) => isWish && !isReceived)) {
      TooltipText.i18nShow('activity_claimed');
      return;
    }
    const heroId = this.data!;
    const name = `<LAN>${Invoke.Card.GetNameById(heroId)}</LAN>`;
    // Nothing is sent until the player confirms. A wish goes out with 0 points, while claiming a
    // step sends that step's points.
    asToastPrefab.show('7_activity60', [name], { left: true }, () => claim(this.other!, { heroId, score: 0 }));
  }
}
