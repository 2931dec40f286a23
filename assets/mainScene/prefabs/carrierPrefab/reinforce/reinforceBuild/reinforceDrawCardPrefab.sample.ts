/*
 * Previews the result of drawing a single robot.
 */
import { giving, sample } from '../../../../../../tools/preview/sample';

export default sample(giving([{ id: 7101, num: 1 }]));
