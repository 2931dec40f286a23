/*
 * Preview sample of the palace screen, given no input and prepared by `watchDuel`.
 */
import { watchDuel } from '../../../../tools/preview/duel';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, { prepare: watchDuel });
