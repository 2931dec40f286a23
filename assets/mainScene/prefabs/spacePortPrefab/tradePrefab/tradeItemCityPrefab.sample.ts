/*
 * Previews the city item with type 3, subType 0 and '7'.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ type: 3, subType: 0 }, '7'));
