/*
 * Previews the popup with two skills, 1203 and 1303, for tactic 1.
 */
import { carrierTacticsGetSkillSuccPrefab } from '@/fleet/carrier/tactics/carrierTacticsGetSkillSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierTacticsGetSkillSuccPrefab)!.setData([1203, 1303], 1));
