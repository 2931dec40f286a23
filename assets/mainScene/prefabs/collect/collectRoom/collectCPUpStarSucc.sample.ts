/*
 * Gives the preview group 1 with star 2 to show.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ group: 1, star: 2 }));
