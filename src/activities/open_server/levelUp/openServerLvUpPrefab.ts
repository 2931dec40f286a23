import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import { askUntilKnown } from '@/ui/askUntilKnown';
import './openServerLvUpItemPrefab';
import { openServerLvUpData, openServerLvUpHelper } from './openServerLvUpHelper';

/** What the first players of a new server get for their levels. */
@component('openServerLvUpPrefab')
export class openServerLvUpPrefab extends ListPanel<ActivityType.openServerLvUp> {
  protected opened(): void {
    // Several changes may come at once.
    for (const event of [EventKeyEnum.OPENSERVERLVUP_REFRESH, EventKeyEnum.progress_user_level])
      Invoke.Event.on(event, () => this.scheduleOnce(this.refresh), this);
    this.refresh();
  }

  /** Other players claim them too. */
  private refresh(): void {
    askUntilKnown(this, (answered) =>
      openServerLvUpHelper.askCounts(this.activityId, () => answered() && this.updateUI()),
    );
  }

  protected getList() {
    return openServerLvUpData.getConfig(this.activityId);
  }
}
