import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { showSkillIcon, skillTip } from './equipSkills';

/** Explains a skill of equipment. */
@component('equipSkillTipPrefab')
export class equipSkillTipPrefab extends PopupView<number> {
  protected show(skill: number): void {
    const { icon, name, desc } = skillTip(skill);
    showSkillIcon(this.$ui._icon, icon);
    this.$ui._labName.$i18nLabel.init(name);
    this.$ui._labDesc.$i18nLabel.init(desc);
  }
}
