import { getItems } from '@/bag/getItems';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openRecharge, showVipUp } from '@/pay/rechargeScreens';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { monthSignHelper, SignState, type SignupDay } from './monthSignHelper';

/** A day of the month; a tap signs it, a longer touch explains its reward. */
@component('monthSignItem')
export class monthSignItem extends DizaView<SignupDay> {
  private get state(): SignState {
    return monthSignHelper.getState(this.data!.id);
  }

  protected show({ signup1: [reward] }: SignupDay): void {
    const { _itemIconPrefab, _labDay, _select, _gou, _extra } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData(reward);
    _itemIconPrefab.opacity = this.state === SignState.signed ? 125 : 255;
    _labDay.$i18nLabel.init('k_smoke_3', [this.index + 1]);
    _select.active = this.state === SignState.open;
    _gou.active = this.state === SignState.signed;
    _extra.active = this.state === SignState.offered;
  }

  _onTouchEnd(): void {
    if (this.state === SignState.open) this.sign();
    else if (this.state === SignState.offered) {
      tipsPrefab.show({ strTip: '10_monthsign_10003', cbClickR: openRecharge });
    }
  }

  _onTouchLong(): void {
    itemInfoPrefab.show({ id: this.data!.signup1[0].id, idAlias: '' });
  }

  /** What it brings may raise the VIP level. */
  private sign(): void {
    const { vip } = Invoke.userData.getVip();
    monthSignHelper.sign((rewards) => {
      getItems.show({ getItemList: rewards, cbClick: () => showVipUp(vip) });
      this.updateUI();
    });
  }
}
