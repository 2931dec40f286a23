/*
 * A robot card of the selection popup. It finds its mark by comparing its id with the shared
 * selection and keeps no state of its own, so a change made by another card clears the mark at the
 * next redraw.
 */
import type { ReinforceRecord } from '@/bag/bagData';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { showRobotCard } from '../showRobot';
import type { RobotSelection } from './reinforceBaseSelect';

/** A robot that a slot can have; a second tap takes the choice back. */
@component('reinforceBaseSelectItem')
export class reinforceBaseSelectItem extends DizaView<ReinforceRecord, RobotSelection> {
  protected show({ reinforceId }: ReinforceRecord): void {
    showRobotCard(this.$ui, reinforceId);
    this.$ui._img_select.active = this.other?.selected === reinforceId;
  }

  _onTouchEnd(): void {
    if (!this.data || !this.other) return;
    const { reinforceId } = this.data;
    // Null is a valid choice: confirming it empties the slot.
    this.other.select(this.other.selected === reinforceId ? null : reinforceId);
  }
}
