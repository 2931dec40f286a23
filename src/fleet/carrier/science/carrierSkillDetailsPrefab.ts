/*
 * Fills a popup from one row of `mothership_skill`. Nothing is read from the player's own data, so
 * the skill needn't be learnt.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import './scienceIconPrefab';

/** Explains a skill of the ship, also that of another player. */
@component('carrierSkillDetailsPrefab')
export class carrierSkillDetailsPrefab extends PopupView<{ skillId: number }> {
  protected show({ skillId }: { skillId: number }): void {
    const { _scienceIconPrefab, _txt_skillName, _txt_skilltype, _skill_cd, _txt_skilldes } = this.$ui;
    const skill = skillId ? Invoke.Config.getRowInfo('mothership_skill', 'id', skillId) : null;
    // For id 0, or an id without a row, the popup keeps what its prefab shows.
    if (!skill) return;
    const { name, desc, is_active, cd } = skill;
    _scienceIconPrefab.$scienceIconPrefab.setItemId(skillId);
    _txt_skillName.$i18nLabel.string = name;
    _txt_skilltype.$i18nLabel.string = is_active === 1 ? '1_carrier_10023' : '1_carrier_10024';
    // A cool-down of 0 gets a text of its own instead of a number.
    if (cd > 0) _skill_cd.$i18nLabel.init('2_10050', [cd]);
    else _skill_cd.$i18nLabel.string = '2_10051';
    _txt_skilldes.$i18nLabel.string = desc;
  }
}
