/*
 * Fills the mine result for a preview with floor 3.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleEndPveMine.setData({ floor: 3 }));
