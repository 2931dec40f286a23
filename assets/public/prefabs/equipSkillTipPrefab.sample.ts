import type { equipSkillTipPrefab } from '@/units/equipment/equipSkillTipPrefab';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent<equipSkillTipPrefab>('equipSkillTipPrefab')!.setData(8023));
