import { showItemPicture } from '@/bag/itemPicture';
import { component } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { decipherActivityGiftListPrefab } from '../general/packs/decipherActivityGiftListPrefab';
import { farSailHelper } from './farSailHelper';

interface Supply {
  title: string;
  desc: string;
  open(): void;
}

/** Where there is more bait. */
@component('farSailTaskListPrefab')
export class farSailTaskListPrefab extends ActivityPopup<ActivityType.farSail> {
  private readonly supplies: readonly Supply[] = [
    {
      title: '11_activity194',
      desc: '11_activity195',
      open: () => openScreen('mainScene/prefabs/taskPrefab/taskPrefab', 'TopFullScreen'),
    },
    {
      title: '11_activity196',
      desc: '11_activity197',
      open: () =>
        openScreen<decipherActivityGiftListPrefab>(
          'mainScene/prefabs/ActivityPrefab/decipherActivity/decipherActivityGiftListPrefab',
          'Canvas',
          this.activityId,
          'farSail_packs',
        ),
    },
  ];

  protected show(): void {
    const { _picture, _scrollview } = this.$ui;
    const bait = farSailHelper.getConfig(this.activityId)?.draw_cost[0];
    if (bait) showItemPicture(_picture.$Sprite, bait.id);
    const opened = (): void => {
      this.node.destroy();
    };
    _scrollview.$ScrollViewE.initScrollview([], 'farSailTaskItemPrefab');
    _scrollview.$ScrollViewE.setScrollviewDatas(this.supplies, opened);
  }
}

/** A way to bait. */
@component('farSailTaskItemPrefab')
export class farSailTaskItemPrefab extends DizaView<Supply, () => void> {
  protected show({ title, desc }: Supply): void {
    this.$ui._title.$i18nLabel.init(title);
    this.$ui._desc.$i18nLabel.init(desc);
  }

  _onBtnGoTouchEnd(): void {
    this.data!.open();
    this.other!();
  }
}
