/*
 * Reuses the fortress assault's SkillList layout, with pveSWSkillList attached as the component.
 */
import { pveSWSkillList } from '@/modes/pve/space_warp/pveFASkillList';
import { SkillList } from '../pveFortressAssault/pveFASkillList';

export default <SkillList is={pveSWSkillList} />;
