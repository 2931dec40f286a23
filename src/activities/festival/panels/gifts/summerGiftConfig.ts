import { limitTimeGiftConfig } from '@/activities/general/limitTimeGift/limitTimeGiftConfig';
import { component } from '@/engine';
import { type ActivityInfo, ActivityTag, type ActivityType } from '@/timed/ActivityHelper';

/** The packs of a festival; those of the winter festival have a look of their own. */
@component('summerGiftConfig')
export class summerGiftConfig extends limitTimeGiftConfig {
  protected getLook(activity: ActivityInfo<ActivityType.limitTimeGift1>, look: number): string {
    if (activity.tag !== ActivityTag.christmas) return super.getLook(activity, look);
    return 'mainScene/prefabs/ActivityPrefab/christmas/christmasGiftPrefab';
  }
}
