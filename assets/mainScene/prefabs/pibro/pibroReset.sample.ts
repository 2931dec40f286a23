/*
 * Previews the reset dialog for the pibro pb_9801.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ pibroIdAlias: 'pb_9801' }));
