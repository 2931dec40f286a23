/*
 * Previews the assembly screen without handing it data, in the `TopFullScreen` mode.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample(() => {}, { mode: 'TopFullScreen' });
