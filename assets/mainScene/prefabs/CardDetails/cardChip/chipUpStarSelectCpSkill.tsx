/*
 * The shared skill choice dialog for combined skills, with an extra button beside the confirm
 * button that previews them all.
 */
import { TextButton } from '@kit';
import { chipUpStarSelectCpSkill } from '@/units/chips/develop/chipUpStarSelectCpSkill';
import { SkillChoiceDialog } from './skillChoice';

export default (
  <SkillChoiceDialog title="chip_chooseCombined" is={chipUpStarSelectCpSkill}>
    <TextButton name="_btnPreview" lan="chip_allCombined" width={160} x={210} y={-222} />
  </SkillChoiceDialog>
);
