/*
 * Previews the popup with skill 182 and an empty techList, through the component's own setData.
 */
import { carrierPageScienceSkillSuccPrefab } from '@/fleet/carrier/science/carrierPageScienceSkillSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(carrierPageScienceSkillSuccPrefab)!.setData({ skillId: 182, techList: {} }),
);
