/*
 * Previews the skill details with the first merit skill, handed over directly without a fetch.
 */
import { meritoriousSkillDetailsPrefab } from '@/fleet/merit/rank/meritoriousSkillDetailsPrefab';
import { meritSkills } from '@/fleet/merit/rank/meritSkills';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(meritoriousSkillDetailsPrefab)!.setData(meritSkills()[0]));
