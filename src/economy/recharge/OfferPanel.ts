import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { whenOutdated } from '@/net/missed';
import { Diza } from '@/ui/screens/Diza';

/**
 * The base of what the recharge screen shows behind a tab; containers of activities can show it too. `show` draws it
 * at the start and whenever the player has changed, something was delivered or a new day has begun.
 *
 *     @component('monthlyCardPrefab')
 *     export class monthlyCardPrefab extends OfferPanel { protected show() { … } }
 */
export abstract class OfferPanel extends Diza {
  protected abstract show(): void;

  /** Containers tell their panels the activity; these are always the same. */
  setActivityId(): void {}

  start(): void {
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.recharge_succ, this.updateUI, this);
    whenOutdated(this, this.updateUI);
    this.updateUI();
  }

  updateUI(): void {
    if (this.isStarted && this.node.isValid) this.show();
  }
}
