/*
 * Previews two drawn ids with a close callback that does nothing.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ ids: [8801, 8805], cbClose: () => {} }));
