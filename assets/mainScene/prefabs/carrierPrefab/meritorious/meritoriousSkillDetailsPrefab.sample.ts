import { meritoriousSkillDetailsPrefab } from '@/units/merit/rank/meritoriousSkillDetailsPrefab';
import { meritSkills } from '@/units/merit/rank/meritSkills';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(meritoriousSkillDetailsPrefab)!.setData(meritSkills()[0]));
