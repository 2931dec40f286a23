import { followCounts } from '@/core/followCounts';
import { TOGGLED, type Toggle } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import type { ShownAmount } from './BagManager';
import type { ItemAmount } from './ItemAmount';
import './itemIconPrefab';
import { useItems } from './useItems';

/** The base of the questions whether to use up all items of a kind; a tick answers for as long as the game runs. */
export abstract class UseAllPopup extends Diza {
  /** What is shown, and what is sent. */
  protected abstract lists(): readonly [shown: ShownAmount[], useList: ItemAmount[]];
  protected abstract silence(isSilent: boolean): void;

  start(): void {
    const { _items, _toggleSilent } = this.$ui;
    followCounts(_items, () => _items.$ScrollViewE.initScrollview(this.lists()[0], 'itemIconPrefab'));
    _toggleSilent.on(TOGGLED, ({ isChecked }: Toggle) => this.silence(isChecked), this);
  }

  _onBtnOkTouchEnd(): void {
    const [, useList] = this.lists();
    if (useList.length > 0) useItems({ useList }, () => this.node.destroy());
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
