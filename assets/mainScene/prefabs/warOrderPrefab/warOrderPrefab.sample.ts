/*
 * Opens the screen with `FortPass1`, as a plain object without a prepare step.
 */
import { giving } from '../../../../tools/preview/sample';

export default { give: giving('FortPass1') };
