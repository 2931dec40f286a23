/*
 * Previews the score value with rank 1 and 2480 points.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ entry: { rank: 1, integral: 2480 }, type: 2 }));
