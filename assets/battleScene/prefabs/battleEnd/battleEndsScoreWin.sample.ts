/*
 * Previews the score panel at round 4 of the abyss mode.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleEndsScoreWin.setData({ round: 4 }, 'abyss'));
