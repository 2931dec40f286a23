/*
 * Previews the skill dialog with the sixth entry of placesOf(2) and a study event, so that list
 * needs at least six entries.
 */
import { militaryCollegeSkillDetailPrefab } from '@/fleet/academy/skills/militaryCollegeSkillDetailPrefab';
import { placesOf } from '@/fleet/academy/skills/places';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(militaryCollegeSkillDetailPrefab)!.setData(placesOf(2)[5], { event: 'study' }),
);
