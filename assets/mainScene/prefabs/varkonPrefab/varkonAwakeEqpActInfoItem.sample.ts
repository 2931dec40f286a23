/*
 * Previews one star row with star 1 for unit `h_1`.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ star: 1 }, 0, [], 'h_1'));
