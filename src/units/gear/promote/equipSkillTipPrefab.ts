import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { showSkillIcon } from './equipSkills';

declare module '@/core/tables' {
  interface Tables {
    equip_skill_desc: { id: number; icon: string; name: string; desc: string };
  }
}

/** Explains a skill of equipment. */
@component('equipSkillTipPrefab')
export class equipSkillTipPrefab extends PopupView<number> {
  protected show(skill: number): void {
    const row = Invoke.Config.getRowInfo('equip_skill_desc', 'id', skill);
    if (!row) return;
    showSkillIcon(this.$ui._icon, row.icon);
    this.$ui._labName.$i18nLabel.init(row.name);
    this.$ui._labDesc.$i18nLabel.init(row.desc);
  }
}
