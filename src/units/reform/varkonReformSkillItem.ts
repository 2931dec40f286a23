import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ReformRow } from '@/units/bonuses/refit';
import { cardHelper } from '@/units/data/cardHelper';
import { showReformIcon } from './showReformIcon';

/**
 * A group of reform skills: in a list, which shares the one that the unit carries, a tap selects it; with index -1 only
 * its picture is shown.
 */
@component('varkonReformSkillItem')
export class varkonReformSkillItem extends DizaView<ReformRow, number> {
  protected show({ icon, name, lev, group }: ReformRow): void {
    const { _icon, _txt_name, _txt_lv, _img_dressing, _img_skillMask, _img_grayLock, _img_greenLock } = this.$ui;
    const isListed = this.index >= 0;
    showReformIcon(_icon.$Sprite, icon);
    _txt_name.$i18nLabel.init(name);
    _txt_lv.$i18nLabel.init('6_reform_10016', [lev]);
    _txt_name.active = _txt_lv.active = _img_grayLock.active = isListed;
    _img_dressing.active = isListed && group === this.other;
    _img_skillMask.active = isListed && lev === 0;
    _img_greenLock.active = this.index === cardHelper.getVarkonReformSelect();
  }

  _onImg_grayLockTouchEnd(): void {
    cardHelper.setVarkonReformSelect(this.index);
    Invoke.Event.emit(EventKeyEnum.VARKONREFORMUPDATE, 'updateReformSkill');
  }
}
