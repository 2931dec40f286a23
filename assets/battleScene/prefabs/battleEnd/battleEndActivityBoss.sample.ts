/*
 * Previews the boss result with a total that has a fraction.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleEndActivityBoss.setData({ totalDamage: 123_456.7 }));
