/*
 * Opens the result screen with eight rewards, one more than its seven columns, so the list needs a
 * second line.
 */
import { giving, sample } from '../../../../tools/preview/sample';

const rewards = [
  { id: 2, num: 18_400 },
  { id: 1, num: 2_900 },
  { id: 1001, num: 40 },
  { id: 1011, num: 20 },
  { id: 3, num: 30 },
  { id: 1012, num: 4 },
  { id: 1013, num: 2 },
  { id: 1021, num: 60 },
];

export default sample(giving(rewards, [{ id: 3, num: 50 }], 61, 17_000, true), { settle: 1.5 });
