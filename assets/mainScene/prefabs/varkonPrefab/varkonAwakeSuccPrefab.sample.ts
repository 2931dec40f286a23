/*
 * Previews the awakening result for `h_1` at star 9.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving('h_1', { id: 23401, star: 9 }));
