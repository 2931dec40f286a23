import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { EquipSkillRow, SkillRange } from '@/units/gear/equipData';
import { showSkillIcon, skillDesc } from './equipSkills';

const firstValue = ({ skill_id, skill_lv }: EquipSkillRow): string =>
  Invoke.equipData.getSkillAttrParam(skillDesc(skill_id).value_desc || [], skill_lv)[0] ?? '';

/** A skill that blessings can bring, from its first level to its last. */
@component('equipPromoteBlessPreviewItem')
export class equipPromoteBlessPreviewItem extends DizaView<SkillRange, { blessingLev: number }> {
  protected show({ minSkill, maxSkill }: SkillRange): void {
    const { _icon, _txt_name, _txt_attr, _img_lock, _txt_lock } = this.$ui;
    const { icon, name, base_desc } = skillDesc(minSkill.skill_id);
    showSkillIcon(_icon, icon);
    _txt_name.$i18nLabel.init(name);
    _txt_attr.$i18nLabel.init(base_desc, [`${firstValue(minSkill)}~${firstValue(maxSkill)}`]);
    _img_lock.active = _txt_lock.active = (this.other?.blessingLev ?? 0) < minSkill.blessingLvLimit;
    _txt_lock.$i18nLabel.init('equip_43', [minSkill.blessingLvLimit]);
  }
}
