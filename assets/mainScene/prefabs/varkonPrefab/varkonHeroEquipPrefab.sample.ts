/*
 * Previews what `h_1` wears, through the screen's own `setData`.
 */
import type { varkonHeroEquipPrefab } from '@/units/gear/worn/varkonHeroEquipPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent<varkonHeroEquipPrefab>('varkonHeroEquipPrefab')!.setData('h_1'));
