/*
 * Previews the guild war result for two sample players.
 */
import { samplePlayers } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleEndGuildWarNew.setData(samplePlayers, true));
