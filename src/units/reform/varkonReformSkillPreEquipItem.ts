import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { showSkillIcon, skillTip } from '@/units/gear/promote/equipSkills';
import '@/units/gear/promote/equipSkillTipPrefab';
import type { equipSkillTipPrefab } from '../gear/promote/equipSkillTipPrefab';
import type { OwnSkill } from './varkonReformSkillPrePrefab';

/** A skill of equipment; a tap explains it. */
@component('varkonReformSkillPreEquipItem')
export class varkonReformSkillPreEquipItem extends DizaView<OwnSkill> {
  protected show({ skill }: OwnSkill): void {
    const { icon, name } = skillTip(skill);
    showSkillIcon(this.$ui._icon, icon);
    this.$ui._txt_name.$i18nLabel.init(name);
  }

  _onTouchEnd(): void {
    openScreen<equipSkillTipPrefab>('public/prefabs/equipSkillTipPrefab', 'Canvas', this.data?.skill);
  }
}
