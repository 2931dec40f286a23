/*
 * Previews five units: three of race 1, one each of 2 and 3.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleHalo.setData({ raceIds: [1, 1, 1, 2, 3] }));
