/*
 * Previews the win screen with a sample result and empty options.
 */
import { sampleResult } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleEndWin.setData(sampleResult(), {}));
