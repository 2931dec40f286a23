import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { whenOutdated } from '@/net/missed';
import { Diza } from '@/ui/screens/Diza';

/** The base of the tabs of the reinforcements: each one draws itself, and has its items counted, whenever it is shown. */
export abstract class ReinforceTab extends Diza {
  start(): void {
    whenOutdated(this, this.updateUI);
    this.updateUI();
  }

  onEnable(): void {
    if (this.isStarted) this.updateUI();
  }

  protected updateUI(): void {
    if (this.node.activeInHierarchy) Invoke.Event.emit(EventKeyEnum.reinforce_items, this.items);
    this.refresh();
  }

  /** Up to three, of which the title bar says how many the player has. */
  protected abstract readonly items: readonly number[];
  protected abstract refresh(): void;
}
