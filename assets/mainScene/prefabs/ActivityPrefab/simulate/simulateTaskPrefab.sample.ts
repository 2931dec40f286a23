/*
 * Previews the task dialog with 5260 as the single value given.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample((node) => giving(5260)(node));
