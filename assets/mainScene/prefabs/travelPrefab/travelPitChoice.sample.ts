/*
 * Previews the choice with the player data that `travelling` prepares.
 */
import { sample } from '../../../../tools/preview/sample';
import { travelling } from './travelling';

export default sample(undefined, { prepare: travelling });
