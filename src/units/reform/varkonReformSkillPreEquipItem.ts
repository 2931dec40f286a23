import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { showSkillIcon } from '@/units/gear/promote/equipSkills';
import '@/units/gear/promote/equipSkillTipPrefab';
import type { equipSkillTipPrefab } from '../gear/promote/equipSkillTipPrefab';
import type { OwnSkill } from './varkonReformSkillPrePrefab';

/** A skill of equipment; a tap explains it. */
@component('varkonReformSkillPreEquipItem')
export class varkonReformSkillPreEquipItem extends DizaView<OwnSkill> {
  protected show({ skill }: OwnSkill): void {
    const row = Invoke.Config.getRowInfo('equip_skill_desc', 'id', skill);
    if (!row) return;
    showSkillIcon(this.$ui._icon, row.icon);
    this.$ui._txt_name.$i18nLabel.init(row.name);
  }

  _onTouchEnd(): void {
    openScreen<equipSkillTipPrefab>('public/prefabs/equipSkillTipPrefab', 'Canvas', this.data?.skill);
  }
}
