/*
 * Previews blessing 2, which `travelling` puts into the player's data beforehand.
 */
import { giving, sample } from '../../../../tools/preview/sample';
import { travelling } from './travelling';

export default sample(giving({ blessId: 2 }), { prepare: travelling });
