/*
 * Preview sample for the boss dialog, opened with map 1.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ mapId: 1 }));
