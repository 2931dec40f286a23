/*
 * Previews the data panel for the unit `h_7`.
 */
import type { varkonHeroDataPrefab } from '@/units/level/varkonHeroDataPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent<varkonHeroDataPrefab>('varkonHeroDataPrefab')!.setData('h_7'));
