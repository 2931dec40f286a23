/*
 * Previews the picker with a condition object, h_6 and an empty callback.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ star: 0, level: 1, num: 1 }, ['h_6'], () => {}));
