/*
 * Previews event 6 with four offers, one of them already bought.
 */
import { giving, sample } from '../../../../tools/preview/sample';
import { travelling } from './travelling';

export default sample(giving({ eventId: 6 }), { prepare: travelling });
