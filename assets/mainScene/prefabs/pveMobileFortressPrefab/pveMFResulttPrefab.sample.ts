/*
 * Previews the result with fractional damage and an empty reward list.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ damage: 12_345.6, rewards: [], todayHurt: 30_000 }));
