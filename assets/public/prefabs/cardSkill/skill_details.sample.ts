import { skill_details } from '@/units/skills/skill_details';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(skill_details)!.setData({ SkillID: 201, heroID: 23401, level: 120, star: 9 }),
);
