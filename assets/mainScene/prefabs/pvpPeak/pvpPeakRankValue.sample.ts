/*
 * Gives the preview one first-ranked entry and its type.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ entry: { rank: 1, integral: 7, integral2: 1480 }, type: 37 }));
