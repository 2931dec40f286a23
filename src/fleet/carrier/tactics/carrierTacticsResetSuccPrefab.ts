import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { stopTweens } from '@/engine/tween';
import '@/bag/itemIconPrefab';
import { ResultView } from '@/ui/screens/ResultView';
import { UIHelper } from '@/ui/UIHelper';

export interface ResetResult {
  /** What has come back. */
  itemInfo: readonly ItemAmount[];
  lv: number;
  /** The level after the reset, if that isn't 1. */
  rightLv?: number;
}

const ICONS = [0, 1, 2];
const CONTENT_COMES = 29 / 30;

/** Something has gone back to its first level, and what it had cost has come back. */
@component('carrierTacticsResetSuccPrefab')
export class carrierTacticsResetSuccPrefab extends ResultView<ResetResult> {
  start(): void {
    UIHelper.showStarUpSuccAni(this);
    // The player wants to read it at once.
    this.scheduleOnce(() => {
      stopTweens(this.$ui._popupContent.$UIOpacity);
      this.$ui._popupContent.opacity = 255;
    }, CONTENT_COMES);
    super.start();
  }

  protected show({ itemInfo, lv, rightLv = 1 }: ResetResult): void {
    this.$ui._txt_left_lv.$Label.string = `${lv}`;
    this.$ui._txt_right_lv.$Label.string = `${rightLv}`;
    for (const i of ICONS) {
      const icon = this.$ui[`_itemIconPrefab${i}`];
      const item = itemInfo[i];
      icon.active = item !== undefined;
      if (!item) continue;
      icon.opacity = 0;
      this.scheduleOnce(() => {
        icon.opacity = 255;
        icon.$itemIconPrefab.setData({ ...item, isPlayColorEffect: true, isClickShowInfo: true });
      }, 0.15 * i);
    }
  }
}
