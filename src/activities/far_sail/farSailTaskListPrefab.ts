import { showItemPicture } from '@/bag/itemPicture';
import { component } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { DizaView } from '@/ui/screens/DizaView';
import { openWanted } from '@/ui/screens/openScreen';
import type { decipherActivityGiftListPrefab } from '../general/packs/decipherActivityGiftListPrefab';
import { farSailHelper } from './farSailHelper';

const PACKS = 'mainScene/prefabs/ActivityPrefab/decipherActivity/decipherActivityGiftListPrefab';

interface Supply {
  title: string;
  desc: string;
  /** Calls back once the way is there. */
  open(opened: () => void): void;
}

/** Where there is more bait. */
@component('farSailTaskListPrefab')
export class farSailTaskListPrefab extends ActivityPopup<ActivityType.farSail> {
  private readonly supplies: readonly Supply[] = [
    {
      title: '11_activity194',
      desc: '11_activity195',
      open: (opened) => openWanted('mainScene/prefabs/taskPrefab/taskPrefab', 'TopFullScreen', opened),
    },
    {
      title: '11_activity196',
      desc: '11_activity197',
      open: (opened) =>
        openWanted(PACKS, 'Canvas', (node) => {
          const packs = node.getComponent<decipherActivityGiftListPrefab>('decipherActivityGiftListPrefab')!;
          packs.setData(this.activityId, 'farSail_packs');
          opened();
        }),
    },
  ];

  protected show(): void {
    const { _picture, _scrollview } = this.$ui;
    const bait = farSailHelper.getConfig(this.activityId)?.draw_cost[0];
    if (bait) showItemPicture(_picture.$Sprite, bait.id);
    const opened = (): void => {
      if (this.isValid) this.node.destroy();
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
    this.data!.open(this.other!);
  }
}
