/*
 * Gives the preview three ids, a zero and a star of 3.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving([20401, 20405, 21403], 0, { star: 3 }));
