/*
 * Previews the result of the infinite activity with 860 points.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleEndActivityInfinite.setData({ point: 860 }));
