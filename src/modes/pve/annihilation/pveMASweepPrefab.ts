/*
 * Spends tries on a boss whose floor was passed before and shows what they bring. A tap asks the
 * helper, which counts the try in the record and emits REFRESH_PVEMA, so the popup is drawn anew
 * before the rewards appear. It stays open for the next sweep and closes itself when neither free
 * tries nor tickets are left.
 */
import { getItems } from '@/bag/getItems';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import '@/bag/needNum';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { pveMAHelper } from './pveMAHelper';

/** Uses a try against a boss without a battle, as long as there are any. */
@component('pveMASweepPrefab')
export class pveMASweepPrefab extends PopupView<number> {
  start(): void {
    Invoke.Event.on(Event.REFRESH_PVEMA, this.updateUI, this);
    super.start();
  }

  protected show(type: number): void {
    const { _bossName, _sweepLb, _level, _desc, _price, _itemNumGold, _qure } = this.$ui;
    const [left, ticket, passed] = [pveMAHelper.getTriesLeft(), pveMAHelper.getTicket(), pveMAHelper.getPassed(type)];
    _bossName.$i18nLabel.init(pveMAHelper.getCurrentLevel(type)?.boss_name ?? '');
    _sweepLb.$i18nLabel.init('4_MA14', [left]);
    _level.$i18nLabel.init('4_MA4', [passed?.floor ?? 1]);
    // Before any floor is passed the level reads 1, and the line with the grade is hidden as there
    // is none to name.
    _desc.active = passed !== null;
    _desc.$i18nLabel.init('7_MA1', [passed?.grade ?? '']);
    Invoke.Loader.loadSpriteFrame(`mainScene/img/pveMAPrefab/sweep${type}`, this.$ui._bg_small.$Sprite);
    // The ticket comes while the rewards of the last free try cover it.
    _qure.awaitsRest = _price.active = left === 0;
    if (!ticket) return;
    _price.$needNum.setData(ticket);
    _itemNumGold.$itemNum.setData({ id: ticket.id });
  }

  _onQureTouchEnd(): void {
    const { data: type } = this;
    if (!type) return;
    if (!pveMAHelper.canTry()) {
      TooltipText.i18nShow('4_MA16');
      return;
    }
    pveMAHelper.sweep({ type }, (getItemList) => {
      getItems.show({ getItemList });
      // The helper has counted this try before it calls back, so canTry already speaks of the next
      // one. The popup may have been cancelled in the meantime, hence the guard on closeIfLast.
      this.closeIfLast();
    });
  }

  @isComponentValid()
  private closeIfLast(): void {
    if (!pveMAHelper.canTry()) this.node.destroy();
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
