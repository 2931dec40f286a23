import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { tween } from '@/engine/tween';
import '@/ui/widgets/countPicker';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { ScreenView } from '@/ui/screens/Screen';
import './bagDrop';
import { BAG_TYPE_NAMES, type BagItem } from './BagManager';
import type { DropListEntry } from './dropList';
import { showItemCount, showItemHead } from './itemHead';
import { itemInfoOtherPrefab } from './itemInfoOtherPrefab';
import { itemInfoRight } from './itemInfoRight';
import { isUnitType } from './itemKinds';
import { type UseRequest, useItems } from './useItems';
import { waysTo } from './waysTo';

/** Where the panel stands while what an item gives is explained at its right. */
const ASIDE = -175;

/** What to use up, and for what of its contents if the player has come for that. */
export type Usable = BagItem & { wanted?: number };

/** The base of the pop-ups that use up an item: what it is, what it gives, and how many of it to use. */
export abstract class UsePopup extends ScreenView<Usable> {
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
    this.$ui._btnGet.active = waysTo(id).length > 0;
    // What is chosen of the item's contents stays.
    followCounts(this.node, () => this.showTimes(id));
  }

  private showTimes(id: number): void {
    const { _countPicker, _btnUse } = this.$ui;
    const max = this.timesOf(id);
    showItemCount(this.$ui, id, Invoke.Bag.getItemCount(id));
    const picked = (count: number): void => GrayTool.grayNode(_btnUse, count === 0);
    _countPicker.$countPicker.setData({ max, count: this.first, picked });
  }

  /** Drawn anew, it leaves what the player has chosen. */
  protected offer(drops: readonly DropListEntry[]): void {
    const place = this.drops.findIndex(({ isSelect }) => isSelect);
    this.drops = place < 0 ? drops : drops.map((drop, i) => ({ ...drop, isSelect: i === place }));
  }

  protected showDrops(): void {
    const list = this.$ui._drops.$ScrollViewE;
    list.setScrollviewDatas(this.drops, this);
    list.refreshScrollview();
  }

  protected get chosen(): DropListEntry | undefined {
    return this.drops.find(({ isSelect }) => isSelect);
  }

  /** Boxes may be open beneath others: each explains what it gives itself. */
  private onShowItemInfo(id: number, popup: UsePopup): void {
    if (popup !== this) return;
    this.node.getComponentInChildren(itemInfoRight)!.explain(id);
    tween(this.$ui._main).to(0.1, { x: ASIDE }).start();
  }

  _onBtnUseTouchEnd(): void {
    const { id } = this.data!;
    const { count } = this.$ui._countPicker.$countPicker;
    const request = count > 0 && this.request(id, count);
    if (count === 0) TooltipText.i18nShow(this.timesOf(id) > 0 ? 'bag_howMany' : 'bag_tooFew');
    else if (request && !this.overfillsHangar(count)) useItems(request, () => this.node.destroy());
  }

  /** Whether it gives more units than there is room for; the player is then shown how to make room. */
  private overfillsHangar(times: number): boolean {
    const given = this.chosen ? [this.chosen] : this.drops;
    const units = given.filter(({ id }) => isUnitType(Invoke.Config.getRowAttr('item', 'id', id, 'itemType')));
    return units.length > 0 && Invoke.Card.tipHeroBagFull(Math.max(...units.map(({ count }) => count)) * times);
  }

  _onBtnGetTouchEnd(): void {
    const { id, idAlias } = this.data!;
    itemInfoOtherPrefab.show({ id, idAlias });
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
