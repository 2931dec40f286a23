import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import type { ChipRecord } from '@/units/gear/chipData';
import type { PickOptions } from './cardChipCompoundPickOnItemPrefab';
import { compoundMaterials, toggleMaterial } from './materials';

/** Lets the player choose the chips to put together. */
@component('cardChipCompoundPickOnPrefab')
export class cardChipCompoundPickOnPrefab extends Popup {
  private chosen: ChipRecord[] = [];
  private confirmed?: (chosen: ChipRecord[]) => void;

  setData(chosen: readonly ChipRecord[], confirmed: (chosen: ChipRecord[]) => void): void {
    this.chosen = [...chosen];
    this.confirmed = confirmed;
  }

  start(): void {
    const { _items, _labEmpty } = this.$ui;
    const chips = compoundMaterials();
    const options: PickOptions = {
      isChosen: (chip) => this.chosen.some(({ idAlias }) => idAlias === chip.idAlias),
      toggle: (chip) => this.toggle(chip),
    };
    _items.$ScrollViewE.setScrollviewDatas(chips, options);
    _labEmpty.active = chips.length === 0;
  }

  private toggle(chip: ChipRecord): boolean {
    const refusal = toggleMaterial(this.chosen, chip);
    if (refusal) TooltipText.i18nShow(refusal);
    return !refusal;
  }

  _onBtnSureTouchEnd(): void {
    this.node.destroy();
    this.confirmed?.(this.chosen);
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
