/*
 * Reuses the fortress assault's SkillChoice layout, with pveSWSelectSkill attached as the
 * component.
 */
import { pveSWSelectSkill } from '@/modes/pve/space_warp/pveFASelectSkill';
import { SkillChoice } from '../pveFortressAssault/pveFASelectSkill';

export default <SkillChoice is={pveSWSelectSkill} />;
