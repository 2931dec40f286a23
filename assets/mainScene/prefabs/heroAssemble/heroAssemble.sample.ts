/*
 * Previews the game without a setup function, with settle at 2.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, { settle: 2 });
