/*
 * Previews core type 1 rising from star 1 to 2.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ idAlias: 'h_1', type: 1, starLevel: 1, newStarLevel: 2 }));
