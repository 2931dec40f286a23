/*
 * Previews the result of the wave activity at wave 7.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleEndActivityWave.setData({ wave: 7 }));
