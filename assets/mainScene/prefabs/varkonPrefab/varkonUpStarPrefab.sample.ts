/*
 * Previews the star-up page for `h_6` through the component on its node.
 */
import type { varkonUpStarPrefab } from '@/units/star/varkonUpStarPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent<varkonUpStarPrefab>('varkonUpStarPrefab')!.setData('h_6'));
