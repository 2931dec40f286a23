import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { tween } from '@/engine/tween';
import '@/ui/widgets/countPicker';
import { GrayTool } from '@/ui/effects/GrayTool';
import { ScreenView } from '@/ui/screens/Screen';
import './bagDrop';
import { BAG_TYPE_NAMES, type BagItem } from './BagManager';
import type { DropListEntry } from './dropList';
import { showItemCount, showItemHead } from './itemHead';
import { itemInfoOtherPrefab } from './itemInfoOtherPrefab';
import './itemInfoRight';
import { type UseRequest, useItems } from './useItems';

/** Where the panel stands while what an item gives is explained at its right. */
const ASIDE = -175;

/** The base of the pop-ups that use up an item: what it is, what it gives, and how many of it to use. */
export abstract class UsePopup extends ScreenView<BagItem> {
  /** The count that it begins with. */
  protected readonly first: number = 1;
  protected drops: readonly DropListEntry[] = [];

  start(): void {
    Invoke.Event.on(EventKeyEnum.itemUse_showItemInfo, this.onShowItemInfo, this);
    super.start();
  }

  /** How many times there is enough of the item. */
  protected abstract timesOf(id: number): number;
  /** What to send for so many uses; null if the player still has to choose. */
  protected abstract request(id: number, count: number): UseRequest | null;

  protected show(record: BagItem): void {
    const { Bag } = Invoke;
    const { id } = record;
    showItemHead(this.$ui, record, BAG_TYPE_NAMES[Bag.GetBagtypeById(id) ?? 0]);
    this.$ui._labDesc.$i18nLabel.init(Bag.GetItemText(id) ?? '');
    // What is chosen of the item's contents stays.
    followCounts(this.node, () => this.showTimes(id));
  }

  private showTimes(id: number): void {
    const { _countPicker, _btnUse } = this.$ui;
    const max = this.timesOf(id);
    showItemCount(this.$ui, id, Invoke.Bag.getItemCount(id));
    _countPicker.$countPicker.setData({ max, count: this.first });
    GrayTool.grayNode(_btnUse, max === 0);
  }

  /** Drawn anew, it leaves what the player has chosen. */
  protected offer(drops: readonly DropListEntry[]): void {
    const place = this.drops.findIndex(({ isSelect }) => isSelect);
    this.drops = place < 0 ? drops : drops.map((drop, i) => ({ ...drop, isSelect: i === place }));
  }

  protected showDrops(): void {
    const list = this.$ui._drops.$ScrollViewE;
    list.setScrollviewDatas(this.drops);
    list.refreshScrollview();
  }

  protected get chosen(): DropListEntry | undefined {
    return this.drops.find(({ isSelect }) => isSelect);
  }

  private onShowItemInfo(): void {
    tween(this.$ui._main).to(0.1, { x: ASIDE }).start();
  }

  _onBtnUseTouchEnd(): void {
    const { count } = this.$ui._countPicker.$countPicker;
    const request = count > 0 && this.request(this.data!.id, count);
    if (request) useItems(request, () => this.node.destroy());
  }

  _onBtnGetTouchEnd(): void {
    const { id, idAlias } = this.data!;
    itemInfoOtherPrefab.show({ id, idAlias });
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
