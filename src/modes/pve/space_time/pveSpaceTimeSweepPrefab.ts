import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import type { CracksLevRow } from '../forgotten_land/chapterTables';
import { pveSpaceTimeHelper as spaceTime } from './pveSpaceTimeHelper';

/** Brings what a level gives without a fight. */
@component('pveSpaceTimeSweepPrefab')
export class pveSpaceTimeSweepPrefab extends PopupView<CracksLevRow> {
  protected show({ chapter_id, lev, auto_award }: CracksLevRow): void {
    const { _labTitle, _labCount, _rewards } = this.$ui;
    _labTitle.$i18nLabel.init('4_SPACE8', [chapter_id, lev]);
    _labCount.$i18nLabel.init('4_SPACE4', [`${spaceTime.getSweepsLeft()}`, spaceTime.getSweepMax()]);
    _rewards.$ScrollViewE.initScrollview(explained(auto_award), 'itemIconPrefab');
  }

  _onBtnSureTouchEnd(): void {
    if (spaceTime.getSweepsLeft() === 0) {
      TooltipText.i18nShow('4_wish106');
      return;
    }
    spaceTime.sweep((getItemList) => {
      getItems.show({ getItemList });
      if (!this.isValid) return;
      this.updateUI();
      if (spaceTime.getSweepsLeft() === 0) this.node.destroy();
    });
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
