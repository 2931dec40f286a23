/*
 * Previews the peak result block with the sample players as settlement.
 */
import { samplePlayers } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$battleEndPvpTop.setData({ settlementInfo: samplePlayers }));
