import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { starEffect } from './stars';

/** What a star of the exclusive equipment does; the list shares the unit's key. */
@component('varkonAwakeEqpActInfoItem')
export class varkonAwakeEqpActInfoItem extends DizaView<{ star: number }, string> {
  protected show({ star }: { star: number }): void {
    const { _txt_star, _txt_des, _img_reached } = this.$ui;
    const idAlias = this.other ?? '';
    _txt_star.$i18nLabel.init('6_varkon_10067', [star]);
    _txt_des.$i18nLabel.init(starEffect(idAlias, star));
    _img_reached.active = Invoke.HeroAwakeManager.getHeroAwakeStrongStar(idAlias) >= star;
  }
}
