/*
 * Chooses type 2 through `setPveType`, on a full screen.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$pveDemonPalacePrefab.setPveType(2), { mode: 'TopFullScreen' });
