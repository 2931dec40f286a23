/*
 * Holds two pop-ups for buffs: one to choose from three after a battle, the other to look through
 * those already gained. The choice keeps only the marked place, and its button sends that place
 * and closes the pop-up on the reply. The second sorts a copy of its list and has no state of its
 * own.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { DimensionWarHelper } from './DimensionWarHelper';
import { DimensionWarItem } from './DimensionWarItem';

/** The buffs of which a won battle brings one; who closes this can choose later. */
@component('DimensionWarSpoils')
export class DimensionWarSpoils extends Popup {
  private buffs: readonly number[] = [];
  private selected = 0;

  setData(buffs: readonly number[]): void {
    this.buffs = buffs;
    // Before the start only the list is stored, and start draws it.
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    // They come by themselves, with the first one marked.
    this.$ui._btn_select.awaitsRest = true;
    this.updateUI();
    this.select(0);
  }

  protected updateUI(): void {
    this.$ui._Node.children.forEach((card, place) => {
      card.getComponent(DimensionWarItem)!.setData(this.buffs[place]);
    });
  }

  private select(place: number): void {
    this.selected = place;
    // Places count from 0 but the images from 1, so place 2 lights _btn_select_img3.
    for (const one of [0, 1, 2]) this.$ui[`_btn_select_img${one + 1}`].active = one === place;
  }

  _onBtn_select1TouchEnd(): void {
    this.select(0);
  }

  _onBtn_select2TouchEnd(): void {
    this.select(1);
  }

  _onBtn_select3TouchEnd(): void {
    this.select(2);
  }

  _onBtn_selectTouchEnd(): void {
    // The place is sent, not the buff's id: with [1, 4, 6], place 2 means buff 6.
    DimensionWarHelper.selectBuff(this.selected, () => this.isValid && this.node.destroy());
  }
}

/** All buffs of a run, the best first. */
@component('DimensionWarMaterial')
export class DimensionWarMaterial extends Popup {
  setData(buffs: readonly number[]): void {
    const quality = (id: number): number =>
      Invoke.Config.getRowAttr('dimensionWar_buff', 'buff_id', id, 'quality') ?? 0;
    // Equal qualities are ordered by the lower id, and a buff without a configured quality counts
    // as 0.
    const sorted = [...buffs].sort((a, b) => quality(b) - quality(a) || a - b);
    this.$ui._scrollview.$ScrollViewE.initScrollview(sorted, 'DimensionWarItem');
  }
}
