/*
 * Preview sample of the bet dialog, given `duellist` and 1.85 and prepared by `watchBets`.
 */
import { duellist, watchBets } from '../../../../tools/preview/duel';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving(duellist, 1.85), { prepare: watchBets });
