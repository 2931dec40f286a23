import { type ActivityInfo, ActivityTag, type ActivityType } from '@/activities/framework/ActivityHelper';
import { limitTimeGiftConfig } from '@/activities/general/limitTimeGift/limitTimeGiftConfig';
import { component } from '@/engine';

/** The packs of a festival; those of the winter festival have a look of their own. */
@component('summerGiftConfig')
export class summerGiftConfig extends limitTimeGiftConfig {
  protected getLook(activity: ActivityInfo<ActivityType.limitTimeGift1>, look: number): string {
    if (activity.tag !== ActivityTag.christmas) return super.getLook(activity, look);
    return 'mainScene/prefabs/ActivityPrefab/christmas/christmasGiftPrefab';
  }
}
