import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { SelectCandidate } from './selection';

/** Seconds. */
const LONG_PRESS = 0.5;

/** A unit that can be picked by a tap; a long press explains it. */
@component('buildSelectUnit')
export class buildSelectUnit extends DizaView<SelectCandidate, { pick(unit: SelectCandidate): void }> {
  private isExplained = false;

  protected show({ id, select, complete }: SelectCandidate): void {
    const { _itemIconPrefab, _select, _complete, _missing } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id });
    _select.active = select && !complete;
    _complete.active = complete;
    _missing.active = Invoke.heroData.getDatasById(id).length === 0;
  }

  _onTouchStart(): void {
    this.isExplained = false;
    this.scheduleOnce(this.explain, LONG_PRESS);
  }

  _onTouchCancel(): void {
    this.unschedule(this.explain);
  }

  _onTouchEnd(): void {
    this.unschedule(this.explain);
    if (!this.isExplained && this.data) this.other?.pick(this.data);
  }

  private explain(): void {
    this.isExplained = true;
    if (this.data) itemInfoPrefab.show({ id: this.data.id, idAlias: '' });
  }
}
