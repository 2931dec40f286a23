/*
 * The shared skill choice dialog for primary skills, with nothing added.
 */
import { chipUpStarSelectSkill } from '@/units/chips/develop/chipUpStarSelectSkill';
import { SkillChoiceDialog } from './skillChoice';

export default <SkillChoiceDialog title="chip_choosePrimary" is={chipUpStarSelectSkill} />;
