/*
 * Shows the panel for `h_1`, prepared with star 12 and reformLev 7.
 */
import { giving, sample } from '../../../../tools/preview/sample';
import { become } from '../../../../tools/preview/units';
export default sample(giving('h_1'), { prepare: () => become('h_1', { star: 12, reformLev: 7 }) });
