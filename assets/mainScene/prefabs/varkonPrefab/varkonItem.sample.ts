/*
 * Previews the small unit card with the data found for `h_1`.
 */
import { Invoke } from '@/core/services';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$varkonItem.setData(Invoke.heroData.getDataByIdAlias('h_1')));
