/*
 * Preview sample for the treasure house: traits with and without a hero.
 */
import { Invoke } from '@/core/services';
import { giving, sample } from '../../../../../tools/preview/sample';

const traits = [
  { charId: 9001 },
  { charId: 9006, heroId: 20405 },
  { charId: 9004, heroId: 21401 },
  { charId: 9003 },
  { charId: 9002, heroId: 23401 },
];

export default sample(giving(0), {
  // Replaces only buyBuffArr and keeps the other hunt data, which must already exist or
  // Object.assign throws.
  prepare: () => Object.assign(Invoke.userData.getUserInfo().pveHuntData!, { buyBuffArr: traits }),
});
