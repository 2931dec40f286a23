/*
 * Previews the end dialog with rank 18 and one reward item.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ group: 1, rank: 18, historyRankRewardArr: [{ id: 3, num: 120 }] }));
