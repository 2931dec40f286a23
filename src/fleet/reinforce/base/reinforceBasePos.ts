/*
 * A robot slot that leaves its actions to the owner of the shared SlotChoice. It passes on its
 * index when it is chosen and a whole robot list when robots are exchanged, and saves nothing
 * itself.
 */
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { RobotSlot } from '../RobotSlot';
import type { SupportList } from '../reinforceBaseHelper';

/** What the slots share. */
export interface SlotChoice {
  selectIndex: number;
  cbSelect(index: number): void;
  cbExchange(robots: SupportList): void;
}

/** A slot of the base; a tap chooses its robot. */
@component('reinforceBasePos')
export class reinforceBasePos extends RobotSlot<SlotChoice> {
  protected get red(): [type: Red, index: number] {
    return [Red.reinforceOrderPos, this.index];
  }

  protected show(robotId: number): void {
    super.show(robotId);
    // Compared by index and not by robot, so an empty slot can be marked too.
    this.$ui._cur.active = this.other?.selectIndex === this.index;
  }

  protected exchange(robots: SupportList): void {
    this.other?.cbExchange(robots);
  }

  protected choose(): void {
    this.other?.cbSelect(this.index);
  }
}
