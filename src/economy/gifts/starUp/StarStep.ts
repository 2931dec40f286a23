import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import type { Node } from '@/engine';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { netPayHelper } from '@/pay/netPayHelper';
import { priceOf } from '@/pay/priceOf';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import './upStarGiftItem1';

/**
 * The base of what a star brings: for free, and in a pack for money. Lists of an activity add its id. The kit of its
 * look is `StarStep`.
 */
export abstract class StarStep<T> extends DizaView<T, number> {
  /** The text key of what speaks against buying the pack now. */
  protected abstract getRefusal(): string | null;
  protected abstract getPay(): number;

  protected showStep(star: number, isBought: boolean): void {
    const { _title, _labPrice, _btnBuy, _unlocked } = this.$ui;
    _title.$i18nLabel.init('8_upStarGift_1', [star]);
    _labPrice.$i18nLabel.init('8_dailyGift_4', [priceOf(this.getPay()) / 100]);
    _btnBuy.active = !isBought;
    _unlocked.active = isBought;
  }

  protected showRewards<R>(free: R, paid: readonly R[], info?: unknown): void {
    this.$ui._free.getComponent(DizaView)!.setData(free, 0, [], info);
    this.$ui._paid.$ScrollViewE.setScrollviewDatas(paid, info);
  }

  _onBtnBuyTouchEnd(): void {
    const refusal = this.getRefusal();
    if (refusal) TooltipText.i18nShow(refusal);
    else netPayHelper.payIn(this.other, this.getPay());
  }
}

/** The base of its rewards. What depends on a unit that isn't chosen yet has a placeholder. */
export abstract class StarReward<T, Info = unknown> extends DizaView<T, Info> {
  protected showReward(item: ItemAmount | null | undefined, isTaken = false, isDue = false): Node {
    const { _itemIconPrefab, _gou, _red, _placeholder } = this.$ui;
    _itemIconPrefab.active = Boolean(item);
    if (item) _itemIconPrefab.$itemIconPrefab.setData({ id: item.id, num: item.num });
    _gou.active = isTaken;
    _red.active = isDue;
    _placeholder.active = !item;
    return _placeholder;
  }

  protected explain(item: ItemAmount | null | undefined): void {
    if (item?.id) itemInfoPrefab.show({ id: item.id, idAlias: '' });
  }

  protected received(getItemList?: readonly ItemAmount[]): void {
    getItems.show({ getItemList: getItemList && [...getItemList] });
    this.updateUI();
  }
}
