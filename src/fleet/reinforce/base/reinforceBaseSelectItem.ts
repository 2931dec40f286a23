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
    this.$ui._img_select.active = this.other?.selectIndex === this.index;
  }

  _onTouchEnd(): void {
    if (!this.data || !this.other) return;
    const isTaken = this.other.selectIndex === this.index;
    this.other.selectIndex = isTaken ? -1 : this.index;
    this.other.cbSelect(isTaken ? null : this.data.reinforceId);
  }
}
