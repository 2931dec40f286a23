/*
 * Previews the weekly gift card with two rewards: 100 of DIAMOND and 50,000 of GOLD.
 */
import { DIAMOND, GOLD } from '@/core/currency';
import { giving, sample } from '../../../../../tools/preview/sample';

const reward_item = [
  { id: DIAMOND, num: 100 },
  { id: GOLD, num: 50_000 },
];

export default sample(giving({ id: 6, reward_item }, 0));
