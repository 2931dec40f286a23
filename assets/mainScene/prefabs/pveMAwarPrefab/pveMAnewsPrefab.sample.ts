/*
 * Previews the news dialog with type 1 and floor 3 as its data.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ type: 1, floor: 3 }), { settle: 2 });
