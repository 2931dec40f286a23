/*
 * Previews the loading screen with its bar at 62 percent.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battle3dLoad.addProgress(0.62));
