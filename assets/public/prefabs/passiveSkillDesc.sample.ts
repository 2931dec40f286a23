import { passiveSkillDesc } from '@/units/skills/passiveSkillDesc';
import { sample } from '../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(passiveSkillDesc)!.setData({ skillId: 2011, name: 'skill_2011', desc: 'gear_chip_text' }),
);
