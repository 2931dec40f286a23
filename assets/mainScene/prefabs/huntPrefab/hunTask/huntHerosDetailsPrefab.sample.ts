/*
 * Opens the details in the preview for one unit with three buffs.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ heroId: 20405, buffs: [9002, 9006, 9013] }));
