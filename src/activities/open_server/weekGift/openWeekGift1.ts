import { soOpenWeekGiftPrefab } from '@/activities/festival/panels/weekGift/soOpenWeekGiftPrefab';
import { sevenActivityHelper } from '@/activities/general/sevenActivity/sevenActivityHelper';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';

const PICTURES = 'mainScene/img/activity/openWeekGift/';
const USUAL = 20509;

/** The week gift of a new server, which looks like those of festivals with a picture beside it. */
@component('openWeekGift1')
export class openWeekGift1 extends soOpenWeekGiftPrefab {
  protected show(card: ActivityInfo<ActivityType.weekGift>): void {
    super.show(card);
    const { _picture, _day } = this.$ui;
    _day.$i18nLabel.init('7_activity139', [sevenActivityHelper.getOpenDays(card as unknown as ActivityInfo)]);
    Invoke.Loader.loadSpriteFrame(`${PICTURES}${card.dataList.sum || USUAL}`, _picture.$Sprite);
  }
}
