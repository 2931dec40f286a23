import type { varkonHeroEquipPrefab } from '@/units/varkon/gear/varkonHeroEquipPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent<varkonHeroEquipPrefab>('varkonHeroEquipPrefab')!.setData('h_1'));
