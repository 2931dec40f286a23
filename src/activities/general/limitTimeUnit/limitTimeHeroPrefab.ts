import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import { limitTimeHeroHelper } from './limitTimeHeroHelper';
import './limitTimeHeroItemPrefab';

/** The goals that bring a new unit. */
@component('limitTimeHeroPrefab')
export class limitTimeHeroPrefab extends ListPanel<ActivityType.limitTimeHero> {
  /** A goal may also be met by a purchase or on the main line. */
  start(): void {
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateUI, this);
    super.start();
  }

  protected getList() {
    return limitTimeHeroHelper.getGoals(this.activityId);
  }
}
