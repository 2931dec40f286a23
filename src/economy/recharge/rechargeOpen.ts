import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { getRechargeGiftListByTableName } from '@/pay/rechargeOffers';
import { countdown } from '@/ui/widgets/countdown';
import { OfferPanel } from './OfferPanel';
import './rechargeOpenItem';

/** The offers for new roles, which end some time after the role was created. */
@component('rechargeOpen')
export class rechargeOpen extends OfferPanel {
  protected show(): void {
    const { endTime = 0 } = Invoke.userData.getUserInfo().createRoleGiftData ?? {};
    countdown(this.$ui._timeCoutdown, endTime, { keys: ['5_rechargeOpen1', '5_rechargeOpen2', '5_rechargeOpen3'] });
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(getRechargeGiftListByTableName('rechargeOpen'));
  }
}
