import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { ActivityTab, type ActivityTabEntry, type SelectEvent } from '@/timed/ActivityTab';
import type { PanelTable } from '@/timed/PanelTable';

/** For activities without pictures of their own. */
const PLAIN = 'mainScene/img/activitiesTab/plain';

/** The base of the tabs of festivals, which are told the festival's panels. The kit has their look as `FestivalTab`. */
export abstract class FestivalTab extends ActivityTab<PanelTable> {
  protected readonly selectEvent: SelectEvent = EventKeyEnum.springOutingActivities_selectTab;

  protected dress({ type, styleType, name }: ActivityTabEntry, isSelected: boolean): void {
    const { _tab0, _tab1, _img0, _img1, _labTitle0, _labTitle1 } = this.$ui;
    _tab0.active = !isSelected;
    _tab1.active = isSelected;
    _labTitle0.$i18nLabel.init(name);
    _labTitle1.$i18nLabel.init(name);
    const look = this.other?.getActivityUICfg(type, styleType);
    this.showPicture(_img0, look?.imgTab0Path ?? `${PLAIN}_0`);
    this.showPicture(_img1, look?.imgTab1Path ?? `${PLAIN}_1`);
  }

  protected showPicture({ $Sprite }: Node, path: string): void {
    Invoke.Loader.loadSpriteFrame(path, $Sprite);
  }
}

/** The same with pictures that differ by language. */
export abstract class WordedTab extends FestivalTab {
  protected showPicture({ $i18nSprite }: Node, path: string): void {
    $i18nSprite.string = path;
  }
}
