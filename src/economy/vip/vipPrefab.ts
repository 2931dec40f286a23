import { clamp } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showLevelBar } from '@/ui/widgets/levelBar';
import { OfferPanel } from '../recharge/OfferPanel';
import { getVipRights, hasPackWithin } from './vipHelper';
import './vip_item';
import './vipInfoItem';

/** The player's way to the next VIP level, with the rights and the pack of each. */
@component('vipPrefab')
export class vipPrefab extends OfferPanel {
  private level = 0;

  start(): void {
    this.level = clamp(Invoke.userData.getVip().vip, 1, this.max);
    super.start();
  }

  private get max(): number {
    return Math.max(...Invoke.Config.getRowInfos('vip').map(({ id }) => Number(id)));
  }

  protected show(): void {
    const { vip, vipExp } = Invoke.userData.getVip();
    const { _labVip, _bar, _labExp, _labRights, _rights, _pack, _btnPrevious, _btnNext } = this.$ui;
    const needed = vip < this.max ? (Invoke.Config.getRowAttr('vip', 'id', vip + 1, 'pay') ?? 0) : 0;
    _labVip.$Label.string = `VIP ${vip}`;
    showLevelBar(_bar, _labExp, vipExp, needed);
    _labRights.$i18nLabel.init('vip_rights', [this.level]);
    _rights.$ScrollViewE.setScrollviewDatas(getVipRights(this.level));
    const pack = Invoke.Config.getRowInfo('vipPack', 'limit_vip', this.level, true);
    _pack.active = pack !== null;
    if (pack) _pack.getComponent<OfferPanel & { setData(id: number): void }>('vip_item')!.setData(pack.id);
    _btnPrevious.active = this.level > 1;
    _btnNext.active = this.level < this.max;
    // The panel's own dot counts the packs of all levels.
    _btnPrevious.$Reminder.setRedCount(Number(hasPackWithin(1, this.level - 1)));
    _btnNext.$Reminder.setRedCount(Number(hasPackWithin(this.level + 1, vip)));
  }

  private turn(step: number): void {
    this.level += step;
    this.updateUI();
    this.$ui._rights.$ScrollViewE.refreshScrollview();
  }

  _onBtnPreviousTouchEnd(): void {
    this.turn(-1);
  }

  _onBtnNextTouchEnd(): void {
    this.turn(1);
  }
}
