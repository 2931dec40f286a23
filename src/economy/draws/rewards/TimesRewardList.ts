import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { onUserChange } from '@/player/onUserChange';
import { DizaView } from '@/ui/screens/DizaView';
import { isSamePool, type TimesRecord } from './timesRewards';

/** The base of lists of rewarded numbers of draws: they follow what is claimed in their pool. */
export abstract class TimesRewardList extends DizaView<TimesRecord> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.BUILD_TIMES_REWARD, this.onClaim, this);
    onUserChange(this, ['activityData'], this.updateUI);
    super.start();
  }

  private onClaim(pool: { id: number; activityId: number }): void {
    if (isSamePool(pool, this.data)) this.updateUI();
  }
}
