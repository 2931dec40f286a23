/*
 * Previews the end of a hunt task, added to the common sample result.
 */
import { sampleResult } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

const huntTaskEnd = { maxScoreHeroId: 23401, userId: 2, gameId: 1, nickname: 'Orion', flag: '1401' };

export default sample((node) => node.$battleEndHuntTaskEnd.setData({ ...sampleResult(), huntTaskEnd }));
