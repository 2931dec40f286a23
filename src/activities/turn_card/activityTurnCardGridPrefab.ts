import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

export interface CardView {
  /** Open cards without one wait for the choice of the big reward. */
  item?: ItemAmount | undefined;
  isFace: boolean;
  isBig?: boolean;
  tap?(card: turnCardGrid): void;
}

/** A card, open or with its back up. */
@component('activityTurnCardGridPrefab')
export class turnCardGrid extends DizaView<CardView> {
  protected show({ item, isFace, isBig }: CardView): void {
    const { _back, _jia, _itemIconPrefab, _kuang } = this.$ui;
    _back.active = !isFace;
    _jia.active = isFace && !item;
    _kuang.active = Boolean(isBig) || _jia.active;
    _itemIconPrefab.active = isFace && item !== undefined;
    if (item) _itemIconPrefab.$itemIconPrefab.setData({ ...item, isClickShowInfo: true });
  }

  _onTouchEnd(): void {
    const { item, tap } = this.data ?? {};
    if (!item) tap?.(this);
  }
}
