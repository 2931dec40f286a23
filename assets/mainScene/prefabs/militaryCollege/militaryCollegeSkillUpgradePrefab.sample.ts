/*
 * Previews the upgrade dialog with the third entry of placesOf(1), which must therefore exist.
 */
import { militaryCollegeSkillUpgradePrefab } from '@/fleet/academy/skills/militaryCollegeSkillUpgradePrefab';
import { placesOf } from '@/fleet/academy/skills/places';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(militaryCollegeSkillUpgradePrefab)!.setData(placesOf(1)[2]));
