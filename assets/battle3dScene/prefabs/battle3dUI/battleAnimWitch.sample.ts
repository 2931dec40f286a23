/*
 * Previews the banner with type 1 and the value 3.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleAnimWitch.setData({ type: 1, value: 3 }));
