/*
 * Previews the pibro choice for the hero h_1.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ heroIdAlias: 'h_1' }));
