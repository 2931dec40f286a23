import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/activityTypes';
import { ListPanel } from '@/timed/ListPanel';
import './starEquipItemPrefab';
import { starEquipHelper } from './starEquipHelper';

/** Activities of this style speak of another kind of equipment. */
const SECOND = 2;

/** The rewards for equipment with many stars. */
@component('starEquipPrefab')
export class starEquipPrefab extends ListPanel<ActivityType.starEquip> {
  protected readonly countdown = { over: '8_upStarGift_15' };

  protected getList() {
    return starEquipHelper.getConfig(this.activityId);
  }

  protected show(activity: ActivityInfo<ActivityType.starEquip>): void {
    super.show(activity);
    this.$ui._title.$i18nLabel.init(activity.name);
    this.$ui._desc.$i18nLabel.init(activity.styleType === SECOND ? '11_activity48' : '11_activity47');
  }
}
