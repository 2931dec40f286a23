/*
 * Previews the strip with level 3 as the current one, at half progress.
 */
import { giving } from '../../../../tools/preview/sample';

export default { give: giving({ curLev: 3, progress: '50%' }) };
