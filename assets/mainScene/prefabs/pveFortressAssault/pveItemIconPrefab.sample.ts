/*
 * Previews an icon already received, with an amount of 250,000.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ level: 3, id: 3, num: 250_000, get: true, isClickShowInfo: true }));
