import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import type { ChipRecord, ChipRow } from '@/units/gear/chipData';
import { primaryType } from '../primarySkills';
import type { chipUpStarPreviewCpSkill } from './chipUpStarPreviewCpSkill';
import { combinedSkills } from './combinedSkills';
import { type Choice, SkillChoice } from './SkillChoice';

const PREVIEW = 'mainScene/prefabs/CardDetails/cardChip/chipUpStarPreviewCpSkill';

/** Chooses the combined skill of a chip; its primary skills decide which ones there are. */
@component('chipUpStarSelectCpSkill')
export class chipUpStarSelectCpSkill extends SkillChoice {
  protected choiceFor({ primarySkill, primarySkill2, cpSkill }: ChipRecord, row: ChipRow): Choice {
    const pool =
      primarySkill && primarySkill2 ? combinedSkills(row, [primaryType(primarySkill), primaryType(primarySkill2)]) : [];
    return {
      pos: 3,
      current: cpSkill,
      candidates: pool.filter((skill) => skill !== cpSkill),
      price: row.cp_skill_resetting,
      question: '5_chip_18',
    };
  }

  _onBtnPreviewTouchEnd(): void {
    openScreen<chipUpStarPreviewCpSkill>(PREVIEW, 'Canvas', { idAlias: this.data!.idAlias });
  }
}
