/*
 * Shows the groups reached so far and asks the server to put the player into the one tapped; the
 * dialog closes once the answer arrives.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { nodes } from '@/ui/screens/nodes';
import { pvpQualifyingHelper } from './pvpQualifyingHelper';

const GROUPS = 3;

/** Lets the player go into any group that was reached before. */
@component('pvpQualifyingGroup')
export class pvpQualifyingGroup extends Diza {
  start(): void {
    const { historyGroupLevel = 1 } = pvpQualifyingHelper.getPvpQualifyingData();
    nodes(this.$ui, '_nodeGroup', GROUPS, 1).forEach((node, i) => {
      // i counts from 0, so a level of 2 shows groups 1 and 2 and hides 3; a missing level shows
      // group 1 alone.
      node.active = historyGroupLevel > i;
    });
  }

  private choose(group: number): void {
    pvpQualifyingHelper.selectGroup(group, () => this.isValid && this.node.destroy());
  }

  _onBtnGroup1TouchEnd(): void {
    this.choose(1);
  }

  _onBtnGroup2TouchEnd(): void {
    this.choose(2);
  }

  _onBtnGroup3TouchEnd(): void {
    this.choose(3);
  }

  _onBtnCloseTouchEnd(): void {
    // Emitted when the player closes without a choice; choose() closes the dialog without it.
    Invoke.Event.emit(EventKeyEnum.pvpQualifying_close);
    this.node.destroy();
  }
}
