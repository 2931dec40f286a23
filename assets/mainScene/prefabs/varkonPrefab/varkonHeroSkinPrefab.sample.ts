/*
 * Previews the skin panel with the unit data found for `h_1`.
 */
import { Invoke } from '@/core/services';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample((node) => giving(Invoke.heroData.getDataByIdAlias('h_1'))(node));
