/*
 * Preview sample of the cheering tip, given the number 1 and prepared by `watchDuel`.
 */
import { watchDuel } from '../../../../tools/preview/duel';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving(1), { prepare: watchDuel });
