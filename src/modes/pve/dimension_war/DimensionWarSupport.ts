/*
 * Lets the player mark one of several helpers and take it along. A tapped card only emits its
 * index; the pop-up stores it and redraws the list, so that the mark moves. The button then asks
 * for the helper by row and heroId, and the reply closes the pop-up.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { DimensionWarHelper, type SupportHero } from './DimensionWarHelper';
import { NodePopup } from './NodePopup';
import { showUnitCard } from './unitCard';

/**
 * Adds the event to the shared argument types, so that emit and on agree on a single index.
 */
declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.DimensionWarSupport]: [index: number];
  }
}

/** Units that offer their help, of which the player takes one along. */
@component('DimensionWarSupport')
export class DimensionWarSupport extends NodePopup {
  private candidates: readonly SupportHero[] = [];
  private selected = 0;

  start(): void {
    Invoke.Event.on(EventKeyEnum.DimensionWarSupport, this.select, this);
    super.start();
  }

  setData(candidates: readonly SupportHero[], row: number, movable: boolean): void {
    this.candidates = candidates;
    this.give(row, movable);
  }

  private select(index: number): void {
    this.selected = index;
    this.updateUI();
  }

  protected updateUI(): void {
    this.$ui._btn_select.active = this.movable;
    // Each card gets the marked index as its other value and compares it with its own.
    this.$ui._units.$ScrollViewE.setScrollviewDatas(this.candidates, this.selected);
  }

  _onBtn_selectTouchEnd(): void {
    // With no candidates there is nothing at index 0, and the tap sends nothing.
    const candidate = this.candidates[this.selected];
    if (candidate) DimensionWarHelper.getSuport(this.row, candidate.heroId, this.done);
  }
}

@component('DimensionWarSupportItem')
export class DimensionWarSupportItem extends DizaView<SupportHero, number> {
  protected show(unit: SupportHero): void {
    const { _combat, _select } = this.$ui;
    // The card expects the hero under id, which the helper carries as heroId.
    showUnitCard(this.$ui, { ...unit, id: unit.heroId });
    _combat.$Label.string = `${unit.combat}`;
    _select.active = this.index === this.other;
  }

  _onBtnTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.DimensionWarSupport, this.index);
  }
}
