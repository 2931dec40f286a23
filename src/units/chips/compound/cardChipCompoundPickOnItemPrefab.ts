import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ChipRecord } from '@/units/gear/chipData';
import '../chipIconPrefab';
import { showMaterial } from './showMaterial';

export interface PickOptions {
  isChosen(chip: ChipRecord): boolean;
  /** Whether it could be done. */
  toggle(chip: ChipRecord): boolean;
}

/** A chip that can be chosen. */
@component('cardChipCompoundPickOnItemPrefab')
export class cardChipCompoundPickOnItemPrefab extends DizaView<ChipRecord, PickOptions> {
  protected show(chip: ChipRecord): void {
    this.$ui._chipIconPrefab.$chipIconPrefab.setData(chip);
    this.$ui._selected.active = Boolean(this.other?.isChosen(chip));
  }

  _onTouchEnd(): void {
    if (this.data && this.other?.toggle(this.data)) this.updateUI();
  }

  _onTouchLong(): void {
    if (this.data) showMaterial(this.data);
  }
}
