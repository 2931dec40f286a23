/*
 * Previews the shop with four offers, 41 to 44.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving([41, 42, 43, 44], 0, true));
