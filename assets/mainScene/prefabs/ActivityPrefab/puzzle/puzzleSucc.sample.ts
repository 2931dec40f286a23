/*
 * Supplies a result that beats the player's own best but not the overall one.
 */
import { giving, type Sample } from '../../../../../tools/preview/sample';

export default { give: giving({ curTime: 63_480, bestTime: 41_020, userBestTime: 70_150, rank: 12 }) } satisfies Sample;
