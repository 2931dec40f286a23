/*
 * Lists the gifts from the config table, with a countdown that ends 30 minutes (1,800,000 ms)
 * before the activity does.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import './reinforcementGiftItemPrefab';
import { CLOSES_BEFORE, reinforcementHelper } from './reinforcementHelper';

/** What the points activity sells. */
@component('reinforcementGiftPrefab')
export class reinforcementGiftPrefab extends ListPanel<ActivityType.reinforcement> {
  protected readonly countdown = { before: CLOSES_BEFORE, over: '7_activity222' };

  start(): void {
    // The purchase dialog names this same event as its `boughtEvent`; redrawing on it brings the
    // numbers left on the cards up to date.
    Invoke.Event.on(EventKeyEnum.ACCUMULATEDPOINT_GIFT, this.updateUI, this);
    super.start();
  }

  protected getList() {
    return reinforcementHelper.getGifts();
  }
}
