/*
 * Preview sample: five hero ids for the result screen.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving([20405, 21401, 23401, 22406, 20401]));
