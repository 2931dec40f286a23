import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { VipRight } from './vipHelper';

/** A right that comes with a VIP level. */
@component('vipInfoItem')
export class vipInfoItem extends DizaView<VipRight> {
  protected show({ shownew, i18nStr, i18nParams, isUp }: VipRight): void {
    const { _new, _imgUp, _imgPlain, _labText } = this.$ui;
    _new.active = Boolean(shownew);
    _imgUp.active = isUp;
    _imgPlain.active = !isUp;
    _labText.$i18nLabel.init(i18nStr, i18nParams);
  }
}
