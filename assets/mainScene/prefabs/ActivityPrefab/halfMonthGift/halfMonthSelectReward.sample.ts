/*
 * Opens the reward choice with three items and a callback that does nothing.
 */
import { DIAMOND, GOLD } from '@/core/currency';
import { giving, sample } from '../../../../../tools/preview/sample';

const items = [
  { id: DIAMOND, num: 100 },
  { id: GOLD, num: 50_000 },
  { id: 1102, num: 1 },
];

export default sample(giving(items, 3, 0, () => undefined));
