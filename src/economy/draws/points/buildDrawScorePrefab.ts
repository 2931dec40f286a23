import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { buildHelper } from '@/economy/draws/buildHelper';
import { DrawPopup } from '@/economy/draws/DrawPopup';
import { component } from '@/engine';
import { UnlockManager } from '@/player/UnlockManager';
import { Help } from '@/ui/overlays/Help';
import { ownedPoints, POINT_DRAW, pointPrice } from './points';

/** Spends the points that draws have earned, all at once. */
@component('buildDrawScorePrefab')
export class buildDrawScorePrefab extends DrawPopup {
  protected updateUI(): void {
    const { _labNum, _spine } = this.$ui;
    _labNum.$Label.string = `${ownedPoints()}/${pointPrice()}`;
    _spine.active = ownedPoints() >= pointPrice();
  }

  _onBtnTouchEnd(): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(POINT_DRAW)) return;
    const num = pointPrice() > 0 ? Math.floor(ownedPoints() / pointPrice()) : 0;
    if (num < 1) {
      const strText = 'summon_help_point_desc';
      Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true });
      return;
    }
    buildHelper.pointDraw({ num }, ({ result }) => {
      getItems.show({ getItemList: result.rewardArr });
      Invoke.Event.emit(EventKeyEnum.DRAWWISH);
      this.redraw();
    });
  }
}
