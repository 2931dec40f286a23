import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/CardManager';
import { DizaView } from '@/ui/screens/DizaView';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { showSkillIcon } from '@/units/skills/skillIcon';

const PASSIVE = 3;

/** One of a unit's skills; a tap shows what reform does to it. */
@component('varkonReformSkillUpPreItem')
export class varkonReformSkillUpPreItem extends DizaView<{ index: number; heroInfo: HeroRecord }> {
  protected show({ index, heroInfo: { id } }: { index: number; heroInfo: HeroRecord }): void {
    const skill = Invoke.Card.GetHeroSkillArryById(id)[index];
    this.node.active = Boolean(skill);
    if (!skill) return;
    const { _icon, _txt_name, _img_skill_passive, _img_skill_active } = this.$ui;
    const isPassive = Invoke.Card.GetHeroSkillType(id, skill) === PASSIVE;
    _img_skill_passive.active = isPassive;
    _img_skill_active.active = !isPassive;
    showSkillIcon(_icon.$Sprite, skill);
    _txt_name.$i18nLabel.init(Invoke.Config.getRowAttr('skill_desc', 'id', skill, 'name') ?? '');
  }

  _onTouchEnd(): void {
    if (this.data) Invoke.Event.emit(EventKeyEnum.VARKONREFORMUPDATE, 'updateSkillUpPreSel', this.data.index);
  }
}
