import { TOGGLED, type Toggle } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import type { ShownAmount } from './BagManager';
import type { ItemAmount } from './ItemAmount';
import './itemIconPrefab';
import { useItems } from './useItems';

/** The base of the questions whether to use up all items of a kind; a tick answers for as long as the game runs. */
export abstract class UseAllPopup extends Diza {
  private useList: ItemAmount[] = [];

  /** What is shown, and what is sent. */
  protected abstract lists(): readonly [shown: ShownAmount[], useList: ItemAmount[]];
  protected abstract silence(isSilent: boolean): void;

  start(): void {
    const [shown, useList] = this.lists();
    this.useList = useList;
    this.$ui._items.$ScrollViewE.initScrollview(shown, 'itemIconPrefab');
    this.$ui._toggleSilent.on(TOGGLED, ({ isChecked }: Toggle) => this.silence(isChecked), this);
  }

  _onBtnOkTouchEnd(): void {
    if (this.useList.length > 0) useItems({ useList: this.useList }, () => this.node.destroy());
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
