/*
 * Supplies the hint dialog's preview with a single text key.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving('story_hint_3'));
