/*
 * Preview sample of the end dialog: rank 3, four wins in five matches and 640 coins.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ rank: 3, matchCount: 5, winCount: 4, coin: 640 }));
