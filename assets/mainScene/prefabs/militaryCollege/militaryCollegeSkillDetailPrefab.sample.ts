import { militaryCollegeSkillDetailPrefab } from '@/units/academy/skills/militaryCollegeSkillDetailPrefab';
import { placesOf } from '@/units/academy/skills/places';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(militaryCollegeSkillDetailPrefab)!.setData(placesOf(2)[5]!, { event: 'study' }),
);
