import { holdsBack } from '@/core/GameDecorator';
import { component } from '@/engine';
import type { SortRow } from './formationSort';
import { SavedQueueRow } from './SavedQueueRow';

const LABELS = ['Arraying_18', 'Arraying_19', 'Arraying_20'];

/** A queue that can move up by one. */
@component('formationSortItem')
export class formationSortItem extends SavedQueueRow<SortRow, { cbExchange(a: number, b: number): void }> {
  protected show(row: SortRow): void {
    this.$ui._labQueue.$i18nLabel.init(LABELS[row.index] ?? '');
    this.$ui._btnUp.active = row.index > 0;
    const queue = this.savedQueue(row);
    const hasUnits = queue?.heroIdAliasList.some(Boolean);
    this.drawQueue(row, queue, hasUnits ? (queue?.formationId ?? 1) : null);
  }

  @holdsBack()
  _onBtnUpTouchEnd(): void {
    const { index } = this.data!;
    this.other?.cbExchange(index, index - 1);
  }
}
