/*
 * Previews the small star-up panel for `h_7`, passing the alias itself, not unit data.
 */
import type { varkonSmallUpStarPrefab } from '@/units/star/varkonSmallUpStarPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent<varkonSmallUpStarPrefab>('varkonSmallUpStarPrefab')!.setData('h_7'));
