/*
 * Previews three claimed rewards, two of them for the same hero.
 */
import { giving, sample } from '../../../../tools/preview/sample';

const claimed = [
  { heroId: '20405', maxStar: 8, id: 1511, num: 50 },
  { heroId: '20405', maxStar: 8, id: 1512, num: 1 },
  { heroId: '23401', maxStar: 9, id: 1511, num: 100 },
];

export default sample(giving(claimed));
