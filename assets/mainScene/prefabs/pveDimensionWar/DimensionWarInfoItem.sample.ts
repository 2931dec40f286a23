/*
 * Previews the row with 1500 for the key `atkPer`.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ key: 'atkPer', num: 1500 }));
