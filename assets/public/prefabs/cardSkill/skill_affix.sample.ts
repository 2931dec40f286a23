import { skill_affix } from '@/units/skills/skill_affix';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(skill_affix)!.setData(1));
