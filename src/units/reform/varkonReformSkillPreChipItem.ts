import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import '@/units/chips/ChipManager';
import { showSkillIcon } from '@/units/skills/skillIcon';
import type { cardChipTipPrefab } from '../chips/cardChipTipPrefab';
import type { OwnSkill } from './varkonReformSkillPrePrefab';

/** A skill of a chip; a tap explains it. */
@component('varkonReformSkillPreChipItem')
export class varkonReformSkillPreChipItem extends DizaView<OwnSkill> {
  protected show({ skill, level }: OwnSkill): void {
    const { _icon, _txt_name } = this.$ui;
    if (level) Invoke.Loader.loadSpriteFrame(Invoke.Chip.GetChipSkillIconPath(skill, level), _icon.$Sprite);
    else showSkillIcon(_icon.$Sprite, skill);
    _txt_name.$i18nLabel.init(Invoke.Chip.GetItemSkillName(skill));
  }

  _onTouchEnd(): void {
    const { skill, level } = this.data!;
    const { Config } = Invoke;
    const row = level
      ? Config.getRowInfo('tactics_chip_skill', 'skill', skill)
      : Config.getRowInfo('skill_desc', 'id', skill);
    if (row) openScreen<cardChipTipPrefab>('public/prefabs/cardChipTipPrefab', 'Canvas', row, level, !level);
  }
}
