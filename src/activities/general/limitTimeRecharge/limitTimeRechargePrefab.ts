import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { type ActivityInfo, ActivityTag, type ActivityType } from '@/timed/ActivityHelper';
import { ListPanel } from '@/timed/ListPanel';
import './limitTimeRechargeItemPrefab';
import { limitTimeRechargeData } from './limitTimeRechargeData';

const BANNER = 'mainScene/img/activity/limitTimeRecharge/titleBg';

/** The steps of what a player pays in all. */
@component('limitTimeRechargePrefab')
export class limitTimeRechargePrefab extends ListPanel<ActivityType.limitTimeRecharge> {
  protected getList() {
    return limitTimeRechargeData.getConfig(this.activityId);
  }

  protected show(activity: ActivityInfo<ActivityType.limitTimeRecharge>): void {
    super.show(activity);
    const { _timeBg } = this.$ui;
    _timeBg.active = activity.styleType !== 2;
    this.showText(activity);
    this.showBanner(activity.styleType);
  }

  private showText({ styleType, tag }: ActivityInfo): void {
    const { _box, _labText } = this.$ui;
    const isBoxed = styleType === 1;
    const plain = tag === ActivityTag.newHero ? 'activity_tips_des_12' : '11_activity138';
    _box.active = isBoxed;
    _labText.$i18nLabel.init(isBoxed ? '9_activity_2' : plain);
    _labText.$Label.color = hex(isBoxed ? '#812011' : '#2F598A');
  }

  private showBanner(styleType = 1): void {
    const { _titleBg } = this.$ui;
    _titleBg.opacity = 0;
    Invoke.Loader.loadSpriteFrame(BANNER + styleType, _titleBg.$Sprite, () => {
      _titleBg.opacity = 255;
    });
  }
}
