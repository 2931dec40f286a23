import { carrierSkillDetailsPrefab } from '@/fleet/carrier/science/carrierSkillDetailsPrefab';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierSkillDetailsPrefab)!.setData({ skillId: 131 }));
