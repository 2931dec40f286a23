import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import '@/bag/itemNum';
import '@/bag/needNum';
import { buildHelper, ELEMENT_POOLS } from '@/economy/draws/buildHelper';
import { DrawPopup } from '@/economy/draws/DrawPopup';
import { UnlockManager } from '@/player/UnlockManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { ELEMENT_DRAW } from './unlocks';

const COLORS = { normalColor: '#F7FEFF', lessColor: '#FD0000' };

/** Draws a legendary unit of an element, which the player picks among those that can be paid. */
@component('buildDrawElementalPrefab')
export class buildDrawElementalPrefab extends DrawPopup {
  /** From 1 on; 0 before the player has picked one. */
  private selected = 0;

  start(): void {
    for (const i of ELEMENT_POOLS.keys()) this.$ui[`_tag_${i + 1}`].on(TOGGLED, () => this.select(i + 1));
    // It lies beneath the unit that it has just brought.
    this.$ui._btn.awaitsRest = true;
    super.start();
  }

  protected updateUI(): void {
    const { _spine } = this.$ui;
    let canPayAny = false;
    for (const [i, pool] of ELEMENT_POOLS.entries()) {
      const cost = Invoke.Config.getRowAttr('summon', 'id', pool, 'one_costitem', true, true)?.[0];
      if (!cost) continue;
      const canPay = Invoke.Bag.getPropertyCount(cost.id) >= cost.num;
      canPayAny ||= canPay;
      this.$ui[`_needNum${i + 1}`].$needNum.setData({ ...cost, ...COLORS });
      this.$ui[`_tag_${i + 1}`].$Toggle.interactable = canPay;
      if (!canPay) this.unselect(i + 1);
    }
    _spine.active = canPayAny;
    this.showTicket();
  }

  private select(tab: number): void {
    this.selected = tab;
    this.showTicket();
  }

  /** How often the player can still draw the element. */
  private showTicket(): void {
    const pool = ELEMENT_POOLS[Math.max(0, this.selected - 1)];
    const cost = Invoke.Config.getRowAttr('summon', 'id', pool, 'one_costitem', true, true)?.[0];
    if (cost) this.$ui._itemNum.$itemNum.setData({ id: cost.id });
  }

  private unselect(tab: number): void {
    this.$ui[`_tag_${tab}`].$Toggle.isChecked = false;
    if (this.selected === tab) this.selected = 0;
  }

  _onBtnTouchEnd(): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(ELEMENT_DRAW)) return;
    if (!this.selected) {
      TooltipText.i18nShow('13_build_24');
      return;
    }
    buildHelper.operation({ id: ELEMENT_POOLS[this.selected - 1], num: 1 }, ({ result }) => {
      getItems.show({ getItemList: [...(result.rewards ?? []), ...(result.rewards2 ?? [])] });
      Invoke.Event.emit(EventKeyEnum.DRAWWISH);
      this.redraw();
    });
  }
}
