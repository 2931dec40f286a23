import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { ActivityHelper } from './ActivityHelper';
import { ActivityTab, type ActivityTabEntry } from './ActivityTab';
import { ActivityUIManager } from './ActivityUIManager';

/** For activities without pictures of their own. */
const PLAIN = 'mainScene/img/activitiesTab/plain';

/** A tab with a picture of its activity, which may have another look in some seasons. */
@component('limitTimeActivitiesItem')
export class limitTimeActivitiesItem<Info = unknown> extends ActivityTab<Info> {
  protected readonly selectEvent = EventKeyEnum.limitTimeActivities_selectTab;

  protected dress({ type, styleType, name, i18nTab }: ActivityTabEntry, isSelected: boolean): void {
    const { _img0, _img1, _labName } = this.$ui;
    _img0.active = !isSelected;
    _img1.active = isSelected;
    const look = ActivityUIManager.getInstance().getActivityUICfg(type, styleType);
    if (!look) return;
    this.showPicture(_img0, look.imgTab0Path ?? `${PLAIN}_0`);
    this.showPicture(_img1, look.imgTab1Path ?? `${PLAIN}_1`);
    _labName.$i18nLabel.init(i18nTab || name);
  }

  /** Not every picture is made anew for a season. */
  protected showPicture({ $Sprite }: Node, path: string): void {
    const season = ActivityHelper.getLimitTimeActivityUIReplaceInfo()?.list_item_aftermark ?? '';
    Invoke.Loader.loadSpriteFrameOr(path + season, path, $Sprite);
  }
}
