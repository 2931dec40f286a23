/*
 * Previews the dialog with id 23401, which is also in the list passed.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving(23401, 0, [20401, 21401, 23401, 23406]));
