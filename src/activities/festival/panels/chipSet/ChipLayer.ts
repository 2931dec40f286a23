import { component } from '@/engine';
import { claim } from '@/timed/claim';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { AttrEntry } from '@/units/gear/equipData';
import './chipSlots';
import {
  type ChipSlot,
  ChipStep,
  chipSetHelper,
  christmasSetLockHelper,
  type SetChip,
  type Side,
} from './chipSetHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $christmasChipAttributeLayerPrefab: christmasChipAttributeLayerPrefab;
    readonly $christmasChipCharacteristicPrefab: christmasChipCharacteristicPrefab;
  }
}

/**
 * One side of a chip in the making: a recast brings something else for each place that isn't locked, and the player
 * keeps that or stays with the old. Its data is the activity's id.
 */
abstract class ChipLayer<T extends AttrEntry | number> extends DizaView<number> {
  protected abstract readonly side: Side;
  protected abstract partsOf(chip: SetChip): [current: readonly T[], next: readonly T[]];

  protected show(activityId: number): void {
    const chip = chipSetHelper.getChip(activityId);
    if (!chip) return;
    const { _slots, _btnRecast, _btnOld, _btnNew, _cost } = this.$ui;
    const [current, next] = this.partsOf(chip);
    const slots = current.map(
      // A place without anything new keeps what it has, and the player still has to decide.
      (part, index): ChipSlot<T> => ({
        activityId,
        index,
        current: part,
        next: next.length ? next[index] || part : undefined,
      }),
    );
    _slots.$ScrollViewE.setScrollviewDatas(slots, () => this.updateUI());
    _btnOld.active = _btnNew.active = next.length > 0;
    // They come in each other's place, and what a recast has brought is to be seen first.
    for (const button of [_btnRecast, _btnOld, _btnNew]) button.awaitsRest = true;
    _btnRecast.active = _cost.active = next.length === 0;
    _cost.$i18nLabel.init('7_activity63', [this.price]);
  }

  private get price(): number {
    return chipSetHelper.getConfig(this.data!)?.recast_cost ?? 0;
  }

  private send(save: ChipStep): void {
    const { side, data: activityId } = this;
    const lock = christmasSetLockHelper.get(activityId!, side);
    claim(activityId!, { chipId: chipSetHelper.getChip(activityId!)!.id, save, side, lock });
  }

  _onBtnRecastTouchEnd(): void {
    if ((chipSetHelper.getState(this.data!).point ?? 0) < this.price) TooltipText.i18nShow('7_activity86');
    else this.send(ChipStep.recast);
  }

  _onBtnOldTouchEnd(): void {
    this.send(ChipStep.keepOld);
  }

  _onBtnNewTouchEnd(): void {
    this.send(ChipStep.keepNew);
  }
}

@component('christmasChipAttributeLayerPrefab')
export class christmasChipAttributeLayerPrefab extends ChipLayer<AttrEntry> {
  protected readonly side = 'attr';

  protected partsOf({ attr, reloadAttr = [] }: SetChip): [AttrEntry[], AttrEntry[]] {
    return [attr, reloadAttr];
  }
}

@component('christmasChipCharacteristicPrefab')
export class christmasChipCharacteristicPrefab extends ChipLayer<number> {
  protected readonly side = 'skill';

  protected partsOf({ skill, reloadSkill = [] }: SetChip): [number[], number[]] {
    return [skill, reloadSkill];
  }
}
