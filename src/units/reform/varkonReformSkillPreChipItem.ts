import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import '@/units/chips/ChipManager';
import type { cardChipTipPrefab } from '../chips/cardChipTipPrefab';
import type { OwnSkill } from './varkonReformSkillPrePrefab';

/** A skill of a chip; a tap explains it. */
@component('varkonReformSkillPreChipItem')
export class varkonReformSkillPreChipItem extends DizaView<OwnSkill> {
  protected show({ skill }: OwnSkill): void {
    Invoke.Loader.loadSpriteFrame(Invoke.Chip.GetChipSkillIconPath(skill, 1), this.$ui._icon.$Sprite);
    this.$ui._txt_name.$i18nLabel.init(Invoke.Chip.GetItemSkillName(skill));
  }

  _onTouchEnd(): void {
    const row = Invoke.Config.getRowInfo('tactics_chip_skill', 'skill', this.data!.skill);
    if (row) openScreen<cardChipTipPrefab>('public/prefabs/cardChipTipPrefab', 'Canvas', row);
  }
}
