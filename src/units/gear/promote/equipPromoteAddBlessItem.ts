import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { BlessContext } from './blessing';
import './equipPromoteReplaceBlessPrefab';
import type { equipPromoteReplaceBlessPrefab } from './equipPromoteReplaceBlessPrefab';
import { showSkillIcon, skillDesc, skillLevel, skillText } from './equipSkills';

const REPLACE = 'mainScene/prefabs/CardDetails/cardEquip/equipPromoteReplaceBlessPrefab';
/** Stands in the list for a place without a skill. */
export const NO_CANDIDATE = -1;

/** A skill that a blessing offers; a tap compares it with the one in the slot. */
@component('equipPromoteAddBlessItem')
export class equipPromoteAddBlessItem extends DizaView<number, BlessContext> {
  protected show(skill: number): void {
    const { _img_skilBlock, _img_skillBg, _img_skillBgActive, _img_skillIco } = this.$ui;
    const { _txt_lev, _txt_skillName, _txt_skillAttr } = this.$ui;
    const isOffered = skill !== NO_CANDIDATE;
    _img_skilBlock.active = !isOffered;
    _img_skillBg.active = _img_skillBgActive.active = isOffered;
    if (!isOffered) return;
    const { icon, name } = skillDesc(skill);
    showSkillIcon(_img_skillIco, icon);
    _txt_lev.$i18nLabel.init('10_equipPromote_10027', [skillLevel(skill)]);
    _txt_skillName.$i18nLabel.init(name);
    _txt_skillAttr.$i18nLabel.init(() => skillText(skill));
  }

  _onTouchEnd(): void {
    if (this.data !== NO_CANDIDATE)
      openScreen<equipPromoteReplaceBlessPrefab>(REPLACE, 'Canvas', this.other!, this.data!, this.index);
  }
}
