import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { useTabs } from '@/ui/widgets/tabs';
import { chipRowOf } from '../chipIconPrefab';
import './chipUpStarSkillItem';
import { combinedSkills } from './combinedSkills';

const PAIRS: Record<string, readonly [number, number]> = { 1: [1, 1], 2: [2, 2], 3: [1, 2] };

/** All combined skills of a chip, by the types of the primary skills that they take. */
@component('chipUpStarPreviewCpSkill')
export class chipUpStarPreviewCpSkill extends DizaView<{ idAlias: string }> {
  protected show({ idAlias }: { idAlias: string }): void {
    const chip = Invoke.chipData.getDataByIdAlias(idAlias, true);
    const row = chip && chipRowOf(chip.id);
    if (!row) return;
    const { _tabs, _items } = this.$ui;
    useTabs(_tabs, '1', (name) =>
      _items.$ScrollViewE.initScrollview(combinedSkills(row, PAIRS[name]), 'chipUpStarSkillItem'),
    );
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
