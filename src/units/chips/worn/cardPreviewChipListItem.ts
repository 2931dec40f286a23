import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { showChipSkill } from '@/units/chips/showChipSkill';
import type { ChipSkillRow } from '@/units/gear/chipData';
import type { cardChipTipPrefab } from '../cardChipTipPrefab';

/** A skill of chips, at the level that its screen shows. */
@component('cardPreviewChipListItem')
export class cardPreviewChipListItem extends DizaView<ChipSkillRow, { lv?: number }> {
  protected show({ skill }: ChipSkillRow): void {
    const { _icon, _rare, _labName } = this.$ui;
    showChipSkill(_icon, _rare, skill, this.other?.lv);
    _labName.$i18nLabel.init(Invoke.Chip.GetItemSkillName(skill));
  }

  _onTouchEnd(): void {
    if (this.data)
      openScreen<cardChipTipPrefab>('public/prefabs/cardChipTipPrefab', 'Canvas', this.data, this.other?.lv);
  }
}
