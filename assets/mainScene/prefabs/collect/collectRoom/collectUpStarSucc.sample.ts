/*
 * Gives the preview the piece with id 8801.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ id: 8801 }));
