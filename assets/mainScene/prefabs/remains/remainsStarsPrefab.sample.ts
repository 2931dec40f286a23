/*
 * Previews the star row with setStar given 2 of its three stars.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$remainsStarsPrefab.setStar(2));
